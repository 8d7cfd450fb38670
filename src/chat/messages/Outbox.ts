import { TransferCancelled, transfers } from '@/common/files/transfers'
import { DeviceEvents, Emitter } from '@/core/events/Emitter'
import { StorageManager } from '@/core/storage/StorageManager'
import { forgetAtSignOut } from '@/core/user/userData'
import { myChatId } from '../chatAccount'
import { ChatManager } from '../client/ChatManager'
import { CHAT_CONNECTED, chatSocket } from '../client/ChatSocket'
import { relayed } from '../client/EventEmitter'
import { MessageStatus, MessageType } from '../client/IMConstant'
import type { ChatMessage, MessageRecord, SendReply } from '../records'

const KEY = 'ChatOutbox'
export const OUTBOX_CHANGED = 'changed'

/** An older message goes out only when the user says so: the deal may have moved on. */
const FRESH = 60 * 60_000

export interface OutboxChange {
  message: ChatMessage
  /** What the server said to it. */
  reply?: SendReply
}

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
  private owner = ''

  constructor() {
    forgetAtSignOut(() => {
      this.messages = []
      this.owner = ''
      void StorageManager.save(KEY, null)
    })
    DeviceEvents.subscribe(CHAT_CONNECTED, () => void this.resume())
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
    return this.deliver(waiting)
  }

  drop(localSeqId: string) {
    if (!this.messages.some((message) => message.localSeqId === localSeqId)) return
    this.messages = this.messages.filter((message) => message.localSeqId !== localSeqId)
    this.save()
  }

  /** The user takes back what has not gone out. */
  remove(message: ChatMessage) {
    this.drop(message.localSeqId ?? '')
    transfers.of(message.body.localPath ?? '')?.cancel()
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
  private async resume() {
    const me = myChatId()
    const failed = this.messages.filter(({ status }) => status === MessageStatus.failed)
    for (const message of failed) this.again(message)
    if (this.owner === me) return
    const kept = await StorageManager.awaitLoad<{ owner: string; messages: ChatMessage[] }>(KEY)
    if (this.owner === me || myChatId() !== me) return
    // Only from now on is anything written there.
    this.owner = me
    const restored = kept?.owner === me ? kept.messages : []
    this.messages = [...restored, ...this.messages]
    this.save()
    for (const message of restored) this.again(message)
  }

  private again(message: ChatMessage) {
    const isFresh = chatSocket.now() - message.timestamp < FRESH
    if (isFresh && !message.isHeld) void this.post(message)
    else if (message.status !== MessageStatus.failed) this.tell({ message: this.fail(message, true) })
  }

  private save() {
    if (this.owner) void StorageManager.save(KEY, { owner: this.owner, messages: this.messages })
  }

  private tell(change: OutboxChange) {
    this.changes.publish(OUTBOX_CHANGED, change)
  }
}

const isSame = (one: ChatMessage, other: ChatMessage) => one.localSeqId === other.localSeqId

export const outbox = new Outbox()
