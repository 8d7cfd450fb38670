import { action, makeObservable } from 'mobx'
import { DeviceEvents } from '@/core/events/Emitter'
import { EVENT_INSERT_MESSAGE, NotificationEvent } from '../ChatConstants'
import { relayed } from '../client/EventEmitter'
import { MessageDirection, MessageSearchDirection } from '../client/IMConstant'
import type { ChatMessage, MessageRecord } from '../records'
import { MessagePages } from './MessagePages'
import type { ChatOptions } from './ShownMessages'

interface Receipt {
  messageId?: string
}

interface CommandMessage {
  conversationId?: string
  body?: { action?: string }
}

const CHANGES_GROUP: (string | undefined)[] = [
  NotificationEvent.MESSAGE_ADD_GROUP_MEMBER,
  NotificationEvent.MESSAGE_REMOVE_GROUP_MEMBER,
  NotificationEvent.MESSAGE_UPDATE_GROUP_INFO,
  NotificationEvent.CUSTOMER_SERVICE_JOINED,
]

/** An open conversation: what it shows follows whatever happens in it. */
export abstract class MessageHistory extends MessagePages {
  constructor(options: ChatOptions) {
    super(options)
    makeObservable(this, {
      onMessageDidReceive: action.bound,
      onMessageDidRecall: action.bound,
      onMessageDidRead: action.bound,
      onInsertMessage: action.bound,
    })
  }

  /** Shows the conversation and follows it until `close`. A screen needs to call no more than these two. */
  open = async ({ targetMessage }: { targetMessage?: ChatMessage } = {}) => {
    const events: [name: string, handle: (payload: never) => void][] = [
      [relayed('setMessageDidReceive'), this.onMessageDidReceive],
      [relayed('setMessageDidRecall'), this.onMessageDidRecall],
      [relayed('setMessageDidRead'), this.onMessageDidRead],
      [relayed('setUserDidJoinGroup'), this.getConversationInfo],
      [relayed('setUserDidLeaveGroup'), this.getConversationInfo],
      [relayed('setCmdMessageDidReceive'), this.onCommand],
      [relayed('loadMessages'), this.loadNewer],
      [EVENT_INSERT_MESSAGE, this.onInsertMessage],
    ]
    this.follow()
    for (const [name, handle] of events) this.subscriptions.push(DeviceEvents.subscribe(name, handle))
    void this.ackConversationRead()
    void this.getConversationInfo()
    if (targetMessage || !this.isLoading) await this.loadMessages({ targetMessage })
  }

  close = () => {
    for (const subscription of this.subscriptions) subscription.remove()
    this.subscriptions = []
  }

  setSeen = (isSeen: boolean) => this.reading.setSeen(isSeen)

  ackConversationRead = () => this.reading.ackConversation()

  private loadNewer = () => this.loadMessages({ searchDirection: MessageSearchDirection.down })

  onMessageDidReceive(list: readonly MessageRecord[]) {
    if (!Array.isArray(list)) return
    const ours = (list as MessageRecord[]).filter(
      ({ conversationId }) => conversationId === this.conversationId,
    )
    if (!ours.length) return
    this.takeNewest(ours)
    this.onMessageNotificationEvent(ours)
    this.reading.ackReceived(ours.filter(({ direction }) => direction === MessageDirection.receive))
  }

  /** A notice may tell that the group is another one now. */
  onMessageNotificationEvent(list: readonly MessageRecord[]) {
    if (list.some(({ ext }) => CHANGES_GROUP.includes(ext?.event))) void this.getConversationInfo()
  }

  onMessageDidRecall(list: readonly Pick<MessageRecord, 'conversationId' | 'messageId'>[]) {
    for (const { conversationId, messageId } of list)
      if (conversationId === this.conversationId && messageId) this.strike(messageId)
  }

  /** Who has read a message has read those before it. */
  onMessageDidRead(receipts: readonly Receipt[]) {
    const ids = new Set(receipts.map(({ messageId }) => messageId))
    const last = this.messages?.findLastIndex(({ messageId }) => messageId && ids.has(messageId)) ?? -1
    if (last < 0) return
    this.messages = this.messages?.map((message, index) =>
      index > last || message.isReadAcked ? message : { ...message, isReadAcked: true },
    )
  }

  onInsertMessage(message?: MessageRecord) {
    if (message?.conversationId === this.conversationId && message.messageId)
      this.onMessageDidReceive([message])
  }

  private onCommand = ([command]: readonly CommandMessage[] = []) => {
    const isOurs = command?.conversationId === this.conversationId
    if (isOurs && command?.body?.action === 'cmd_anonymous_change') void this.getConversationInfo()
  }
}
