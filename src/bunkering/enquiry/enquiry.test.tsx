import '../../../tests/measuredLists'
import { runInThisContext } from 'node:vm'
import { offerUntil } from '@services/bunkering/examples'
import { sentByGuest } from '@services/bunkering/testing'
import { bidsOf, type Deal, dealsOf } from '@services/market/deals'
import { apply } from '@services/market/steps'
import { HOUR, inDays } from '@services/market/times'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { portAt } from '@services/records/ports'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import * as wheels from '@/components/inputs/wheels'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { hearServerTime } from '@/core/session/serverTime'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forgetSend, thingInFront } from '@/core/user/sends'
import { hideUserData } from '@/core/user/userData'
import { waitingAt } from '@/core/user/writtenForms'
import { sendStep } from '@/kit/sending/sent'
import { updates } from '@/platform/updates'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { paths } from '../endpoints'
import { findSentByGuest } from '../guestEnquiries'
import BunkeringPrices from '../prices/BunkeringPrices'
import { bunkeringPricesStore } from '../prices/PortPricesStore'
import type { EnquiryForm } from '../records'
import '../routes'
import SupplierOffersScreen from '../terms/SupplierOffersScreen'
import { quantityFault } from './grades'
import SendingBunkeringEnquiryScreen from './SendingBunkeringEnquiryScreen'
import { SendingBunkeringEnquiryStore } from './SendingBunkeringEnquiryStore'
import { getForm, sendEnquiry } from './sendEnquiry'
import { unsent } from './unsent'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

// Clocks read the environment of the whole process, of which jest gives tests a copy.
const { env } = runInThisContext('process') as NodeJS.Process

const FORM = 'SendingBunkeringEnquiryScreen'
const SENT = 'SendingEnquirySuccessScreen'

const DAY = 86_400_000

const enquiries = () => dealsOf<EnquiryForm>('bunkering.enquiry')
const maximum = () => screen.findByLabelText('Maximum MGO')

/** As the price board opens the form. */
async function openAt(code: string) {
  const { id, portId, name } = portAt(code)
  await open(FORM, { port: { id, portId, display: name }, grades: ['MGO'] })
  await screen.findByText('Select Suppliers (1/4)')
}

const screens = {
  Home: undefined,
  [FORM]: SendingBunkeringEnquiryScreen,
  [SENT]: SendingEnquirySuccessScreen,
  SupplierOffersScreen,
  BunkeringPrices,
  BunkerNavigator: undefined,
  login: undefined,
}

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  clearTrouble()
  await UserStore.logout()
  await renderScreens(screens)
})

test('a guest who signs in on the way loses nothing, and sends one enquiry', async () => {
  const before = enquiries()
  await openAt('AEFJR')
  await type('Maximum MGO', '25,5')
  await type('Email', 'mara@quay.example')
  await press('Sign In')
  await waitFor(() => expect(route()).toBe('login'))
  makeTrouble('bunkering/enquiry', { status: 500, times: 1 })
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(Toast.current?.message).toMatch(/check that first/))
  expect(route()).toBe(FORM)
  expect((await maximum()).props.value).toBe('25.5')

  const button = screen.getByRole('button', { name: 'Send Enquiry' })
  await act(async () => {
    for (const _ of [1, 2, 3]) void fireEvent.press(button)
  })
  await waitFor(() => expect(route()).toBe(SENT))
  const sent = enquiries().filter((one) => !before.includes(one))
  expect(sent).toHaveLength(1)
  expect(sent[0]?.buyer?.userId).toBe(UserStore.userInformation.userId)
  expect(sent[0]?.details).toMatchObject({
    productList: [{ grade: 'MGO', minQty: '20', maxQty: '25.5' }],
    optPortName: 'Fujairah',
    contactEmail: 'mara@quay.example',
    contactNo: UserStore.userInformation.phoneNumber,
  })
  await press('View My Enquiry')
  await waitFor(() => expect(route()).toBe('SupplierOffersScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ item: { id: sent[0]?.id } })
})

test('an enquiry goes to nobody while the suppliers of its port still load', async () => {
  await act(() => signInAs('buyer'))
  const before = enquiries()
  makeTrouble(paths.getSupRFQV2, { delay: 2000 })
  const { id, portId, name } = portAt('AEFJR')
  await open(FORM, { port: { id, portId, display: name }, grades: ['MGO'] })
  await type('Maximum MGO', '25')
  await press('Send Enquiry')
  expect(Toast.text).toMatch(/still loading/i)
  await screen.findByText('Select Suppliers (1/4)')
  expect(enquiries()).toEqual(before)
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe(SENT))
})

test('a press on "Add Grade" asks for the grades that have not come by themselves', async () => {
  bunkeringPricesStore.grades.clear()
  makeTrouble(paths.selectAllGrade, { status: 502, times: 2 })
  await open(FORM)
  await waitFor(() => expect(bunkeringPricesStore.grades.status).toBe('failed'))
  await press('Add Grade')
  await waitFor(() => expect(Toast.text).toMatch(/went wrong/))
  await press('Add Grade')
  await press('MGO')
  expect(await maximum()).toBeTruthy()
})

const expire = () =>
  act(async () => {
    hideUserData()
    currentUser.signOut()
    NavigationService.popToTop()
  })

/** The memory of the application is gone, and its session over. */
async function end() {
  await act(async () => {
    currentUser.signOut()
    unsent.startAnew()
  })
  await restart(screens)
}

test('what is typed after a session has expired stays at the next sign-in', async () => {
  await act(() => signInAs('buyer'))
  await openAt('AEFJR')
  await type('Maximum MGO', '25.5')
  await expire()
  await openAt('AEFJR')
  await type('Maximum MGO', '30')
  await press('Back')
  await act(() => signInAs('buyer'))
  await openAt('AEFJR')
  expect((await maximum()).props.value).toBe('30')
})

test('an enquiry that has waited over an expired session goes to the port that is chosen then', async () => {
  await act(() => signInAs('buyer'))
  await openAt('AEFJR')
  await type('Maximum MGO', '25.5')
  await expire()
  await act(() => signInAs('buyer'))
  await openAt('SGSIN')
  expect(await screen.findByText('Singapore')).toBeTruthy()
  expect((await maximum()).props.value).toBe('25.5')
})

test('whoever signs in over the expired session of another user does not see what that one wrote', async () => {
  await act(() => signInAs('buyer'))
  await openAt('AEFJR')
  await type('Maximum MGO', '25')
  makeTrouble('bunkering/enquiry', { status: 401, times: 1 })
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe('login'))
  const before = enquiries().length
  await act(() => signInAs('both'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('Home'))
  expect(enquiries()).toHaveLength(before)
})

test.each([
  ['as it was is not sent twice', undefined, undefined, 1],
  ['for another day is a new one', new Date(2036, 4, 20), undefined, 2],
  ['that is open for fewer hours is a new one', undefined, [2], 2],
])('after a lost answer, an enquiry %s', async (_, day, hours, count) => {
  await act(() => signInAs('buyer'))
  await openAt('AEFJR')
  await type('Maximum MGO', '25')
  const before = enquiries()
  makeTrouble('bunkering/enquiry', { lost: true, times: 1 })
  await press('Send Enquiry')
  await waitFor(() => expect(Toast.current?.message).toMatch(/check that first/))
  await press('Back')
  await openAt('AEFJR')
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(day)
  await press(/^To /)
  jest.spyOn(wheels, 'openWheels').mockResolvedValue(hours)
  await press(/^Validity/)
  await press('Send Enquiry')
  // The first has arrived after all, and the user wants both.
  if (count === 2) await press('Send')
  await waitFor(() => expect(route()).toBe(SENT))
  expect(enquiries().filter((one) => !before.includes(one))).toHaveLength(count)
})

test('who is asked whether an enquiry has arrived can look among the own ones', async () => {
  await act(() => signInAs('buyer'))
  await openAt('AEFJR')
  await type('Maximum MGO', '25')
  memory.isThere = false
  makeTrouble('bunkering/enquiry', { lost: true, times: 1 })
  await press('Send Enquiry')
  await waitFor(() => expect(Toast.current?.message).toMatch(/check that first/))
  await press('Send Enquiry')
  await press('Look There')
  await waitFor(() => expect(route()).toBe('BunkerNavigator'))
})

test('a changed enquiry goes to those who were asked before, with what was changed on another phone', async () => {
  await act(() => signInAs('buyer'))
  const { userId } = UserStore.userInformation
  const enquiry = enquiries().find(({ status, buyer }) => status === 'O' && buyer?.userId === userId)
  // The form does not ask for these.
  const shared = { paymentMethod: 'dts', attachment: [{ fileName: 'berth.pdf', filePath: 'berth.pdf' }] }
  // Its buyer is reached by e-mail alone, and servers leave out what is empty.
  Object.assign(enquiry?.details ?? {}, { ...shared, contactNo: undefined })
  const send = jest.spyOn(BunkerEnquiryApi, 'sendOrUpdateBunkeringEnquiry')
  await open(FORM, { isEditing: true, enquiryId: enquiry?.id })
  await type('Maximum VLSFO', '700')
  Object.assign(enquiry?.details ?? {}, { remarks: 'By barge' })
  await press('Send Enquiry')
  await waitFor(() => expect(Toast.text).toMatch(/changed/))
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe(SENT))
  expect(enquiry?.details).toMatchObject({
    ...shared,
    contactNo: '',
    remarks: 'By barge',
    productList: expect.arrayContaining([expect.objectContaining({ grade: 'VLSFO', maxQty: '700' })]),
  })
  expect(send.mock.lastCall?.[0].details.matchedSuppliers).toHaveLength(4)
})

test('a half-written change outlives the application until it has arrived, and all else follows the enquiry of now', async () => {
  await act(() => signInAs('buyer'))
  const { userId } = UserStore.userInformation
  const enquiry = enquiries().find(({ status, buyer }) => status === 'O' && buyer?.userId === userId)
  const { id = '' } = enquiry ?? {}
  await open(FORM, { isEditing: true, enquiryId: id })
  await type('Maximum VLSFO', '700')
  await restart(screens)
  await open(FORM, { isEditing: true, enquiryId: id })
  expect((await screen.findByLabelText('Maximum VLSFO')).props.value).toBe('700')
  makeTrouble(paths.sendOrUpdateBunkeringEnquiry, { lost: true, times: 1 })
  await press('Send Enquiry')
  await waitFor(() => expect(Toast.text).toMatch(/may have arrived/))
  await restart(screens)
  await open(FORM, { isEditing: true, enquiryId: id })
  await waitFor(() => expect(Toast.text).toBe('Sent Successfully'))
  // Other tests change the same one.
  await forgetSend(thingInFront())

  const [before, after] = [new SendingBunkeringEnquiryStore(), new SendingBunkeringEnquiryStore()]
  await before.enquiry.load(id)
  Object.assign(enquiry?.details ?? {}, {
    ovDateWithTz: new Date(Date.now() + 3.5 * HOUR).toISOString().slice(0, 19),
    remarks: 'By barge',
  })
  await after.enquiry.load(id)
  after.takeBack(before.written)
  expect([before.validity > 3, after.validity, after.remarks]).toEqual([true, 3, 'By barge'])
  // The change takes no half hour away.
  expect(Date.parse(`${getForm(after).details.ovDateWithTz}Z`)).toBeGreaterThan(Date.now() + 3.4 * HOUR)
})

test('an enquiry does not change any more once a supplier has made an offer for it', async () => {
  await act(() => signInAs('buyer'))
  const { userId } = UserStore.userInformation
  const enquiry = enquiries().find(({ status, buyer }) => status === 'O' && buyer?.userId === userId)
  // Another server may take it.
  const send = jest.spyOn(BunkerEnquiryApi, 'sendOrUpdateBunkeringEnquiry').mockClear()
  await open(FORM, { isEditing: true, enquiryId: enquiry?.id })
  await type('Maximum VLSFO', '700')
  apply(bidsOf(enquiry as Deal)[0] as Deal, 'offer', offerUntil(Date.now() + DAY))
  await press('Send Enquiry')
  await waitFor(() => expect(screen.queryByText('Send Enquiry')).toBeNull())
  expect(Toast.text).toMatch(/changed/)
  expect(send).not.toHaveBeenCalled()
})

test.each([
  ['E', 'an expired enquiry'],
  ['Q', 'an open one whose offers have run out'],
])('%s: %s is sent anew, for days that are still to come', async (wanted) => {
  await act(() => signInAs('buyer'))
  const { userId } = UserStore.userInformation
  const enquiry = enquiries().find(({ status, buyer }) => status === wanted && buyer?.userId === userId)
  for (const bid of bidsOf(enquiry as Deal))
    if (bid.status === 'Q') Object.assign(bid.details, { ovDateWithTz: '2020-01-01T00:00:00' })
  await open('SupplierOffersScreen', { item: { id: enquiry?.id } })
  await press('Modify')
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe(SENT))
  expect(enquiry?.status).toBe('O')
  expect(Date.parse(enquiry?.details.eta ?? '')).toBeGreaterThan(Date.now() - DAY)
})

test.each([
  ['changes an enquiry', 1, 'Edit'],
  ['sends one anew that has run out', -1, 'Modify'],
])('a guest %s', async (_, days, button) => {
  await loadDeviceId()
  const { enquiry } = sentByGuest(getUniqueID(), {
    optPort: portAt('SGSIN').id,
    optPortName: 'Singapore',
    contactEmail: 'mara@quay.example',
    contactNo: UserStore.userInformation.phoneNumber,
    eta: inDays(2),
    etd: inDays(3),
    ovDateWithTz: inDays(days),
  })
  await open('SupplierOffersScreen', { item: await findSentByGuest() })
  await press(button)
  await type('Maximum VLSFO', '250')
  expect((await screen.findByLabelText('Email')).props.value).toBe('mara@quay.example')
  await fireEvent.press(await screen.findByRole('checkbox', { name: /agree/i }))
  // Only the enquiry can tell that this has arrived.
  memory.isThere = false
  makeTrouble(paths.visitorModifyRFQ, { lost: true, times: 1 })
  await press('Send Enquiry')
  await screen.findByText(/may have arrived already/)
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe(SENT))
  expect(enquiry.details.productList).toMatchObject([{ grade: 'VLSFO', maxQty: '250' }])
})

test.each(['Asia/Singapore', 'Pacific/Honolulu'])(
  'the ship comes on the day that was chosen in %s, however often the enquiry changes',
  async (timeZone) => {
    const { TZ } = env
    env.TZ = timeZone
    await act(() => signInAs('buyer'))
    const { userId } = UserStore.userInformation
    const sent = enquiries().find(({ status, buyer }) => status === 'O' && buyer?.userId === userId)
    const days: unknown[] = []
    for (const chosen of [new Date(2036, 11, 26, 4, 19), undefined, undefined]) {
      const store = new SendingBunkeringEnquiryStore()
      await store.enquiry.load(sent?.id ?? '')
      if (chosen) store.setEta(chosen)
      days.push(store.eta?.getDate())
      expect(await sendEnquiry(store, getForm(store))).toMatchObject({ errorCode: 0 })
    }
    env.TZ = TZ
    expect([days, sent?.details.eta]).toEqual([[26, 26, 26], '2036-12-26T10:30:00.000Z'])
  },
)

test('what was typed waits for the user who comes back from the prices, and for nobody else', async () => {
  await openAt('SGSIN')
  await type('Maximum MGO', '30')
  await open('BunkerNavigator')
  await openAt('AEFJR')
  expect(await screen.findByText('Fujairah')).toBeTruthy()
  await press('Back')
  await openAt('NLRTM')
  expect((await maximum()).props.value).toBe('30')
  await press('Back')
  await act(() => signInAs('buyer'))
  await act(() => UserStore.logout())
  await openAt('NLRTM')
  expect((await maximum()).props.value).toBe('')
})

test('a new enquiry that was left waits over the end of the application, with its suppliers', async () => {
  await act(() => signInAs('buyer'))
  await openAt('AEFJR')
  await press(/^See more/i)
  await type('Remarks', 'By barge')
  await fireEvent.press(screen.getByRole('checkbox', { name: /^Select all/i }))
  await type('Maximum MGO', '30')
  await press('Back')
  // What is done beside the prices sends no enquiry.
  await open('BunkeringPrices')
  await act(async () => void (await sendStep(async () => ({ errorCode: 0 }), { thing: 'an order' })))
  await end()
  await act(() => signInAs('buyer'))
  const { id, portId, name } = portAt('AEFJR')
  await open(FORM, { port: { id, portId, display: name }, grades: ['MGO'] })
  expect((await maximum()).props.value).toBe('30')
  expect(await screen.findByText('Select Suppliers (4/4)')).toBeTruthy()
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe(SENT))
  expect(enquiries()[0]?.details).toMatchObject({ remarks: 'By barge', productList: [{ maxQty: '30' }] })
  // Nothing is left that could go out once more.
  expect(waitingAt('bunker enquiry')).toEqual([])
})

test.each([
  ['the session', expire],
  ['the application', end],
])(
  'what comes back with a sign-in above the form after the end of %s is read before it goes out',
  async (_, end) => {
    await act(() => signInAs('buyer'))
    await openAt('AEFJR')
    await type('Maximum MGO', '30')
    await press('Back')
    await end()
    const before = enquiries().length
    await openAt('SGSIN')
    await press('Sign In')
    await waitFor(() => expect(route()).toBe('login'))
    await act(() => signInAs('buyer'))
    await act(async () => NavigationService.goBack())
    await screen.findByDisplayValue('30')
    expect(await screen.findByText('Singapore')).toBeTruthy()
    expect([route(), enquiries().length]).toEqual([FORM, before])
  },
)

test.each([
  ['opens the form', () => signInAs('buyer'), async () => {}],
  ['signs in above the form', async () => {}, () => signInAs('buyer')],
  [
    'has chosen a ship beside the prices',
    async () => {
      await signInAs('buyer')
      unsent.form.noteEntered()
    },
    async () => {},
  ],
])(
  'who has left an enquiry that the next version cannot take back hears of it when he %s',
  async (_, before, after) => {
    await act(() => signInAs('buyer'))
    await openAt('AEFJR')
    await type('Maximum MGO', '30')
    await end()
    const running = jest.spyOn(updates, 'runningPackage').mockReturnValue({ label: 'v8' })
    await act(before)
    await openAt('AEFJR')
    await act(after)
    expect(Toast.text).toMatch(/cannot be continued/)
    running.mockRestore()
    await act(async () => unsent.startAnew())
  },
)

test('what was refused after a new sign-in is there again after a look at the prices', async () => {
  await act(() => signInAs('buyer'))
  await openAt('AEFJR')
  await type('Maximum MGO', '30')
  makeTrouble('bunkering/enquiry', { status: 401, times: 1 })
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe('login'))
  makeTrouble('bunkering/enquiry', { status: 500, times: 1 })
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(Toast.current?.message).toMatch(/check that first/))
  await press('Back')
  await openAt('AEFJR')
  expect((await maximum()).props.value).toBe('30')
  await forgetSend(thingInFront())
})

test('a stay that has ended in the open form is told before anything goes out', async () => {
  await act(() => signInAs('buyer'))
  const before = enquiries().length
  await openAt('SGSIN')
  await type('Maximum MGO', '25')
  hearServerTime(new Date(Date.now() + 4 * DAY).toUTCString())
  await press('Send Enquiry')
  const told = await screen.findAllByText(/date has passed/)
  hearServerTime(new Date().toUTCString())
  expect([told.length > 0, enquiries().length]).toEqual([true, before])
})

test('a look at the prices brings the company that its user has got since, and not the number that was taken out', async () => {
  await act(() => signInAs('buyer'))
  const { companyName } = UserStore.userInformation
  await act(async () => UserStore._updateUserInfo({ companyName: '' }))
  await openAt('SGSIN')
  const { contact } = unsent.store
  expect([contact.companyName, contact.contactNo]).toEqual(['', expect.stringMatching(/./)])
  await act(async () => contact.onContactNoChange(''))
  await press('Back')
  await act(async () => UserStore._updateUserInfo({ companyName }))
  await openAt('SGSIN')
  expect(unsent.store.contact).toBe(contact)
  expect([contact.companyName, contact.contactNo]).toEqual([companyName, ''])
  // It goes on counting as typed, and a name that was taken out stays out, too.
  await act(async () => contact.onCompanyNameChange(''))
  await press('Back')
  await openAt('SGSIN')
  expect([contact.companyName, contact.isTyped]).toEqual(['', true])
})

test('the next enquiry begins anew, and goes out with what was typed before and after a look at the prices', async () => {
  await act(() => signInAs('buyer'))
  const before = enquiries()
  await openAt('SGSIN')
  await type('Maximum MGO', '25')
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe(SENT))
  await act(async () => NavigationService.goBack())

  await openAt('SGSIN')
  expect((await maximum()).props.value).toBe('')
  await type('Maximum MGO', '30')
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(new Date(2036, 4, 20))
  await press(/^To /)
  await press('Back')
  await open('BunkeringPrices')
  expect(await screen.findByRole('button', { name: /^To 20 May 2036/ })).toBeTruthy()
  await act(async () => unsent.store.setSelectedVessel({ vesselId: '7', vesselName: 'Nordlys' }))
  await press('Bunker Enquiry')
  expect(await screen.findByText('Nordlys')).toBeTruthy()
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe(SENT))
  const sent = enquiries().filter((one) => !before.includes(one))
  expect(sent.map(({ details }) => [details.vesselName, details.productList[0]?.maxQty])).toEqual([
    ['Nordlys', '30'],
    [undefined, '25'],
  ])
  expect(sent[0]?.details.etd).toMatch(/^2036-05-20/)
})

test.each([
  ['VLSFO', '15', '', /at least 20/],
  ['VLSFO', '20', '', undefined],
  ['MGO', '9', '', /at least 10/],
  ['MGO', '10', '1,000', undefined],
  ['VLSFO', '100', '90', /greater than/],
  ['VLSFO', '', '90', /cannot be empty/],
])('%s from "%s" to "%s"', (grade, minQty, maxQty, message) => {
  const fault = quantityFault({ grade, minQty, maxQty })?.message
  if (message) expect(fault).toMatch(message)
  else expect(fault).toBeUndefined()
})
