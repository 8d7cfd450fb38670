import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { isEmail } from '@/common/texts'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading } from '../AccountForm'
import { EditType } from '../constants'
import { usePasswordCheck } from '../password/usePasswordCheck'
import { SubmitButton } from '../SubmitButton'
import { UserStore } from '../UserStore'
import { EmailField } from './EmailField'

/** Gives the account another e-mail address, which its owner then has to confirm. */
export default observer(function ChangeEmailScreen({ navigation }: ScreenProps) {
  const isChecked = usePasswordCheck(navigation, EditType.EDIT_TYPE_EMAIL)
  const [email, setEmail] = useState('')
  const change = () => {
    if (!email) return Toast.fail(translate('change_info_email_is_required'))
    if (!isEmail(email)) return Toast.fail(translate('change_Please_provide_a_valid_email_address'))
    void UserStore.changeEmail({ email }, () => {
      void UserStore.getUserInformation()
      Toast.success(translate('lang_email_sent_to_your_mailbox'), Toast.LONG)
      navigation.goBack()
    })
  }
  if (!isChecked) return null
  return (
    <AccountForm title={translate('change_info_change_email_address')} navigation={navigation}>
      <Heading text={`${translate('lang_Email_Address')}: ${UserStore.userInformation.userEmail}`} />
      <EmailField value={email} onChangeText={setEmail} returnKeyType="done" onSubmitEditing={change} />
      <SubmitButton title={translate('lang_submit')} onPress={change} />
    </AccountForm>
  )
})
