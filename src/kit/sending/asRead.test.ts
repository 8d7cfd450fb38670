import { waitFor } from '@testing-library/react-native'
import { Loaded } from '@/components/page/Loaded'
import { send } from '@/core/api/calls'
import { alerts } from '@/core/feedback/alerts'
import { axios } from '@/core/request/axios'
import { quietly } from '@/core/request/quietly'
import { post } from '@/core/settings/operations'
import { asRead } from './asRead'
import { sendWritten } from './sent'

interface Offer {
  price: number | string
  note?: string
}

const save = post('base', 'offer/save')

/** A server that keeps one offer, knows no keys, and loses its first answer. */
let offer: Offer
let taken: number
let arrives: boolean
beforeEach(() => {
  offer = { price: 850 }
  taken = 0
  arrives = true
})
axios.defaults.adapter = async (config) => {
  const answer = { status: 404, statusText: '', headers: {}, config, data: '404 Not Found' }
  if (!config.url?.includes('offer/save')) return answer
  // It writes numbers in its own way, and says nothing of what is empty.
  const { price, note } = JSON.parse(config.data)
  if (arrives || taken) offer = { price: Number(price), note: note || undefined }
  if (++taken === 1) throw new Error('cut')
  return { ...answer, status: 200, data: JSON.stringify({ errorCode: 0 }) }
}

test.each([
  ['the same is done', {}, 1],
  ['another price goes out', { price: '950' }, 2],
  ['a note that nobody compares goes out', { note: 'by noon' }, 2],
])(
  'where the record says what was sent before the answer got lost, %s without a word',
  async (thing, change, times) => {
    const page = new Loaded(async () => ({ errorCode: 0, data: offer }))
    await page.load()
    const said = (one: Offer) => one.price
    const write = (written: Offer) => {
      const answers = asRead(page, said, { sent: () => said(written) })
      return sendWritten(() => send(save, written), { thing, answers })
    }
    const written = { price: '900.5', note: '' }
    expect(await write(written)).toBeUndefined()
    expect(await write({ ...written, ...change })).toBeTruthy()
    expect([taken, alerts.open]).toEqual([times, []])
  },
)

test('a record that said the same before does not tell that it has arrived', async () => {
  arrives = false
  const page = new Loaded(async () => ({ errorCode: 0, data: offer }))
  await page.load()
  const said = (one: Offer) => [one.price, one.note]
  const write = () =>
    sendWritten(() => send(save, offer), { thing: 'as it was', answers: asRead(page, said, { sent: said }) })
  expect(await write()).toBeUndefined()
  const again = write()
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  const [alert] = alerts.open
  const sendAgain = alert?.buttons?.find(({ text }) => text === 'Send Again')
  if (alert && sendAgain) alerts.press(alert, sendAgain)
  expect(await again).toBeTruthy()
  expect(taken).toBe(2)
})

test('what has changed by itself in the moment of the press was not read', async () => {
  const page = new Loaded(async () => ({ errorCode: 0, data: offer }))
  await page.load()
  const answers = asRead(page, ({ price }) => price)
  offer = { price: 900 }
  const renewed: Promise<unknown>[] = []
  quietly(() => renewed.push(page.reload()))
  await Promise.all(renewed)
  expect(await answers.objection()).toBeTruthy()
  expect(await answers.objection()).toBeUndefined()
})

test('what is being confirmed stays what was read, however often its page renews itself', async () => {
  const page = new Loaded(async () => ({ errorCode: 0, data: offer }))
  await page.load()
  const answers = asRead(page, ({ price }) => price)
  const held = answers.held?.()
  offer = { price: 950 }
  for (const _ of ['a notice', 'another']) await quietly(() => page.reload())
  expect([await answers.objection(), Boolean(await held?.objection())]).toEqual([undefined, true])
})
