import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { AccountForm, Heading } from '../AccountForm'
import { EditType } from '../constants'
import { usePasswordCheck } from '../password/usePasswordCheck'
import { SubmitButton } from '../SubmitButton'
import { UserStore } from '../UserStore'
import { ChangeEmailStore } from './ChangeEmailStore'
import { EmailField } from './EmailField'

export default observer(function ChangeEmailScreen({ navigation }: ScreenProps) {
  const isChecked = usePasswordCheck(navigation, EditType.EDIT_TYPE_EMAIL)
  const [store] = useState(() => new ChangeEmailStore())
  const submit = () => void store.submit(navigation)
  if (!isChecked) return null
  return (
    <AccountForm title={translate('change_info_change_email_address')} navigation={navigation}>
      <Heading text={labelled(translate('lang_Email_Address'), UserStore.userInformation.userEmail)} />
      <EmailField
        value={store.email}
        onChangeText={store.setEmail}
        returnKeyType="done"
        onSubmitEditing={submit}
      />
      <SubmitButton title={translate('lang_submit')} onPress={submit} />
    </AccountForm>
  )
})
