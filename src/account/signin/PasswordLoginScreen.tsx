import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { isChinaChannel } from '@/common/device'
import { translate } from '@/i18n/translate'
import { AccountForm, Link } from '../AccountForm'
import { EmailInputDialog } from '../email/EmailInputDialog'
import { PasswordField } from '../password/PasswordField'
import { SubmitButton } from '../SubmitButton'
import { UserStore } from '../UserStore'
import { MachineVerificationWebScreen } from '../verification/MachineVerificationWebScreen'
import { IdentifierField } from './IdentifierField'
import { openSignIn } from './openSignIn'
import { PasswordLoginStore } from './PasswordLoginStore'
import { Logo, SignInLinks, SignUpLink } from './SignInParts'
import { type SignInScreenProps, useSignInScreen } from './useSignInScreen'

/** Signs in with an e-mail address, on the mainland also a mobile number, and its password. */
export default observer(function PasswordLoginScreen(props: SignInScreenProps) {
  const { navigation, route } = props
  const { email, showTouristEntry } = route.params ?? {}
  const [store] = useState(() => new PasswordLoginStore())
  const password = useRef<TextInput>(null)
  useSignInScreen(props, store.getIdentifier)

  useEffect(() => {
    if (email) store.setIdentifier(email)
    return store.stop
  }, [email, store])

  return (
    <AccountForm title={translate('SignIn')} navigation={navigation}>
      <Logo />
      <IdentifierField
        store={store}
        staysOnScreen={navigation.isFocused}
        onNext={() => password.current?.focus()}
      />
      <PasswordField
        ref={password}
        value={store.password}
        onChangeText={store.setPassword}
        returnKeyType="done"
        onSubmitEditing={store.signIn}
      />
      <MachineVerificationWebScreen formStore={UserStore} />
      <SubmitButton title={translate('SignIn')} onPress={store.signIn} />
      {UserStore.email !== '' && (
        <View style={styles.resend}>
          <Link
            text={translate('lang_send_verification_mail')}
            onPress={() => UserStore.setIsShowDialog(true)}
          />
        </View>
      )}
      <SignInLinks
        other={isChinaChannel() ? translate('login_with_code') : undefined}
        onOther={() => openSignIn('LoginWithOTPScreen', { ...route.params, email: store.identifier })}
      />
      <SignUpLink navigation={navigation} withGuest={showTouristEntry} />
      <VerificationEmailDialog />
    </AccountForm>
  )
})

/** For an account whose e-mail address was never confirmed. */
const VerificationEmailDialog = observer(function VerificationEmailDialog() {
  return (
    <EmailInputDialog
      loginScreen
      visible={UserStore.isShowSentEmail}
      title={translate('lang_send_verification_mail')}
      placeholder={translate('lang_Email_box')}
      rightBtnText={translate(UserStore.errorMsgShow ? 'lang_resent' : 'lang_Send')}
      errorMsgShow={UserStore.errorMsgShow}
      value={UserStore.email}
      onValueChange={UserStore.setEmail}
      onBlur={() => UserStore.setValicationEmail(false)}
      onOKClose={false}
      onOk={() => UserStore.setValicationEmail()}
      onClose={() => UserStore.closeRegisterDialog()}
    />
  )
})

const styles = StyleSheet.create({
  resend: { alignItems: 'center' },
})
