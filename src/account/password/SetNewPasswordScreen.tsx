import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading } from '../AccountForm'
import { SubmitButton } from '../SubmitButton'
import { openSignIn } from '../signin/openSignIn'
import { UserStore } from '../UserStore'
import { NewPassword } from './NewPassword'
import { NewPasswordFields } from './NewPasswordFields'
import type { ResetForm } from './password'

/** Sets a new password on the strength of a one-time code. */
export default observer(function SetNewPasswordScreen({
  navigation,
  route,
}: ScreenProps<{ param?: ResetForm } | undefined>) {
  const [typed] = useState(() => new NewPassword())
  const submit = () => {
    const { problem, password } = typed
    if (problem) return Toast.show(translate(problem))
    const proof = route.params?.param
    void UserStore.resetPwdBysms({ ...proof, password }, (result) => {
      if (result !== 1) return
      openSignIn('login', { email: String(proof?.phone ?? '') })
      Toast.success(translate('lang_Password_has_been_successfully_updated'))
    })
  }
  return (
    <AccountForm title={translate('login_forgotPassword')} navigation={navigation}>
      <Heading
        title={translate('reset_password_set_your_pwd')}
        text={translate('reset_password_set_your_pwd_tips')}
      />
      <NewPasswordFields typed={typed} autoFocus onDone={submit} />
      <SubmitButton title={translate('lang_submit')} onPress={submit} />
    </AccountForm>
  )
})
