import { action, makeObservable, observable, reaction, runInAction, when } from 'mobx'
import { clock } from '@/common/clock'
import { DeviceEvents } from '@/core/events/Emitter'
import { parseReply } from '@/core/request/parseReply'
import { TIMEOUT } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { paths } from '../endpoints'
import { EventEmitter } from './EventEmitter'
import type { ClientFrame, Login, ServerFrame, Welcome } from './frames'

/** After this long without a word the server is asked for a sign of life; sooner while something waits for it. */
const IDLE = 25_000
const IMPATIENT = 3000
/** Without one for this long the connection is given up: phones often don't notice that one has gone. */
const SILENCE = 10_000
/** For an old connection to say that it has closed. */
const CLOSING = 3000
const FIRST_PAUSE = 1000
const LONGEST_PAUSE = 15_000
const TICK = 500

/** The connection can take commands; the payload tells whether every event since the last one follows. */
export const CHAT_CONNECTED = 'ChatConnected'

export class ChatError extends Error {
  constructor(readonly code: 'TIMEOUT' | 'SIGNED_OUT' | 'WITHDRAWN') {
    super(`Chat request: ${code}`)
  }
}

interface Request {
  record: object
  expires: number
  /** The server may have it. */
  isOut: boolean
  answer: Promise<unknown>
  resolve: (reply: unknown) => void
  reject: (error: ChatError) => void
}

/**
 * One connection for the signed-in chat account. It comes back by itself, and asks again for whatever was not
 * answered: the server answers a repeated command once.
 */
class ChatSocket {
  state: 'signedOut' | 'connecting' | 'connected' = 'signedOut'
  private account?: Login
  private line?: WebSocket
  private waiting = new Map<number, Request>()
  private lastNumber = 0
  /** A message that is sent again keeps its number, and so its place before what was written after it. */
  private numbers = new Map<string, number>()
  /** Messages that must not go out any more. */
  private withdrawn = new Set<string>()
  private timer?: ReturnType<typeof setInterval>
  private pause = 0
  private nextTry = 0
  /** When the server was last heard, and since when it owes a sign of life. */
  private heard = 0
  private owes = 0
  /** Of the last question for one: earlier answers may still be on their way over a line that has died since. */
  private question = 0
  private isRefused = false
  /** From the clock that measures spans to the server's time of day; to the phone's, until the server tells. */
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
    if (this.account?.userName !== userName) this.disconnect()
    this.account = { userName, password, appKey, cursor: this.account?.cursor }
    this.state = 'connecting'
    this.pause = 0
    this.isRefused = false
    this.watch()
    if (!this.line) return this.open()
    this.owes = this.heard = clock() - SILENCE + CLOSING
    this.line.close()
  }

  /** Signs out: nothing of the account is left, and what waited for an answer gets none. */
  disconnect() {
    this.account = undefined
    this.state = 'signedOut'
    this.numbers.clear()
    this.withdrawn.clear()
    for (const number of [...this.waiting.keys()]) this.fail(number, 'SIGNED_OUT')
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

  async request<Reply>(record: object): Promise<Reply> {
    if (this.withdrawn.has(idOf(record))) throw new ChatError('WITHDRAWN')
    const number = this.numberOf(record)
    const asked = this.waiting.get(number)
    if (asked) return asked.answer as Promise<Reply>
    const request = { record, expires: clock() + TIMEOUT, isOut: false } as Request
    request.answer = new Promise((resolve, reject) => Object.assign(request, { resolve, reject }))
    this.waiting.set(number, request)
    this.watch()
    if (this.state === 'connected') this.put(number, request)
    return request.answer as Promise<Reply>
  }

  /** Never sends a message again. Answers true when it has not gone out at all. */
  withdraw(localSeqId: string) {
    this.withdrawn.add(localSeqId)
    const number = this.numbers.get(localSeqId) ?? 0
    if (this.waiting.get(number)?.isOut !== false) return false
    this.numbers.delete(localSeqId)
    this.fail(number, 'WITHDRAWN')
    return true
  }

  private put(number: number, request: Request) {
    request.isOut = true
    this.write({ request: number, record: request.record })
  }

  private numberOf(record: object) {
    const id = idOf(record)
    const number = this.numbers.get(id) ?? ++this.lastNumber
    if (id) this.numbers.set(id, number)
    return number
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
      for (const [number, { expires }] of [...this.waiting]) if (now >= expires) this.fail(number, 'TIMEOUT')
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
      this.lose(line)
      line.close()
    } else if (this.state === 'connected' && now - this.heard >= (this.waiting.size ? IMPATIENT : IDLE))
      this.ask()
  }

  private open() {
    if (!this.account || this.line) return
    if (this.isRefused) {
      this.isRefused = false
      return EventEmitter.setUserAccountDidRemoveFromServer()
    }
    const line = new WebSocket(addressOf(paths.imServerSocket).replace(/^http/, 'ws'))
    this.line = line
    this.owes = clock()
    this.question = 0
    line.onopen = () => {
      if (line === this.line && this.account) this.write({ request: 0, login: this.account })
    }
    line.onmessage = ({ data }) => {
      if (line === this.line) this.receive(parseReply(data) as ServerFrame)
    }
    line.onclose = () => this.lose(line)
    // The end of the connection follows.
    line.onerror = () => {}
  }

  private lose(line: WebSocket) {
    if (line !== this.line) return
    this.line = undefined
    AppStatusStore.setSocketConnected(false)
    if (!this.account) return
    runInAction(() => {
      this.state = 'connecting'
    })
    const { pause } = this
    this.pause = Math.min(Math.max(pause * 2, FIRST_PAUSE), LONGEST_PAUSE)
    // Not everybody at once after the server was away.
    this.nextTry = clock() + pause * (0.5 + Math.random() / 2)
    if (!pause) this.open()
  }

  private write(frame: ClientFrame) {
    this.line?.send(JSON.stringify(frame))
  }

  private ask() {
    this.owes ||= clock()
    this.write({ request: --this.question })
  }

  private receive(frame: ServerFrame) {
    this.heard = clock()
    if ('event' in frame) {
      if (this.account) this.account.cursor = frame.cursor
      EventEmitter[frame.event](frame.payload)
    } else if (frame.refused) this.isRefused = true
    else if (frame.request > 0) this.settle(frame.request, frame.reply)
    else {
      if (frame.request === this.question) this.owes = 0
      if (this.state === 'connecting' && frame.reply) this.welcome(frame.reply as Welcome)
    }
  }

  private settle(number: number, reply: unknown) {
    const request = this.waiting.get(number)
    if (!request) return
    this.waiting.delete(number)
    this.numbers.delete(idOf(request.record))
    request.resolve(reply)
  }

  private welcome({ cursor, isComplete, time }: Welcome) {
    if (!this.account) return
    // What was missed follows, each with a cursor of its own.
    if (!this.account.cursor || !isComplete) this.account.cursor = cursor
    this.ahead = time - clock()
    this.pause = 0
    // Failed messages join those that wait, and all go out in the order in which they were written.
    DeviceEvents.publish(CHAT_CONNECTED, isComplete)
    runInAction(() => {
      this.state = 'connected'
    })
    AppStatusStore.setSocketConnected(true)
    const requests = [...this.waiting].sort(([one], [other]) => one - other)
    for (const [number, request] of requests) {
      if (this.withdrawn.has(idOf(request.record))) this.fail(number, 'WITHDRAWN')
      else this.put(number, request)
    }
    // The welcome may have been the last word of a line that has died since.
    this.ask()
  }
}

const idOf = (record: { localSeqId?: string }) => record.localSeqId ?? ''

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
