import { serviceByCode } from '@services/marineservices/catalogue/services'
import { dealsOf } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { UserStore } from '@/account'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { singapore } from '../service/servicePort'
import { MarineRequestFormStore } from './MarineRequestFormStore'

beforeAll(startSignOn)
afterEach(async () => {
  await UserStore.logout()
  resetRecords()
})

test('an order does not get cheaper by an item that has gone', async () => {
  await signInAs('buyer')
  const { id: serviceId = '', name: serviceName = '' } = serviceByCode('4-HC') ?? {}
  const specs = [{ specId: '1', quantity: 0, fields: [{ fieldId: '1', quantity: 0 }] }]
  const form = new MarineRequestFormStore({
    isRfq: false,
    port: singapore(),
    totalPrice: 6800,
    services: [{ serviceId, serviceName, quantity: 1, totalPrice: 6800, specs }],
  })
  const { call, place } = form.request
  call.setVessel({ vesselId: '1', vesselName: 'CALM MERIDIAN' })
  call.setEta(new Date())
  call.setPortStay('2')
  expect(await place()).toBeUndefined()
  expect(form.totals.totalAmount).toBe(6800)
})

test('who orders at a price that has changed sees the new one, and then orders at that', async () => {
  await signInAs('buyer')
  const service = serviceByCode('4-PR')
  if (!service) throw new Error('Nobody removes ropes')
  const line = { serviceId: service.id, serviceName: service.name, quantity: 2, totalPrice: 4800 }
  const form = new MarineRequestFormStore({
    isRfq: false,
    port: singapore(),
    services: [line],
    totalPrice: 4800,
  })
  const { call, place } = form.request
  call.setVessel({ vesselId: '1', vesselName: 'CALM MERIDIAN' })
  call.setEta(new Date())
  call.setPortStay('2')

  const before = service.price
  service.price = 2500
  try {
    expect(await place()).toBeUndefined()
    expect(form.totals.totalAmount).toBe(5000)
    const rfqId = await place()
    const [order] = dealsOf<{ totalAmount: number }>('marineservices.quotation').filter(
      ({ requestId }) => requestId === rfqId,
    )
    expect(order?.details.totalAmount).toBe(5000)
  } finally {
    service.price = before
  }
})
