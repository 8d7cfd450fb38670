/*
 * Draws one message of a deal's chat, with the date above it when a new day begins. System
 * messages become a plain notice; the others get a frame with avatar, name and time, filled by the
 * card of the business, a built-in card or the ordinary message content. The row keeps no state:
 * date line and grouping follow from comparing the message with the one before it.
 */
import dayjs from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/DateUtils'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { openChoice } from '@/components/overlay/openChoice'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'
import { MessageContent } from '../conversation/MessageContent'
import { MessageFrame, Notice, TimeLine } from '../conversation/MessageFrame'
import type { VoicePlayer } from '../conversation/VoicePlayer'
import {
  type CardChatMessage,
  CardMessageType,
  isOwnMessage,
  quotationTip,
  toChatMessage,
} from './cardMessages'
import { DATE_FORMAT, TIME_FORMAT } from './chatConstants'

dayjs.extend(localizedFormat)

/**
 * Both times must be there, because dayjs reads undefined as now: two messages without a time
 * would otherwise count as sent on the same day.
 */
const isSameDay = (one?: CardChatMessage, other?: CardChatMessage) =>
  Boolean(one?.sendTime && other?.sendTime) && dayjs(one?.sendTime).isSame(other?.sendTime, 'day')

/**
 * Two messages that both lack a user do not count as coming from the same one, though their ids
 * would both be undefined.
 */
const isSameUser = (one?: CardChatMessage, other?: CardChatMessage) =>
  one?.user !== undefined && one.user.userId === other?.user?.userId

const ticks = ({ sent, received }: CardChatMessage) => `${sent ? '✓' : ''}${received ? '✓✓' : ''}`

async function offerCopy({ msgDetail }: CardChatMessage) {
  // Without text there is nothing to copy, so no menu opens.
  if (!msgDetail) return
  const options = [translate('lang_copy_text'), translate('lang_Cancelled')]
  // The numbers are places in options: 0 copies and 1 cancels. Whoever reorders the list must
  // change both.
  if ((await openChoice({ options, cancel: 1 })) === 0) await copyText(msgDetail)
}

export interface ChatMessageRowProps {
  currentMessage: CardChatMessage
  /**
   * The older neighbour. Without it the message starts a new day and a new group.
   */
  previousMessage?: CardChatMessage
  navi: Pick<ScreenNavigation, 'navigate'>
  /**
   * Matters for the user's own messages only; those of others keep their avatar either way.
   */
  showUserAvatar?: boolean
  /** Draws the cards of the business that the chat stands in. */
  renderCustomView?: (message: CardChatMessage) => ReactNode
  voices?: VoicePlayer
}

/** One message of a chat that stands inside a deal. */
export const ChatMessageRow = observer(function ChatMessageRow({
  currentMessage: message,
  previousMessage: previous,
  navi,
  showUserAvatar = true,
  renderCustomView,
  voices,
}: ChatMessageRowProps) {
  const { type, sendTime, user } = message
  // After a message of 3 May at 23:50, one of 4 May at 00:10 gets a date line. A message without a
  // time never gets one.
  const isFirstOfDay = Boolean(sendTime) && !isSameDay(previous, message)
  const day = isFirstOfDay ? format(sendTime, DATE_FORMAT).toUpperCase() : undefined
  if (message.system) {
    return (
      <>
        <TimeLine text={day} />
        <Notice text={message.msgDetail} />
      </>
    )
  }

  const isOwn = isOwnMessage(message)
  const time = sendTime ? format(sendTime, TIME_FORMAT) : ''
  // The business comes first and can thus replace the built-in cards too; when it returns nothing,
  // the type decides. Ordinary content is drawn from the original record where the message carries
  // one, and is converted back from the card form otherwise.
  const content = () => {
    const card = renderCustomView?.(message)
    if (card) return card
    if (type === CardMessageType.quotation) return <QuotationTip message={message} navi={navi} />
    if (type === CardMessageType.offer) return <Notice text={translate('IM_MessageType_Card')} />
    return (
      <MessageContent
        message={message.original ?? toChatMessage(message)}
        isOwn={isOwn}
        voices={voices}
        canSave={false}
        onLongPress={() => void offerCopy(message)}
      />
    )
  }
  return (
    <MessageFrame
      isOwn={isOwn}
      time={day}
      avatar={user?.avatar}
      hasAvatar={!isOwn || showUserAvatar}
      isContinued={isSameUser(previous, message) && isSameDay(previous, message)}
      name={isOwn ? undefined : user?.companyName}
      notes={[`${time} ${isOwn ? ticks(message) : ''}`.trim()]}
    >
      {content()}
    </MessageFrame>
  )
})

/** A request got a quotation. */
function QuotationTip({ message, navi }: { message: CardChatMessage; navi: ChatMessageRowProps['navi'] }) {
  // A message from which no tip can be made leaves its frame empty. The button needs the rfqId of
  // the tip to open the request.
  const tip = quotationTip(message)
  if (!tip) return null
  return (
    <View style={styles.tip}>
      <Text style={styles.title}>{tip.content}</Text>
      <Button
        title="View Quotation"
        theme="FLEX"
        style={styles.button}
        onPress={() => navi.navigate('RFQDetailsScreen', { item: { id: tip.rfqId } })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  tip: {
    width: MySize(200),
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  title: { fontSize: AppDimens.font_size_normal, color: AppColors.textBlack },
  button: { alignSelf: 'center', minHeight: 36 },
})
