/*
 * Gives the feedback panel a page of its own, with a way to the user's earlier feedback for those
 * who are logged in.
 */
import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { BIZTYPE, type BizType } from './TargetedFeedback'
import { TargetedFeedbackPanel } from './TargetedFeedbackPanel'

export interface FeedbackParams {
  bizType?: BizType
}

/** What a user thinks of one line of business, or of the application. */
export default observer(function FeedbackScreen({
  navigation,
  route,
}: ScreenProps<FeedbackParams | undefined>) {
  // Both the parameters and the `bizType` in them may be left out; either way the feedback is
  // about `homePage`.
  const { bizType = BIZTYPE.homePage } = route.params ?? {}
  // Sending may end after the user has left, and `isFocused` then keeps `goBack` from closing
  // another screen.
  return (
    <RecordPage
      title={translate('ME_feedBack')}
      navigation={navigation}
      rightText={currentUser.isLogin ? translate('ME_feedback_mine') : undefined}
      onRightPress={() => navigation.navigate('FeedbackListScreen')}
    >
      <TargetedFeedbackPanel
        bizType={bizType}
        onClose={() => navigation.isFocused() && navigation.goBack()}
      />
    </RecordPage>
  )
})
