/*
 * Plays requests through the emergency form, the form in words and the order page, from the first
 * entry to the payment. The tests work on both sides: they press and type on the screens, and they
 * also change the records directly, as a supplier or another phone would. Troubles made for a path
 * let a call fail or lose its answer. Results are read from the route, from the texts on the
 * screen and from the records themselves. Before each test the records are reset and the user is
 * logged out, so a test that needs a user signs in first.
 */
import '../../../tests/measuredLists'
import type { Request, Terms, Wanted } from '@services/marineservices/orders/records'
import { bidsOf, dealsOf } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { apply, direct } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import * as ports from '@/components/select/PortPickerModal'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { VesselPortSearch } from '../../../tests/firstVessel'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import OrderScreen from '../orders/page/OrderScreen'
import '../routes'
import CustomFormScreen from './CustomFormScreen'
import EmergencyFormScreen from './EmergencyFormScreen'
import { EmergencyServiceStore } from './EmergencyServiceStore'

// Jest lifts this call above the imports, so the factory has to require its module itself and
// cannot use an imported name.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const requests = () => dealsOf<Wanted>('marineservices.request')
/**
 * Leaves out the samples, so that a test can count what it has sent. Tests that start from an
 * existing request look it up in `requests` instead.
 */
const sent = () => requests().filter(({ isSample }) => !isSample)
/**
 * Accepts a text that shows more than once, where `getByText` would throw. While there is none,
 * `getAllByText` throws and `waitFor` tries again.
 */
const said = (text: RegExp) => waitFor(() => expect(screen.getAllByText(text).length).toBeGreaterThan(0))
const submit = () => press('Submit RFQ')

/**
 * The two forms serve new requests as well as changes: the emergency form has a route for each,
 * the form in words has one route for both, and an `rfqId` makes the difference.
 */
const screens = {
  Home: undefined,
  MarineServiceNavigator: undefined,
  MSMyOrderScreen: undefined,
  SendingEnquirySuccessScreen,
  VesselPortSearch,
  BunkerPaymentSelectScreen: undefined,
  EmergencyForm: EmergencyFormScreen,
  EmergencyOrderEdit: EmergencyFormScreen,
  CustomServiceSupport: CustomFormScreen,
  NewCategoryDetails: OrderScreen,
  EmergencyOrderDetails: OrderScreen,
  MsCustomServiceDetailsInScreen: OrderScreen,
}

/**
 * Returns only when the search is no longer the current route, so that the next step finds the
 * form again.
 */
async function chooseVessel() {
  await press(/Vessel Name/)
  await waitFor(() => expect(route()).not.toBe('VesselPortSearch'))
}

beforeAll(async () => {
  // Errors still reach the console: only `log` and `warn` are silenced.
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await loadDeviceId()
  // A press on the port field gets Singapore at once, without a picker to operate. The
  // expectations of `portName` below rest on this.
  jest
    .spyOn(ports, 'openPortPicker')
    .mockResolvedValue({ portId: '193815923449200000', portName: 'Singapore', display: 'Singapore' } as never)
})
// Clears troubles as well, since one that was made for a call that never came would otherwise hit
// a later test.
beforeEach(async () => {
  resetRecords()
  clearTrouble()
  await UserStore.logout()
  await renderScreens(screens)
})

test('a tug comes to a vessel at sea, and the port that she makes for is named with the acceptance', async () => {
  await act(() => signInAs('buyer'))
  // Fails the first loading of the services only, so that "Refresh" succeeds. The tug is then
  // checked without a press, as its code came with the route.
  makeTrouble(paths.msByCodes, { status: 500, times: 1 })
  await open('EmergencyForm', { serviceCode: '1-TB' })
  await press('Refresh')
  expect(await screen.findByRole('radio', { name: 'Tug boat' })).toBeChecked()
  // Half a position is not enough: with a latitude alone, the form still asks for a port or a
  // position.
  await type('Latitude', '-5.92')
  await submit()
  await said(/port or vessel position is required/)
  await type('Longitude', '105.85')
  await chooseVessel()
  // Whom to call in an emergency need not be the user.
  await submit()
  await said(/contact number or an email/)
  await type('Email', 'master@lantern.example')
  await submit()
  await press('View My Order')
  const [request] = sent() as [Request]
  // An email is enough to send the request, so the contact person is still empty here. The
  // acceptance below asks for more.
  expect(request.details).toMatchObject({
    serviceInfos: [{ serviceCode: '1-TB', serviceId: expect.any(String) }],
    contactInfo: { email: 'master@lantern.example', contactPerson: '' },
    orderInfo: { debunkering: { latitude: '-5.92', longitude: '105.85' }, vesselName: 'Lantern Grace' },
  })

  // Quotes on the first bid directly in the records, as no supplier's screen takes part.
  direct(bidsOf(request)[0] as Request, 'quote')
  // Its server has made a number of one half.
  Object.assign(request.details.orderInfo.debunkering ?? {}, { latitude: -5.92 })
  await open('Home')
  await open('EmergencyOrderDetails', { rfqId: request.id })
  await said(/-5\.92/)
  await press(/Port/)
  // Nor need it be the user who accepts.
  await press('Confirm & Pay Now')
  // The email that was enough for the request does not do for the acceptance, which is refused
  // until there is a number.
  await said(/Contact Number cannot be empty/)
  await type('Contact Number', '90000001')
  await type('Company Name', 'Lantern Lines')
  await type('Contact Person', 'Master')
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(request.details.contactInfo).toMatchObject({ contactPerson: 'Master', companyName: 'Lantern Lines' })
  // The latitude has to be a text again, though the record held the number -5.92 before the
  // acceptance: `toMatchObject` tells '-5.92' from -5.92.
  expect(request.details.orderInfo).toMatchObject({
    portName: 'Singapore',
    debunkering: { latitude: '-5.92', longitude: '105.85' },
  })
})

test('a guest asks in his own words, and finds them again where he changes them', async () => {
  await open('CustomServiceSupport')
  await submit()
  await said(/Service Required and Details cannot be empty/)
  await type('Service Required and Details', 'A piano tuner')
  await press(/Port/)
  await type('Email', 'mara@lantern.example')
  // Agrees to the terms, a step that the signed-in tests here do without.
  await fireEvent.press(await screen.findByRole('checkbox', { name: /agree/i }))
  await submit()
  await press('View My Order')
  await said(/A piano tuner/)
  await press('Edit')
  await type('Service Required and Details', 'A piano tuner, and a piano')
  await press('Confirm')
  // After a change the button reads "View My Enquiry", after a new request "View My Order".
  await press('View My Enquiry')
  await said(/and a piano/)
  const [{ details }] = sent() as [Request]
  expect(details.serviceInfos).toMatchObject([{ serviceCode: '3-CS', serviceCategory: 'Customised service' }])
  expect(details.orderInfo).toMatchObject({ portName: 'Singapore' })
})

test('a diver who is asked for elsewhere stays a diver', async () => {
  await act(() => signInAs('buyer'))
  const request = requests().find(({ no }) => no === 'MS000301') as Request
  // Taken before the change, so that the comparison below is with the service as it was.
  const { serviceId } = request.details.serviceInfos[0] ?? {}
  // The route names no service here, so the form has to keep the diver of the request and not fall
  // back on another code.
  await open('EmergencyOrderEdit', { rfqId: request.id })
  await type('Latitude', '1.18')
  await type('Longitude', '103.97')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(request.details).toMatchObject({
    serviceInfos: [{ serviceId, serviceCode: '1-D' }],
    orderInfo: { portName: 'Singapore', debunkering: { latitude: '1.18', longitude: '103.97' } },
  })
})

test.each([
  ['a tug', 'EmergencyForm', { serviceCode: '1-TB' }],
  ['help in words', 'CustomServiceSupport', undefined],
] as const)('over a restart and a lost answer, %s is asked for once', async (_, form, params) => {
  memory.isThere = false
  await act(() => signInAs('buyer'))
  await open(form, params)
  // Each form gets what it cannot do without: the one in words its description, the other a
  // vessel.
  if (form === 'CustomServiceSupport') await type('Service Required and Details', 'A piano tuner')
  else await chooseVessel()
  await press(/Port/)
  await type('Email', 'master@lantern.example')
  await restart(screens)
  await open(form, params)
  // Nothing is typed again after the restart, so the email can only come from what the form has
  // kept. Waiting for it also makes sure that the form is filled before it is sent.
  await screen.findByDisplayValue('master@lantern.example')
  // The request arrives, but its answer is lost once. The second "Submit RFQ" therefore has to
  // find the first request and must not make another.
  makeTrouble(paths.creacteRfq, { lost: true, times: 1 })
  await submit()
  await said(/may have arrived/)
  await submit()
  await press('View My Order')
  expect(sent()).toHaveLength(1)
  // The order page opens for the one request that the first try has made.
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ rfqId: sent()[0]?.id })
})

test.each([
  ['in an emergency', 'MS000301', 'EmergencyOrderEdit', 'Remarks'],
  ['in words', 'MS000401', 'CustomServiceSupport', 'Service Required and Details'],
] as const)(
  'a change of a request %s has arrived though its answer got lost, also once it is quoted',
  async (...change) => {
    // The first entry of a row is only for the title of the test, so it is skipped.
    const [, wanted, form, label] = change
    memory.isThere = false
    await act(() => signInAs('buyer'))
    const request = requests().find(({ no }) => no === wanted) as Request
    await open(form, { rfqId: request.id })
    await type(label, 'Two divers, please')
    await restart(screens)
    await open(form, { rfqId: request.id })
    await screen.findByDisplayValue('Two divers, please')
    makeTrouble(paths.updateRfq, { lost: true, times: 1 })
    await press('Confirm')
    await said(/may have arrived/)
    // The quotation comes between the two tries. The second "Confirm" still has to succeed,
    // because the change arrived before the request was quoted.
    direct(bidsOf(request)[0] as Request, 'quote')
    await press('Confirm')
    await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  },
)

// In the first row the form still says what has arrived, so it ends as sent. In the second, "Three
// divers, please" is written after the lost answer; that text never arrived, so its user must not
// be told that it did.
test.each([
  ['hears that the change has arrived', undefined, /Sent successfully/i],
  ['does not hear that of what was changed since', 'Three divers, please', /changed meanwhile/],
])('whoever could not find out, and finds the request quoted, %s', async (_, since, told) => {
  memory.isThere = false
  await act(() => signInAs('buyer'))
  const request = requests().find(({ no }) => no === 'MS000301') as Request
  await open('EmergencyOrderEdit', { rfqId: request.id })
  await type('Remarks', 'Two divers, please')
  makeTrouble(paths.updateRfq, { lost: true, times: 1 })
  await press('Confirm')
  await said(/may have arrived/)
  if (since) await type('Remarks', since)
  direct(bidsOf(request)[0] as Request, 'quote')
  // Cuts off one reading of the order, so that the form cannot find out at once whether its change
  // has arrived. "Send Again" is the next try.
  makeTrouble(paths.getOrderDetailNew, { cut: true, times: 1 })
  await press('Confirm')
  await press('Send Again')
  await said(/changed meanwhile/)
  // Takes away the message just read. The second row waits for the same words again, and the old
  // message would otherwise satisfy it.
  Toast.clear()
  await press('Confirm')
  await said(told)
})

test('a change does not undo what was changed on another phone meanwhile', async () => {
  await act(() => signInAs('buyer'))
  const request = requests().find(({ no }) => no === 'MS000301') as Request
  await open('EmergencyOrderEdit', { rfqId: request.id })
  await type('Remarks', 'Two divers, please')
  const { orderInfo } = request.details
  const elsewhere = { vesselName: 'Amber Tide', debunkering: { latitude: '1.18', longitude: '103.97' } }
  // The edit from elsewhere sets the vessel and the position and leaves the remarks alone, so the
  // two changes touch different fields.
  apply(request, 'edit', { ...request.details, orderInfo: { ...orderInfo, ...elsewhere } })
  await press('Confirm')
  // The first "Confirm" does not finish: the form takes in the newer position and stays open, so
  // that its user sees it before confirming again.
  await waitFor(async () => expect((await screen.findByLabelText('Latitude')).props.value).toBe('1.18'))
  expect(route()).toBe('EmergencyOrderEdit')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  // Both changes survive: the vessel and the position from elsewhere, the remarks from this form.
  expect(request.details.orderInfo).toMatchObject({ ...elsewhere, remarks: 'Two divers, please' })
})

test('over a restart, a change that has arrived without an answer does not come back', async () => {
  await act(() => signInAs('buyer'))
  const request = requests().find(({ no }) => no === 'MS000301') as Request
  await open('EmergencyOrderEdit', { rfqId: request.id })
  await type('Remarks', 'Two divers, please')
  makeTrouble(paths.updateRfq, { lost: true, times: 1 })
  await press('Confirm')
  await said(/may have arrived/)
  await restart(screens)
  await open('EmergencyOrderEdit', { rfqId: request.id })
  // No "Confirm" is pressed after the restart: opening the form has to be enough to learn that the
  // change arrived.
  await said(/Sent successfully/i)
})

test('a change that the end of the application has cut short goes on, and its user hears of a newer one', async () => {
  await act(() => signInAs('buyer'))
  const request = requests().find(({ no }) => no === 'MS000301') as Request
  await open('EmergencyOrderEdit', { rfqId: request.id })
  await type('Remarks', 'Two divers, please')
  const { orderInfo } = request.details
  const elsewhere = { vesselName: 'Amber Tide', debunkering: { latitude: '1.18', longitude: '103.97' } }
  const remarks = 'None any more'
  // This time both sides have changed the remarks too. The form keeps its own text after the
  // restart and tells of the newer change; a further "Confirm" then puts "Two divers, please" over
  // "None any more".
  apply(request, 'edit', { ...request.details, orderInfo: { ...orderInfo, ...elsewhere, remarks } })
  await restart(screens)
  await open('EmergencyOrderEdit', { rfqId: request.id })
  await said(/changed meanwhile/)
  await screen.findByDisplayValue('Two divers, please')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  // What was only shown in the form does not undo the newer one.
  expect(request.details.orderInfo).toMatchObject({ ...elsewhere, remarks: 'Two divers, please' })
})

// A position is taken back after 10 minutes and dropped after 90. The limit lies somewhere
// between, and this test does not say where.
test.each([
  [10, '1.21'],
  [90, ''],
])('over an end of %i minutes, a call for help says of its vessel that she is at "%s"', (minutes, lat) => {
  const before = new EmergencyServiceStore()
  before.position.setLat('1.21')
  // The time is moved back in what was written, so no clock has to be faked: 10 minutes are
  // 600,000 milliseconds and 90 are 5,400,000. A second store stands for the application after its
  // restart.
  const { time, ...written } = before.written
  const after = new EmergencyServiceStore()
  after.takeBack({ ...written, time: time - minutes * 60_000 })
  expect(after.position.lat).toBe(lat)
})

test('whoever pays a balance reads what it is for', async () => {
  await act(() => signInAs('buyer'))
  // Looks for a request by its state, not by its number: status A, service 3-CS, and owned by the
  // buyer who is signed in.
  const request = requests().find(
    ({ status, details, buyer }) =>
      status === 'A' &&
      details.serviceInfos[0]?.serviceCode === '3-CS' &&
      buyer?.userId === userNamed('buyer').id,
  ) as Request
  const [order] = bidsOf<Terms>(request)
  // Ends the test with a clear message when the request has no bid, and lets the compiler take
  // `order` as defined below.
  if (!order) throw new Error('Nobody works')
  // Marks the order as paid before it is finished, so that what its actual cost leaves open is a
  // balance. "Crane, 2 hours" comes with that last step and not from the request, and the page has
  // to show it beside the button for paying.
  order.details.payment = 'paid'
  direct(order, 'finish', { extra: { serviceName: 'Crane, 2 hours', actualCost: 640 } })
  await open('MsCustomServiceDetailsInScreen', { rfqId: request.id })
  await said(/Crane, 2 hours/)
  await screen.findByRole('button', { name: 'Acknowledge & Pay Now' })
})
