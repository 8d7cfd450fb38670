import { computed, observable, runInAction } from 'mobx'
import { serverApi } from '@/core/request/serverApi'
import { BASE_URL, createOrderConversations } from '@/core/settings/ApiEndpoints'
import { forgetAtSignOut } from '@/core/user/userData'
import type { ChatStore } from '../ChatStore'
import { MessageDirection, MessageStatus, MessageType } from '../client/IMConstant'
import type { ChatMessage, ConversationRecord } from '../records'
import { type CardChatMessage, CardMessageType } from './cardMessages'

const api = serverApi(BASE_URL)

/** The conversation behind the deal on screen. Its code loads with the first deal. */
const open = observable.box<ChatStore | undefined>(undefined, { deep: false })

function toCard(message: ChatMessage): CardChatMessage {
  const { localSeqId, messageId = '', body, ext, timestamp, status, direction, conversationId } = message
  const isOwn = direction === MessageDirection.send
  return {
    id: localSeqId || messageId,
    type: ext?.deal?.type ?? (body.type === MessageType.image ? CardMessageType.image : CardMessageType.text),
    subType: ext?.deal?.subType,
    msgDetail: body.text ?? body.remotePath ?? '',
    sendTime: timestamp,
    user: ext?.deal?.user ?? { userId: message.from, name: ext?.who?.imNickName },
    covsId: conversationId,
    ...(isOwn && { sent: status === MessageStatus.succeed, received: message.isReadAcked }),
  }
}

const messages = computed(() => open.get()?.messages?.map(toCard) ?? [])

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
      for (const { msgDetail, type, subType, user } of records)
        void open
          .get()
          ?.post({ type: MessageType.text, text: msgDetail }, undefined, { deal: { type, subType, user } })
    },
  },
}
