import { action, makeObservable, reaction, runInAction } from 'mobx'
import { DeviceEvents, type Subscription } from '@/core/events/Emitter'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { EVENT_INSERT_MESSAGE, NotificationEvent } from '../ChatConstants'
import { CHAT_CONNECTED } from '../client/ChatSocket'
import { onRelayed, relayed } from '../client/EventEmitter'
import { type ChatType, MessageDirection, MessageSearchDirection, MessageType } from '../client/IMConstant'
import type { ChatMessage, MessageRecord, SendReply } from '../records'
import { type Load, MessagePages } from './MessagePages'
import { withReadMarks } from './messageList'
import { namedBy } from './names'
import { OUTBOX_CHANGED, type OutboxChange, outbox } from './Outbox'
import { ReadMarks } from './ReadMarks'
import { tellOfRefusal } from './refusals'
import { type ChatOptions, ShownMessages } from './ShownMessages'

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

const isPlainText = ({ body, ext }: ChatMessage) =>
  body.type === MessageType.text && !ext?.code && !ext?.event

/** An open conversation: what it shows follows whatever happens in it. */
export class MessageHistory extends ShownMessages {
  private readonly pages = new MessagePages(this, (isFirst) => {
    if (isFirst) void this.ackConversationRead()
    void this.markMessagesAsRead()
  })
  private readonly reading = new ReadMarks(this, () => this.pages.hasCome)
  private subscriptions: Subscription[] = []

  constructor(options: ChatOptions) {
    super(options)
    makeObservable(this, {
      setChatTypeAndConversationId: action.bound,
      onMessageDidReceive: action.bound,
      onMessageDidRecall: action.bound,
      onMessageDidRead: action.bound,
      onInsertMessage: action.bound,
    })
  }

  /** Shows the conversation and follows it until `close`. A screen needs to call no more than these two. */
  open = async ({ targetMessage }: { targetMessage?: ChatMessage } = {}) => {
    this.follow()
    this.subscriptions.push(
      onRelayed('setMessageDidReceive', this.onMessageDidReceive),
      onRelayed('setMessageDidRecall', this.onMessageDidRecall),
      onRelayed('setMessageDidRead', this.onMessageDidRead),
      onRelayed('setCmdMessageDidReceive', this.onCommand),
      DeviceEvents.subscribe(relayed('setUserDidJoinGroup'), this.getConversationInfo),
      DeviceEvents.subscribe(relayed('setUserDidLeaveGroup'), this.getConversationInfo),
      DeviceEvents.subscribe(relayed('loadMessages'), this.loadNewer),
      DeviceEvents.subscribe(EVENT_INSERT_MESSAGE, this.onInsertMessage),
    )
    void this.getConversationInfo()
    // It stood at an old message, and is opened once more for what is new, as from a notification.
    if (!targetMessage) this.showNewest()
    if (targetMessage || !this.pages.isLoading) await this.loadMessages({ targetMessage })
  }

  close = () => {
    for (const subscription of this.subscriptions) subscription.remove()
    this.subscriptions = []
    this.pages.stop()
  }

  /** The connection and the outbox matter as soon as there is a message to show. */
  private follow() {
    if (this.subscriptions.length) return
    this.subscriptions.push(
      DeviceEvents.subscribe<boolean>(CHAT_CONNECTED, this.onConnected),
      {
        // A short dead spot can leave the connection alive, while the question who takes part has failed.
        remove: reaction(
          () => AppStatusStore.serverReachable,
          (isBack) => isBack && !this.isInfoCurrent && void this.getConversationInfo(),
        ),
      },
      {
        remove: reaction(
          () => [this.shownMessages.flatMap(namedBy), this.imUserMap, this.isRemovedGroup] as const,
          ([people]) => void this.confirmNames(people),
          { fireImmediately: true },
        ),
      },
      outbox.changes.subscribe<OutboxChange>(OUTBOX_CHANGED, (change) => {
        if (change.message.conversationId === this.conversationId) this.onOutboxChange(change)
      }),
    )
  }

  private onConnected = (isComplete: boolean) => {
    // What has come before its page may have been taken back meanwhile.
    if (!isComplete && !this.messages) this.clearMessages()
    else if (!isComplete) this.pages.startAnew()
    if (!this.messages && !this.pages.isLoading) void this.loadMessages()
    // That the messages were read may have been lost with the connection.
    if (this.messages) void this.markMessagesAsRead()
    if (!isComplete || !this.isInfoCurrent) void this.getConversationInfo()
  }

  // Pages

  get loadingPrevPage() {
    return this.pages.loadingPrevPage
  }

  get loadingNextPage() {
    return this.pages.loadingNextPage
  }

  get hasOlder() {
    return this.pages.hasOlder
  }

  loadMessages = async (load?: Load) => {
    if (!this.pages.isLoading) this.follow()
    await this.pages.load(load)
  }

  private loadNewer = () => this.loadMessages({ searchDirection: MessageSearchDirection.down })

  appendSingleMessage = (message: ChatMessage) => this.pages.startAnew(message)

  /** Back to the newest messages, from wherever the list has been opened. */
  showNewest = () => {
    if (this.isAtEnd) return
    this.pages.startAnew()
    void this.loadMessages()
  }

  /** The screen goes on with another conversation. */
  setChatTypeAndConversationId(type: ChatType, conversationId: string) {
    this.type = type
    this.conversationId = conversationId
    this.groupId = conversationId
    this.pages.startAnew()
    this.pages.forgetWish()
    this.isRemovedGroup = false
    this.showCustomerServiceApplication = false
    void this.loadMessages()
  }

  // How far it has been read

  get isBeforeEyes() {
    return this.reading.isSeen
  }

  setSeen = (isSeen: boolean) => this.reading.setSeen(isSeen)

  ackConversationRead = () => this.reading.ackConversation()

  markMessagesAsRead = () => this.reading.markAll()

  // What happens meanwhile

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

  onMessageDidRead(receipts: readonly Receipt[]) {
    const ids = new Set(receipts.flatMap(({ messageId }) => messageId ?? []))
    this.messages = this.messages && withReadMarks(this.messages, ({ messageId = '' }) => ids.has(messageId))
  }

  onInsertMessage(message?: MessageRecord) {
    if (message?.conversationId === this.conversationId && message.messageId)
      this.onMessageDidReceive([message])
  }

  private onCommand = ([command]: readonly CommandMessage[]) => {
    const isOurs = command?.conversationId === this.conversationId
    if (isOurs && command?.body?.action === 'cmd_anonymous_change') void this.getConversationInfo()
  }

  /** What becomes of the user's own messages the outbox decides. */
  private onOutboxChange({ message, refusal, isGone, isBack }: OutboxChange) {
    if (isGone) return this.remove(message.localSeqId || message.messageId, true)
    if (isBack) return this.bringBack(message)
    if (refusal) this.alertError(refusal, isPlainText(message) ? 'text' : undefined)
    this.setTargetMessage(message)
  }

  /** Says why the server has refused a message. */
  alertError = (reply: SendReply, kind?: 'text') =>
    tellOfRefusal(reply, kind === 'text', this.isGroup ? this.conversationInfo : undefined)

  protected remove = (id: string | undefined, isLabelled: boolean) =>
    runInAction(() => {
      const message = this.find(id)
      if (message) this.removeMessage(message, isLabelled)
    })

  protected find = (id?: string) =>
    this.shownMessages.find(({ messageId, localSeqId }) => id && (messageId === id || localSeqId === id))
}
