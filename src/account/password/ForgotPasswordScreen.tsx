import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Keyboard, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm } from '../AccountForm'
import { EmailField } from '../email/EmailField'
import { SubmitButton } from '../SubmitButton'
import { ForgotPasswordStore } from './ForgotPasswordStore'

export default observer(function ForgotPasswordScreen({ navigation }: ScreenProps) {
  const [store] = useState(() => new ForgotPasswordStore())
  const send = () => {
    Keyboard.dismiss()
    void store.send()
  }
  return (
    <AccountForm title={translate('login_forgotPassword')} navigation={navigation}>
      <View style={styles.badge}>
        <Picture source={images.icon.lock} size={40} tintColor={AppColors.baseColor} />
      </View>
      <Text style={styles.text}>{translate('reset_psd_link_an_email_to_your_account')}</Text>
      <EmailField
        value={store.email}
        onChangeText={store.setEmail}
        maxLength={100}
        returnKeyType="send"
        onSubmitEditing={send}
      />
      <SubmitButton title={translate('myaccount_resetPassword')} onPress={send} />
    </AccountForm>
  )
})

const styles = StyleSheet.create({
  badge: {
    width: 84,
    height: 84,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: AppDimens.space,
    borderRadius: 42,
    backgroundColor: AppColors.lightBlue,
  },
  text: {
    ...textNormalGrey,
    lineHeight: AppDimens.font_size_normal * 1.45,
    textAlign: 'center',
    marginHorizontal: AppDimens.margin,
    marginBottom: AppDimens.space_min,
  },
})
