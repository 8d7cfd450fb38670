import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading } from '../AccountForm'
import { SubmitButton } from '../SubmitButton'
import { NewPasswordFields } from './NewPasswordFields'
import type { ResetForm } from './password'
import { SetNewPasswordStore } from './SetNewPasswordStore'

export default observer(function SetNewPasswordScreen({
  navigation,
  route,
}: ScreenProps<{ param?: ResetForm } | undefined>) {
  const [store] = useState(() => new SetNewPasswordStore(route.params?.param))
  const submit = () => void store.submit(navigation)
  return (
    <AccountForm title={translate('login_forgotPassword')} navigation={navigation}>
      <Heading
        title={translate('reset_password_set_your_pwd')}
        text={translate('reset_password_set_your_pwd_tips')}
      />
      <NewPasswordFields typed={store.typed} autoFocus onDone={submit} />
      <SubmitButton title={translate('lang_submit')} onPress={submit} />
    </AccountForm>
  )
})
