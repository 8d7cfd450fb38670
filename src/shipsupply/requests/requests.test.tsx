import '../../../tests/measuredLists'
import { bidsOf, type Deal, dealsOf } from '@services/market/deals'
import { exampleFor } from '@services/market/kinds'
import { userNamed } from '@services/market/parties'
import { direct } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { goods } from '@services/shipsupply/catalogue/goods'
import type { Wanted } from '@services/shipsupply/orders/records'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import { useEffect } from 'react'
import { UserStore } from '@/account'
import * as wheels from '@/components/inputs/wheels'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import * as ports from '@/components/select/PortPickerModal'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { RequestApi } from '../api/RequestApi'
import { askFor, type OrderedGroup } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { paths } from '../endpoints'
import '../routes'
import RequestsPage from './RequestsPage'
import RFQDetailsScreen from './RFQDetailsScreen'
import RFQSentSuccessScreen from './RFQSentSuccessScreen'
import { SupplyRfqFormStore } from './SupplyRfqFormStore'
import SupplySubmitRFQScreen from './SupplySubmitRFQScreen'

interface Search {
  naviCbfun(vessel: object): void
}

/** Finds the first ship at once. */
function VesselPortSearch({ route, navigation }: ScreenProps<Search>) {
  useEffect(() => {
    route.params.naviCbfun({ vesselId: '7', nameOfShip: 'Lantern Grace' })
    navigation.goBack()
  }, [route, navigation])
  return null
}

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest.mock('expo-document-picker')

const requests = () => dealsOf<Wanted>('shipsupply.enquiry').filter(({ isSample }) => !isSample)
const said = (text: RegExp) => waitFor(() => expect(screen.getAllByText(text).length).toBeGreaterThan(0))
const choose = async (name: string) => fireEvent.press(await screen.findByRole('radio', { name }))

beforeAll(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await loadDeviceId()
})
const screens = {
  Home: undefined,
  ShipSupplyNavigator: undefined,
  OrderDetailScreen: undefined,
  RegisterScreen: undefined,
  login: undefined,
  SupplySubmitRFQScreen,
  RFQDetailsScreen,
  RFQSentSuccessScreen,
  SendingEnquirySuccessScreen,
  VesselPortSearch,
  ShipSupplyRFQScreen: RequestsPage as never,
}
beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
  await renderScreens(screens)
})

/** A purchase list, as the user picks it. */
async function uploadList() {
  const file = new File(Paths.cache, 'Stores.xlsx')
  file.write('Rope')
  const mimeType = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'
  const asset = { uri: file.uri, name: 'Stores.xlsx', mimeType, size: 4, lastModified: 0 }
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset] })
  await press('Upload Your RFQ')
  await press('Files')
  await said(/Uploaded/)
}

test('a guest sends a list, and accepts the offer for it after the registration', async () => {
  await act(async () => askFor([]))
  await press('Submit RFQ')
  await said(/upload your enquiry list/)
  await uploadList()
  await choose('Onshore Address')
  await press('Submit RFQ')
  await said(/enter the delivery address/)
  await type('Delivery Address', '18 Jalan Samulun')
  await type('Contact Person', 'Mara')
  await type('Email', userNamed('both').email)
  await press('Submit RFQ')
  // The terms first.
  expect(requests()).toHaveLength(0)
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Submit RFQ')
  await press('View RFQ')
  await waitFor(() => expect(route()).toBe('ShipSupplyNavigator'))
  const [request] = requests()
  const { no } = request as Deal
  const [bid, other] = bidsOf(request as Deal)
  expect(direct(bid as Deal, 'offer')).toBeUndefined()

  await open('ShipSupplyRFQScreen')
  await screen.findByText(no)
  await press('View Quotation')
  await said(/USD 1,800.00/)
  await press('Accept Quotation')
  await press('Sign Up')
  await waitFor(() => expect(route()).toBe('RegisterScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    registerInfo: { email: userNamed('both').email, contactName: 'Mara' },
  })
  await act(() => signInAs('both'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(request?.buyer?.userId).toBe(userNamed('both').id))
  await press('Accept Quotation')
  await press('Proceed to Pay')
  await waitFor(() => expect(route()).toBe('OrderDetailScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ orderId: bid?.id })
  expect([request, bid, other].map((deal) => deal?.status)).toEqual(['A', 'A', 'X'])
})

test('what the cart has no price for is asked of its stores, and leaves the cart', async () => {
  await act(() => signInAs('buyer'))
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(new Date(Date.now() + 86_400_000))
  const { portId } = deliveryPort.port
  const wanted = ['Tide', 'Fairlead'].flatMap((name) => {
    const row = ({ prices }: (typeof goods)[number]) =>
      prices.find((price) => price.portId === portId && price.needQuotation && price.activeStatus === '1')
    const good = goods.find((each) => each.store.company.name.startsWith(name) && row(each))
    return good ? [{ productId: good.id, storeId: good.store.id, priceId: row(good)?.id ?? '' }] : []
  })
  await act(async () => {
    await SupplyCart.load()
    await SupplyCart.remove(SupplyCart.chosenLines)
    for (const line of wanted) await SupplyCart.add({ ...line, qty: 2 })
  })

  await act(async () => askFor(SupplyCart.chosenGroups))
  await press('Submit RFQ')
  await said(/provide the vessel name/)
  await press(/Vessel Name/)
  await waitFor(() => expect(route()).toBe('SupplySubmitRFQScreen'))
  for (const date of [/ETA/, /ETD/]) await press(date)
  const typeQuantity = (text: string) =>
    fireEvent.changeText(screen.getAllByLabelText('Quantity')[0] as never, text)
  await typeQuantity('')
  await press('Submit RFQ')
  expect(requests()).toHaveLength(0)
  await typeQuantity('2')
  await press('Submit RFQ')
  await press('View RFQ')
  const sent = requests()
  expect(sent.map(({ details }) => details.lines)).toEqual(
    expect.arrayContaining(wanted.map(({ priceId }) => [{ priceId, quantity: 2 }])),
  )
  await waitFor(() => expect(SupplyCart.count).toBe(0))
})

test('a half-written request outlives the application, with its list or the quantities of its lines', async () => {
  await act(() => signInAs('buyer'))
  await act(async () => askFor([]))
  await uploadList()
  await choose('Onshore Address')
  await type('Delivery Address', '18 Jalan Samulun')
  await restart(screens)
  await act(async () => askFor([]))
  await said(/Uploaded/)
  await press('Submit RFQ')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(requests()[0]?.details).toMatchObject({
    attachment: [{ name: 'Stores.xlsx' }],
    delivery: { address: '18 Jalan Samulun' },
  })

  // What comes back with a sign-in above the form is read before it goes out.
  await act(async () => askFor([]))
  await uploadList()
  await choose('Onshore Address')
  await type('Delivery Address', '20 Jalan Samulun')
  await restart(screens)
  await act(async () => currentUser.signOut())
  await act(async () => askFor([]))
  await press('Sign In')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await screen.findByDisplayValue('20 Jalan Samulun')
  expect([route(), requests().length]).toEqual(['SupplySubmitRFQScreen', 1])

  const groups = [{ sectionId: '1', data: [{ priceId: '1', qty: 1 }] }] as unknown as OrderedGroup[]
  const [before, after] = [new SupplyRfqFormStore(groups), new SupplyRfqFormStore(groups)]
  for (const line of before.groups[0]?.data ?? []) before.updateQty(line, 12)
  before.plan.port = { portId: '7', portName: 'Rotterdam', display: 'Rotterdam' }
  after.takeBack(before.written)
  expect([after.groups[0]?.data[0]?.qty, after.plan.port.portName]).toEqual([12, 'Rotterdam'])
})

/** The buyer's requests, newest first. */
const asked = () =>
  dealsOf<Wanted>('shipsupply.enquiry').filter(
    ({ buyer, details }) => buyer?.userId === userNamed('buyer').id && details.channel !== 'Purchase',
  )

/** The one that has an offer to accept. */
const offered = () => asked().find((deal) => bidsOf(deal as Deal).some(({ status }) => status === 'Q'))

test('whoever comes from a notice finds number and chat, which only lists tell, with all else', async () => {
  await act(() => signInAs('buyer'))
  const { id, no = '' } = offered() ?? {}
  await open('RFQDetailsScreen', { id })
  await screen.findByRole('button', { name: 'Accept Quotation' })
  expect(screen.getByRole('button', { name: 'Chat' })).toBeTruthy()
  expect(screen.getByText(no)).toBeTruthy()
})

test('one that is not among the newest has its number, too', async () => {
  await act(() => signInAs('buyer'))
  const { id, no = '' } = asked().at(-1) ?? {}
  await open('RFQDetailsScreen', { id })
  expect(await screen.findByText(no)).toBeTruthy()
})

test('an offer without its list is read all the same', async () => {
  await act(() => signInAs('buyer'))
  makeTrouble(paths.matchEnquiryList, { status: 500 })
  await open('RFQDetailsScreen', { id: offered()?.id })
  expect(await screen.findByRole('button', { name: 'Accept Quotation' })).toBeTruthy()
  clearTrouble()
})

test('an offer whose total is no number is talked about, and not accepted', async () => {
  await act(() => signInAs('buyer'))
  const { matchEnquiryDetail: ask } = RequestApi
  const read = jest.spyOn(RequestApi, 'matchEnquiryDetail').mockImplementation(async (id) => {
    const { data, ...answer } = await ask(id)
    return { ...answer, data: data && { ...data, grandTotalAmount: 'to be agreed' as unknown as number } }
  })
  await open('RFQDetailsScreen', { id: offered()?.id })
  expect(await screen.findByRole('button', { name: 'Chat' })).toBeTruthy()
  expect(screen.queryByText(/USD 0.00/)).toBeNull()
  expect(screen.queryByRole('button', { name: 'Accept Quotation' })).toBeNull()
  read.mockRestore()
})

test('the prices of a request hold again once it is for their port again', async () => {
  const { port } = deliveryPort
  const line = { priceId: '1', portId: port.portId, priceType: 'FIXED', price: 4.8, qty: 1 }
  const store = new SupplyRfqFormStore([{ sectionId: '1', data: [line] } as unknown as OrderedGroup])
  const picker = jest.spyOn(ports, 'openPortPicker')
  const prices: (number | undefined)[] = []
  for (const portId of ['7', port.portId]) {
    picker.mockResolvedValue({ portId, name: 'Rotterdam' } as ports.Port)
    await store.plan.choosePort()
    prices.push(store.groups[0]?.data[0]?.price)
  }
  expect(prices).toEqual([undefined, 4.8])
})

test.each([
  ['the offer', paths.matchEnquiryDetail],
  ['the acceptance', paths.acceptQuotation],
])(
  'over a session that %s finds ended, an offer that has changed is read before it is accepted',
  async (_, path) => {
    await act(() => signInAs('buyer'))
    const offers = dealsOf<Wanted>('shipsupply.enquiry')
      .filter(({ buyer }) => buyer?.userId === userNamed('buyer').id)
      .flatMap((request) => bidsOf(request))
    const offer = offers.find(({ status }) => status === 'Q') as Deal
    const read = jest.spyOn(RequestApi, 'matchEnquiryDetail')
    await open('RFQDetailsScreen', { id: offer.requestId })
    await screen.findByRole('button', { name: 'Accept Quotation' })
    makeTrouble(path, { status: 401, times: 1 })
    await press('Accept Quotation')
    await waitFor(() => expect(route()).toBe('login'))
    read.mockClear()
    direct(offer, 'requote', { ...exampleFor(offer, 'requote'), totalQuotationAmount: 99_000 })
    await act(() => signInAs('buyer'))
    // The page below the sign-in has come again.
    await act(async () => void (await read.mock.results[0]?.value))
    await act(async () => NavigationService.goBack())
    await said(/has changed meanwhile/)
    expect(offer.status).toBe('Q')
  },
)
