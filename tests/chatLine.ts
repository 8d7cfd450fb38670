import { serve } from '@services/chat/connection'
import type { ServerFrame } from '@/chat/client/frames'
import { MessageDirection } from '@/chat/client/IMConstant'
import type { MessageRecord } from '@/chat/records'

/** What lies between the chat and its server. Every test decides how bad it is. */
export const chatNetwork = {
  isUp: true,
  /** Connections die, and neither side notices. */
  isSilent: false,
  /** The server leaves out whatever it may leave out of its frames, and gives no sign of life. */
  isPlain: false,
  /** The server tells a phone of its own messages, too. */
  echoes: true,
  /** Milliseconds that the next frame takes. */
  delay: () => 1,
  /** Whether the next frame from the server arrives twice. */
  doubles: () => false,
  lines: new Set<ChatLine>(),

  /** Ends every connection, with whatever is on its way. */
  cut() {
    for (const line of [...chatNetwork.lines]) line.end()
  },

  mend() {
    const isGood = { isUp: true, isSilent: false, delay: () => 1, doubles: () => false }
    Object.assign(chatNetwork, isGood)
  },
}

type Way = 'up' | 'down'

/** Answers may overtake each other and the news; the news itself stays in order. */
const isAnswer = (text: string) => /^\{"request":[1-9]/.test(text)

function isEcho(text: string) {
  const frame: ServerFrame = JSON.parse(text)
  if (!('event' in frame) || frame.event !== 'setMessageDidReceive') return false
  return (frame.payload as MessageRecord[]).some(({ direction }) => direction === MessageDirection.send)
}

function plain(text: string) {
  const frame: ServerFrame = JSON.parse(text)
  if ('event' in frame) return JSON.stringify({ ...frame, cursor: undefined })
  if (frame.request < 0) return undefined
  return frame.request || frame.refused ? text : '{"request":0}'
}

/** A websocket to the chat server in this process. */
export class ChatLine {
  onopen: (() => void) | null = null
  onmessage: ((event: { data: string }) => void) | null = null
  onclose: (() => void) | null = null
  private isOpen = true
  private isDead = false
  private last = { up: 0, down: 0 }
  private server = serve({
    send: (text) => {
      if (!chatNetwork.echoes && isEcho(text)) return
      const data = chatNetwork.isPlain ? plain(text) : text
      if (data) this.carry('down', () => this.onmessage?.({ data }), isAnswer(data))
    },
    close: () => this.carry('down', () => this.end()),
  })

  constructor(readonly url: string) {
    chatNetwork.lines.add(this)
    if (chatNetwork.isUp) this.carry('up', () => this.onopen?.())
    else setTimeout(() => this.end(), chatNetwork.delay())
  }

  send(text: string) {
    this.carry('up', () => this.server.receive(text))
  }

  close() {
    setTimeout(() => this.end(), chatNetwork.delay())
  }

  end() {
    if (!this.isOpen) return
    this.isOpen = false
    chatNetwork.lines.delete(this)
    this.server.end()
    setTimeout(() => this.onclose?.(), 0)
  }

  private carry(way: Way, arrive: () => void, mayOvertake = false) {
    this.isDead ||= chatNetwork.isSilent
    if (this.isDead) return
    const now = Date.now()
    const soonest = mayOvertake ? 0 : this.last[way]
    const time = Math.max(soonest, now + chatNetwork.delay())
    if (!mayOvertake) this.last[way] = time
    const times = way === 'down' && chatNetwork.doubles() ? 2 : 1
    for (let copy = 0; copy < times; copy++) setTimeout(() => this.isOpen && arrive(), time - now)
  }
}

Object.assign(globalThis, { WebSocket: ChatLine })
