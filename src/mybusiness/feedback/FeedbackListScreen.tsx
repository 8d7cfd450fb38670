/*
 * Lists the user's feedback page by page, each card with the opinion, two lines of text and the
 * date, and opens the details on a press. The pages come from a loader that turns each answer into
 * rows and a total. An answered feedback carries a tag, which is marked as new while a reply is
 * unseen.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { format } from '@/common/dates'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Pages } from '@/components/lists/Pages'
import { PagesList } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { StatusTag } from '@/kit/record/StatusTag'
import { FeedbackApi } from './FeedbackApi'
import { opinionOf } from './opinionOf'

const PAGE = 10

/**
 * A function and not a shared value, so each list that is mounted starts with pages of its own.
 */
const feedbackPages = () =>
  new Pages(
    async ({ page }) => {
      const answer = await FeedbackApi.getSentFeedback(page, PAGE)
      // A failed answer gives undefined and not an empty page, so it cannot pass for a user
      // without feedback. A successful one without content counts as no rows.
      return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
    },
    { idOf: ({ id }) => id },
  )

/** What the user has told the operator. */
export default observer(function FeedbackListScreen({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar title={translate('lang_FeedBack')} navigation={navigation} />
      <PageContainer>
        <UsersOnly>
          <FeedbackList navigation={navigation} />
        </UsersOnly>
      </PageContainer>
    </>
  )
})

/**
 * Kept apart from the screen so that its hooks, and with them the first request, run only where
 * UsersOnly renders its children.
 */
const FeedbackList = observer(function FeedbackList({ navigation }: { navigation: ScreenNavigation }) {
  const [pages] = useState(feedbackPages)
  // Reading again on return updates the tags after a reply has been opened.
  useRefresh(pages.refresh, onOpen, onReturn(navigation))
  return (
    <PagesList
      pages={pages}
      emptyText={translate('ME_feedback_none')}
      renderItem={(feedback) => (
        <RecordCard
          title={opinionOf(feedback)}
          end={
            Boolean(feedback.isAnswered) && (
              <StatusTag text={translate('ME_feedback_answered')} state="done" isNew={feedback.hasNewReply} />
            )
          }
          onPress={() => navigation.navigate('FeedbackDetailScreen', { feedbackId: feedback.id })}
        >
          {feedback.feedbackContent && (
            <Text numberOfLines={2} style={textNormalBlack}>
              {feedback.feedbackContent}
            </Text>
          )}
          <Text style={styles.date}>{feedback.createTime && format(feedback.createTime)}</Text>
        </RecordCard>
      )}
    />
  )
})

const styles = StyleSheet.create({ date: { ...textSmallGrey, marginTop: AppDimens.space_min } })
