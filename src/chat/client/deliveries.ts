import { reaction } from 'mobx'
import { DeviceEvents, Emitter } from '@/core/events/Emitter'
import { TIMEOUT } from '@/core/settings/ApiEndpoints'
import type { MessageRecord, SendReply } from '../records'
import { CHAT_SIGNED_OUT, ChatError, chatSocket } from './ChatSocket'
import { messagesSince } from './pages'

export const ANSWERED_LATE = 'answeredLate'

/** What the server has said of a message whose time was up. */
export interface LateAnswer {
  localSeqId: string
  reply: SendReply
}

/** A refusal may bring a whole record along: only its code counts. */
export const isTaken = ({ code }: SendReply) => Number(code ?? 0) === 0

interface MessageCommand {
  conversationId: string
  localSeqId: string
}

interface Delivery extends MessageCommand {
  record: object
  isOut: boolean
  /** Its time is up, and it waits for the end of a reading. */
  isOverdue?: boolean
  /** Its own file had to go up first. */
  hasFile: boolean
  answer: Promise<SendReply>
  resolve: (reply: SendReply) => void
  reject: (error: ChatError) => void
  timer?: ReturnType<typeof setTimeout>
}

/**
 * Brings messages to the server: each once, and those of a conversation in the order in which they were written, but for
 * texts, which no file holds up. No server has promised to know a message that comes twice. Of what may have arrived
 * before a connection broke, only that goes out again which its conversation lacks.
 */
class Deliveries {
  readonly late = new Emitter()
  private waiting = new Map<string, Delivery>()
  /** A message that failed and is sent again keeps its place before what was written after it. */
  private places = new Map<string, number>()
  private lastPlace = 0
  /** Messages whose files are still going up, each with its conversation: the files after them wait. */
  private uploading = new Map<string, string>()
  /** The server may have these, and has not said so. With the moment from which on it could. */
  private doubtful = new Map<string, number>()
  /** The server has these. An upload from before its user signed in again may end only now, and would send it once more. */
  private taken = new Map<string, SendReply>()
  private withdrawn = new Set<string>()
  /** The conversations that are being read for what is doubtful. */
  private reading = new Set<string>()

  constructor() {
    reaction(
      () => chatSocket.state === 'connected',
      (isConnected) => isConnected && this.goOn(),
    )
    DeviceEvents.subscribe(CHAT_SIGNED_OUT, () => {
      for (const id of [...this.waiting.keys()]) this.fail(id, 'SIGNED_OUT')
      for (const kept of [this.places, this.uploading, this.doubtful, this.withdrawn, this.reading])
        kept.clear()
    })
  }

  /** A message takes its place before its file is up. */
  hold({ conversationId, localSeqId }: MessageCommand) {
    this.takePlace(localSeqId)
    this.uploading.set(localSeqId, conversationId)
  }

  /** The file is up, or has failed: nothing waits for it any longer. */
  release(localSeqId: string) {
    const conversationId = this.uploading.get(localSeqId)
    if (conversationId === undefined) return
    this.uploading.delete(localSeqId)
    for (const delivery of this.waiting.values())
      if (delivery.hasFile && delivery.conversationId === conversationId && !delivery.isOut)
        this.startTime(delivery)
    void this.sendAll(conversationId)
  }

  /** Answers the server's reply. Rejects with a `ChatError`. */
  async send(record: MessageCommand) {
    const { conversationId, localSeqId } = record
    const known = this.waiting.get(localSeqId)?.answer ?? this.taken.get(localSeqId)
    if (known) return known
    if (this.withdrawn.has(localSeqId)) throw new ChatError('WITHDRAWN')
    this.takePlace(localSeqId)
    const hasFile = this.uploading.has(localSeqId)
    const delivery = { conversationId, localSeqId, record, isOut: false, hasFile } as Delivery
    delivery.answer = new Promise((resolve, reject) => Object.assign(delivery, { resolve, reject }))
    this.waiting.set(localSeqId, delivery)
    this.startTime(delivery)
    if (hasFile) this.release(localSeqId)
    else void this.sendAll(conversationId)
    return delivery.answer
  }

  private takePlace(localSeqId: string) {
    if (!this.places.has(localSeqId)) this.places.set(localSeqId, ++this.lastPlace)
  }

  private startTime(delivery: Delivery) {
    clearTimeout(delivery.timer)
    delivery.timer = setTimeout(() => this.expire(delivery.localSeqId), TIMEOUT)
  }

  /** An earlier run has written it, and may have sent it: it goes before whatever is written now. */
  expect(localSeqId: string, moment: number) {
    this.places.set(localSeqId, ++this.lastPlace)
    this.doubtful.set(localSeqId, moment)
  }

  /** Never sends a message again. Answers true when the server cannot have it. */
  withdraw(localSeqId: string) {
    this.withdrawn.add(localSeqId)
    this.release(localSeqId)
    if (this.taken.has(localSeqId) || this.doubtful.has(localSeqId)) return false
    this.fail(localSeqId, 'WITHDRAWN')
    return true
  }

  /** The server has it, as something else than its reply has told. */
  hasArrived({ localSeqId, ...message }: MessageRecord) {
    if (localSeqId) this.settle(localSeqId, { ...message, localSeqId, code: 0 })
  }

  private goOn() {
    const chats = new Set([...this.waiting.values()].map(({ conversationId }) => conversationId))
    for (const conversationId of chats) void this.sendAll(conversationId)
  }

  private async sendAll(conversationId: string) {
    if (chatSocket.state !== 'connected' || this.reading.has(conversationId)) return
    const next = [...this.waiting.values()]
      .filter((delivery) => delivery.conversationId === conversationId && !delivery.isOut)
      .filter((delivery) => !this.isHeld(delivery))
      .sort((one, other) => this.placeOf(one.localSeqId) - this.placeOf(other.localSeqId))
    const doubtful = next.filter(({ localSeqId }) => this.doubtful.has(localSeqId))
    if (!doubtful.length) for (const delivery of next) void this.put(delivery)
    // Without an answer they wait for the next connection, or until their time is up.
    else if (await this.find(doubtful, conversationId)) await this.sendAll(conversationId)
  }

  private placeOf = (localSeqId: string) => this.places.get(localSeqId) ?? 0

  /** Its file is up before that of an earlier message: files keep their order. */
  private isHeld({ conversationId, localSeqId, hasFile }: Delivery) {
    const isBefore = ([id, chat]: [string, string]) =>
      chat === conversationId && this.placeOf(id) < this.placeOf(localSeqId)
    return hasFile && [...this.uploading].some(isBefore)
  }

  /** Answers whether the server has told what it has. */
  private async find(doubtful: Delivery[], conversationId: string) {
    const moments = doubtful.map(({ localSeqId }) => this.doubtful.get(localSeqId) ?? 0)
    this.reading.add(conversationId)
    const messages = await messagesSince(Math.min(...moments), conversationId).catch(() => undefined)
    this.reading.delete(conversationId)
    if (!messages) {
      for (const { localSeqId, isOverdue } of this.waiting.values()) if (isOverdue) this.expire(localSeqId)
      return false
    }
    for (const message of messages) this.hasArrived(message)
    const arrived = new Set(messages.map(({ localSeqId }) => localSeqId))
    for (const { localSeqId } of doubtful) if (!arrived.has(localSeqId)) this.doubtful.delete(localSeqId)
    return true
  }

  private async put(delivery: Delivery) {
    const { localSeqId, record } = delivery
    if (this.withdrawn.has(localSeqId)) return this.fail(localSeqId, 'WITHDRAWN')
    delivery.isOut = true
    this.doubtful.set(localSeqId, chatSocket.now())
    try {
      this.settle(localSeqId, await chatSocket.request<SendReply>(record, { isOnce: true }))
    } catch (error) {
      const { code } = error as ChatError
      delivery.isOut = false
      if (this.waiting.get(localSeqId) !== delivery) return
      if (code !== 'LOST') this.fail(localSeqId, code)
      else if (delivery.isOverdue) this.expire(localSeqId)
    }
  }

  private settle(localSeqId: string, reply: SendReply) {
    const delivery = this.end(localSeqId)
    if (isTaken(reply) && (delivery || this.uploading.has(localSeqId))) this.taken.set(localSeqId, reply)
    // Doubtful it stays: the user may be sending it again.
    if (!delivery) return this.late.publish(ANSWERED_LATE, { localSeqId, reply } satisfies LateAnswer)
    this.doubtful.delete(localSeqId)
    this.places.delete(localSeqId)
    delivery.resolve(reply)
  }

  /** What goes out after a reading goes out in the order in which it was written: until then, none is given up. */
  private expire(localSeqId: string) {
    const delivery = this.waiting.get(localSeqId)
    if (delivery && this.reading.has(delivery.conversationId)) delivery.isOverdue = true
    else if (delivery && chatSocket.state === 'connected' && this.isHeld(delivery)) this.startTime(delivery)
    else this.fail(localSeqId, 'TIMEOUT')
  }

  private fail(localSeqId: string, code: ChatError['code']) {
    this.end(localSeqId)?.reject(new ChatError(code))
  }

  private end(localSeqId: string) {
    const delivery = this.waiting.get(localSeqId)
    clearTimeout(delivery?.timer)
    this.waiting.delete(localSeqId)
    return delivery
  }
}

export const deliveries = new Deliveries()
