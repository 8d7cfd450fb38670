import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading } from '../AccountForm'
import { CodeRequest } from '../phone/CodeRequest'
import { SendCode } from '../phone/SendCode'
import { VerificationCodeBoxes } from '../phone/VerificationCodeBoxes'
import { UserStore } from '../UserStore'

export interface ResetCodeParams {
  areaCode: string
  phone: number
}

/** Takes the code that has just gone to this number. */
export default observer(function ResetPasswordIputOTPCodeScreen({
  navigation,
  route,
}: ScreenProps<ResetCodeParams>) {
  const { areaCode, phone } = route.params
  const [request] = useState(() => {
    const sent = new CodeRequest('RESET_PWD')
    sent.setPhone(String(phone))
    return sent
  })
  useEffect(() => {
    request.wait()
    return request.stop
  }, [request])

  const check = (verifyCode: string) => {
    const param = { areaCode, phone: String(phone), verifyCode }
    void UserStore.verificationCode(param, () => {
      if (navigation.isFocused()) navigation.navigate('SetNewPasswordScreen', { param })
    })
  }
  return (
    <AccountForm title={translate('login_forgotPassword')} navigation={navigation}>
      <Heading title={translate('login_input_otp_code')} text={`+${areaCode} ${phone}`} />
      <VerificationCodeBoxes style={styles.boxes} callbakc={check} />
      <View style={styles.send}>
        <SendCode request={request} />
      </View>
    </AccountForm>
  )
})

const styles = StyleSheet.create({
  boxes: { marginHorizontal: AppDimens.margin, marginVertical: AppDimens.space },
  send: { alignItems: 'center' },
})
