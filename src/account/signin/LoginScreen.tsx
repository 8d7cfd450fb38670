import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { isChinaChannel } from '@/common/device'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { AccountForm } from '../AccountForm'
import { isMainlandNumber } from '../phone/mainland'
import { PhoneAndCode } from '../phone/PhoneAndCode'
import { SubmitButton } from '../SubmitButton'
import { TermsAgreementCheckbox } from '../terms/TermsAgreementCheckbox'
import { CodeLoginStore } from './CodeLoginStore'
import { openSignIn } from './openSignIn'
import { Logo, SignInLinks, SignUpLink } from './SignInParts'
import { type SignInScreenProps, useSignInScreen } from './useSignInScreen'

/** Signs in with a mainland mobile number and a one-time code. */
export default observer(function LoginScreen(props: SignInScreenProps) {
  const { navigation, route } = props
  const { email = '', showTouristEntry } = route.params ?? {}
  const [store] = useState(() => new CodeLoginStore())
  const { request, terms } = store
  useSignInScreen(props, store.getIdentifier)

  useEffect(() => {
    if (isMainlandNumber(email)) request.setPhone(email)
  }, [email, request])

  const openPasswordSignIn = () => {
    UsageReporter.onClickBtPasswordLogInLoginScreen()
    openSignIn('login', { ...route.params, email: request.phone || email })
  }
  return (
    <AccountForm title={translate('SignIn')} navigation={navigation}>
      <Logo />
      <PhoneAndCode request={request} onDone={store.signIn} />
      <TermsAgreementCheckbox navigation={navigation} visible={terms.visible} callBack={terms.setAgree} />
      <SubmitButton title={translate('SignIn')} onPress={store.signIn} />
      <SignInLinks
        other={isChinaChannel() ? translate('login_with_password') : undefined}
        onOther={openPasswordSignIn}
      />
      <SignUpLink navigation={navigation} withGuest={showTouristEntry} />
    </AccountForm>
  )
})
