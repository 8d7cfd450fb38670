import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { ErrorCode } from '@/core/request/ErrorCode'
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
  const { AppStatusStore } = require('@/core/status/AppStatusStore')
  const { paths } = require('@/core/settings/ApiEndpoints')
  return {
    ...require('./sends'),
    currentUser,
    call: (data: object) => send(post('base', PATH), data),
    elsewhere: post('base', PATH),
    alerts,
    AppStatusStore,
    paths,
    configSessionStorage,
    loadSessionStorage,
  }
}

beforeEach(() => mockKept.clear())

const PATH = 'rfq/none'
const secret = { amount: '95.50', otpCode: '123456' }

type Answer = { status: number; data?: unknown } | undefined

const arrived = (key: string): Answer => ({ status: 200, data: { errorCode: 0, key } })

/** A server that takes what is sent, by the keys of the sends, and loses its first answer. */
function loseFirst(
  app: ReturnType<typeof start>,
  whatBecame: (key: string) => Answer,
  ...errorCodes: number[]
) {
  const taken: string[] = []
  let asked = 0
  const { axios } = require('@/core/request/axios')
  axios.defaults.adapter = async ({ url, data, headers }: { url: string; data: string; headers: object }) => {
    const isAsked = url.includes('sends/ask')
    if (isAsked) asked++
    else taken.push((headers as Record<string, string>)['Idempotency-Key'] ?? '')
    const errorCode = errorCodes[taken.length - 2] ?? errorCodes.at(-1) ?? 0
    const answer = isAsked ? whatBecame(JSON.parse(data).key) : { status: 200, data: { errorCode } }
    if (!answer || (!isAsked && taken.length === 1)) throw new Error('cut')
    return { ...answer, headers: {} }
  }
  const send = (change = {}, more = {}) =>
    app.sendThing('withdrawal', () => app.call({ ...secret, ...change }), more)
  return { taken, send, timesAsked: () => asked }
}

test.each([
  ['the same with a new code', { otpCode: '654321' }, 1],
  ['another amount', { amount: '10.00' }, 2],
])(
  'where the answer to the first was lost, %s goes out only if it is another one',
  async (_, change, times) => {
    const { taken, send } = loseFirst(start(), arrived)
    await send()
    expect((await send(change)).errorCode).toBe(0)
    expect(taken).toHaveLength(times)
  },
)

/** Presses a button of the question that comes up. */
async function answerWith(button: string, { alerts }: ReturnType<typeof start>) {
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  const [alert] = alerts.open
  alerts.press(
    alert,
    alert.buttons.find(({ text }: { text: string }) => text === button),
  )
}

test.each([
  ['Send', 0, 2],
  ['Cancel', ErrorCode.REPEATED, 1],
])(
  'where the first has arrived after all, its user says whether another record is made: %s',
  async (button, errorCode, times) => {
    const app = start()
    const { taken, send } = loseFirst(app, arrived)
    await send()
    const another = send({ amount: '10.00' }, { adds: true })
    await answerWith(button, app)
    expect((await another).errorCode).toBe(errorCode)
    expect(taken).toHaveLength(times)
  },
)

test.each([
  ['the last one', true, 0, 2],
  ['somebody else', false, ErrorCode.OUTDATED, 1],
])(
  'another content follows one that has arrived after all where %s has changed the record',
  async (_, isOwn, errorCode, times) => {
    const { taken, send } = loseFirst(start(), arrived)
    await send()
    const objection = async () => ({ errorCode: ErrorCode.OUTDATED })
    const another = await send({ amount: '10.00' }, { objection, find: async () => isOwn })
    expect([another.errorCode, taken.length]).toEqual([errorCode, times])
  },
)

test('whoever has not made another record after all does not make the first one twice', async () => {
  const app = start()
  const { taken, send } = loseFirst(app, arrived)
  await send()
  const another = send({ amount: '10.00' }, { adds: true })
  await answerWith('Cancel', app)
  await another
  expect((await send({}, { adds: true })).errorCode).toBe(0)
  expect(taken).toHaveLength(1)
})

const said = (data: unknown) => ({ status: 200, data })

test.each<[string, (key: string) => Answer]>([
  ...[400, 401, 403, 404, 405, 500].map((status): [string, () => Answer] => [
    `${status}`,
    () => ({ status }),
  ]),
  ['a web page', () => said('<html>Not what you expected</html>')],
  ['1001 without the key', () => said({ errorCode: 1001 })],
  ['another key', () => said({ errorCode: 0, key: 'another' })],
  ['another refusal', (key) => said({ errorCode: 500, key })],
  ['nothing', () => undefined],
])('what became of a lost send the server does not know: it says %s', async (_, whatBecame) => {
  const app = start()
  const { taken, send, timesAsked } = loseFirst(app, whatBecame)
  await send({}, { title: 'Withdrawal Successful' })
  const stop = app.tellOwners()
  await waitFor(() => expect(timesAsked()).toBe(1))
  await new Promise((resolve) => setTimeout(resolve))
  stop()
  // Whoever has pressed nothing is not asked, and nobody is signed out.
  expect(app.alerts.open).toEqual([])

  const find = async () => false
  const left = send({}, { find })
  await answerWith('Cancel', app)
  expect([(await left).errorCode, taken.length]).toEqual([ErrorCode.REPEATED, 1])
  const again = send({}, { find })
  await answerWith('Send Again', app)
  expect((await again).errorCode).toBe(ErrorCode.SUCCESS)
  // A server that remembers keys does it once.
  expect(taken).toEqual([taken[0], taken[0]])
  expect([app.isUnanswered('withdrawal'), app.alerts.open]).toEqual([false, []])
})

test('a record that shows it tells enough', async () => {
  const { taken, send } = loseFirst(start(), () => ({ status: 404 }))
  await send()
  expect((await send({}, { find: async () => true })).errorCode).toBe(ErrorCode.SUCCESS)
  expect(taken).toHaveLength(1)
})

test('what has not come, and will not be taken any more, goes out under a new key', async () => {
  const { taken, send } = loseFirst(start(), (key) => said({ errorCode: 1001, key }))
  await send()
  await send()
  expect(new Set(taken).size).toBe(2)
})

test('who has decided to send again is not left with a key that the server has given up meanwhile', async () => {
  const app = start()
  let isLost = true
  const { taken, send } = loseFirst(app, (key) => (isLost ? undefined : said({ errorCode: 1001, key })))
  await send()
  const asked = app.askForLast({ thing: 'withdrawal' })
  await answerWith('Send Again', app)
  expect((await asked).became).toBe('again')
  isLost = false
  expect((await send({}, { code: 'new' })).errorCode).toBe(0)
  expect(taken[1]).not.toBe(taken[0])
})

test('a refusal of what was sent again, or of another one, says nothing of the first', async () => {
  const app = start()
  const { taken, send } = loseFirst(app, () => ({ status: 404 }), 1001)
  await send()
  for (const change of [{}, { amount: '10.00' }, {}]) {
    const again = send(change)
    await answerWith('Send Again', app)
    expect((await again).errorCode).toBe(1001)
    expect(app.isUnanswered('withdrawal')).toBe(true)
  }
  const [first, , other] = taken
  expect([taken, first === other]).toEqual([[first, first, other, first], false])
})

test('the first is still open when another one meets a session that is over, and is refused after that', async () => {
  const app = start()
  const { taken, send } = loseFirst(app, () => ({ status: 404 }), 401, 1001)
  await send()
  const another = send({ amount: '10.00' }, { signIn: async () => true })
  await answerWith('Send Again', app)
  expect([(await another).errorCode, taken.length]).toEqual([1001, 3])
  expect(app.isUnanswered('withdrawal')).toBe(true)
})

test('what was not done elsewhere leaves the one before it open, and the button names what goes out now', async () => {
  const app = start()
  const { send } = loseFirst(app, () => ({ status: 404 }), 1001)
  await send({}, { text: 'USD 95.50' })
  const thing = { thing: 'withdrawal', text: 'USD 10.00' }
  const asked = app.askForLast(thing)
  await answerWith('Continue: USD 10.00', app)
  expect((await asked).became).toBe('again')
  await app.doElsewhere(thing, { to: app.elsewhere, body: {}, notDone: 1001 }, async () => true)
  expect(await app.askForLast(thing, false)).toMatchObject({ became: 'unknown', text: 'USD 95.50' })
  expect(app.isUnanswered('withdrawal')).toBe(true)
})

test('after a lost answer nothing goes out on what has changed since', async () => {
  const { taken, send } = loseFirst(start(), (key) => said({ errorCode: 1001, key }))
  await send()
  const objection = async () => ({ errorCode: ErrorCode.OUTDATED })
  expect((await send({}, { objection })).errorCode).toBe(ErrorCode.OUTDATED)
  expect(taken).toHaveLength(1)
})

test('nothing goes out on what has changed while its user signed in again', async () => {
  const app = start()
  app.currentUser.signIn({ userId: 'mara' })
  const call = jest.fn(async () => ({ errorCode: ErrorCode.LOGIN_EXPIRED }))
  let hasChanged = false
  const signIn = async () => {
    hasChanged = true
    return true
  }
  const objection = async () => (hasChanged ? { errorCode: ErrorCode.OUTDATED } : undefined)
  const answer = await app.sendThing('offer', call, { signIn, objection })
  expect([answer.errorCode, call.mock.calls.length]).toEqual([ErrorCode.OUTDATED, 1])
})

test('whoever has decided to send again, and has to sign in for that, is asked once', async () => {
  const app = start()
  app.currentUser.signIn({ userId: 'mara' })
  const { taken, send } = loseFirst(app, () => ({ status: 404 }))
  await send()
  let isOver = true
  const objection = async () => (isOver ? { errorCode: ErrorCode.LOGIN_EXPIRED } : undefined)
  const signIn = async () => {
    isOver = false
    return true
  }
  const again = send({}, { objection, signIn })
  await answerWith('Send Again', app)
  expect((await again).errorCode).toBe(0)
  expect(taken).toEqual([taken[0], taken[0]])
})

test('a server without the address is not asked, and without a network nobody is', async () => {
  const app = start()
  app.paths.whatBecameOf.path = null
  const { taken, send, timesAsked } = loseFirst(app, arrived)
  await send()
  app.AppStatusStore.setServerReachable(false)
  expect((await send()).errorCode).toBe(ErrorCode.NETWORK_UNKNOWN_ERROR)
  app.AppStatusStore.setServerReachable(true)
  const again = send()
  await answerWith('Send Again', app)
  await again
  expect([taken.length, timesAsked()]).toEqual([2, 0])
})

test('after a restart an open question is still there, for its owner alone, and without what was typed', async () => {
  resetRecords()
  let app = start()
  app.currentUser.signIn({ userId: 'mara' })
  makeTrouble(PATH, { cut: true, times: 1 })
  const title = 'Withdrawal Successful'
  await app.sendThing('withdrawal', () => app.call(secret), { title, text: 'USD 95.50' })
  expect([...mockKept.keys()]).toEqual(['Unanswered@mara'])
  expect([...mockKept.values()].join()).not.toContain(secret.otpCode)

  const [kept = ''] = mockKept.values()
  mockKept.set('Unanswered@mara', kept.replace('{', '{"broken":null,'))
  app = start()
  app.currentUser.signIn({ userId: 'joost' })
  expect(await app.askForLast({ thing: 'withdrawal' })).toBeUndefined()
  app.currentUser.signOut()
  app.currentUser.signIn({ userId: 'mara' })
  const last = await app.askForLast({ thing: 'withdrawal' })
  expect(last).toMatchObject({ became: 'notArrived', text: 'USD 95.50' })
  expect(await app.askForLast({ thing: 'withdrawal' })).toBeUndefined()
})
