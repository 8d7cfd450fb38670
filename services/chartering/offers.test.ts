import * as paths from '@/core/settings/ApiEndpoints'
import { signedIn } from '../../tests/marketCalls'
import { DAY, writeTime } from '../market/times'

const at = (name: string, query: Record<string, string> = {}) =>
  `${paths.HRBMockURL}${name}?${new URLSearchParams(query)}`

test('an offer for a cargo that is open to all has no price, and its charterer reads it as it was changed', async () => {
  const [charterer, owner] = [signedIn('cargoOwner'), signedIn('both')]
  const cargo = {
    category: 'CH',
    cargoName: 'Steel coils',
    sentToPublic: true,
    ovDateWithTz: writeTime(Date.now() + DAY),
  }
  const { data } = await charterer.post(at(paths.createRFQ), { details: cargo })
  const unknown = await owner.post(at(paths.sendOffer), { rfqId: '12', laytime: '72 hours' })
  expect(unknown.errMsg).toMatch(/no longer on the market/)
  const offer = { rfqId: data.id, priceIndicationFreeText: '38.50 per tonne', laytime: '72 hours' }
  const { id } = (await owner.post(at(paths.sendOffer), offer)).data
  await owner.post(at(paths.editSendOffer), { id, details: { ...offer, laytime: '60 hours' } })
  const read = await charterer.get(at(paths.quotation, { quotationId: id }))
  expect(read.data.acceptable).toBe(true)
  expect(JSON.stringify(read.data.details)).toContain('60 hours')
  expect((await charterer.put(at(paths.acceptOffer, { quotationId: id }))).errorCode).toBe(0)
  const late = await owner.post(at(paths.editSendOffer), { id, details: offer })
  expect(late.errMsg).toMatch(/accepted an offer/)
})
