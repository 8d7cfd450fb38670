import '../../../../tests/measuredLists'
import { type Request, statusOf } from '@services/marineservices/orders/records'
import { dealsOf } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { renderScreens } from '../../../../tests/renderScreens'
import { restart } from '../../../../tests/restart'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route, type } from '../../../../tests/steps'
import { MarineServiceApi } from '../../MarineServiceApi'
import '../../routes'
import { CallInformation } from '../page/CallInformation'
import OrderScreen from '../page/OrderScreen'
import { partsOf } from '../page/parts'
import { asServiceOrder } from './asServiceOrder'
import OrderDetailsEdit from './OrderDetailsEdit'

const screens = {
  Home: undefined,
  MarineServiceNavigator: undefined,
  SendingEnquirySuccessScreen,
  OrderDetails: OrderScreen,
  OrderDetailsEdit: OrderDetailsEdit as never,
}

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
  await renderScreens(screens)
})

function orderIn(status: string, generation = 1) {
  const { id } = userNamed('buyer')
  const own = dealsOf('marineservices.request').filter(({ buyer }) => buyer?.userId === id) as Request[]
  const order = own.findLast((each) => each.details.type === generation && statusOf(each) === status)
  if (!order) throw new Error(`No sample is ${status}`)
  return order
}

test.each([1, 2])(
  'a quotation of type %i is accepted with what is corrected, and nothing is paid',
  async (kind) => {
    const order = orderIn('Quoted')
    order.details.type = kind
    await open('OrderDetails', { rfqId: order.id })
    await type('Port Stay', '')
    await screen.findByText(/incomplete information/)
    await type('Port Stay', '5')
    await press('Accept')
    // The terms first.
    expect(statusOf(order)).toBe('Quoted')
    await fireEvent.press(screen.getByRole('checkbox', { name: /agree/i }))
    await press('Accept')
    await screen.findByText('You have accepted the quotation.')
    expect([statusOf(order), order.details.orderInfo.portStayDays]).toEqual(['Confirmed', '5'])
    expect(order.details.contactInfo.contactNo).toBe(userNamed('buyer').phoneNumber)
  },
)

test('a new request is changed, and what it asks for stays', async () => {
  const order = orderIn('New')
  const { serviceInfos } = order.details
  await open('OrderDetails', { rfqId: order.id })
  await press('Edit')
  await type('Remarks', 'Call the bridge on channel 72')
  await press('Confirm')
  await press('View My Enquiry')
  await waitFor(() => expect(route()).toBe('OrderDetails'))
  expect(order.details).toMatchObject({
    serviceInfos,
    orderInfo: { remarks: 'Call the bridge on channel 72', vesselName: order.details.orderInfo.vesselName },
  })
})

test('over a restart, the other end of a flight is changed', async () => {
  const order = orderIn('New')
  order.details.serviceInfos = [{ serviceId: '4', serviceCode: '2-HSS' }]
  order.details.orderInfo.heliService = { departFrom: 'Seletar', destinationTo: 'Platform 7' }
  await open('OrderDetailsEdit', { rfqId: order.id })
  await type('Destination, Location', 'Platform 9')
  await restart(screens)
  await open('OrderDetailsEdit', { rfqId: order.id })
  await screen.findByDisplayValue('Platform 9')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(order.details.orderInfo.heliService).toMatchObject({
    departFrom: 'Seletar',
    destinationTo: 'Platform 9',
  })
})

test('a notice about a current order shows it, with its next step', async () => {
  await open('OrderDetails', { rfqId: orderIn('Unpaid', 3).id })
  await screen.findByRole('button', { name: 'Pay Now' })
})

test('from a list, only the operation of its generation is asked, and the quotation can be opened', async () => {
  const { id: rfqId, no } = orderIn('Quoted')
  const current = jest.spyOn(MarineServiceApi, 'getOrderDetailNew')
  const first = jest.spyOn(MarineServiceApi, 'getOrderDetail')
  await open('OrderDetails', { rfqId, type: 1 })
  await screen.findByRole('button', { name: 'Accept' })
  await screen.findByText(`Quotation ${no}.pdf`)
  expect([current.mock.calls.length, first.mock.calls.length]).toEqual([0, 1])
})

test('a closed order takes a review on its page, and then shows both ratings', async () => {
  const order = orderIn('Closed')
  await open('OrderDetails', { rfqId: order.id })
  for (const name of ['Service 4', 'Pricing 3']) fireEvent.press(await screen.findByRole('radio', { name }))
  expect(screen.getByRole('button', { name: 'Submit Review' })).toBeDisabled()
  await type('Comments', 'Two divers, and done by noon')
  await press('Submit Review')
  await press('Back to Home')
  await waitFor(() => expect(route()).toBe('MarineServiceNavigator'))
  await open('OrderDetails', { rfqId: order.id })
  await screen.findByLabelText('Service 4 / 5')
  await screen.findByLabelText('Pricing 3 / 5')
  await screen.findByText('Two divers, and done by noon')
})

const head = { type: 1, status: 'Paid', rfqId: '1', rfqNo: 'MS1' }

test.each([
  ['65 8123 4567', undefined, '65', '8123 4567'],
  ['81234567', '86', '86', '81234567'],
  ['81234567', undefined, '65', '81234567'],
])('the number %s with the code %s', (contactNo, countryCode, contactNoCountry, number) => {
  const { details } = asServiceOrder({ ...head, details: { contactNo, countryCode } })
  expect(details.contactInfo).toMatchObject({ contactNoCountry, contactNo: number })
})

test('a quotation can be accepted whose company the record does not name', () => {
  const { details } = asServiceOrder({ ...head, status: 'Quoted', quotationId: '7', details: {} })
  expect(details.finalSupplierInfo).toMatchObject({ quotationId: '7' })
})

test('a flight is known by its code, and nobody asks for its vessel', () => {
  const flight = asServiceOrder({ ...head, details: { serviceId: '0', serviceCode: '2-HSS' } })
  expect(partsOf(flight).asks).not.toContain('vessel')
})

test.each([
  ['2-HSS', ['IMO / MMSI', 'Departure', 'Destination']],
  ['2-D', ['Port', 'IMO / MMSI', 'Latitude', 'Longitude']],
])('of a call for %s, only what it is about shows', async (serviceCode, expected) => {
  const details = { serviceCode, portName: 'Singapore', vesselName: 'Calm', imo: '9', portStayDays: 3 }
  await render(<CallInformation order={asServiceOrder({ ...head, details })} />)
  const labels = ['Port', 'IMO / MMSI', 'ETA', 'Duration of Stay', 'Departure', 'Destination']
  const shown = [...labels, 'Latitude', 'Longitude'].filter((label) => screen.queryByText(`${label}:`))
  expect(shown).toEqual(expected)
})

test('services have their prices by their place, wherever the record keeps them', () => {
  const services = [
    { serviceName: 'Radar', maker: 'Osprey' },
    { serviceType: 'Draft', bunkerSurvey: 'On hire,Off hire' },
  ]
  const priceInfo = [{ price: 100 }, { price: 250 }]
  for (const serviceInfo of [services, { serviceTypes: services }]) {
    const [service] = asServiceOrder({ ...head, details: { serviceInfo, priceInfo } }).details.serviceInfos
    expect(service?.items).toMatchObject([
      { serviceName: 'Radar', price: 100, fields: [{ fieldInputValue: 'Osprey' }] },
      { serviceName: 'Draft', price: 250, fields: [{ fieldName: 'On hire' }, { fieldName: 'Off hire' }] },
    ])
  }
})

test('a drawing that stands in two places is one file', () => {
  const drawing = { fileName: 'Tanks.png', filePath: 'files/tanks.png?sign=1' }
  const serviceInfo = { attachments: [{ ...drawing, filePath: 'files/tanks.png?sign=2' }] }
  const { details } = asServiceOrder({ ...head, details: { attachments: [drawing], serviceInfo } })
  expect(details.attachments).toEqual([drawing])
})
