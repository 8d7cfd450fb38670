import '../../../tests/measuredLists'
import * as catalogue from '@services/marineservices/catalogue/items'
import { hits } from '@services/marineservices/home'
import type { Wanted } from '@services/marineservices/orders/records'
import { bidsOf, type Deal, dealsOf } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { direct } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import * as wheels from '@/components/inputs/wheels'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import * as ports from '@/components/select/PortPickerModal'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import { found as foundKind } from '../found'
import { MarineServiceApi } from '../MarineServiceApi'
import OrderScreen from '../orders/page/OrderScreen'
import '../routes'
import { RequestFormServicesStore } from './RequestFormServicesStore'
import ServiceFormScreen from './ServiceFormScreen'
import ServicesTypeScreen from './ServicesTypeScreen'
import { VesselPosition } from './VesselPosition'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const screens = {
  Home: undefined,
  SendingEnquirySuccessScreen,
  NewCategoryDetails: OrderScreen,
  HeliServiceSupportForm: ServiceFormScreen,
  TankCleaningSupport: ServiceFormScreen,
  RequestForm: ServiceFormScreen,
  ServicesType: ServicesTypeScreen as never,
  NewOrderDetailsEdit: ServiceFormScreen,
}

const requests = () => dealsOf<Wanted>('marineservices.request')
const sent = () => requests().filter(({ isSample }) => !isSample)
const sampleOf = (account: 'buyer', code: string) =>
  requests().find(
    ({ buyer, details }) =>
      buyer?.userId === userNamed(account).id && details.serviceInfos[0]?.serviceCode === code,
  ) as Deal<Wanted>
const said = (text: RegExp) => waitFor(() => expect(screen.getAllByText(text).length).toBeGreaterThan(0))
const tick = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('checkbox', { name }))

beforeAll(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await loadDeviceId()
})
beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
  await renderScreens(screens)
})

test('a guest asks for a helicopter, and one way to reach him is enough', async () => {
  await open('HeliServiceSupportForm')
  await type('Departure, Location', 'Seletar')
  await press('Submit RFQ')
  await said(/Destination cannot be empty/)
  await press(/Destination, Shore|Destination.*Shore/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'Offshore' }))
  await type('Destination, Location', 'Platform 7, 01-15.5N')
  await type('Email', 'mara@lantern.example')
  await press('Submit RFQ')
  // The terms first.
  expect(sent()).toHaveLength(0)
  await tick(/agree/i)
  await press('Submit RFQ')
  await press('View My Enquiry')
  await said(/Platform 7, 01-15.5N · Offshore/)
  expect(sent()[0]?.details).toMatchObject({
    serviceInfos: [{ serviceCode: '2-HSS', serviceId: '4' }],
    orderInfo: { heliService: { departFrom: 'Seletar', departFromType: 'Shore' } },
  })
})

test('what the search has found of a service is wanted already', async () => {
  const found = hits().find(({ dataId2, name }) => dataId2 && name === 'Draught survey')
  const link = foundKind.page?.({ ...found, module: '' }, found?.dataId ?? '')
  await act(async () => link && NavigationService.open(link))
  await said(/^Draught survey$/)
})

test('over a restart, a technical service is asked for item by item, and its order shows them with their prices', async () => {
  await act(() => signInAs('buyer'))
  jest
    .spyOn(ports, 'openPortPicker')
    .mockResolvedValue({ portId: '193815923449200000', portName: 'Singapore' } as never)
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(new Date(Date.now() + 86_400_000))
  await open('RequestForm', { serviceCode: '3-I' })
  await press('Submit RFQ')
  await said(/Please select the service/)
  await press('Select Service Items')
  await tick('Bunker survey')
  await tick('Draught survey')
  await fireEvent.changeText(screen.getByPlaceholderText('Enter the service name'), 'Lashing check')
  await press('Add “Lashing check”')
  await press('Next (3)')
  await press('Submit RFQ')
  await said(/Cargo, in tonnes cannot be empty/)
  await type('Cargo, in tonnes', '52000.5')
  await tick('Samples')
  // What is filled in outlasts another look at the list.
  await press('Select Service Items')
  await tick('Lashing check')
  await press('Next (2)')
  await restart(screens)
  await open('RequestForm', { serviceCode: '3-I' })
  expect(await screen.findByRole('checkbox', { name: 'Samples' })).not.toBeChecked()

  await press(/Port/)
  await press(/ETA/)
  await press('Submit RFQ')
  // Here users agree to the terms too.
  expect(sent()).toHaveLength(0)
  await tick(/agree/i)
  await press('Submit RFQ')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const [request] = sent()
  expect(request?.details.serviceInfos[0]?.items).toMatchObject([
    {
      fields: [{ fieldInputValue: true }],
      multiSelects: [{ name: 'Quantity', select: true }, { select: false }, { select: true }],
    },
    { fields: [{ fieldInputValue: '52000.5' }] },
  ])
  direct(bidsOf(request as Deal)[0] as Deal, 'quote')
  await press('View My Enquiry')
  await said(/Quantity, Investigation/)
  await said(/52000.5/)
  for (const price of [/USD 520.00/, /USD 420.00/, /USD 940.00/]) await said(price)
})

test.each([
  ['HeliServiceSupportForm', 'Destination, Location', 'Platform 7'],
  ['TankCleaningSupport', 'Latitude', '1.18'],
])('over a restart, %s keeps its place', async (form, label, place) => {
  await act(() => signInAs('buyer'))
  await open(form)
  await type(label, place)
  await restart(screens)
  await open(form)
  await waitFor(() => expect(screen.getByLabelText(label).props.value).toBe(place))
})

test('a form begins with what is wanted already, and can do without the catalogue', async () => {
  const selectedList = [
    { id: '7', serviceName: 'Draught survey' },
    { serviceName: 'Lashing check', isCustom: true },
  ]
  await open('RequestForm', { service: { serviceCode: '3-I' }, selectedList })
  makeTrouble(paths.getServices, { status: 500, times: 1 })
  await press('Select Service Items')
  await tick('Draught survey')
  await press('Next (1)')
  await screen.findByText('Lashing check')
  expect(screen.queryByText('Draught survey')).toBeNull()
})

test('a changed request keeps what its form does not show', async () => {
  await act(() => signInAs('buyer'))
  const request = sampleOf('buyer', '3-R')
  request.status = 'O'
  const { eta, portStayDays } = request.details.orderInfo
  await open('NewOrderDetailsEdit', { rfqId: request.id })
  await screen.findByText('Main engine')
  await press('Delete Auxiliary engine')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(request.details.orderInfo).toMatchObject({ eta, portStayDays })
  expect(request.details.serviceInfos[0]?.items).toMatchObject([
    { serviceName: 'Main engine', fields: [{ fieldInputValue: 'Northgate Diesel' }, {}, {}] },
  ])
})

test('an item that has no name is not offered', async () => {
  const items = [
    { id: '7', fields: [] },
    { id: '8', serviceType: 'Draught survey', fields: [] },
  ] as never
  jest.spyOn(catalogue, 'itemsOffered').mockReturnValueOnce(items)
  const { data } = await MarineServiceApi.getServices('3-I')
  expect(data?.map(({ serviceName }) => serviceName)).toEqual(['Draught survey'])
})

test('what the user names goes out without an id, and what the catalogue has as such', () => {
  const store = new RequestFormServicesStore()
  store.take([
    { serviceName: 'Lashing check', isCustom: true },
    { id: '7', serviceName: 'Draught survey' },
  ])
  expect(store.record).toMatchObject([
    { serviceId: '', isCustom: true },
    { id: '7', isCustom: false },
  ])
})

test.each([
  ['1.29-103.85', '', '1.29', '103.85'],
  ['', '1.29 - 103.85', '1.29', '103.85'],
  ['-33.9', '18.42', '-33.9', '18.42'],
  ['-33.9--70.6', '', '-33.9', '-70.6'],
  ['01-15.5N', '103-50.2E', '01-15.5N', '103-50.2E'],
  ['01-15.5', '103-50.2', '01-15.5', '103-50.2'],
  ['5-105', '', '5', '105'],
])('the position "%s" and "%s"', (lat, long, latitude, longitude) => {
  const position = new VesselPosition()
  position.setLat(lat)
  position.setLong(long)
  expect(position.record).toEqual({ latitude, longitude })
})
