/*
 * Shows one feedback as a timeline, with the user's own words first and the replies after them,
 * and a sheet for adding more. The store loads the record and also holds the draft and whether the
 * sheet is open. The button at the foot opens the sheet, and a successful send closes it and loads
 * the record again, which brings the new reply into the timeline.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { ActionBar } from '@/components/buttons/ActionBar'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Sheet } from '@/components/overlay/Sheet'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useEntered, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ImageAttachmentCard } from '@/kit/files/ImageAttachmentCard'
import { SmallPictures } from '@/kit/files/SmallPictures'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { Timeline, TimelineRow } from '@/kit/record/Timeline'
import type { FeedbackReply, SentFeedback } from './FeedbackApi'
import { FurtherFeedback } from './FurtherFeedback'
import { opinionOf } from './opinionOf'

export interface FeedbackDetailParams {
  feedbackId: string
}

/**
 * Turns the feedback itself into the first entry, so that the timeline draws it like a reply. A
 * dissatisfied user who wrote "Too slow" gets the translated opinion on one line and the text on
 * the next; where one of the two is missing, no blank line is left.
 */
const entriesOf = (feedback: SentFeedback): FeedbackReply[] => {
  const { author, createTime, feedbackContent, pictures, replies = [] } = feedback
  const content = [opinionOf(feedback), feedbackContent].filter(Boolean).join('\n')
  return [{ author, createTime, content, pictures }, ...replies]
}

/** What the user has told the operator, the answers to it, and the way to say more. */
export default observer(function FeedbackDetailScreen({
  navigation,
  route,
}: ScreenProps<FeedbackDetailParams>) {
  // The store is Lasting, so its draft can be given back through takeBack; plain useState would
  // not do that.
  const store = useWritten(() => new FurtherFeedback(route.params.feedbackId))
  // Answers that came in while the user was on another page show up on return.
  useRefresh(store.load, onOpen, onReturn(navigation))
  return (
    <RecordPage
      title={translate('ME_Feedback_Details')}
      navigation={navigation}
      store={store.feedback}
      foot={
        <ActionBar
          actions={[{ title: translate('ME_feedback_again'), onPress: () => store.setWriting(true) }]}
        />
      }
    >
      {(feedback) => (
        <Section padded>
          <TimelineRow icon={images.icon.round_check_yes}>
            <Text style={cardTitle}>{translate('ME_Feedback_submitted')}</Text>
          </TimelineRow>
          <Timeline entries={entriesOf(feedback)} icon={() => images.mybiz.messageFeedback}>
            {({ author, content, pictures, createTime }) => (
              <View style={styles.entry}>
                <Text style={textSmallGrey}>
                  {[author, createTime && format(createTime)].filter(Boolean).join(' · ')}
                </Text>
                <Text style={textNormalBlack}>{content}</Text>
                <SmallPictures pictures={pictures} />
              </View>
            )}
          </Timeline>
          <FurtherSheet store={store} />
        </Section>
      )}
    </RecordPage>
  )
})

const FurtherSheet = observer(function FurtherSheet({ store }: { store: FurtherFeedback }) {
  // The sheet lies outside of the screen, which has to know what is typed there.
  const noteEntered = useEntered()
  const write = (content: string) => {
    noteEntered()
    store.setContent(content)
  }
  // Closing the sheet only hides it: text and pictures stay in the store for the next time. Text
  // of nothing but spaces keeps the button disabled, so pictures cannot be sent alone.
  return (
    <Sheet
      visible={store.isWriting}
      title={translate('ME_feedback_again')}
      onClose={() => store.setWriting(false)}
    >
      <View style={styles.sheet}>
        <RemarksBox placeholder={translate('ME_Hi_please')} value={store.content} onChangeText={write} />
        <ImageAttachmentCard documentObservable={store.pictures} />
        <ActionBar
          actions={[
            {
              title: translate('lang_submit'),
              disabled: !store.content.trim(),
              // Send closes the sheet itself, and only after success, so a failed attempt leaves
              // the draft in view.
              onPress: () => void store.send(),
            },
          ]}
        />
      </View>
    </Sheet>
  )
})

const styles = StyleSheet.create({
  entry: { gap: AppDimens.space_4 },
  sheet: { gap: AppDimens.space_small },
})
