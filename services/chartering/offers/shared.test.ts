import * as paths from '@/core/settings/ApiEndpoints'
import { signedIn } from '../../../tests/marketCalls'
import { DAY, writeTime } from '../../market/times'

const at = (name: string, query: Record<string, string> = {}) =>
  `${paths.HRBMockURL}${name}?${new URLSearchParams(query)}`

test('a cargo and an offer that were written in the shared form are read there as they were changed', async () => {
  const [charterer, owner] = [signedIn('cargoOwner'), signedIn('both')]
  const cargo = {
    ...{ category: 'CH', subCategory: 'CHCVC', cargoName: 'Steel coils', cargoType: 'DRY - Heavylifts' },
    ...{ quantity: 12_000, quantitySuffix: 'MT', loadingPort: 'Busan', sentToPublic: true },
    ovDateWithTz: writeTime(Date.now() + DAY),
  }
  const { data } = await charterer.post(at(paths.createRFQ), { details: cargo })
  await charterer.post(at(paths.modifyRFQ), { id: data.id, details: { ...cargo, quantity: 14_000 } })
  const { data: asked } = await charterer.get(at(paths.RFQ, { rfqId: data.id }))
  expect(asked.request).toMatchObject({ ...cargo, quantity: 14_000 })
  expect(JSON.stringify(asked.details)).toMatch(/14,000 MT.*DRY - Heavylifts|DRY - Heavylifts.*14,000 MT/)

  const unknown = await owner.post(at(paths.sendOffer), { rfqId: '12', laytime: '72 hours' })
  expect(unknown.errMsg).toMatch(/no longer on the market/)
  const offer = {
    ...{ rfqId: data.id, priceIndicationFreeText: '38.50 per tonne', laytime: '72 hours' },
    ...{ vesselId: '5', vesselName: 'Bright Tern' },
  }
  const { id } = (await owner.post(at(paths.sendOffer), offer)).data
  await owner.post(at(paths.editSendOffer), { id, details: { ...offer, laytime: '60 hours' } })
  const { data: form } = await owner.get(at(paths.getLogisticsByQuotationId, { quotationId: id }))
  expect(form.details).toMatchObject({ priceIndicationFreeText: '38.50 per tonne', laytime: '60 hours' })

  const read = await charterer.get(at(paths.quotation, { quotationId: id }))
  expect(read.data.acceptable).toBe(true)
  expect(JSON.stringify(read.data.details)).toContain('60 hours')
  expect((await charterer.put(at(paths.acceptOffer, { quotationId: id }))).errorCode).toBe(0)
  const late = await owner.post(at(paths.editSendOffer), { id, details: offer })
  expect(late.errMsg).toMatch(/accepted an offer/)

  const role = { role: 'CH', roleType: 'BUYER', status: 'A', limit: '50' }
  const { data: orders } = await charterer.get(at(paths.orderList, role))
  expect(orders).toContainEqual(
    expect.objectContaining({ rfqId: data.id, quotationId: id, orderStatus: 'A' }),
  )
})
