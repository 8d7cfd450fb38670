import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { isChinaChannel } from '@/common/device'
import { useEvent } from '@/common/useEvent'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { AccountForm, Link } from '../AccountForm'
import { EmailField } from '../email/EmailField'
import { PasswordField } from '../password/PasswordField'
import { PhoneAndCode } from '../phone/PhoneAndCode'
import { PhoneField } from '../phone/PhoneField'
import { SubmitButton } from '../SubmitButton'
import { isSignInAwaited } from '../session/screens'
import { openSignIn } from '../signin/openSignIn'
import { TermsAgreementCheckbox } from '../terms/TermsAgreementCheckbox'
import { UserStore } from '../UserStore'
import { useOwnVerification } from '../verification/useOwnVerification'
import { type GuestRecord, RegistrationStore } from './RegistrationStore'

export interface RegisterParams {
  registerInfo?: GuestRecord
  loginSuccessCallback?: () => void
}

/** A press that leaves the screen takes the focus from a field first. */
const PRESS_MS = 200

export default observer(function RegisterScreen({
  navigation,
  route,
}: ScreenProps<RegisterParams | undefined>) {
  const { registerInfo, loginSuccessCallback } = route.params ?? {}
  const [store] = useState(() => new RegistrationStore(registerInfo))
  const { terms, mainlandPhone } = store
  useOwnVerification()

  const leave = useEvent(() => {
    loginSuccessCallback?.()
    if (isChinaChannel()) UserStore.takeMainlandPhone(mainlandPhone.phone)
    // What the user registers for waits below: the request of a guest, or a form that has asked for a sign-in.
    if (isChinaChannel() && !registerInfo && !isSignInAwaited()) NavigationService.popToTop()
    else navigation.goBack()
  })
  useEffect(
    () =>
      reaction(
        () => UserStore.isLogin,
        (isLogin) => isLogin && leave(),
      ),
    [],
  )

  const check = (field: Parameters<typeof store.check>[0]) =>
    setTimeout(() => navigation.isFocused() && store.check(field), PRESS_MS)
  const signUp = () => {
    Keyboard.dismiss()
    void store.signUp()
  }
  const signIn = () => {
    UsageReporter.onClickLoginBtInRegisterScreen()
    navigation.goBack()
    openSignIn('login', { successCallback: loginSuccessCallback, email: store.email })
  }
  return (
    <AccountForm title={translate('lang_Sign_Up')} navigation={navigation}>
      {registerInfo?.email ? (
        <FieldRow label={translate('lang_Email_box')} required frame="box" value={store.email} disabled />
      ) : (
        <EmailField
          required
          value={store.email}
          onChangeText={(text) => store.set('email', text)}
          onBlur={() => check('email')}
        />
      )}
      <PasswordField
        isNew
        required
        placeholder={translate('lang_your_password')}
        value={store.password}
        onChangeText={(text) => store.set('password', text)}
        onBlur={() => check('password')}
      />
      <FieldRow
        label={translate('lang_CompanyName')}
        required
        frame="box"
        input={{
          value: store.companyName,
          onChangeText: (text) => store.set('companyName', text),
          onBlur: () => check('companyName'),
          maxLength: 100,
          clear: true,
          autoComplete: 'organization',
          textContentType: 'organizationName',
        }}
      />
      <FieldRow
        label={translate('lang_contact_person')}
        frame="box"
        input={{
          value: store.contactName,
          onChangeText: (text) => store.set('contactName', text),
          maxLength: 100,
          clear: true,
          autoCorrect: false,
        }}
      />
      {isChinaChannel() ? (
        <PhoneAndCode required request={mainlandPhone} />
      ) : (
        <PhoneField
          label={translate('SS_contactNo')}
          country={store.country}
          number={store.phoneNumber}
          maxLength={15}
          onCountry={store.setCountry}
          onNumber={(text) => store.set('phoneNumber', text)}
        />
      )}
      <TermsAgreementCheckbox navigation={navigation} visible={terms.visible} callBack={terms.setAgree} />
      <SubmitButton title={translate('lang_Sign_Up')} onPress={signUp} />
      <View style={styles.signIn}>
        <Link text={translate('SignIn')} onPress={signIn} />
      </View>
    </AccountForm>
  )
})

const styles = StyleSheet.create({ signIn: { alignItems: 'center', marginBottom: AppDimens.space } })
