import '../../../../tests/measuredLists'
import { services } from '@services/app'
import { detailsOf, serviceByCode } from '@services/marineservices/catalogue/services'
import type { Quotation, Request, Wanted } from '@services/marineservices/orders/records'
import { bidsOf, dealsOf, idAs } from '@services/market/deals'
import { direct } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import * as wheels from '@/components/inputs/wheels'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { addressOf, type Operation } from '@/core/settings/operations'
import { VesselPortSearch } from '../../../../tests/firstVessel'
import { renderScreens } from '../../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route, type } from '../../../../tests/steps'
import { paths } from '../../endpoints'
import { askFor } from '../../request/askFor'
import MarineRequestFormScreen from '../../request/MarineRequestFormScreen'
import NewAskForQuoteEdit from '../../request/NewAskForQuoteEdit'
import { singapore } from '../../service/servicePort'
import CustomFormScreen from '../../special/CustomFormScreen'
import '../../routes'
import MSOrderReviewScreen from '../review/MSOrderReviewScreen'
import OrderScreen from './OrderScreen'

// What servers do that keep to what was agreed, and know nothing else.

/** Each call of an operation, as its server has answered it, and what it was sent. Answers what comes in its place. */
let onCall: (operation: string, reply: string, sent: string) => string | undefined

beforeAll(() => {
  startSignOn()
  const { request } = services
  jest.spyOn(services, 'request').mockImplementation(async (...call) => {
    const reply = await request(...call)
    const text = await reply.text()
    const [address, init] = call
    return new Response(onCall(String(address), text, String((init as RequestInit)?.body)) ?? text, reply)
  })
})
beforeEach(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(new Date(Date.now() + 86_400_000))
  onCall = () => undefined
  resetRecords()
  memory.isThere = false
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    MSMyOrderScreen: undefined,
    MarineServiceNavigator: undefined,
    BunkerPaymentSelectScreen: undefined,
    VesselPortSearch,
    SendingEnquirySuccessScreen,
    MarineRequestFormScreen,
    NewAskForQuoteEdit,
    CustomServiceSupport: CustomFormScreen,
    NewCategoryDetails: OrderScreen,
    OrderDetails: OrderScreen,
    MSOrderReviewScreen: MSOrderReviewScreen as never,
    EmergencyOrderDetails: OrderScreen,
    MsCustomServiceDetailsInScreen: OrderScreen,
    CEAOrderDetailScreen: OrderScreen,
  })
})

const isTo = (address: string, operation: Operation) => address.includes(addressOf(operation))
const orderNamed = (wanted: string) =>
  dealsOf<Wanted>('marineservices.request').find(({ no }) => no === wanted) as Request

/** An order of a server that writes times as dates without a zone, and numbers as texts. */
const writtenOtherwise = (order: string) =>
  order
    .replaceAll(/"createdDttm":(\d+)/g, (_, time) => `"createdDttm":"${dateIn(Number(time))}"`)
    .replaceAll(/"(quantity|selfSupport)":(\d+)/g, '"$1":"$2"')
const dateIn = (time: number) => new Date(time).toISOString().replace('Z', '')

const [OPEN, QUOTED, UNPAID, COMPLETED, FIRST_QUOTED] = [
  'MS000001',
  'MS000002',
  'MS000003',
  'MS000005',
  'MS000014',
]

test('a quotation is accepted without the view of its supplier, which is not for buyers', async () => {
  onCall = (address, _, sent) =>
    isTo(address, paths.getOrderDetailNew) && sent.includes('supplierId')
      ? '{"errorCode":1001,"errorMessage":"No permission"}'
      : undefined
  await open('NewCategoryDetails', { rfqId: orderNamed(QUOTED).id })
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
})

interface Step {
  order: string
  page?: string
  button: string
  sent: Operation
  read?: Operation
  next: string
}

test.each<[string, Step]>([
  [
    'an acceptance',
    {
      order: QUOTED,
      button: 'Confirm & Pay Now',
      sent: paths.acceptV3,
      next: 'BunkerPaymentSelectScreen',
    },
  ],
  [
    'an acceptance of the first generation',
    {
      order: FIRST_QUOTED,
      page: 'OrderDetails',
      button: 'Accept',
      sent: paths.accept,
      read: paths.getOrderDetail,
      next: 'SendingEnquirySuccessScreen',
    },
  ],
  [
    'a confirmation',
    {
      order: COMPLETED,
      button: 'Acknowledge',
      sent: paths.confirmCompleted,
      next: 'SendingEnquirySuccessScreen',
    },
  ],
])('the status of its order tells that %s has arrived whose answer got lost', async (_, step) => {
  const { order, page = 'NewCategoryDetails', button, sent, read = paths.getOrderDetailNew, next } = step
  let corrections = 0
  onCall = (address) => {
    // The connection stays away for a while.
    if (isTo(address, sent)) makeTrouble(read, { cut: true, times: 1 })
    if (isTo(address, paths.updateRfq)) corrections++
    return undefined
  }
  await open(page, { rfqId: orderNamed(order).id })
  if (page === 'OrderDetails') {
    await type('Port Stay', '5')
    await fireEvent.press(screen.getByRole('checkbox', { name: /agree/i }))
  }
  makeTrouble(sent, { lost: true, times: 1 })
  await press(button)
  await screen.findByText(/may have arrived/)
  expect(route()).toBe(page)
  await press(button)
  await waitFor(() => expect(route()).toBe(next))
  expect(corrections).toBe(page === 'OrderDetails' ? 1 : 0)
})

const PAY = 'Confirm & Pay Now'

test('who changes the contact after a lost acceptance hears that it had arrived as it was', async () => {
  onCall = (address) => {
    if (isTo(address, paths.acceptV3)) makeTrouble(paths.getOrderDetailNew, { cut: true, times: 1 })
    return undefined
  }
  await open('NewCategoryDetails', { rfqId: orderNamed(QUOTED).id })
  makeTrouble(paths.acceptV3, { lost: true, times: 1 })
  await press(PAY)
  await screen.findByText(/may have arrived/)
  await type('Contact Person', 'Noor')
  await press(PAY)
  await screen.findByText(/as you first sent them/)
  expect(route()).toBe('NewCategoryDetails')
  await press('OK')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
})

test('what was cancelled after an acceptance that never arrived does not seem to be accepted', async () => {
  onCall = (address) => {
    if (isTo(address, paths.acceptV3)) makeTrouble(paths.getOrderDetailNew, { cut: true, times: 1 })
    return undefined
  }
  const request = orderNamed(QUOTED)
  await open('NewCategoryDetails', { rfqId: request.id })
  makeTrouble(paths.acceptV3, { cut: true, times: 1 })
  await press(PAY)
  await screen.findByText(/may have arrived/)
  direct(request, 'cancel')
  await type('Contact Person', 'Noor')
  await press(PAY)
  await screen.findByText(/changed meanwhile/)
  expect(screen.queryByText(/as you first sent them/)).toBeNull()
})

interface Lost {
  order?: string
  button?: string
  sent?: Operation
  /** The place of the quotation that its buyer has chosen. */
  chosen?: number
  happens(bids: Quotation[]): void
}

const take = (step: string, bid?: Quotation) => bid && direct(bid, step)

test.each<[string, Lost]>([
  ['another quotation is accepted', { happens: ([, second]) => take('accept', second) }],
  ['the one that was not chosen is accepted', { chosen: 1, happens: ([first]) => take('accept', first) }],
  [
    'it is accepted and paid',
    {
      happens([first]) {
        take('accept', first)
        take('pay', first)
      },
    },
  ],
  [
    'the work costs more',
    {
      order: COMPLETED,
      button: 'Acknowledge',
      sent: paths.confirmCompleted,
      happens: (bids) =>
        bids.forEach(({ details }) => {
          const extra = { serviceName: 'Waiting time', actualCost: 640 }
          if (details.payment) Object.assign(details, { extra, payment: 'balance' })
        }),
    },
  ],
])('nothing follows a lost press where meanwhile %s', async (_, lost) => {
  const { order = QUOTED, button = PAY, sent = paths.acceptV3, chosen = -1, happens } = lost
  const request = orderNamed(order)
  const bids = bidsOf(request) as Quotation[]
  const supplierId = bids[chosen]?.seller?.companyId
  await open('NewCategoryDetails', { rfqId: request.id, supplierId })
  makeTrouble(sent, { cut: true, times: 1 })
  await press(button)
  await screen.findByText(/may have arrived/)
  happens(bids)
  await press(button)
  await screen.findByText(/changed meanwhile/)
  expect(route()).toBe('NewCategoryDetails')
  expect(screen.queryByRole('button', { name: button })).toBeNull()
})

test('a request that has been quoted is not changed, however often its form is sent', async () => {
  // Its server would take that.
  onCall = (address) => (isTo(address, paths.updateRfq) ? '{"errorCode":0,"data":{}}' : undefined)
  const request = orderNamed(OPEN)
  await open('NewAskForQuoteEdit', { rfqId: request.id })
  await type('Remarks', 'Two divers, please')
  direct(bidsOf(request)[0] as Quotation, 'quote')
  for (const _ of ['first', 'second']) {
    await press('Submit RFQ')
    await screen.findByText(/changed meanwhile/)
    await act(async () => Toast.clear())
  }
  expect(route()).toBe('NewAskForQuoteEdit')
})

test('a change goes out, also where its services come without the items that were chosen', async () => {
  onCall = (address, reply) => {
    if (!isTo(address, paths.getOrderDetailNew)) return undefined
    const { data, ...answer } = JSON.parse(reply)
    const serviceInfos = [{ serviceId: '1880000000000000001', specs: [{ specId: '7', quantity: 1 }] }]
    return JSON.stringify({ ...answer, data: { ...data, details: { ...data.details, serviceInfos } } })
  }
  const request = orderNamed(OPEN)
  await open('NewAskForQuoteEdit', { rfqId: request.id })
  await type('Remarks', 'Two divers, please')
  await press('Submit RFQ')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(request.details.orderInfo.remarks).toBe('Two divers, please')
})

test('a quotation without a total shows what is known of its price, and cannot be accepted', async () => {
  onCall = (address, reply) =>
    isTo(address, paths.getOrderDetailNew)
      ? reply.replaceAll(/"totalAmount":[\d.]+/g, '"totalAmount":null')
      : undefined
  await open('NewCategoryDetails', { rfqId: orderNamed(QUOTED).id })
  await screen.findByText('Estimated Cost')
  expect(screen.queryByRole('button', { name: PAY })).toBeNull()
})

test('what was accepted on another phone is not cancelled here', async () => {
  const request = orderNamed(QUOTED)
  await open('NewCategoryDetails', { rfqId: request.id })
  await screen.findByRole('button', { name: PAY })
  direct(bidsOf(request)[0] as Quotation, 'accept')
  let cancellations = 0
  onCall = (address) => {
    if (isTo(address, paths.getMSCancalOrder)) cancellations++
    return undefined
  }
  await press('Cancel')
  await press('Yes')
  await screen.findByText(/changed meanwhile/)
  expect(cancellations).toBe(0)
})

test.each([
  ['an order at known prices', '4-PR', 'Confirm', 'NewCategoryDetails'],
  ['a question for prices', '5-PB', 'Submit RFQ', 'SendingEnquirySuccessScreen'],
])('%s is sent once, and found where its answer got lost', async (_, code, button, next) => {
  onCall = (address, reply) => (isTo(address, paths.getOrderDetailNew) ? writtenOtherwise(reply) : undefined)
  const placed = () => dealsOf('marineservices.request').filter(({ isSample }) => !isSample)
  const service = serviceByCode(code)
  const { price = 0, isRfq = 1 } = (service && detailsOf(service, singapore().portId)) ?? {}
  const services = [
    {
      serviceId: service?.id ?? '',
      serviceCode: code,
      serviceName: 'Ropes',
      quantity: 1,
      totalPrice: price,
    },
  ]
  await act(async () => askFor({ isRfq: isRfq === 1, port: singapore(), services, totalPrice: price }))
  await press(/Vessel Name/)
  await waitFor(() => expect(route()).not.toBe('VesselPortSearch'))
  await press(/ETA/)
  await type('Port Stay', '3')
  if (isRfq) await screen.findByRole('checkbox', { name: /Lighthouse/ })
  makeTrouble(paths.creacteRfq, { lost: true, times: 1 })
  await press(button)
  await screen.findByText(/may have arrived/)
  await press(button)
  await waitFor(() => expect(route()).toBe(next))
  if (next === 'SendingEnquirySuccessScreen') await press('View My Enquiry')
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ rfqId: placed()[0]?.id })
  expect(placed()).toHaveLength(1)
})

test('an order is paid and confirmed by the id that its record says', async () => {
  const confirmed: string[] = []
  onCall = (address, reply, sent) => {
    if (isTo(address, paths.confirmCompleted)) confirmed.push(JSON.parse(sent).rfqId)
    return isTo(address, paths.getOrderDetailNew)
      ? writtenOtherwise(reply).replaceAll(
          /"rfqId":"?(\d+)"?/g,
          (_, id) => `"rfqId":"${idAs('realRfqId', { id } as Request)}"`,
        )
      : undefined
  }
  const [unpaid, completed] = [orderNamed(UNPAID), orderNamed(COMPLETED)]
  await open('NewCategoryDetails', { rfqId: unpaid.id })
  await press('Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    rfqId: idAs('realRfqId', unpaid),
    isByHRB: 0,
  })
  await open('NewCategoryDetails', { rfqId: completed.id })
  await press('Acknowledge')
  await waitFor(() => expect(confirmed).toEqual([idAs('realRfqId', completed)]))
})

const withoutService: typeof onCall = (address, reply) => {
  if (!isTo(address, paths.getOrderDetailNew)) return undefined
  const { data, ...answer } = JSON.parse(reply)
  return JSON.stringify({ ...answer, data: { ...data, details: { ...data.details, serviceInfos: [{}] } } })
}

test('a file of an emergency says whose machine it shows', async () => {
  const file = { fileName: 'Pump.pdf', fileType: 'application/pdf', maker: 'Osprey', model: 'R2' }
  onCall = (address, reply) => {
    if (!isTo(address, paths.getOrderDetailNew)) return undefined
    const { data, ...answer } = JSON.parse(reply)
    return JSON.stringify({ ...answer, data: { ...data, details: { ...data.details, attachments: [file] } } })
  }
  await open('EmergencyOrderDetails', { rfqId: orderNamed('MS000302').id })
  for (const text of ['Osprey', 'R2']) await screen.findByText(text)
})

test('a change in words names its service, also where the order does not', async () => {
  onCall = withoutService
  const request = orderNamed('MS000401')
  await open('CustomServiceSupport', { rfqId: request.id })
  await type('Service Required and Details', 'Three riggers, please')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(request.details.serviceInfos).toMatchObject([{ serviceCode: '3-CS' }])
})

test.each([
  ['EmergencyOrderDetails', 'MS000302', /Latitude/],
  ['MsCustomServiceDetailsInScreen', 'MS000402', /Service Name and Details/],
])('%s shows what it is for, also where the order does not name its service', async (page, order, text) => {
  onCall = withoutService
  await open(page, { rfqId: orderNamed(order).id })
  expect((await screen.findAllByText(text)).length).toBeGreaterThan(0)
})

test('whoever has closed an order may review it, also where it does not say so, and goes back to it', async () => {
  onCall = (address, reply) =>
    isTo(address, paths.getOrderDetailNew)
      ? reply.replace('"allowableReview":true', '"allowableReview":false')
      : undefined
  await open('NewCategoryDetails', { rfqId: orderNamed(COMPLETED).id })
  await press('Acknowledge')
  await press('Write a Review')
  await screen.findByRole('radio', { name: 'Price 5' })
  await press('Back')
  await waitFor(() => expect(route()).toBe('NewCategoryDetails'))
})
