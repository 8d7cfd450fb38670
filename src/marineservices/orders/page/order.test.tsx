import '../../../../tests/measuredLists'
import { detailsOf, serviceByCode } from '@services/marineservices/catalogue/services'
import type { Request, Wanted } from '@services/marineservices/orders/records'
import { bidsOf, dealsOf, idAs } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { direct } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import * as wheels from '@/components/inputs/wheels'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { VesselPortSearch } from '../../../../tests/firstVessel'
import { quiet } from '../../../../tests/otherSide/network'
import { renderScreens } from '../../../../tests/renderScreens'
import { restart } from '../../../../tests/restart'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route, type } from '../../../../tests/steps'
import { paths } from '../../endpoints'
import { MarineServiceApi } from '../../MarineServiceApi'
import { askFor } from '../../request/askFor'
import MarineRequestFormScreen from '../../request/MarineRequestFormScreen'
import NewAskForQuoteEdit from '../../request/NewAskForQuoteEdit'
import { singapore } from '../../service/servicePort'
import '../../routes'
import OrderScreen from './OrderScreen'

jest.mock('expo-crypto', () => require('../../../../tests/phoneCrypto').phoneCrypto)

const requests = () => dealsOf<Wanted>('marineservices.request').filter(({ isSample }) => !isSample)
const said = (text: RegExp) => waitFor(() => expect(screen.getAllByText(text).length).toBeGreaterThan(0))

/** As its page hands it on. */
function chosen(code: string, quantity = 1) {
  const service = serviceByCode(code)
  if (!service) throw new Error(`There is no service ${code}`)
  const { price = 0, isRfq } = detailsOf(service, singapore().portId) ?? {}
  return {
    serviceId: service.id,
    serviceCode: code,
    serviceName: service.name,
    quantity,
    totalPrice: isRfq === 0 ? price * quantity : undefined,
  }
}

async function fillCall() {
  await press(/Vessel Name/)
  await waitFor(() => expect(route()).not.toBe('VesselPortSearch'))
  await press(/ETA/)
  await type('Port Stay', '3')
}

const screens = {
  Home: undefined,
  MarineServiceNavigator: undefined,
  RegisterScreen: undefined,
  MSMyOrderScreen: undefined,
  BunkerPaymentSelectScreen: undefined,
  MSOrderReviewScreen: undefined,
  VesselPortSearch,
  MarineRequestFormScreen,
  NewAskForQuoteEdit,
  SendingEnquirySuccessScreen,
  NewCategoryDetails: OrderScreen,
}

beforeAll(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await loadDeviceId()
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(new Date(Date.now() + 86_400_000))
})
beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
  await renderScreens(screens)
})

test('while a sign-in still claims what a guest has sent, an order does not seem to be missing', async () => {
  await act(() => signInAs('buyer'))
  makeTrouble('marine-services/belong-to', { delay: 500, times: 1 })
  const order = dealsOf<Wanted>('marineservices.request').find(({ no }) => no === 'MS000002')
  await open('NewCategoryDetails', { rfqId: order?.id })
  expect(screen.queryByText('No results found')).toBeNull()
  await said(/MS000002/)
})

/** Opens the page of what a guest has asked for. */
async function askAsGuest(email: string) {
  await act(async () => askFor({ isRfq: true, port: singapore(), services: [chosen('5-PB')], totalPrice: 0 }))
  await press('Submit RFQ')
  await said(/contact number or an email/)
  await type('Email', email)
  await fireEvent.press(screen.getByRole('checkbox', { name: /agree/i }))
  await screen.findByRole('checkbox', { name: /Lighthouse/ })
  await press('Submit RFQ')
  await press('View My Enquiry')
  await waitFor(() => expect(route()).toBe('NewCategoryDetails'))
  await said(/Pending Quotation/)
  return requests()[0] as Request
}

test('a guest asks for prices, and accepts one after the registration with what was typed before', async () => {
  const { email } = userNamed('both')
  const request = await askAsGuest(email)
  const [first, second] = bidsOf(request)
  direct(second as Request, 'quote')
  direct(first as Request, 'quote')
  await open('Home')
  await open('NewCategoryDetails', { rfqId: request.id })
  await fireEvent.press(await screen.findByRole('radio', { name: /^Lighthouse/ }))
  // Until then the page shows the other quotation, and nobody accepts that.
  await quiet()
  await press('Confirm & Pay Now')
  await said(/Vessel Name can/)
  await fillCall()
  await type('Contact Number', '81234567')
  await type('Company Name', 'Blue Fathom')
  await type('Contact Person', 'Mara')
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('RegisterScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ registerInfo: { email } })

  await act(() => signInAs('both'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(request.buyer?.userId).toBe(userNamed('both').id))
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    rfqId: idAs('realRfqId', request),
    feeAmount: expect.any(Number),
  })
  expect([first, second].map((bid) => bid?.status)).toEqual(['X', 'A'])
  expect(request.details).toMatchObject({
    orderInfo: { vesselName: 'Lantern Grace', portStayDays: '3' },
    contactInfo: { contactPerson: 'Mara', email },
  })
})

test('a guest who corrects a mistyped address registers with it, and accepts', async () => {
  const request = await askAsGuest('mara@harborly.exmaple')
  direct(bidsOf(request)[0] as Request, 'quote')
  await open('Home')
  await open('NewCategoryDetails', { rfqId: request.id })
  await fillCall()
  const email = 'mara@harborly.example'
  await type('Email', email)
  await type('Contact Number', '81234567')
  await type('Company Name', 'Blue Fathom')
  await type('Contact Person', 'Mara')
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('RegisterScreen'))
  const registering = NavigationService.getCurrentRoute()?.params as
    | { registerInfo: { userId?: string; email?: string } }
    | undefined
  const guest = registering?.registerInfo
  expect(guest?.email).toBe(email)

  const { userId } = guest ?? {}
  const form = {
    email,
    companyName: 'Blue Fathom',
    password: 'harbour-89',
    phoneDialingCode: '65',
    phoneCountryCode: 'SGP',
  }
  await act(() => UserStore.registerAndLogin({ ...form, source: 'GUEST', userId }))
  await waitFor(() => expect(currentUser.isLogin).toBe(true))
  await act(async () => NavigationService.goBack())
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
})

test('the quotation that is read stays, whoever quotes meanwhile', async () => {
  const request = await askAsGuest(userNamed('both').email)
  const [first, second] = bidsOf(request)
  direct(second as Request, 'quote')
  await open('Home')
  await open('NewCategoryDetails', { rfqId: request.id })
  await said(/^Lighthouse/)
  direct(first as Request, 'quote')
  // Whoever comes back from the choice of a vessel reads the order anew.
  await fillCall()
  await said(/Quotation \(2\)/)
  expect(screen.getByRole('radio', { name: /^Lighthouse/ })).toBeChecked()
})

test('an order is for a vessel that the server knows', async () => {
  await act(() => signInAs('buyer'))
  const [request] = dealsOf<Wanted>('marineservices.request').filter(({ no }) => no === 'MS000002')
  Object.assign((request as Request).details.orderInfo, { vesselName: 'Nobody Knows', vesselId: undefined })
  await open('NewCategoryDetails', { rfqId: request?.id })
  await said(/Nobody Knows/)
  await press('Confirm & Pay Now')
  await said(/Please select Vessel Name/)
  expect(route()).toBe('NewCategoryDetails')
})

test('a request that was cancelled before anybody had quoted names no supplier', async () => {
  const request = await askAsGuest(userNamed('both').email)
  await press('Cancel')
  await press('Yes')
  await said(/^Cancelled$/)
  expect(request.status).toBe('C')
  expect(screen.queryByText('Supplier Information')).toBeNull()
})

test.each(['buyer', 'supplier'] as const)(
  'what a guest has asked for is not shown to a %s who signs in there',
  async (account) => {
    await askAsGuest(userNamed('both').email)
    await act(() => signInAs(account))
    await waitFor(() => expect(route()).toBe('MarineServiceNavigator'))
  },
)

test('over a restart, services are ordered at the price that the form shows, and paid on the page of the order', async () => {
  await act(() => signInAs('buyer'))
  const services = [chosen('4-PR', 2)]
  const openForm = () => act(async () => askFor({ isRfq: false, port: singapore(), services, totalPrice: 0 }))
  await openForm()
  await said(/^USD 2,400.00$/)
  await fillCall()
  await restart(screens)
  await openForm()
  await said(/USD 4,800.00/)
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('NewCategoryDetails'))
  await press('Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ feeAmount: 4800, source: 'MS' })
})

test('over a restart, a request goes on for another number of the same services, and its user hears of that', async () => {
  await act(() => signInAs('buyer'))
  const openForm = (quantity: number) =>
    act(async () =>
      askFor({ isRfq: true, port: singapore(), services: [chosen('5-PB', quantity)], totalPrice: 0 }),
    )
  await openForm(1)
  await type('Remarks', 'Two divers, please')
  await restart(screens)
  await openForm(3)
  await screen.findByDisplayValue('Two divers, please')
  await said(/changed meanwhile/)
  // Whoever chooses anew while it is open finds the same form.
  await open('Home')
  await openForm(4)
  await screen.findByRole('checkbox', { name: /Lighthouse/ })
  await press('Submit RFQ')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(requests()[0]?.details).toMatchObject({
    serviceInfos: [{ quantity: 4 }],
    orderInfo: { remarks: 'Two divers, please' },
  })
})

test.each([
  ['that its buyer has chosen last', false],
  ['that a notice leads to', true],
])('over a restart, the quotation %s is accepted with what was typed before', async (_, isNamed) => {
  await act(() => signInAs('buyer'))
  const [request] = dealsOf<Wanted>('marineservices.request').filter(
    ({ no }) => no === 'MS000001',
  ) as Request[]
  const [first, second] = bidsOf(request as Request) as Request[]
  for (const bid of [first, second]) direct(bid as Request, 'quote')
  await open('NewCategoryDetails', { rfqId: request?.id })
  const other = (await screen.findAllByRole('radio')).find(({ props }) => !props['aria-checked'])
  const name = other?.props['aria-label'] ?? other?.props.accessibilityLabel
  await fillCall()
  await fireEvent.press(screen.getByRole('radio', { name }))
  await waitFor(() => expect(screen.getByRole('radio', { name })).toBeChecked())
  await restart(screens)
  await open('NewCategoryDetails', {
    rfqId: request?.id,
    supplierId: isNamed ? second?.seller?.companyId : undefined,
  })
  await waitFor(() => expect(screen.getByLabelText('Port Stay')).toHaveProp('value', '3'))
  await waitFor(() => expect(screen.getByRole('radio', { name, checked: !isNamed })).toBeTruthy())
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect((isNamed ? second : first)?.status).toBe('A')
  expect(request?.details.orderInfo).toMatchObject({ vesselName: 'Lantern Grace', portStayDays: '3' })
})

test('over a restart, an order that has arrived after all does not come back', async () => {
  await act(() => signInAs('buyer'))
  const openForm = (code: string) =>
    act(async () => askFor({ isRfq: false, port: singapore(), services: [chosen(code)], totalPrice: 0 }))
  await openForm('4-PR')
  await fillCall()
  makeTrouble(paths.creacteRfq, { lost: true, times: 1 })
  await press('Confirm')
  await said(/may have arrived/)
  await restart(screens)
  await openForm('4-BS')
  await fillCall()
  await press('Confirm')
  await waitFor(() => expect(alerts.open[0]?.message).toMatch(/has arrived after all/))
  await press('Cancel')
  await restart(screens)
  await openForm('4-PR')
  expect(await screen.findByLabelText('Port Stay')).toHaveProp('value', '')
})

test('over a restart, a request goes to whom its user has ticked', async () => {
  await act(() => signInAs('buyer'))
  const openForm = () =>
    act(async () => askFor({ isRfq: true, port: singapore(), services: [chosen('5-PB')], totalPrice: 0 }))
  await openForm()
  await type('Remarks', 'Two divers, please')
  await fireEvent.press(await screen.findByRole('checkbox', { name: /Lighthouse/ }))
  await restart(screens)
  await openForm()
  expect(await screen.findByRole('checkbox', { name: /Lighthouse/ })).not.toBeChecked()
  await press('Submit RFQ')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const names = requests()[0]?.details.supplierInfos.map(({ supplierName }) => supplierName.split(' ')[0])
  expect(names).toEqual(['Tide', 'Ironwake', 'Harborly'])
})

test('a link to the form does not bring back what was asked for before', async () => {
  await act(async () => askFor({ isRfq: true, port: singapore(), services: [chosen('5-PB')], totalPrice: 0 }))
  await open('Home')
  await open('MarineRequestFormScreen', {})
  await said(/select.*service/i)
})

test('an order that was placed while its buyer looked elsewhere is not placed again', async () => {
  await act(() => signInAs('buyer'))
  const services = [chosen('4-PR', 2)]
  await act(async () => askFor({ isRfq: false, port: singapore(), services, totalPrice: 0 }))
  await fillCall()
  makeTrouble(paths.creacteRfq, { delay: 200, times: 1 })
  await press('Confirm')
  await open('MSMyOrderScreen')
  await said(/^Sent successfully/i)
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('NewCategoryDetails'))
})

test('an order whose id the server does not say is placed once, and is in the lists', async () => {
  await act(() => signInAs('buyer'))
  const { creacteRfq: send } = MarineServiceApi
  jest.spyOn(MarineServiceApi, 'creacteRfq').mockImplementationOnce(async (request) => {
    const { errorCode } = await send(request)
    return { errorCode }
  })
  const services = [chosen('4-PR', 2)]
  await act(async () => askFor({ isRfq: false, port: singapore(), services, totalPrice: 0 }))
  await fillCall()
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('MSMyOrderScreen'))
  expect(requests()).toHaveLength(1)
})

test('what was ordered when the connection broke is not ordered once more with the rest of the cart', async () => {
  await act(() => signInAs('buyer'))
  const order = async (...codes: string[]) => {
    const services = codes.map((code) => chosen(code))
    await act(async () => askFor({ isRfq: false, port: singapore(), services, totalPrice: 0 }))
    await fillCall()
    await press('Confirm')
  }
  makeTrouble(paths.creacteRfq, { lost: true, times: 1 })
  await order('4-PR')
  await said(/may have arrived/)
  expect(requests()).toHaveLength(1)
  await act(async () => NavigationService.openByName('Home'))
  await order('4-PR', '4-BS')
  await waitFor(() => expect(alerts.open[0]?.message).toMatch(/has arrived after all/))
  expect(requests()).toHaveLength(1)
})

test('over a restart, a request that is changed keeps its services, whom it went to, and its files', async () => {
  await act(() => signInAs('buyer'))
  const [request] = dealsOf<Wanted>('marineservices.request').filter(({ no }) => no === 'MS000001')
  const { details, id: rfqId } = request as Request
  const file = { fileName: 'Hull.pdf', fileType: 'application/pdf', filePath: 'files/hull.pdf', fileSize: 4 }
  details.attachments = [file]
  const before = { ...details }
  await open('NewAskForQuoteEdit', { rfqId })
  await type('Remarks', 'Two divers, please')
  await restart(screens)
  await open('NewAskForQuoteEdit', { rfqId })
  await screen.findByDisplayValue('Two divers, please')
  await press('Submit RFQ')
  await press('View My Enquiry')
  await said(/Two divers/)
  const { serviceInfos, attachments, supplierInfos, contactInfo } = (request as Request).details
  expect(serviceInfos).toMatchObject(
    before.serviceInfos.map(({ serviceId, specs }) => ({ serviceId, specs })),
  )
  expect(attachments).toEqual([file])
  expect(supplierInfos.map(({ supplierName }) => supplierName)).toHaveLength(
    bidsOf(request as Request).length,
  )
  expect(contactInfo).toMatchObject(before.contactInfo)
})

test('a request is read and changed, whichever of its numbers its server writes as text', async () => {
  await act(() => signInAs('buyer'))
  const [request] = dealsOf<Wanted>('marineservices.request').filter(({ no }) => no === 'MS000001')
  const { details, id: rfqId } = request as Request
  const { serviceInfos, orderInfo, contactInfo } = details
  Object.assign(serviceInfos[0] ?? {}, { quantity: '2' })
  Object.assign(orderInfo, { eta: String(orderInfo.eta) })
  Object.assign(contactInfo, { contactNo: 81230003, contactNoCountry: 65 })
  await open('NewAskForQuoteEdit', { rfqId })
  await said(/^x 2$/)
  expect(screen.queryByText('Invalid date')).toBeNull()
  expect((await screen.findByLabelText('Contact Number')).props.value).toBe('81230003')
  await open('NewCategoryDetails', { rfqId })
  await said(/^\+65 81230003$/)
})
