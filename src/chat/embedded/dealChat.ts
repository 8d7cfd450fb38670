import { computed, observable, runInAction } from 'mobx'
import { serverApi } from '@/core/request/serverApi'
import { BASE_URL, createOrderConversations } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import type { ChatStore } from '../ChatStore'
import { chatAccount } from '../chatAccount'
import { MessageDirection, MessageStatus, MessageType } from '../client/IMConstant'
import { getNotificationMassageText } from '../conversation/getNotificationMassageText'
import type { ChatMessage, ChatUser, ConversationRecord } from '../records'
import { type CardChatMessage, CardMessageType, quotationTip } from './cardMessages'

const api = serverApi(BASE_URL)

/** The conversation behind the deal on screen. Its code loads with the first deal. */
const open = observable.box<ChatStore | undefined>(undefined, { deep: false })

function toCard(message: ChatMessage, sender?: ChatUser): CardChatMessage {
  const { localSeqId, messageId = '', body, ext, timestamp, status, direction, conversationId } = message
  const isOwn = direction === MessageDirection.send
  const notice = ext?.event && getNotificationMassageText(message, chatAccount.get())
  return {
    id: localSeqId || messageId,
    type: ext?.deal?.type ?? (body.type === MessageType.image ? CardMessageType.image : CardMessageType.text),
    subType: ext?.deal?.subType,
    msgDetail: notice ?? ext?.deal?.msgDetail ?? body.text ?? body.remotePath ?? '',
    system: notice !== undefined,
    original: ext?.deal ? undefined : message,
    sendTime: timestamp,
    user: ext?.deal?.user ?? {
      userId: isOwn ? currentUser.userInformation.userId : message.from,
      name: ext?.who?.imNickName,
      avatar: isOwn ? currentUser.userInformation.userAvatar : sender?.userAvatarUrl,
      companyName: sender?.companyName,
    },
    covsId: conversationId,
    ...(isOwn && { sent: status === MessageStatus.succeed, received: message.isReadAcked }),
  }
}

/** A message of a deal travels as one that every chat can show, also where its card cannot be drawn. */
function toPost(record: CardChatMessage): Parameters<ChatStore['post']> {
  const { msgDetail, type, subType, user } = record
  const deal = { type, subType, user }
  if (type === CardMessageType.text) return [{ type: MessageType.text, text: msgDetail }, undefined, { deal }]
  if (type === CardMessageType.image)
    return [{ type: MessageType.image, remotePath: msgDetail }, 'Photo', { deal }]
  const text = quotationTip(record)?.content ?? translate('IM_MessageType_Card')
  return [{ type: MessageType.text, text }, 'Card', { deal: { ...deal, msgDetail } }]
}

const messages = computed(() => {
  const { messages: shown = [], imUserMap } = open.get() ?? {}
  return shown.map((message) => toCard(message, imUserMap?.get(message.from)))
})

function close() {
  open.get()?.close()
  runInAction(() => open.set(undefined))
}
forgetAtSignOut(close)

/** The chat that stands inside deals: a conversation like any other, in the form that the deals write. */
export const chatStore = {
  State: {
    get conversationId() {
      return open.get()?.conversationId ?? ''
    },
    /** Oldest first. */
    get messages() {
      return messages.get()
    },
    get isLoadingHistory() {
      return open.get()?.loadingPrevPage ?? false
    },
  },
  Actions: {
    close,
    loadHistory: () => open.get()?.loadMessages(),

    async openConversation({ conversationId, type }: ConversationRecord) {
      const { ChatStore } = await import('../ChatStore')
      close()
      const store = new ChatStore({ conversationId, type })
      runInAction(() => open.set(store))
      await store.open()
    },

    /** Opens the chat about a supply, or leaves the screen when there is none. */
    async createOrderConversations(supplyId: string, goBack?: () => void) {
      const { data } = await api.post<ConversationRecord>(createOrderConversations, { supplyId })
      if (data?.conversationId) await chatStore.Actions.openConversation(data)
      else goBack?.()
    },

    onSend(records: readonly CardChatMessage[]) {
      for (const record of records) void open.get()?.post(...toPost(record))
    },
  },
}
