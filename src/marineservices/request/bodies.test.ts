import { services } from '@services/app'
import type { Wanted } from '@services/marineservices/orders/records'
import { dealsOf } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { CHINESE, ENGLISH, setLanguage } from '@/core/language/language'
import type { Operation } from '@/core/settings/operations'
import { addressOf } from '@/core/settings/operations'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { CTMFormStore } from '../cash/CTMFormStore'
import { paths } from '../endpoints'
import { ServiceRequestFormStore } from '../forms/ServiceRequestFormStore'
import { CategoryOrderStore } from '../orders/page/CategoryOrderStore'
import { singapore } from '../service/servicePort'
import { CustomServiceStore } from '../special/CustomServiceStore'
import { EmergencyServiceStore } from '../special/EmergencyServiceStore'
import { changedRequest, MarineRequestFormStore } from './MarineRequestFormStore'
import type { RequestBase } from './RequestBase'

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
})

/** By its number. */
const idOf = (wanted: string) =>
  dealsOf<Wanted>('marineservices.request').find(({ no }) => no === wanted)?.id ?? ''

/** What goes out has these names: of an inner record, or the first of a list, in parentheses. */
const namesIn = (record: object = {}): string[] =>
  Object.entries(record)
    .map(([name, value]) => {
      const inner = Array.isArray(value) ? value[0] : value
      return typeof inner === 'object' && inner ? `${name}(${namesIn(inner).join(' ')})` : name
    })
    .sort()
const asSent = (body: unknown) => JSON.parse(JSON.stringify(body))

const PORT = ['portId', 'portName']
const VESSEL = ['imo', 'mmsi', 'vesselId', 'vesselName']
const STAY = ['eta', 'portStayDays']
const FLIGHT = 'heliService(departFrom departFromType destinationTo destinationToType)'
const POSITION = 'debunkering(latitude longitude)'
const CODED = ['serviceCode', 'serviceId']

const coded = (serviceCode: string, rfqId?: string) =>
  new ServiceRequestFormStore({ serviceId: '4', serviceCode, serviceName: 'Support' }, rfqId).request
const catalogue = (isRfq: boolean) => {
  const services = [{ serviceId: '1', serviceName: 'Ropes', quantity: 2, totalPrice: 10 }]
  return new MarineRequestFormStore({ isRfq, port: singapore(), services, totalPrice: 10 }).request
}
/** As the search for vessels answers one. */
function withVessel(request: RequestBase) {
  const numbers = { imo: '9700001', mmsi: '563000001', gt: 41200, countryCode2d: 'SG' }
  request.call.setVessel({ vesselId: '1', vesselName: 'CALM MERIDIAN', ...numbers })
  return request
}
async function chosen({ choice, request }: EmergencyServiceStore | CustomServiceStore) {
  await choice.offered.load()
  return request
}
async function cash() {
  const { amounts, request } = new CTMFormStore()
  await amounts.load()
  return request
}

interface Sent {
  by: RequestBase | Promise<RequestBase>
  services: string[]
  orderInfo: string[]
  /** A change of what the platform does itself has none. */
  paymentInfo?: string[]
}

const BODIES: Record<string, () => Sent> = {
  'a question for prices': () => ({
    by: withVessel(catalogue(true)),
    services: ['quantity', 'serviceId'],
    orderInfo: [...PORT, ...VESSEL, 'remarks'],
    paymentInfo: [],
  }),
  'an order at known prices': () => ({
    by: catalogue(false),
    services: ['quantity', 'serviceId'],
    orderInfo: [...PORT, 'remarks'],
    paymentInfo: ['currency', 'subTotal', 'totalAmount'],
  }),
  'a changed request': () => ({
    by: changedRequest(idOf('MS000001')),
    services: [...CODED, 'priceMode', 'quantity', 'specs'],
    orderInfo: [...PORT, ...VESSEL, ...STAY, 'remarks'],
    paymentInfo: [],
  }),
  'a helicopter': () => ({
    by: coded('2-HSS'),
    services: CODED,
    orderInfo: [POSITION, FLIGHT, 'remarks'],
    paymentInfo: [],
  }),
  'a changed flight': () => ({
    by: coded('2-HSS', idOf('MS000010')),
    services: CODED,
    orderInfo: [POSITION, FLIGHT, ...PORT, ...VESSEL, ...STAY, 'remarks'],
  }),
  'clean tanks': () => ({
    by: coded('2-D'),
    services: CODED,
    orderInfo: [POSITION, FLIGHT, 'remarks'],
    paymentInfo: [],
  }),
  'an inspection': () => ({
    by: coded('3-I'),
    services: [...CODED, 'items'],
    orderInfo: [POSITION, FLIGHT, 'remarks'],
    paymentInfo: [],
  }),
  'a tug': () => ({
    by: chosen(new EmergencyServiceStore('1-TB')),
    services: CODED,
    orderInfo: [POSITION, FLIGHT, 'remarks'],
    paymentInfo: [],
  }),
  'a diver elsewhere': () => ({
    by: new EmergencyServiceStore(undefined, idOf('MS000301')).request,
    services: CODED,
    orderInfo: [POSITION, ...PORT, ...VESSEL, 'remarks'],
  }),
  'what no list has': () => ({
    by: chosen(new CustomServiceStore()),
    services: [...CODED, 'serviceCategory'],
    orderInfo: [...STAY, 'remarks'],
    paymentInfo: [],
  }),
  'the same in other words': () => ({
    by: chosen(new CustomServiceStore(idOf('MS000401'))),
    services: [...CODED, 'serviceCategory'],
    orderInfo: [...PORT, ...VESSEL, ...STAY, 'remarks'],
    paymentInfo: [],
  }),
  'cash for a master': () => ({
    by: cash(),
    services: ['serviceCategory', 'serviceId'],
    orderInfo: [...PORT, 'remarks', 'vesselEmail'],
    paymentInfo: ['currency', 'serviceFee', 'subTotal', 'totalAmount'],
  }),
}

test.each(Object.entries(BODIES))('what goes out for %s', async (_, open) => {
  const { by, services, orderInfo, paymentInfo } = open()
  const request = await by
  await request.load()
  const { details } = asSent(request.body)
  expect(namesIn(details.serviceInfos[0])).toEqual([...services].sort())
  expect(namesIn(details.orderInfo)).toEqual([...orderInfo].sort())
  expect(details.paymentInfo && namesIn(details.paymentInfo)).toEqual(paymentInfo)
})

test('what no list has is the same service in every language, and a stay that was taken out is gone', async () => {
  setLanguage(CHINESE)
  const request = await chosen(new CustomServiceStore(idOf('MS000401')))
  await request.load()
  request.call.setPortStay('')
  setLanguage(ENGLISH)
  expect(request.body.details).toMatchObject({
    serviceInfos: [{ serviceCategory: 'Customised service' }],
    orderInfo: { portStayDays: '' },
  })
})

/** What an operation was sent last. */
function sentTo(operation: Operation) {
  const calls = jest.mocked(services.request).mock.calls
  const [, init] = calls.findLast(([address]) => String(address).includes(addressOf(operation))) ?? []
  return JSON.parse(String((init as RequestInit | undefined)?.body))
}

const accept = async (no: string) => {
  jest.spyOn(services, 'request')
  const page = new CategoryOrderStore(idOf(no))
  await page.load()
  page.terms?.setAgree(true)
  const accepted = await page.accept({ setParams() {} } as never)
  expect(accepted).toBeDefined()
}

test.each([
  ['a service of the catalogue', 'MS000002', [...STAY, 'vesselId', 'vesselName']],
  ['a flight', 'MS000010', [POSITION, 'portStayDays', 'vesselId', 'vesselName']],
  ['a tug', 'MS000302', [POSITION, 'vesselId', 'vesselName']],
  ['what no list has', 'MS000402', [...STAY, 'vesselId', 'vesselName']],
])('the acceptance of %s', async (_, no, expected) => {
  await accept(no)
  const { orderInfo, contactInfo, ...more } = sentTo(paths.acceptV3)
  expect(namesIn(orderInfo)).toEqual(expected.sort())
  expect(namesIn(contactInfo)).toEqual([
    ...['companyName', 'contactNo', 'contactNoCode2d', 'contactNoCountry', 'contactPerson', 'email'],
  ])
  expect(more).toEqual({ quotationId: expect.any(String) })
})

test('a port of which only the name is known, and an arrival as a date in UTC, are taken as they are', async () => {
  const [tug] = dealsOf<Wanted>('marineservices.request').filter(({ no }) => no === 'MS000302')
  const eta = '2027-01-05T18:15:00' as never
  Object.assign(tug?.details.orderInfo ?? {}, { portId: undefined, portName: 'Fujairah', eta })
  const page = new CategoryOrderStore(tug?.id ?? '')
  await page.load()
  expect(page.order.data?.details.orderInfo.eta).toBe(Date.UTC(2027, 0, 5, 18, 15))
  await accept('MS000302')
  expect(sentTo(paths.acceptV3).orderInfo).toMatchObject({ portName: 'Fujairah' })
})

test('before a quotation of the first generation is accepted, all that its form says goes out', async () => {
  await accept('MS000014')
  const { rfqId, details } = sentTo(paths.updateRfq)
  expect(rfqId).toBe(idOf('MS000014'))
  expect(details).toMatchObject({
    category: 'MS',
    countryCode: 'SG',
    countryName: 'Singapore',
    countryId: expect.stringMatching(/\d/),
    contactNumber: expect.any(String),
    companyEmail: details.email,
    portStay: details.portStayDays,
    isAgreeTerms: true,
    lat: '',
    departFrom: '',
    timeTo: '',
    ETA: expect.stringMatching(/Z$/),
  })
})
