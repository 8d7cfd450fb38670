import { observer } from 'mobx-react-lite'
import { ConversationStore } from '@/chat'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ResultPage } from '../ResultPage'

/** The enquiry has found no limit: the credit service looks at it. */
export default observer(function CreditSubmissionSuccessScreen({ navigation }: ScreenProps) {
  return (
    <ResultPage
      header={translate('CD_title_ledra')}
      onLeftPress={navigation.goBack}
      title={translate('CD_submission_successful')}
      text={translate('CD_please_contact_service')}
      button={translate('CD_contact_us_to_active_your_credit')}
      onPress={() => ConversationStore.getCreditChat()}
    />
  )
})
