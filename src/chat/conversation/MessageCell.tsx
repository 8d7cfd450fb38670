import { observer } from 'mobx-react-lite'
import { type ReactNode, useRef } from 'react'
import { Pressable, View } from 'react-native'
import { images } from '@/components/look/images'
import { openDialog } from '@/components/overlay/Dialog'
import { Toast } from '@/core/feedback/Toast'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'
import { ChatListStore } from '../ChatListStore'
import type { ChatStore } from '../ChatStore'
import { ChatType, MessageDirection, MessageStatus, MessageType } from '../client/IMConstant'
import { cardOfLine } from '../lines'
import { isStored } from '../messages/forwarded'
import { faceOf, nameIn } from '../messages/names'
import { recalls } from '../messages/Recalls'
import type { ChatMessage } from '../records'
import { getNotificationMassageText } from './getNotificationMassageText'
import { type MessageAction, openMessageActions } from './MessageActions'
import { MessageContent } from './MessageContent'
import { MessageFrame, Notice, TimeLine } from './MessageFrame'
import { SendStatus } from './SendStatus'
import type { VoicePlayer } from './VoicePlayer'

/** Whether the second message goes on where the first one ended. */
export const continues = (first?: ChatMessage, second?: ChatMessage) =>
  Boolean(first && second) &&
  first?.from === second?.from &&
  !first?.ext?.event &&
  !second?.ext?.event &&
  !second?.shouldShowTime

/** Voice messages stay where they were said. */
const canTravel = ({ body, status }: ChatMessage) =>
  body.type !== MessageType.voice && status !== MessageStatus.failed
const canBePicked = (message: ChatMessage) => canTravel(message) && isStored(message)

/** What "Copy" takes along. Of a photo in the chat of a deal, it is the address. */
function copied({ body, ext, messageId, status }: ChatMessage, isInDeal?: boolean) {
  if (isInDeal && body.type === MessageType.image) return body.remotePath
  const isText = body.type === MessageType.text && !ext?.historyType
  return isText && (messageId || status === MessageStatus.failed) ? body.text : undefined
}

function actionsFor(message: ChatMessage, chatStore: ChatStore, isInDeal?: boolean): MessageAction[] {
  const { messageId, localSeqId, direction, status } = message
  // The server may give it its own id while the menu is open.
  const id = localSeqId || messageId
  const hasFailed = status === MessageStatus.failed
  const text = copied(message, isInDeal)
  const copy = async () => {
    await copyText(text ?? '')
    Toast.info(translate('IM_Copied_Successfully'))
  }
  const offered = [
    text !== undefined && { key: 'IM_Copy', icon: images.icon.icon_copy(), onPress: copy },
    canTravel(message) && {
      key: 'IM_Forward',
      icon: images.im.im_forward(),
      onPress: () => chatStore.transmitMessage(message),
    },
    direction === MessageDirection.send &&
      !hasFailed &&
      !recalls.find(message) && {
        key: 'IM_Recall',
        icon: images.im.im_recall(),
        onPress: () => chatStore.recallMessage(id),
      },
    {
      key: 'IM_Delete',
      icon: images.icon.delete,
      onPress: () =>
        openDialog({
          title: translate('IM_delete_message_prompt'),
          buttons: [
            { text: translate('IM_Cancel'), kind: 'cancel' },
            { text: translate('IM_Delete'), onPress: () => void chatStore.deleteMessage(id) },
          ],
        }),
    },
    canBePicked(message) && {
      key: 'IM_select_more',
      icon: images.im.im_select_more(),
      onPress() {
        chatStore.selectMoreChange(true)
        chatStore.toggleSelected(message)
      },
    },
  ]
  return offered.flatMap((action) => (action ? [{ ...action, text: translate(action.key) }] : []))
}

/** What a deal shows of its own messages; `undefined` for those that every chat shows. */
export type RenderCard = (message: ChatMessage) => ReactNode

export interface MessageCellProps {
  item: ChatMessage
  previous?: ChatMessage
  next?: ChatMessage
  chatStore: ChatStore
  voices: VoicePlayer
  renderCard?: RenderCard
  isInDeal?: boolean
}

/** One message of the conversation. It draws again when this very message changes, and not for any other. */
export const MessageCell = observer(function MessageCell({
  item,
  previous,
  next,
  chatStore,
  voices,
  renderCard,
  isInDeal,
}: MessageCellProps) {
  const bubble = useRef<View>(null)
  const { ext, status } = item
  const time = item.shouldShowTime ? item.formattedTime : undefined

  if (ext?.event) {
    const notice = getNotificationMassageText(item, ChatListStore.easemobIMUserInfo, chatStore.imUserMap)
    // The time is also that of the messages after it, up to the next one that has its own.
    const hasTime = notice || (next && !next.shouldShowTime)
    return (
      <>
        {hasTime && <TimeLine text={time} />}
        {notice ? <Notice text={notice} /> : null}
      </>
    )
  }

  const isOwn = item.direction !== MessageDirection.receive
  const isGroup = chatStore.type === ChatType.group
  const { avatar, company } = faceOf(chatStore.imUserMap.get(item.from))
  const sender = nameIn(chatStore.imUserMap, { ...ext?.who, imUserName: item.from }, item.conversationId)
  const readMark = (message: ChatMessage) => (message.isReadAcked ? 'IM_Read' : 'IM_Unread')
  // Of messages in a row that say the same, the last one says it.
  const isRepeated =
    next?.status === MessageStatus.succeed && continues(item, next) && readMark(item) === readMark(next)

  const openActions = () =>
    bubble.current?.measure((_x, _y, width, height, x, y) =>
      openMessageActions(actionsFor(item, chatStore, isInDeal), { x, y, width, height }),
    )

  const card = renderCard?.(item)
  const lineCard = cardOfLine(ext?.code)
  const cardNote = ext && lineCard?.note?.(ext)

  return (
    <MessageFrame
      isOwn={isOwn}
      time={time}
      avatar={isOwn ? currentUser.userInformation.userAvatar : avatar}
      isContinued={continues(previous, item)}
      name={(isGroup || isInDeal) && !isOwn ? `${sender}${company ? ` @${company}` : ''}` : undefined}
      sender={isOwn ? translate('IM_Chart_Notification_Massage_you_from') : sender}
      heading={ext && lineCard?.heading?.(ext, isOwn)}
      status={isOwn && <SendStatus message={item} onSendAgain={() => void chatStore.sendAgain(item)} />}
      notes={[
        isOwn && cardNote && translate(cardNote),
        isOwn &&
          // A receipt does not say whose it is.
          !isGroup &&
          !isRepeated &&
          status === MessageStatus.succeed &&
          translate(readMark(item)),
      ]}
      isPicking={chatStore.selectMore}
      isSelected={item.selected}
      onPick={canBePicked(item) ? () => chatStore.toggleSelected(item) : undefined}
    >
      <View ref={bubble} collapsable={false}>
        {card === undefined ? (
          <MessageContent
            message={item}
            isOwn={isOwn}
            voices={voices}
            canSave={!isInDeal}
            onLongPress={openActions}
          />
        ) : (
          <Pressable accessible={false} tabIndex={-1} onLongPress={openActions}>
            {card}
          </Pressable>
        )}
      </View>
    </MessageFrame>
  )
})
