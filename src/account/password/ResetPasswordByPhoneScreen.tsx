import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading, Link } from '../AccountForm'
import { CodeRequest } from '../phone/CodeRequest'
import { MainlandPhoneRow } from '../phone/MainlandPhoneRow'
import { SubmitButton } from '../SubmitButton'
import { UserStore } from '../UserStore'
import { MachineVerificationWebScreen } from '../verification/MachineVerificationWebScreen'
import { useOwnVerification } from '../verification/useOwnVerification'

const ask = () => UserStore.setMachineVerification('auto')

/** Has a one-time code sent to the user's mobile number, which opens the way to a new password. */
export default observer(function ResetPasswordByPhoneScreen({ navigation }: ScreenProps) {
  const [request] = useState(() => new CodeRequest('RESET_PWD'))

  useOwnVerification()
  // Each code takes a human check of its own: for another number, and after coming back from the next screen.
  useEffect(() => {
    ask()
    return navigation.addListener('focus', ask)
  }, [navigation])
  useEffect(() => request.stop, [request])

  const send = () => {
    const next = { areaCode: '86', phone: Number(request.phone) }
    void request.send(() => {
      if (navigation.isFocused()) navigation.navigate('ResetPasswordIputOTPCodeScreen', next)
    })
  }
  return (
    <AccountForm title={translate('login_forgotPassword')} navigation={navigation}>
      <Heading text={translate('reset_password_Link_mobile_number')} />
      <MainlandPhoneRow
        value={request.phone}
        onChangeText={(text) => {
          if (text.trim() !== request.phone) ask()
          request.setPhone(text)
        }}
      />
      {request.isPhoneRight && <MachineVerificationWebScreen formStore={UserStore} />}
      <SubmitButton title={translate('reset_password_request_for_otp_code')} onPress={send} />
      <View style={styles.link}>
        <Link
          text={translate('reset_password_through_email')}
          onPress={() => navigation.navigate('forgotPassword')}
        />
      </View>
    </AccountForm>
  )
})

const styles = StyleSheet.create({
  link: { alignItems: 'center' },
})
