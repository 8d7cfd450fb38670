import { callerFor } from '../../tests/marketCalls'
import { resetRecords } from '../records/lists'
import { addDeal } from './deals'
import { kinds } from './kinds'
import { byDesk } from './steps'
import { HOUR } from './times'
import { settle } from './waiting'

kinds.parcel = {
  steps: {
    check: { ...byDesk, from: ['O'], to: 'C' },
    ship: { ...byDesk, from: ['C'], to: 'S' },
    // It never comes to that by itself.
    refund: { ...byDesk, from: ['C'], to: 'R', due: () => Number.POSITIVE_INFINITY },
  },
}

const parcel = (isSample = false) =>
  addDeal('PC', { kind: 'parcel', status: 'O', details: {}, isSample }, Date.now() - HOUR)

beforeEach(resetRecords)

test('what was due while nobody looked has happened in its time, but samples wait', () => {
  const [deal, sample] = [parcel(), parcel(true)]
  settle()
  const [first, ...steps] = deal.history
  const seconds = steps.map(({ time }) => Math.round((time - Number(first?.time)) / 1000))
  expect([deal.status, seconds]).toEqual(['S', [30, 60]])
  expect(sample.status).toBe('O')
})

test('the operator takes the steps of the desk at once, or any of them by name', async () => {
  const { post } = callerFor()
  const deal = addDeal('PC', { kind: 'parcel', status: 'O', details: {} })
  await post('/operator')
  expect(deal.status).toBe('C')
  const other = addDeal('PC', { kind: 'parcel', status: 'O', details: {} })
  await post(`/operator/${deal.id}`)
  expect([deal.status, other.status]).toEqual(['S', 'O'])
  const sample = parcel(true)
  expect((await post(`/operator/${sample.id}`, { step: 'ship' })).errorCode).not.toBe(0)
  await post(`/operator/${sample.id}`, { step: 'check' })
  expect(sample.status).toBe('C')
})
