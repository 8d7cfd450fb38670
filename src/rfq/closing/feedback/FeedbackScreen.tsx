import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { BIZTYPE, type BizType } from './TargetedFeedback'
import { TargetedFeedbackPanel } from './TargetedFeedbackPanel'

export interface FeedbackParams {
  bizType?: BizType
}

/** What a user thinks of one line of business, or of the application. */
export default function FeedbackScreen({ navigation, route }: ScreenProps<FeedbackParams | undefined>) {
  const { bizType = BIZTYPE.homePage } = route.params ?? {}
  return (
    <RecordPage title={translate('ME_feedBack')} navigation={navigation}>
      <TargetedFeedbackPanel
        bizType={bizType}
        onClose={() => navigation.isFocused() && navigation.goBack()}
      />
    </RecordPage>
  )
}
