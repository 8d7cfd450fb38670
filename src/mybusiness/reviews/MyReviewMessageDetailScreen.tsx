/*
 * Shows one received review in full and, by loading it, marks it as read on the phone. The id from
 * the route goes to `findMessage`, which walks the pages of received reviews until one has that
 * id. `Loaded` holds the answer, and `RecordPage` hands it to the foot and the body. The writer's
 * details come from that same message, so a review without a name has an undefined `chatId` and
 * gets no chat button.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { BizType, ConversationStore } from '@/chat'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SmallPictures } from '@/kit/files/SmallPictures'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { emailRow } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import { readAsUser } from '../ownCompany'
import { findMessage, markReview } from './ReviewMessages'
import { writerOf } from './writerOf'

export interface ReviewMessageParams {
  /**
   * The id that `asMessage` puts together from the time of the review and its writer's name. It
   * has to be passed on unchanged, since `findMessage` compares it whole and the mark is stored
   * under it.
   */
  messageId: string
}

/** One review of the user's company, read by being opened. Whoever wrote it with a name can be asked about it. */
export default observer(function MyReviewMessageDetailScreen({
  navigation,
  route,
}: ScreenProps<ReviewMessageParams>) {
  const { messageId } = route.params
  // Kept in state, so that a new render finds the same loader and not an empty one.
  const [page] = useState(
    () =>
      new Loaded(
        (id: string) => readAsUser(() => findMessage(id)),
        ({ id, isRead }) => {
          // Nobody waits for this save, so the page does not depend on the storage. Reviews older
          // than 30 days already count as read and get no mark here.
          if (!isRead) void markReview(id, 'read')
        },
      ),
  )
  useRefresh(() => page.load(messageId), onOpen)
  return (
    <RecordPage
      title={translate('notification_MyReviewMessageDetail_commonheader_title')}
      navigation={navigation}
      store={page}
      foot={({ chatId }) =>
        chatId && (
          <ActionBar
            actions={[
              {
                title: translate('lang_chat'),
                onPress: () => ConversationStore.createCharteringConversation(BizType.COMMON, '', chatId),
              },
            ]}
          />
        )
      }
    >
      {({ userName, userCompanyName, userCompanyLogoUrl, email, ...message }) => (
        <>
          <PartyCard
            logo={userCompanyLogoUrl}
            name={writerOf({ userName, userCompanyName })}
            under={userName ? <Text style={textSmallGrey}>{userCompanyName}</Text> : undefined}
            rows={[email && emailRow(translate('lang_Email'), email)]}
          />
          <Section padded>
            <Stars value={message.rating} size={18} />
            <Text style={styles.text}>{message.review}</Text>
            <SmallPictures pictures={message.pictures} />
            <Text style={textSmallGrey}>{format(message.createTime, DISPLAY_TIME_V1)}</Text>
          </Section>
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  text: { ...textNormalBlack, lineHeight: 22, marginVertical: AppDimens.space_min },
})
