import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { inProcess } from '../../../tests/inProcess'

const mockKept = new Map<string, string>()
jest.mock('@/platform/keyValueStore', () => ({
  keyValueStore: {
    get: async (key: string) => mockKept.get(key) ?? null,
    set: async (key: string, text: string) => void mockKept.set(key, text),
  },
}))

/** The application as it starts: it knows what the phone has kept, and nothing else. */
function start() {
  jest.resetModules()
  const { axios } = require('@/core/request/axios')
  axios.defaults.adapter = inProcess
  const { configSessionStorage, loadSessionStorage } = require('@/core/session/loginInformation')
  const { currentUser } = require('@/core/user/currentUser')
  const { send } = require('@/core/api/calls')
  const { post } = require('@/core/settings/operations')
  const { alerts } = require('@/core/feedback/alerts')
  return {
    ...require('./sends'),
    currentUser,
    call: (data: object) => send(post('base', PATH), data),
    alerts,
    configSessionStorage,
    loadSessionStorage,
  }
}

beforeEach(() => mockKept.clear())

const PATH = 'rfq/none'
const secret = { amount: '95.50', otpCode: '123456' }

/** A server that takes what is sent, and loses its first answer. */
function loseFirst(app: ReturnType<typeof start>, whatBecame: { status: number; data?: object }) {
  const taken: unknown[] = []
  const { axios } = require('@/core/request/axios')
  axios.defaults.adapter = async ({ url, data }: { url: string; data: string }) => {
    if (url.includes('sends/ask')) return { ...whatBecame, headers: {} }
    taken.push(data)
    if (taken.length === 1) throw new Error('cut')
    return { status: 200, data: '{"errorCode":0}', headers: {} }
  }
  const send = (change = {}, more = {}) =>
    app.sendThing('withdrawal', () => app.call({ ...secret, ...change }), more)
  return { taken, send }
}

test.each([
  ['the same with a new code', { otpCode: '654321' }, 1],
  ['another amount', { amount: '10.00' }, 2],
])(
  'where the answer to the first was lost, %s goes out only if it is another one',
  async (_, change, times) => {
    const { taken, send } = loseFirst(start(), { status: 200, data: { errorCode: 0 } })
    await send()
    expect((await send(change)).errorCode).toBe(0)
    expect(taken).toHaveLength(times)
  },
)

/** Presses a button of the question that comes up. */
async function answerWith(button: string, { alerts }: ReturnType<typeof start>) {
  while (!alerts.open.length) await new Promise((resolve) => setTimeout(resolve))
  const [alert] = alerts.open
  alerts.press(
    alert,
    alert.buttons.find(({ text }: { text: string }) => text === button),
  )
}

test.each([
  ['Send', 0, 2],
  ['Cancel', -4, 1],
])(
  'where the first has arrived after all, its user says whether another record is made: %s',
  async (button, errorCode, times) => {
    const app = start()
    const { taken, send } = loseFirst(app, { status: 200, data: { errorCode: 0 } })
    await send()
    const another = send({ amount: '10.00' }, { adds: true })
    await answerWith(button, app)
    expect((await another).errorCode).toBe(errorCode)
    expect(taken).toHaveLength(times)
  },
)

test('whoever has not made another record after all does not make the first one twice', async () => {
  const app = start()
  const { taken, send } = loseFirst(app, { status: 200, data: { errorCode: 0 } })
  await send()
  const another = send({ amount: '10.00' }, { adds: true })
  await answerWith('Cancel', app)
  await another
  expect((await send({}, { adds: true })).errorCode).toBe(0)
  expect(taken).toHaveLength(1)
})

test.each([
  ['tells it by what can be read anyway', { find: async () => true }, undefined, 1],
  ['sends again what is not there', { find: async () => false }, undefined, 2],
  ['lets the user decide: again', {}, 'Send Again', 2],
  ['lets the user decide: not now', {}, 'Cancel', 1],
])(
  'where the server cannot say what became of it, the application %s',
  async (_, elsewhere, button, times) => {
    const app = start()
    const { taken, send } = loseFirst(app, { status: 404 })
    await send()
    const again = send({}, elsewhere)
    if (button) await answerWith(button, app)
    await again
    expect(taken).toHaveLength(times)
  },
)

test('after a restart an open question is still there, for its owner alone, and without what was typed', async () => {
  resetRecords()
  let app = start()
  app.currentUser.signIn({ userId: 'mara' })
  makeTrouble(PATH, { cut: true, times: 1 })
  const title = 'Withdrawal Successful'
  await app.sendThing('withdrawal', () => app.call(secret), { title, text: 'USD 95.50' })
  expect([...mockKept.keys()]).toEqual(['Unanswered@mara'])
  expect([...mockKept.values()].join()).not.toContain(secret.otpCode)

  app = start()
  app.currentUser.signIn({ userId: 'joost' })
  expect(await app.askForLast('withdrawal')).toBeUndefined()
  app.currentUser.signOut()
  app.currentUser.signIn({ userId: 'mara' })
  const last = await app.askForLast('withdrawal')
  expect(last).toMatchObject({ errorCode: 1001, text: 'USD 95.50' })
  expect(await app.askForLast('withdrawal')).toBeUndefined()
})
