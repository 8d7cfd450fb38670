import { serve } from '@services/chat/connection'

type Handler = ((event: { data: string }) => void) | null

/** What the network between the chat and its server does. Frames take a moment, as long as the line holds. */
export const chatNetwork = {
  isUp: true,
  /** Milliseconds that a frame takes. */
  delay: () => 1,
  lines: new Set<ChatLine>(),

  /** Ends every connection; frames under way are lost on both sides. */
  cut() {
    for (const line of [...chatNetwork.lines]) line.end()
  },
}

/** A websocket to the chat server in this process. */
export class ChatLine {
  onopen: (() => void) | null = null
  onmessage: Handler = null
  onclose: (() => void) | null = null
  private isOpen = true
  /** Frames overtake each other on no connection. */
  private free = { up: 0, down: 0 }
  private server = serve({
    send: (data) => this.carry('down', () => this.onmessage?.({ data })),
    close: () => this.carry('down', () => this.end()),
  })

  constructor(readonly url: string) {
    chatNetwork.lines.add(this)
    if (chatNetwork.isUp) this.carry('up', () => this.onopen?.())
    else setTimeout(() => this.end(), 50)
  }

  send(text: string) {
    this.carry('up', () => this.server.receive(text))
  }

  close() {
    this.carry('up', () => this.end())
  }

  end() {
    if (!this.isOpen) return
    this.isOpen = false
    chatNetwork.lines.delete(this)
    this.server.end()
    setTimeout(() => this.onclose?.(), 0)
  }

  private carry(way: 'up' | 'down', arrive: () => void) {
    if (!this.isOpen || !chatNetwork.isUp) return
    this.free[way] = Math.max(this.free[way], Date.now() + chatNetwork.delay())
    setTimeout(() => this.isOpen && chatNetwork.isUp && arrive(), this.free[way] - Date.now())
  }
}

Object.assign(globalThis, { WebSocket: ChatLine })
