import { reaction } from 'mobx'
import { clock } from '@/common/clock'
import { TransferCancelled, transfers } from '@/common/files/transfers'
import { DeviceEvents, Emitter } from '@/core/events/Emitter'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { NotificationEvent } from '../ChatConstants'
import { chatAccount, myChatId } from '../chatAccount'
import { ChatManager } from '../client/ChatManager'
import { CHAT_CONNECTED, type ChatError, chatSocket } from '../client/ChatSocket'
import { ANSWERED_LATE, deliveries, isTaken, type LateAnswer } from '../client/deliveries'
import { onRelayed } from '../client/EventEmitter'
import { MessageStatus, MessageType } from '../client/IMConstant'
import { messagesSince } from '../client/pages'
import type { ChatMessage, MessageBody, SendReply } from '../records'
import { AccountRecord, isOwnId } from './AccountRecord'
import { isStored, isText } from './forwarded'
import { signed } from './names'
import { newMessage } from './newMessage'
import { RECALL_ANSWERED, type RecallAnswer, recalls } from './Recalls'
import { readMessages } from './readMessage'
import { tellOfRecall } from './refusals'

export const OUTBOX_CHANGED = 'changed'

/** An older message goes out only when the user says so: the deal may have moved on. */
const FRESH = 60 * 60_000

export interface OutboxChange {
  /** As it is now: on its way, failed, or as the server has it. */
  message: ChatMessage
  /** Why the server did not take it. */
  refusal?: SendReply
  /** The user has taken it back. */
  isGone?: boolean
  /** The server has it, and did not let it be recalled any more. */
  isBack?: boolean
}

/** The files of some kinds go up under the phone's own form of their address. */
export const uploadOf = ({ localPath = '' }: MessageBody) =>
  transfers.of(localPath) ?? transfers.of(ChatManager.setPlatformLocalPath(localPath))

function transmit({ conversationId, chatType, body, ext, localSeqId }: ChatMessage) {
  const { type, text = '', localPath = '', displayName, duration = 0, size } = body
  if (isText(body))
    return ChatManager.sendText(conversationId, chatType, text, ext, MessageType.text, localSeqId)
  if (body.remotePath) return ChatManager.sendStored(conversationId, chatType, body, ext, localSeqId)
  if (type === MessageType.image)
    return ChatManager.sendImage(conversationId, chatType, localPath, displayName, ext, size, localSeqId)
  if (type === MessageType.voice)
    return ChatManager.sendVoice(conversationId, chatType, localPath, duration, ext, localSeqId)
  if (type === MessageType.video) {
    const { thumbnailLocalPath } = body
    const video = [localPath, thumbnailLocalPath, displayName, duration, ext, size, localSeqId] as const
    return ChatManager.sendVideo(conversationId, chatType, ...video)
  }
  const file = { path: localPath, displayName: displayName ?? '', fileLength: body.fileLength ?? 0 }
  return ChatManager.sendFile(conversationId, chatType, file, ext, localSeqId)
}

/** What the server has made of a message that was written here. */
function taken(message: ChatMessage, { code, ...record }: SendReply): ChatMessage {
  const body = { ...message.body, ...record.body }
  return { ...message, ...record, body, status: MessageStatus.succeed, isPendingMessage: !record.messageId }
}

/**
 * What was written here and the server has not confirmed, and what has become of it. It outlives the screen, and a
 * restart; after a broken connection everything in it goes out again.
 */
class Outbox {
  readonly changes = new Emitter()
  private messages: ChatMessage[] = []
  /** When each was written, by the clock that nobody sets. */
  private written = new Map<string, number>()
  private stored = new AccountRecord<KeptMessage[]>('ChatOutbox', (kept) => this.restore(kept))

  constructor() {
    forgetAtSignOut(() => {
      this.messages = []
      this.written.clear()
    })
    DeviceEvents.subscribe(CHAT_CONNECTED, () => this.resume())
    // An upload fails in a dead spot that the connection survives.
    reaction(
      () => AppStatusStore.serverReachable,
      (isBack) => isBack && chatSocket.state === 'connected' && this.resume(),
    )
    // The server's copy may come without its reply, which a broken connection swallowed.
    onRelayed('setMessageDidReceive', this.onArrived)
    deliveries.late.subscribe<LateAnswer>(ANSWERED_LATE, this.onLate)
    recalls.answers.subscribe<RecallAnswer>(RECALL_ANSWERED, this.onRecalled)
  }

  of(conversationId: string) {
    return this.messages.filter(
      (message) => message.conversationId === conversationId && !message.isTakenBack,
    )
  }

  /** Answers with the message when it has arrived or was refused, with nothing when it waits. Never rejects. */
  post(message: ChatMessage) {
    this.written.set(idOf(message), clock())
    return this.deliver({ ...message, timestamp: chatSocket.now() })
  }

  /** The server has these messages. */
  onArrived = (messages: readonly ChatMessage[]) => {
    for (const message of messages) {
      if (this.find(message)?.isTakenBack) this.recall(message)
      else if (message.localSeqId) this.drop(message.localSeqId)
      deliveries.hasArrived(message)
    }
  }

  hasTakenBack = (message: ChatMessage) => (this.find(message) ?? recalls.find(message))?.isTakenBack === true

  /** It never goes out again. The server may have it all the same: as soon as that shows, it is recalled. */
  takeBack(message: ChatMessage) {
    uploadOf(message.body)?.cancel()
    if (deliveries.withdraw(idOf(message))) this.drop(idOf(message))
    else {
      // It may have left the outbox: the server has said that it has it, and the screen has not heard.
      const copy = { ...message, ...this.find(message), isTakenBack: true }
      this.messages = [...this.messages.filter((other) => !isSame(other, message)), copy]
      this.save()
      void this.findTakenBack(copy, true)
    }
    this.tell({ message, isGone: true })
  }

  private async deliver(message: ChatMessage): Promise<ChatMessage | undefined> {
    const waiting = { ...message, status: MessageStatus.pending, isPendingMessage: true, isHeld: false }
    this.messages = [...this.messages.filter((other) => !isSame(other, message)), waiting]
    this.save()
    this.tell({ message: waiting })
    const { conversationId } = waiting
    if (!isStored(waiting)) deliveries.hold({ conversationId, localSeqId: idOf(waiting) })
    try {
      return this.conclude(waiting, await transmit(signed(waiting)))
    } catch (error) {
      console.warn('[ChatStore] send', (error as Error).message)
      const isOthers = myChatId() && message.from && message.from !== myChatId()
      if (isOthers) return
      const isSignedOut = (error as ChatError).code === 'SIGNED_OUT'
      const isWanted = this.find(message) && !this.hasTakenBack(message)
      if (isSignedOut || isWanted)
        this.tell({ message: this.fail(waiting, error instanceof TransferCancelled) })
    } finally {
      deliveries.release(idOf(waiting))
    }
  }

  /** It has failed meanwhile, and would be sent again. */
  private onLate = ({ localSeqId, reply }: LateAnswer) => {
    const message = this.messages.find((other) => other.localSeqId === localSeqId)
    if (message) this.conclude(message, reply)
  }

  private conclude(message: ChatMessage, reply: SendReply) {
    if (!isTaken(reply)) return this.refuse(message, reply)
    const sent = taken(message, reply)
    if (this.hasTakenBack(message)) this.recall(sent)
    // Otherwise the server's copy was quicker, and may be recalled by now.
    else if (this.find(message)) {
      this.drop(idOf(message))
      this.tell({ message: sent })
    }
    return sent
  }

  private refuse(message: ChatMessage, refusal: SendReply) {
    const failed = this.fail(message, true)
    if (this.hasTakenBack(message)) this.drop(idOf(message))
    else this.tell({ message: failed, refusal })
    return failed
  }

  private fail(message: ChatMessage, isHeld: boolean) {
    const failure = { status: MessageStatus.failed, isHeld }
    this.change(message, failure)
    return { ...message, ...failure }
  }

  /** The server has what was taken back on its way. */
  private recall(message: ChatMessage) {
    void recalls.recall({ ...message, isTakenBack: true })
    this.drop(idOf(message))
  }

  private onRecalled = ({ message, code }: RecallAnswer) => {
    if (code) {
      tellOfRecall({ code })
      if (message.isTakenBack) this.tell({ message: { ...message, isTakenBack: false }, isBack: true })
      return
    }
    this.tell({ message, isGone: true })
    if (!chatAccount.get().mute) void this.post(recallNotice(message))
  }

  /** Sends again what a lost connection kept back, in the order in which it was written. */
  private resume() {
    const now = chatSocket.now()
    // What was written before the server told the time has that of the phone.
    this.messages = this.messages.map((message) => {
      const written = this.written.get(idOf(message))
      return written === undefined ? message : { ...message, timestamp: now - (clock() - written) }
    })
    for (const message of this.messages) {
      const isFresh = now - message.timestamp < FRESH
      if (message.isTakenBack) void this.findTakenBack(message, isFresh)
      else if (message.status !== MessageStatus.failed) continue
      else if (isFresh && !message.isHeld) void this.deliver(message)
      // Nobody can send a notice again, or delete it.
      else if (message.ext?.event) {
        this.drop(idOf(message))
        this.tell({ message, isGone: true })
      }
    }
  }

  /** The news of what the server has may have come while the application was closed: the conversation tells it, too. */
  private async findTakenBack(message: ChatMessage, mayStillArrive: boolean) {
    const messages = await messagesSince(message.timestamp, message.conversationId).catch(() => undefined)
    if (!messages || !this.find(message)) return
    const copy = messages.find((other) => isSame(other, message))
    if (copy) this.recall(copy)
    else if (!mayStillArrive) this.drop(idOf(message))
  }

  /** What an earlier run has left waits for the next connection, or for the user. */
  private restore(kept: KeptMessage[] = []) {
    const me = myChatId()
    // One that had arrived may be gone since, by the user's other phone: the conversation alone would not tell.
    const last = kept.findLast(({ timestamp }) => chatSocket.now() - timestamp < FRESH)
    chatSocket.goOnAfter(me, last?.cursor)
    // Whoever signs in goes on in the chats of the guest, and says whether the guest's words go out in the new name.
    const ofGuest = this.messages
      .filter(({ from }) => from !== me && isOwnId(from))
      .map((message) => ({ ...message, from: me, isHeld: true }))
    const left = readMessages([...kept, ...ofGuest]).map(({ cursor, ...message }: KeptMessage) => ({
      ...message,
      status: MessageStatus.failed,
    }))
    for (const message of left) deliveries.expect(idOf(message), message.timestamp)
    // What was written before the account was known names nobody yet.
    const own = this.messages.filter(({ from }) => !from || from === me)
    this.messages = [...left, ...own.map((message) => ({ ...message, from: me }))]
    this.save()
    for (const message of left) if (!message.isTakenBack) this.tell({ message })
    if (chatSocket.state === 'connected') this.resume()
  }

  private find = (message: ChatMessage) =>
    message.localSeqId ? this.messages.find((other) => isSame(other, message)) : undefined

  private change(message: ChatMessage, changes: Partial<ChatMessage>) {
    this.messages = this.messages.map((other) => (isSame(other, message) ? { ...other, ...changes } : other))
    this.save()
  }

  private drop(localSeqId: string) {
    this.written.delete(localSeqId)
    if (!this.messages.some((message) => message.localSeqId === localSeqId)) return
    this.messages = this.messages.filter((message) => message.localSeqId !== localSeqId)
    this.save()
  }

  private save() {
    const { cursor } = chatSocket
    this.stored.save(this.messages.map((message) => ({ ...message, cursor })))
  }

  private tell(change: OutboxChange) {
    this.changes.publish(OUTBOX_CHANGED, change)
  }
}

const idOf = ({ localSeqId = '' }: ChatMessage) => localSeqId

/** As the phone keeps it, with the last event that it had heard by then. */
type KeptMessage = ChatMessage & { cursor?: string }

const isSame = (one: ChatMessage, other: ChatMessage) => one.localSeqId === other.localSeqId

const recallNotice = ({ conversationId, chatType, ext: { em_apns_ext } = {} }: ChatMessage) =>
  newMessage({
    conversationId,
    chatType,
    body: { type: MessageType.text, text: '' },
    ext: {
      event: NotificationEvent.MESSAGE_RECALLED,
      em_apns_ext: em_apns_ext && { ...em_apns_ext, em_push_content: translate('IM_MessageType_Card') },
    },
  })

export const outbox = new Outbox()
