import { observer } from 'mobx-react-lite'
import { EditType } from '@/account'
import { FieldRow } from '@/components/inputs/FieldRow'
import { UsersOnly } from '@/components/page/LoadState'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { closeAccount } from './closeAccount'

/** How the user signs in, and the way to give the account up. */
export default observer(function SecuritySettingScreen({ navigation }: ScreenProps) {
  const changeEmail = {
    editTitle: translate('change_info_change_email_address'),
    editType: EditType.EDIT_TYPE_EMAIL,
  }
  return (
    <RecordPage title={translate('ME_mybusiness_Security_Setting_title')} navigation={navigation}>
      <UsersOnly>
        <Section>
          <FieldRow
            label={translate('lang_Email_Address')}
            frame="line"
            value={currentUser.userInformation.userEmail}
            onPress={() => navigation.navigate('AccountVerificationScreen', changeEmail)}
          />
          <FieldRow
            value={translate('myaccount_resetPassword')}
            onPress={() => navigation.navigate('forgotPassword')}
          />
        </Section>
        <Section>
          <FieldRow
            frame="line"
            value={translate('Account_write_off_term_title')}
            onPress={() => navigation.navigate('AccountWriteOffTermsScreen')}
          />
          <FieldRow value={translate('Account_write_off')} onPress={closeAccount} />
        </Section>
      </UsersOnly>
    </RecordPage>
  )
})
