import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Toast } from '@/core/feedback/Toast'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading } from '../AccountForm'
import { EditType } from '../constants'
import { SubmitButton } from '../SubmitButton'
import { UserStore } from '../UserStore'
import { PasswordField } from './PasswordField'

export interface AccountVerificationParams {
  editTitle?: string
  editType?: string
}

const changes: Record<string, RouteFor | undefined> = {
  [EditType.EDIT_TYPE_EMAIL]: 'ChangeEmailScreen',
  [EditType.EDIT_TYPE_PHONE]: 'ChangePhoneNumberScreen',
}

/** Asks for the password before the user may change how the account is reached. */
export default observer(function AccountVerificationScreen({
  navigation,
  route,
}: ScreenProps<AccountVerificationParams | undefined>) {
  const { editTitle, editType = '' } = route.params ?? {}
  const [password, setPassword] = useState('')

  const verify = () => {
    if (!password) return Toast.show(translate('reset_password_pls_enter_a_password'))
    void UserStore.authPwd({ password }, (result) => {
      if (result !== 1) return Toast.fail(translate('change_info_password_incorrect'))
      navigation.replace('MyProfileScreen')
      const change = changes[editType]
      if (change) NavigationService.navigate(change)
    })
  }
  return (
    <AccountForm title={editTitle} navigation={navigation}>
      <Heading text={translate('change_info_account_verification')} />
      <PasswordField
        placeholder={translate('change_info_enter_your_password')}
        value={password}
        onChangeText={setPassword}
        returnKeyType="next"
        onSubmitEditing={verify}
      />
      <SubmitButton title={translate('lang_Next')} onPress={verify} />
    </AccountForm>
  )
})
