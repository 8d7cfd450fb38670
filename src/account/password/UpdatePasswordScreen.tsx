import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading, Link } from '../AccountForm'
import { isDone, showRefusal } from '../operation'
import { SubmitButton } from '../SubmitButton'
import { UserStore } from '../UserStore'
import { NewPassword } from './NewPassword'
import { NewPasswordFields } from './NewPasswordFields'
import { PasswordField } from './PasswordField'

const refusals = { 'Incorrect username or password': 'change_info_password_incorrect', '': 'lang_DATA_ERROR' }

/** The operator asks for a new password. The user may put it off until the next sign-in. */
export default observer(function UpdatePasswordScreen({ navigation }: ScreenProps) {
  const [oldPassword, setOldPassword] = useState('')
  const [typed] = useState(() => new NewPassword())

  const finish = async (answer: Promise<Parameters<typeof isDone>[0]>, message?: string) => {
    const result = await answer
    if (!isDone(result)) return showRefusal(result.errorMessage, refusals)
    if (message) Toast.success(message)
    navigation.goBack()
  }
  const submit = () => {
    const problem = oldPassword ? typed.problem : 'reset_password_pls_enter_a_password'
    if (problem) return Toast.show(translate(problem))
    const form = { oldPassword, newPassword: typed.password }
    void finish(UserStore.changePassword(form), translate('lang_Password_has_been_successfully_updated'))
  }
  return (
    <AccountForm title={translate('myaccount_resetPassword')} navigation={navigation}>
      <Heading
        title={translate('reset_password_set_your_pwd')}
        text={translate('reset_password_set_your_pwd_tips')}
      />
      <PasswordField
        label={translate('change_info_enter_your_password')}
        value={oldPassword}
        onChangeText={setOldPassword}
      />
      <NewPasswordFields typed={typed} onDone={submit} />
      <SubmitButton title={translate('lang_submit')} onPress={submit} />
      <View style={styles.later}>
        <Link
          text={translate('upgradeAlert_later')}
          onPress={() => void finish(UserStore.skipUpdatePassword())}
        />
      </View>
    </AccountForm>
  )
})

const styles = StyleSheet.create({
  later: { alignItems: 'center' },
})
