import { ChatRequestDescriptors } from './ChatRequestDescriptors'
import { type Socket, WebSocketClientApi } from './WebSocketClientApi'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const sockets: (Socket & { address: string; close: jest.Mock })[] = []

Object.assign(globalThis, {
  WebSocket: class {
    close = jest.fn()
    send = jest.fn()
    constructor(readonly address: string) {
      sockets.push(this as never)
    }
  },
})

const config = { proxy: 'wss://proxy.example', serviceName: 'chat', authorization: 'secret' }

async function connect(listeners: Record<string, jest.Mock> = {}, logging = false) {
  const client = await WebSocketClientApi.create({ ...config, listeners, logging })
  const { connect: open } = client
  await open()
  return { client, socket: sockets.at(-1) }
}

test.each([
  [{ action: 0, status: 200, data: 'hi' }, 'connected_listener', { status: 'CONNECTED', message: 'hi' }],
  [{ action: 2, status: 200, dataId: 7 }, 'event_sending_success_listener', { eventId: 7 }],
  [
    { action: 2, status: 403, dataId: 7 },
    'event_sending_failure_listener',
    { status: 'FORBIDDEN', eventId: 7 },
  ],
  [
    { action: 3, status: 0, data: '{"event":"typing","data":1}' },
    'typing',
    { eventName: 'typing', eventData: 1 },
  ],
  [{ action: 3, status: 0, data: '{' }, 'error_listener', { message: expect.any(SyntaxError) }],
  [{ action: 2, status: 500 }, undefined, undefined],
  [{ action: '0', status: 200 }, undefined, undefined],
])('the frame %j calls %s', async (frame, name, payload) => {
  const called = jest.fn()
  const names = [...Object.values(WebSocketClientApi.listenerType), 'typing']
  const listeners = Object.fromEntries(names.map((type) => [type, jest.fn((given) => called(type, given))]))
  const { socket } = await connect(listeners)
  socket?.onmessage?.({ data: JSON.stringify(frame) })
  if (name) expect(called).toHaveBeenCalledWith(name, payload)
  else expect(called).not.toHaveBeenCalled()
})

test('the client says what it lacks, and never writes down the authorization or what is sent', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation()
  const bare = await WebSocketClientApi.create({
    ...config,
    serviceName: '',
    authorization: '',
    listeners: {},
  })
  await expect(bare.connect()).rejects.toThrow('Service Name not found!')
  await expect(bare.send('hello')).rejects.toThrow('no websocket connection available')

  const { client, socket } = await connect({}, true)
  expect(socket?.address).toBe('wss://proxy.example/ws?bizunit=chat&authorization=secret')
  await expect(client.send('')).rejects.toThrow('message content is empty')
  await client.send(ChatRequestDescriptors.fetchMallConversation('1', 'a-token'))
  await client.disconnect()
  expect(socket?.close).toHaveBeenCalled()
  await expect(client.disconnect()).rejects.toThrow('no websocket connection available')
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/secret|a-token/)
})

test('each request has an id of its own, and leaves out what has no value', () => {
  const [one, other] = [1, 2].map(() => ChatRequestDescriptors.loadConversation('7', '8'))
  expect(one?.id).not.toBe(other?.id)
  expect(one).toMatchObject({
    uri: '/im/conversation/select/v2',
    body: '{"userId":"7","conversationId":"8"}',
  })
})
