import { action, makeObservable, observable, reaction, runInAction, when } from 'mobx'
import { clock } from '@/common/clock'
import { DeviceEvents } from '@/core/events/Emitter'
import { serverTime } from '@/core/session/serverTime'
import { TIMEOUT } from '@/core/settings/ApiEndpoints'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { EventEmitter } from './EventEmitter'
import type { Login, Welcome } from './frames'
import { patience } from './patience'
import { wire } from './wire'

/** After this long without a word the server is asked for a sign of life; sooner while something waits for it. */
const IDLE = 25_000
const IMPATIENT = 3000
/** Without one for this long the connection is given up: phones often don't notice that one has gone. */
const SILENCE = 10_000
/** For an old connection to say that it has closed. */
const CLOSING = 3000
const FIRST_PAUSE = 1000
const LONGEST_PAUSE = 15_000
/** A connection that ends sooner was no good one: the next has to wait. */
const GOOD = 10_000
const TICK = 500

/** The connection can take commands; the payload tells whether every event since the last one follows. */
export const CHAT_CONNECTED = 'ChatConnected'
/** Nothing that still waits belongs to whoever signs in next. */
export const CHAT_SIGNED_OUT = 'ChatSignedOut'

export class ChatError extends Error {
  /** `LOST`: the connection broke before the answer came. */
  constructor(readonly code: 'TIMEOUT' | 'LOST' | 'SIGNED_OUT' | 'WITHDRAWN') {
    super(`Chat request: ${code}`)
  }
}

interface Request {
  record: object
  expires: number
  /** Never sent again by itself. */
  isOnce: boolean
  /** Since when it is on its way over this connection. */
  out?: number
  answer: Promise<unknown>
  resolve: (reply: unknown) => void
  reject: (error: ChatError) => void
}

/** One connection for the signed-in chat account. It comes back by itself, and asks again what was not answered. */
class ChatSocket {
  state: 'signedOut' | 'connecting' | 'connected' = 'signedOut'
  private account?: Login
  /** The last event that an earlier run of the application heard. */
  private before?: Pick<Login, 'userName' | 'cursor'>
  /** The server was asked for what came after this one. */
  private asked?: string
  private line?: WebSocket
  private waiting = new Map<number, Request>()
  private lastNumber = 0
  private timer?: ReturnType<typeof setInterval>
  private pause = 0
  private nextTry = 0
  private connectedAt = 0
  /** How often in a row the server has refused the account, and until when it is not asked again. */
  private refusals = 0
  private barredUntil = 0
  /** When the server was last heard, and since when it owes a sign of life. */
  private heard = 0
  private owes = 0
  /** The last question for one: earlier answers may still be on their way over a line that has died since. */
  private question = 0
  /** Where a server gives none, a connection lasts until it says itself that it has ended. */
  private givesSigns = false
  /** From the clock that measures spans to the server's time of day; to the phone's, unless the server tells. */
  private ahead = Date.now() - clock()

  constructor() {
    makeObservable(this, {
      state: observable,
      connect: action.bound,
      disconnect: action.bound,
      wake: action.bound,
    })
    reaction(
      () => AppStatusStore.serverReachable && !AppStatusStore.isBackground,
      (isBack) => isBack && this.wake(),
    )
  }

  /** The time as the server has it: the clock of a phone may be wrong. */
  now = () => clock() + this.ahead

  /** Takes the place of any earlier connection, once that has closed. */
  connect(userName: string, password: string, appKey: string) {
    if (this.account && this.account.userName !== userName) this.disconnect()
    // After the first refusal the password may be another one. From then on the same account waits.
    if (this.refusals < 2 || this.account?.password !== password) this.barredUntil = 0
    this.account = { userName, password, appKey, cursor: this.account?.cursor }
    this.state = 'connecting'
    this.pause = 0
    this.watch()
    if (!this.line) return this.open()
    this.owes = this.heard = clock() - SILENCE + CLOSING
    this.line.close()
  }

  /** Where the events of an account go on. */
  get cursor() {
    return this.account?.cursor ?? this.before?.cursor
  }

  /** What has happened since the application was closed is told before anything else. */
  goOnAfter(userName: string, cursor?: string) {
    this.before = { userName, cursor }
  }

  /** Signs out: nothing of the account is left, and what waited for an answer gets none. */
  disconnect() {
    this.account = undefined
    this.state = 'signedOut'
    this.refusals = 0
    this.barredUntil = 0
    for (const number of [...this.waiting.keys()]) this.fail(number, 'SIGNED_OUT')
    DeviceEvents.publish(CHAT_SIGNED_OUT)
    if (!this.line) return
    // The next account must not get what is still on its way to this one.
    this.line.onmessage = null
    this.line.close()
  }

  /** Looks after the connection now rather than at the next chance. */
  wake() {
    this.pause = 0
    if (this.state === 'connected') this.ask()
    else this.open()
  }

  async request<Reply>(record: object, { isOnce = false } = {}): Promise<Reply> {
    const number = ++this.lastNumber
    const request = { record, expires: clock() + TIMEOUT, isOnce } as Request
    request.answer = new Promise((resolve, reject) => Object.assign(request, { resolve, reject }))
    this.waiting.set(number, request)
    this.watch()
    if (this.state === 'connected') this.put(number, request)
    return request.answer as Promise<Reply>
  }

  private put(number: number, request: Request) {
    request.out = clock()
    this.line?.send(wire.command(number, request.record))
  }

  private fail(number: number, code: ChatError['code']) {
    const request = this.waiting.get(number)
    this.waiting.delete(number)
    request?.reject(new ChatError(code))
  }

  /** One timer looks after everything, for as long as there is something to look after. */
  private watch() {
    this.timer ??= setInterval(() => {
      const now = clock()
      const late = [...this.waiting].filter(([, { expires }]) => now >= expires)
      for (const [number] of late) this.fail(number, 'TIMEOUT')
      // A line may die before its first sign of life, and then none is expected of it.
      const isDead = late.some(([, { out = now }]) => this.heard <= out && now - out >= SILENCE)
      if (this.line && isDead) this.giveUp(this.line)
      if (this.line) this.check(this.line, now)
      else if (this.account && now >= this.nextTry) this.open()
      else if (!this.account && !this.waiting.size) {
        clearInterval(this.timer)
        this.timer = undefined
      }
    }, TICK)
  }

  private check(line: WebSocket, now: number) {
    if (this.owes) {
      // Words that were on their way before the question show that the line is slow, not that it lives.
      if (now - Math.max(this.owes, this.heard) < SILENCE) return
      if (this.state === 'connected' && !this.givesSigns) return
      this.giveUp(line)
    } else if (this.state === 'connected' && now - this.heard >= (this.waiting.size ? IMPATIENT : IDLE))
      this.ask()
  }

  /** Phones may take minutes to notice that a connection has gone. */
  private giveUp(line: WebSocket) {
    this.lose(line)
    line.close()
  }

  private open() {
    if (!this.account || this.line || clock() < this.barredUntil) return
    const line = new WebSocket(wire.address())
    this.line = line
    this.owes = clock()
    line.onopen = () => {
      if (line === this.line && this.account) this.signIn(line, this.account)
    }
    line.onmessage = ({ data }) => {
      if (line === this.line) this.receive(data)
    }
    line.onclose = () => this.lose(line)
    // The end of the connection follows.
    line.onerror = () => {}
  }

  private signIn(line: WebSocket, account: Login) {
    const { before } = this
    this.asked = account.cursor ?? (before?.userName === account.userName ? before.cursor : undefined)
    line.send(wire.signIn({ ...account, cursor: this.asked }))
  }

  private lose(line: WebSocket) {
    if (line !== this.line) return
    this.line = undefined
    AppStatusStore.setSocketConnected(false)
    if (!this.account) return
    // That the server lets a phone in is not enough: it may end each connection at once.
    if (this.state === 'connected' && clock() - this.connectedAt >= GOOD) this.pause = 0
    runInAction(() => {
      this.state = 'connecting'
    })
    for (const [number, request] of [...this.waiting])
      if (request.isOnce && request.out) this.fail(number, 'LOST')
      else request.out = undefined
    const { pause } = this
    this.pause = Math.min(Math.max(pause * 2, FIRST_PAUSE), LONGEST_PAUSE)
    // Not everybody at once after the server was away.
    this.nextTry = clock() + pause * (0.5 + Math.random() / 2)
    if (!pause) this.open()
  }

  private ask() {
    this.owes ||= clock()
    this.line?.send(wire.askForSign(++this.question))
  }

  private receive(data: unknown) {
    this.heard = clock()
    const said = wire.read(data)
    switch (said?.kind) {
      case 'event':
        if (this.account && said.cursor) this.account.cursor = said.cursor
        return EventEmitter[said.event]?.(said.payload)
      case 'reply':
        return this.settle(said.number, said.reply)
      case 'sign':
        this.givesSigns = true
        if (said.question === this.question) this.owes = 0
        return
      case 'refusal':
        return this.refuse(said.reason)
      case 'welcome':
        if (this.state === 'connecting') this.welcome(said.welcome)
    }
  }

  private settle(number: number, reply: unknown) {
    const request = this.waiting.get(number)
    this.waiting.delete(number)
    request?.resolve(reply)
  }

  /** Whom the server refuses it refuses again: each phone that went on asking would be one more burden. */
  private refuse(reason: string) {
    this.refusals++
    console.warn('[im_sdk] the chat server refuses the account', new Error(reason))
    const isFirst = this.refusals === 1
    this.barredUntil = isFirst ? Number.POSITIVE_INFINITY : clock() + patience(this.refusals - 1)
    this.line?.close()
    if (isFirst) EventEmitter.setUserAccountDidRemoveFromServer()
  }

  private welcome({ cursor, isComplete = false, time = serverTime() }: Welcome) {
    if (!this.account) return
    // What was missed follows, each with a cursor of its own. Whoever signs in without one may have missed anything.
    const isTold = isComplete && Boolean(this.asked)
    // The lists and chats of this run may have nothing yet that could go on.
    const goesOn = isTold && Boolean(this.account.cursor)
    this.account.cursor = isTold ? this.asked : cursor
    this.ahead = time - clock()
    this.connectedAt = clock()
    this.owes = 0
    this.refusals = 0
    // Failed messages join those that wait, and all go out in the order in which they were written.
    DeviceEvents.publish(CHAT_CONNECTED, goesOn)
    runInAction(() => {
      this.state = 'connected'
    })
    AppStatusStore.setSocketConnected(true)
    for (const [number, request] of [...this.waiting]) if (!request.out) this.put(number, request)
    // The welcome may have been the last word of a line that has died since.
    this.ask()
  }
}

export const chatSocket = new ChatSocket()

/** Sends one command record and answers the server's reply to it. Rejects with a `ChatError`. */
export async function WsSendRequest<Reply>(record: object, { isLoading = false } = {}) {
  if (isLoading) AppStatusStore.startNetworkAccess()
  try {
    return await chatSocket.request<Reply>(record)
  } finally {
    if (isLoading) AppStatusStore.finishNetworkAccess()
  }
}

/** Runs a step once there is a chat account to take its commands. */
export function goChatScreenBefore(step: () => void) {
  when(() => chatSocket.state !== 'signedOut', step)
}

/** The user looks at the conversations: they should be current. */
export const goChatListScreenBefore = () => runInAction(chatSocket.wake)

const connectChatSocket = (userName: string, password: string, appKey: string) =>
  chatSocket.connect(userName, password, appKey)

export default connectChatSocket
