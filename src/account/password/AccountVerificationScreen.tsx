import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading } from '../AccountForm'
import { EditType } from '../constants'
import { SubmitButton } from '../SubmitButton'
import { AccountVerificationStore } from './AccountVerificationStore'
import { PasswordField } from './PasswordField'

export interface AccountVerificationParams {
  editTitle?: string
  editType?: string
  /** Goes on with anything else, on the page below. */
  onPassed?: () => void
}

/** For whoever comes by a link, or has left the password out. */
const titles: Record<string, string | undefined> = {
  [EditType.EDIT_TYPE_EMAIL]: 'change_info_change_email_address',
  [EditType.EDIT_TYPE_PHONE]: 'change_info_change_mobile_number',
}

/** Asks for the password before the user may change how the account is reached, or give it up. */
export default observer(function AccountVerificationScreen({
  navigation,
  route,
}: ScreenProps<AccountVerificationParams | undefined>) {
  const {
    editType = '',
    editTitle = translate(titles[editType] ?? 'ME_mybusiness_User_Profile_section_title'),
    onPassed,
  } = route.params ?? {}
  const [store] = useState(() => new AccountVerificationStore(editType))
  const verify = () => void store.verify(navigation, onPassed)
  return (
    <AccountForm title={editTitle} navigation={navigation}>
      <Heading text={translate('change_info_account_verification')} />
      <PasswordField
        placeholder={translate('change_info_enter_your_password')}
        value={store.password}
        onChangeText={store.setPassword}
        returnKeyType="next"
        onSubmitEditing={verify}
      />
      <SubmitButton title={translate('lang_Next')} onPress={verify} />
    </AccountForm>
  )
})
