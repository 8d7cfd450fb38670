import { TransferCancelled, transfers } from '@/common/files/transfers'
import { DeviceEvents, Emitter } from '@/core/events/Emitter'
import { forgetAtSignOut } from '@/core/user/userData'
import { myChatId } from '../chatAccount'
import { ChatManager } from '../client/ChatManager'
import { CHAT_CONNECTED, chatSocket } from '../client/ChatSocket'
import { relayed } from '../client/EventEmitter'
import { MessageStatus, MessageType } from '../client/IMConstant'
import type { ChatMessage, MessageBody, MessageRecord, SendReply } from '../records'
import { AccountRecord } from './AccountRecord'

export const OUTBOX_CHANGED = 'changed'

/** An older message goes out only when the user says so: the deal may have moved on. */
const FRESH = 60 * 60_000

export interface OutboxChange {
  message: ChatMessage
  /** What the server said to it. */
  reply?: SendReply
}

/** The files of some kinds go up under the phone's own form of their address. */
export const uploadOf = ({ localPath = '' }: MessageBody) =>
  transfers.of(localPath) ?? transfers.of(ChatManager.setPlatformLocalPath(localPath))

function transmit({ conversationId, chatType, body, ext, localSeqId }: ChatMessage) {
  const { type, text = '', localPath = '', displayName, duration = 0, size } = body
  if (type === MessageType.text)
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

/**
 * What was written here and the server has not confirmed. It outlives the screen, and a restart; after a
 * broken connection everything in it goes out again, under the same ids, so that nothing arrives twice.
 */
class Outbox {
  readonly changes = new Emitter()
  private messages: ChatMessage[] = []
  private underWay = new Map<string, Promise<SendReply | undefined>>()
  private stored = new AccountRecord<ChatMessage[]>('ChatOutbox', (kept) => this.restore(kept))

  constructor() {
    forgetAtSignOut(() => {
      this.messages = []
    })
    DeviceEvents.subscribe(CHAT_CONNECTED, () => this.resume())
    // The server's copy may come without its reply, which a broken connection swallowed.
    DeviceEvents.subscribe<MessageRecord[]>(relayed('setMessageDidReceive'), (messages) => {
      for (const { localSeqId } of messages) if (localSeqId) this.drop(localSeqId)
    })
  }

  of(conversationId: string) {
    return this.messages.filter((message) => message.conversationId === conversationId)
  }

  /** Answers when the message has arrived or failed. Never rejects. */
  async post(message: ChatMessage): Promise<SendReply | undefined> {
    const waiting = {
      ...message,
      status: MessageStatus.pending,
      isPendingMessage: true,
      timestamp: chatSocket.now(),
      isHeld: false,
    }
    this.messages = [...this.messages.filter((other) => !isSame(other, message)), waiting]
    this.save()
    this.tell({ message: waiting })
    const { localSeqId = '' } = message
    const delivery = this.deliver(waiting).finally(() => this.underWay.delete(localSeqId))
    this.underWay.set(localSeqId, delivery)
    return delivery
  }

  /** The server's reply to a message that is on its way. */
  replyTo = ({ localSeqId = '' }: ChatMessage) => this.underWay.get(localSeqId)

  drop(localSeqId: string) {
    if (!this.messages.some((message) => message.localSeqId === localSeqId)) return
    this.messages = this.messages.filter((message) => message.localSeqId !== localSeqId)
    this.save()
  }

  /** Takes a message back. Answers false for one that the server may have already. */
  takeBack({ localSeqId = '', body, status }: ChatMessage) {
    const upload = uploadOf(body)
    upload?.cancel()
    const isBack = upload !== undefined || status === MessageStatus.failed || chatSocket.withdraw(localSeqId)
    if (isBack) this.drop(localSeqId)
    return isBack
  }

  private async deliver(message: ChatMessage) {
    try {
      const reply = await transmit(message)
      const isTaken = Number(reply.code ?? 0) === 0
      if (isTaken) this.drop(message.localSeqId ?? '')
      this.tell({ message: isTaken ? message : this.fail(message, true), reply })
      return reply
    } catch (error) {
      console.warn('[ChatStore] send', (error as Error).message)
      this.tell({ message: this.fail(message, error instanceof TransferCancelled) })
    }
  }

  private fail(message: ChatMessage, isHeld: boolean) {
    const failed = { ...message, status: MessageStatus.failed, timestamp: chatSocket.now(), isHeld }
    this.messages = this.messages.map((other) => (isSame(other, message) ? failed : other))
    this.save()
    return failed
  }

  /** Sends again what a lost connection kept back, in the order in which it was written. */
  private resume() {
    const goesOut = ({ status, isHeld, timestamp }: ChatMessage) =>
      status === MessageStatus.failed && !isHeld && chatSocket.now() - timestamp < FRESH
    for (const message of this.messages.filter(goesOut)) void this.post(message)
  }

  /** What an earlier run has left waits for the next connection, or for the user. */
  private restore(kept: ChatMessage[] = []) {
    const left = kept.map((message) => ({ ...message, status: MessageStatus.failed }))
    this.messages = [...left, ...this.messages.filter(({ from }) => from === myChatId())]
    this.save()
    for (const message of left) this.tell({ message })
    if (chatSocket.state === 'connected') this.resume()
  }

  private save() {
    this.stored.save(this.messages)
  }

  private tell(change: OutboxChange) {
    this.changes.publish(OUTBOX_CHANGED, change)
  }
}

const isSame = (one: ChatMessage, other: ChatMessage) => one.localSeqId === other.localSeqId

export const outbox = new Outbox()
