import { services } from '@services/app'
import type { Wanted } from '@services/marineservices/orders/records'
import { dealsOf } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import type { Operation } from '@/core/settings/operations'
import { addressOf } from '@/core/settings/operations'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { CTMFormStore } from '../cash/CTMFormStore'
import { paths } from '../endpoints'
import { ServiceRequestFormStore } from '../forms/ServiceRequestFormStore'
import { firstCalls } from '../orders/first/calls'
import { CategoryOrderStore, type OrderCalls } from '../orders/page/CategoryOrderStore'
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

/** All names in what goes out, each record in parentheses; of a list the first one. */
function namesIn(value: unknown): string {
  if (Array.isArray(value)) return namesIn(value[0])
  if (typeof value !== 'object' || !value) return ''
  const names = Object.entries(value).map(([name, inner]) => name + namesIn(inner))
  return names.length ? `(${names.sort().join(' ')})` : ''
}
const asSent = (body: unknown) => JSON.parse(JSON.stringify(body))

const CALL = 'eta imo mmsi portId portName portStayDays remarks vesselId vesselName'
const FLIGHT = 'heliService(departFrom departFromType destinationTo destinationToType)'
const POSITION = 'debunkering(latitude longitude)'
const coded = (serviceCode: string, rfqId?: string) =>
  new ServiceRequestFormStore({ serviceId: '4', serviceCode, serviceName: 'Support' }, rfqId).request
const catalogue = (isRfq: boolean) => {
  const services = [{ serviceId: '1', serviceName: 'Ropes', quantity: 2, totalPrice: 10 }]
  return new MarineRequestFormStore({ isRfq, port: singapore(), services, totalPrice: 10 }).request
}

test.each<[string, () => RequestBase, services: string, orderInfo: string, paymentInfo: string | undefined]>([
  ['prices of the catalogue', () => catalogue(true), 'quantity serviceId', 'portId portName remarks', ''],
  [
    ...(['an order at these prices', () => catalogue(false), 'quantity serviceId'] as const),
    ...(['portId portName remarks', '(currency subTotal totalAmount)'] as const),
  ],
  [
    ...(['a helicopter', () => coded('2-HSS'), 'serviceCode serviceId'] as const),
    ...([`${POSITION} ${FLIGHT} remarks`, ''] as const),
  ],
  [
    ...(['a changed flight', () => coded('2-HSS', idOf('MS000010')), 'serviceCode serviceId'] as const),
    ...([`${POSITION} ${CALL.replace('imo', `${FLIGHT} imo`)}`, undefined] as const),
  ],
  [
    ...(['clean tanks', () => coded('2-D'), 'serviceCode serviceId'] as const),
    ...([`${POSITION} ${FLIGHT} remarks`, ''] as const),
  ],
  [
    ...(['an inspection', () => coded('3-I'), 'items serviceCode serviceId'] as const),
    ...([`${POSITION} ${FLIGHT} remarks`, ''] as const),
  ],
  [
    ...(['a tug', () => new EmergencyServiceStore('1-TB').request, ''] as const),
    ...([`${POSITION} ${FLIGHT} remarks`, ''] as const),
  ],
  [
    'a diver elsewhere',
    () => new EmergencyServiceStore(undefined, idOf('MS000301')).request,
    'serviceCode serviceId',
    `${POSITION} ${CALL.replace('eta ', '').replace('portStayDays ', '')}`,
    undefined,
  ],
  ['what no list has', () => new CustomServiceStore().request, '', 'eta remarks', ''],
  [
    ...(['the same in other words', () => new CustomServiceStore(idOf('MS000401')).request] as const),
    ...(['serviceCategory serviceCode serviceId', CALL, ''] as const),
  ],
  [
    ...(['cash for a master', () => new CTMFormStore().request, 'serviceCategory serviceId'] as const),
    ...(['portId portName remarks vesselEmail', '(serviceFee subTotal totalAmount)'] as const),
  ],
  [
    ...(['a changed request', () => changedRequest(idOf('MS000001'))] as const),
    ...(['priceMode quantity serviceCode serviceId specs', CALL, ''] as const),
  ],
])('what goes out for %s', async (_, open, serviceInfos, orderInfo, paymentInfo) => {
  const request = open()
  await request.load()
  const { details } = asSent(request.body)
  const whole = (names: string) => (names ? `(${names})` : '')
  expect(namesIn(details.serviceInfos)).toBe(whole(serviceInfos))
  expect(namesIn(details.orderInfo)).toBe(whole(orderInfo))
  expect(details.paymentInfo && namesIn(details.paymentInfo)).toBe(paymentInfo)
})

/** What an operation was sent last. */
function sentTo(operation: Operation) {
  const calls = jest.mocked(services.request).mock.calls
  const [, init] = calls.findLast(([address]) => String(address).includes(addressOf(operation))) ?? []
  return JSON.parse(String((init as RequestInit | undefined)?.body))
}

const accept = async (no: string, calls?: OrderCalls) => {
  jest.spyOn(services, 'request')
  const page = new CategoryOrderStore(idOf(no), undefined, calls)
  await page.load()
  page.terms?.setAgree(true)
  const accepted = await page.accept({ setParams() {} } as never)
  expect(accepted).toBeDefined()
}

const WHO = 'contactInfo(companyName contactNo contactNoCode2d contactNoCountry contactPerson email)'

test.each([
  ['a service of the catalogue', 'MS000002', 'eta portStayDays vesselId vesselName'],
  ['a flight', 'MS000010', `${POSITION} portStayDays vesselId vesselName`],
  ['a tug', 'MS000302', `${POSITION} vesselId vesselName`],
  ['what no list has', 'MS000402', 'eta portStayDays vesselId vesselName'],
])('the acceptance of %s', async (_, no, orderInfo) => {
  await accept(no)
  expect(namesIn(sentTo(paths.acceptV3))).toBe(`(${WHO} orderInfo(${orderInfo}) quotationId)`)
})

test('before a quotation of the first generation is accepted, all that its form says goes out', async () => {
  await accept('MS000014', firstCalls())
  const { rfqId, details } = sentTo(paths.updateRfq)
  expect(rfqId).toBe(idOf('MS000014'))
  expect(details).toMatchObject({
    ...{
      category: 'MS',
      countryCode: 'SG',
      countryName: 'Singapore',
      countryId: expect.stringMatching(/\d/),
    },
    ...{ contactNumber: expect.any(String), companyEmail: details.email, portStay: details.portStayDays },
    ...{ isAgreeTerms: true, lat: '', departFrom: '', timeTo: '', ETA: expect.stringMatching(/Z$/) },
  })
})
