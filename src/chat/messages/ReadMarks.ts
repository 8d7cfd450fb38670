import { action, makeObservable, observable } from 'mobx'
import { ChatListStore } from '../ChatListStore'
import { ChatManager } from '../client/ChatManager'
import { MessageType } from '../client/IMConstant'
import type { ConversationRecord, MessageRecord } from '../records'

/** Receipts are worth no message to the user when they fail. */
const quietly = (call: Promise<unknown>) =>
  call.catch((error: Error) => console.warn('[ChatStore]', error.message))

/** Tells how far an open chat has been read: only what the user has before the eyes is. */
export class ReadMarks {
  isSeen = true
  private isMarking = false
  private mustMark = false

  /** Nobody has read what the server has not shown yet: until then, nothing is told. */
  constructor(
    private chat: Pick<ConversationRecord, 'conversationId' | 'type'>,
    private hasCome: () => boolean,
  ) {
    makeObservable(this, { isSeen: observable, setSeen: action.bound })
  }

  /** Another screen may cover the chat, or the user may have put the phone away. */
  setSeen(isSeen: boolean) {
    const isBack = isSeen && !this.isSeen
    this.isSeen = isSeen
    if (!isBack) return
    void this.ackConversation()
    void this.markAll()
  }

  async ackConversation() {
    const { conversationId } = this.chat
    if (this.isSeen && this.hasCome())
      await ChatListStore.tellRead(conversationId, ChatManager.ackConversationRead(conversationId))
  }

  ackReceived(received: MessageRecord[]) {
    if (!received.length || !this.isSeen) return
    // A voice message counts as read when it has been heard.
    const read = received.filter(({ body }) => body.type !== MessageType.voice)
    if (read.length) void quietly(ChatManager.ackMessageRead(read))
    void this.markAll()
  }

  /** At most one call under way, and one after it for what has come meanwhile. */
  async markAll() {
    if (!this.isSeen || !this.hasCome()) return
    ChatListStore.markRead(this.chat.conversationId)
    this.mustMark = true
    if (this.isMarking) return
    this.isMarking = true
    while (this.mustMark) {
      this.mustMark = false
      const { conversationId, type } = this.chat
      await ChatListStore.tellRead(conversationId, ChatManager.markAllMessagesAsRead(conversationId, type))
    }
    this.isMarking = false
  }
}
