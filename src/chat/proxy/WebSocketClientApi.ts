import { isEmpty } from '@/common/emptiness'

export const listenerType = {
  OPEN: 'open_listener',
  ERROR: 'error_listener',
  CONNECTED: 'connected_listener',
  DISCONNECTED: 'disconnected_listener',
  SENDING_FAILURE: 'event_sending_failure_listener',
  SENDING_SUCCESS: 'event_sending_success_listener',
  CONNECTION_ERROR: 'connection_error_listener',
  CONNECTION_UNACCEPTABLE: 'connection_unacceptable_listener',
} as const

type Listener = (payload: Record<string, unknown>) => void

/** The proxy may be reached by a plain websocket or by whatever stands in for one. */
export interface Socket {
  onopen: (() => void) | null
  onmessage: ((message: { data: string }) => void) | null
  onclose: (() => void) | null
  onerror: ((error: unknown) => void) | null
  send(text: string): void
  disconnect(): void
}

export interface ProxyConfig {
  proxy: string
  /** The service unit to join. */
  serviceName: string
  authorization: string
  /** By listener type, and by the names of incoming events. */
  listeners: Record<string, Listener | undefined>
  logging?: boolean
  sockjs: Socket | null
}

const TAG = '[WebSocket-Client-API]'

const ACTION = { CONNECTION: 0, EVENT_SENDING_STATUS: 2, INCOMING_MESSAGE: 3 } as const

const CONNECTION: Record<number, [listener: string, status: string] | undefined> = {
  200: [listenerType.CONNECTED, 'CONNECTED'],
  406: [listenerType.CONNECTION_UNACCEPTABLE, 'CONNECTION UNACCEPTABLE'],
  502: [listenerType.CONNECTION_ERROR, 'CONNECTION ERROR'],
}

const SENDING_FAILURE: Record<number, string | undefined> = {
  401: 'UNAUTHORIZED',
  403: 'FORBIDDEN',
  503: 'SERVICE_UNAVAILABLE',
}

interface Frame {
  action?: number
  status?: number
  dataId?: unknown
  data?: unknown
}

const isAbsent = (value: unknown) => value === undefined || value === null || value === ''

function openSocket(address: string): Socket {
  const socket = new WebSocket(address)
  return Object.assign(socket, { disconnect: () => socket.close() }) as unknown as Socket
}

function check(config?: ProxyConfig): asserts config {
  if (!config) throw new Error('Configurations not found!')
  const { serviceName, authorization, listeners } = config
  if (!serviceName) throw new Error('Service Name not found!')
  if (!authorization) throw new Error('Authorization Toekn not found!')
  config.logging ??= false
  if (!listeners || (Array.isArray(listeners) && !listeners.length)) throw new Error('Listeners not found!')
}

/** Its functions can be taken apart from it. */
class ProxyClient {
  constructor(readonly config: ProxyConfig) {}

  /** Resolves when there is a socket; how it fares, the listeners hear. */
  connect = async () => {
    const { config } = this
    check(config)
    const { proxy, serviceName, authorization, listeners } = config
    this.log('connect', serviceName, proxy, Object.keys(listeners))
    // An earlier one would go on calling the listeners.
    config.sockjs?.disconnect()
    const socket = openSocket(`${proxy}/ws?bizunit=${serviceName}&authorization=${authorization}`)
    config.sockjs = socket
    socket.onopen = () => this.emit(listenerType.OPEN, {})
    socket.onclose = () => {
      // One that has been replaced closes when the new one may be open.
      if (!config.sockjs || config.sockjs === socket) this.emit(listenerType.DISCONNECTED, {})
    }
    socket.onerror = (message) => this.fail(message)
    socket.onmessage = ({ data }) => {
      try {
        this.dispatch(JSON.parse(data))
      } catch (error) {
        this.fail(error)
      }
    }
  }

  disconnect = async () => {
    const { sockjs } = this.config
    if (!sockjs) throw new Error('no websocket connection available')
    this.log('disconnect')
    sockjs.disconnect()
    this.config.sockjs = null
  }

  send = async (message: unknown) => {
    if (isEmpty(message)) throw new Error('message content is empty')
    const { sockjs } = this.config
    if (!sockjs) throw new Error('no websocket connection available')
    const text = JSON.stringify(message)
    sockjs.send(text)
    // What people write, and tokens, stay out of the log.
    this.log('sent', text.length)
  }

  private dispatch(frame: Frame) {
    if (isAbsent(frame?.action) || isAbsent(frame.status)) return this.log('frame ignored')
    const { action, status = 0, dataId, data } = frame
    if (action === ACTION.CONNECTION) {
      const [listener, name] = CONNECTION[status] ?? []
      this.emit(listener, { status: name, message: data })
    } else if (action === ACTION.EVENT_SENDING_STATUS) {
      const failure = SENDING_FAILURE[status]
      if (status === 200) this.emit(listenerType.SENDING_SUCCESS, { eventId: dataId })
      else if (failure)
        this.emit(listenerType.SENDING_FAILURE, { status: failure, message: data, eventId: dataId })
    } else if (action === ACTION.INCOMING_MESSAGE && data) {
      const incoming = JSON.parse(String(data))
      if (incoming?.event && incoming.data)
        this.emit(incoming.event, { eventName: incoming.event, eventData: incoming.data })
    }
  }

  private emit(name: string | undefined, payload: Record<string, unknown>) {
    if (!name) return
    const { listeners } = this.config
    const listener = Object.hasOwn(listeners, name) ? listeners[name] : undefined
    this.log(listener ? 'listener called' : 'listener skipped', name)
    try {
      listener?.(payload)
    } catch (error) {
      console.warn(TAG, name, error)
    }
  }

  private fail(message: unknown) {
    this.log('error', message)
    this.emit(listenerType.ERROR, { message })
  }

  private log(...words: unknown[]) {
    if (this.config.logging) console.log(TAG, ...words)
  }
}

/** Talks to one service unit behind the websocket proxy. It neither reconnects nor keeps alive by itself. */
export const WebSocketClientApi = {
  listenerType,
  create: async (config: Omit<ProxyConfig, 'sockjs'>) => new ProxyClient({ ...config, sockjs: null }),
}
