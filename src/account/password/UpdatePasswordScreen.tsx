import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading, Link } from '../AccountForm'
import { SubmitButton } from '../SubmitButton'
import { NewPasswordFields } from './NewPasswordFields'
import { PasswordField } from './PasswordField'
import { UpdatePasswordStore } from './UpdatePasswordStore'

/** The operator asks for a new password. */
export default observer(function UpdatePasswordScreen({ navigation }: ScreenProps) {
  const [store] = useState(() => new UpdatePasswordStore())
  const submit = () => void store.submit(navigation)
  return (
    <AccountForm title={translate('myaccount_resetPassword')} navigation={navigation}>
      <Heading
        title={translate('reset_password_set_your_pwd')}
        text={translate('reset_password_set_your_pwd_tips')}
      />
      <PasswordField
        label={translate('change_info_enter_your_password')}
        value={store.oldPassword}
        onChangeText={store.setOldPassword}
      />
      <NewPasswordFields typed={store.typed} onDone={submit} />
      <SubmitButton title={translate('lang_submit')} onPress={submit} />
      <View style={styles.later}>
        <Link text={translate('upgradeAlert_later')} onPress={() => void store.putOff(navigation)} />
      </View>
    </AccountForm>
  )
})

const styles = StyleSheet.create({
  later: { alignItems: 'center' },
})
