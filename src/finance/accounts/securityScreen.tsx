import { observer } from 'mobx-react-lite'
import { EditType, UserStore } from '@/account'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'

/** What keeps the company's cash safe: where its codes go, and the password. */
export default observer(function SecurityScreen({ navigation }: ScreenProps) {
  const editTitle = translate('change_info_change_email_address')
  return (
    <RecordPage title={translate('sidemenu_security')} navigation={navigation}>
      <Section>
        <FieldRow
          label={translate('lang_Email_Address')}
          frame="line"
          value={UserStore.userInformation.userEmail}
          onPress={() =>
            navigation.navigate('AccountVerificationScreen', {
              editTitle,
              editType: EditType.EDIT_TYPE_EMAIL,
            })
          }
        />
        <FieldRow
          value={translate('myaccount_resetPassword')}
          onPress={() => navigation.navigate('forgotPassword')}
        />
      </Section>
    </RecordPage>
  )
})
