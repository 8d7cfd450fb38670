import { bidsOf, type Deal, dealsOf } from '@services/market/deals'
import { companyNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import type { AgencyAccount } from '@services/portagency/calls/records'
import { exampleEstimate } from '@services/portagency/calls/steps'
import { resetRecords } from '@services/records/lists'
import { portAt } from '@services/records/ports'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import * as wheels from '@/components/inputs/wheels'
import { countryOfCode } from '@/components/select/countries'
import * as ports from '@/components/select/PortPickerModal'
import { fillPort } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { hideUserData } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import '..'
import { paths } from '../endpoints'
import PortAgencyHomeScreen from '../home/PortAgencyHomeScreen'
import type { PortCall } from '../records'
import ContactDetailScreen from './ContactDetailScreen'
import { callDraft, forgetGuests } from './drafts'
import PDARequestScreen from './PDARequestScreen'
import SendingPAEnquirySuccessScreen from './SendingPAEnquirySuccessScreen'

const FORM = 'PDARequestScreen'
const SENT = 'SendingPAEnquirySuccessScreen'
const ETA = new Date(2036, 4, 20, 14, 30)

const screens = {
  Home: undefined,
  PortAgencyNavigator: PortAgencyHomeScreen,
  [FORM]: PDARequestScreen,
  ContactDetailScreen,
  [SENT]: SendingPAEnquirySuccessScreen,
  VesselPortSearch: undefined,
  login: undefined,
}

const calls = () => dealsOf<PortCall>('portagency.call')
const newCalls = (before: Deal[]) => calls().filter((one) => !before.includes(one))
const tick = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('checkbox', { name }))
const submit = () => press('Submit')

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  clearTrouble()
  await UserStore.logout()
  forgetGuests()
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(ETA)
  jest.spyOn(ports, 'openPortPicker').mockResolvedValue(fillPort({ ...portAt('SGSIN') }))
  await renderScreens(screens)
})

/** From the home of the business, for the purpose that the search has found there. */
async function begin(purpose: string, without?: string) {
  await open('PortAgencyNavigator', { purpose })
  await press(/Port of Call/)
  await screen.findByText(/Select Agencies \(/)
  if (without) await tick(new RegExp(without))
  await press('Request PDA')
  await waitFor(() => expect(route()).toBe(FORM))
}

async function describeCall() {
  await press(/Vessel Name/)
  const search = NavigationService.getCurrentRoute()?.params as { naviCbfun?(vessel: object): void }
  await act(async () => search.naviCbfun?.({ vesselId: '7', nameOfShip: 'Lantern Grace', imo: '9301234' }))
  await act(async () => NavigationService.goBack())
  await press(/^(\* )?ETA/)
}

test('an owner asks for several things at once, and only the agencies that are ticked get it', async () => {
  await act(() => signInAs('buyer'))
  const before = calls()
  await begin('CARGO_OPERATIONS', 'Kelong')
  await describeCall()
  await type('Cargo Type', 'Coal')
  await type('Quantity (MT)', '52000.5')
  await tick('Husbandry')
  await press('Add / Edit')
  await tick('Crew Change')
  await type('Enter the service name', 'Wash the pilot ladder')
  await press(/Add More Service/)
  await press('Confirm (2)')
  await press('Submit')
  await screen.findByText('Crew Change cannot be empty')
  await type('On-signers', '4')
  await submit()
  await waitFor(() => expect(route()).toBe(SENT))
  const [call] = newCalls(before)
  expect(call?.details).toMatchObject({
    purposes: ['CARGO_OPERATIONS', 'HUSBANDRY'],
    optPortName: 'Singapore',
    vesselName: 'Lantern Grace',
    eta: ETA.getTime(),
    contactNoCountry: '65',
    contactCountryId: countryOfCode('SG')?.id,
    cargoOperationsJobInfo: { cargoes: [{ cargoType: 'Coal', quantity: '52000.5', operation: 'LOADING' }] },
  })
  const asked = bidsOf(call as Deal).map(({ seller }) => seller?.companyId)
  expect(asked.length).toBeGreaterThan(1)
  expect(asked).not.toContain(companyNamed('Kelong'))
  const services = call?.details.husbandryJobInfo?.services
  expect(services?.map(({ serviceName, serviceType }) => [serviceName, serviceType])).toEqual([
    ['Crew Change', 'MULTI_FIELDS'],
    ['Wash the pilot ladder', 'CUSTOM'],
  ])
})

test.each([
  ['says how agencies can answer', false],
  ['signs in on the way', true],
])('a guest who %s sends one request', async (_, signsIn) => {
  const before = calls()
  await begin('BUNKERING_OPERATIONS')
  await describeCall()
  await type('Bunker Supplier', 'Kelong Bunkers')
  await type('Email', 'mara@quay.example')
  await tick(/agree/)
  await submit()
  await waitFor(() => expect(route()).toBe('ContactDetailScreen'))
  if (signsIn) {
    await press(/Sign In/)
    await waitFor(() => expect(route()).toBe('login'))
    // Whose company is among those that were ticked.
    await act(() => signInAs('supplier'))
    await act(async () => NavigationService.goBack())
  } else {
    await type('Contact Person', 'Mara')
    await type('Contact Number', '81230001')
    await type('Company Name', 'Quay Lines')
    await submit()
  }
  await waitFor(() => expect(route()).toBe(SENT))
  // Answers go to a user's own address.
  const address = signsIn ? UserStore.userInformation.userEmail : 'mara@quay.example'
  expect(screen.getByText(new RegExp(`sent to ${address}`))).toBeTruthy()
  const [call, ...others] = newCalls(before)
  expect(others).toEqual([])
  expect(call?.details.contactEmail).toBe('mara@quay.example')
  expect(Boolean(call?.buyer?.userId)).toBe(signsIn)
  const { companyId } = UserStore.userInformation
  expect(bidsOf(call as Deal).some(({ seller }) => seller?.companyId === companyId)).toBe(false)
  await begin('BUNKERING_OPERATIONS')
  await act(() => callDraft.read())
  expect((await screen.findByLabelText('Bunker Supplier')).props.value).toBe('')
})

test('nobody is asked before the agencies at the port have come', async () => {
  makeTrouble(paths.portAgencies, { status: 500, times: 1 })
  await open('PortAgencyNavigator', { purpose: 'CARGO_OPERATIONS' })
  await press(/Port of Call/)
  await screen.findByRole('button', { name: 'Refresh' })
  await press('Request PDA')
  expect([Toast.text, route()]).toEqual([expect.stringMatching(/loading failed/i), 'PortAgencyNavigator'])
  await press('Refresh')
  await screen.findByText(/Select Agencies \(/)
  await press('Request PDA')
  await waitFor(() => expect(route()).toBe(FORM))
})

test('what was typed waits for its user until it is sent, and for nobody else', async () => {
  await act(() => signInAs('buyer'))
  await begin('BUNKERING_OPERATIONS')
  await describeCall()
  await type('Bunker Supplier', 'Kelong Bunkers')
  await press('Back')
  const typed = async () => (await screen.findByLabelText('Bunker Supplier')).props.value

  await act(() => UserStore.logout())
  await act(() => signInAs('both'))
  await begin('BUNKERING_OPERATIONS')
  expect(await typed()).toBe('')
  await press('Back')
  await act(() => UserStore.logout())
  await act(() => signInAs('buyer'))
  await begin('BUNKERING_OPERATIONS')
  await waitFor(async () => expect(await typed()).toBe('Kelong Bunkers'))
  makeTrouble('request/create', { status: 500, times: 1 })
  await submit()
  await screen.findByText(/may have arrived/)
  expect(await typed()).toBe('Kelong Bunkers')
  await submit()
  await waitFor(() => expect(route()).toBe(SENT))
  await begin('BUNKERING_OPERATIONS')
  expect(await typed()).toBe('')
})

const PLOVER = { vesselId: '8', vesselName: 'Silver Plover' }
/** As the estimate of port costs does. */
const askFor = (vessel: object, operations?: string[]) =>
  open(FORM, {
    port: { portId: '193815939135832000', name: 'Rotterdam', display: 'Rotterdam' },
    purposes: ['CARGO_OPERATIONS'],
    vessel,
    operations,
  })
const typedIn = async (label: string) => (await screen.findByLabelText(label)).props.value

test('whoever comes with another vessel decides which request goes on, and loses none before that', async () => {
  await act(() => signInAs('buyer'))
  await begin('BUNKERING_OPERATIONS')
  await describeCall()
  await type('Bunker Supplier', 'Kelong Bunkers')
  await press('Back')
  await askFor(PLOVER)
  await press('Silver Plover')
  expect(await typedIn('Cargo Type')).toBe('')
  await press('Back')
  await askFor(PLOVER)
  await press('Lantern Grace')
  expect(await typedIn('Bunker Supplier')).toBe('Kelong Bunkers')
  expect(screen.getByText('Singapore')).toBeTruthy()
  expect(screen.queryByText('Silver Plover')).toBeNull()
  await press('Back')
  await askFor(PLOVER)
  await press('Silver Plover')
  await type('Cargo Type', 'Coal')
  await press('Back')
  await begin('CARGO_OPERATIONS')
  expect(await screen.findByText('Silver Plover')).toBeTruthy()
})

test('a cargo stays for the same vessel, and takes the operation that was chosen on the way', async () => {
  await act(() => signInAs('buyer'))
  await askFor(PLOVER, ['LOADING'])
  await type('Cargo Type', 'Coal')
  await type('Quantity (MT)', '52000')
  await press('Back')
  await askFor(PLOVER, ['DISCHARGING'])
  await waitFor(async () => expect(await typedIn('Cargo Type')).toBe('Coal'))
  expect(screen.getByText('Discharging')).toBeTruthy()
})

test('a purpose that was ticked in the form outlives the application, and goes out with what was typed for it', async () => {
  await act(() => signInAs('buyer'))
  const before = calls()
  await begin('BUNKERING_OPERATIONS')
  await describeCall()
  await tick('Cargo Operations')
  await type('Cargo Type', 'Coal')
  await type('Quantity (MT)', '52000')
  await restart(screens)
  await begin('BUNKERING_OPERATIONS')
  await waitFor(async () => expect(await typedIn('Cargo Type')).toBe('Coal'))
  await submit()
  await waitFor(() => expect(route()).toBe(SENT))
  expect(newCalls(before)[0]?.details).toMatchObject({
    purposes: ['CARGO_OPERATIONS', 'BUNKERING_OPERATIONS'],
    cargoOperationsJobInfo: { cargoes: [{ cargoType: 'Coal' }] },
  })
})

test('a contact that was typed waits too, again and again', async () => {
  await act(() => signInAs('buyer'))
  await begin('BUNKERING_OPERATIONS')
  await type('Email', 'mara@quay.example')
  for (const supplier of ['Kelong Bunkers', 'Straits Bunkers']) {
    await press('Back')
    await begin('BUNKERING_OPERATIONS')
    await waitFor(async () => expect(await typedIn('Email')).toBe('mara@quay.example'))
    await type('Bunker Supplier', supplier)
  }
})

test('what an owner wants estimated for a vessel is what the request asks, whatever waits for it', async () => {
  await act(() => signInAs('buyer'))
  await begin('CARGO_OPERATIONS')
  await describeCall()
  await press('Back')
  const vessel = { vesselId: '7', vesselName: 'Lantern Grace' }
  await open(FORM, { purposes: ['CARGO_OPERATIONS'], vessel, operations: ['DISCHARGING'] })
  await act(() => callDraft.read())
  expect(await screen.findByText('Discharging')).toBeTruthy()
})

const expire = () =>
  act(async () => {
    hideUserData()
    currentUser.signOut()
    NavigationService.popToTop()
  })

test('what is typed after a session has expired is newer than what waits from before', async () => {
  await act(() => signInAs('buyer'))
  await begin('BUNKERING_OPERATIONS')
  await type('Bunker Supplier', 'Kelong Bunkers')
  await expire()
  await begin('BUNKERING_OPERATIONS')
  await type('Bunker Supplier', 'Northgate Bunkers')
  await act(async () => NavigationService.popToTop())
  await act(() => signInAs('buyer'))
  await begin('BUNKERING_OPERATIONS')
  await waitFor(async () =>
    expect((await screen.findByLabelText('Bunker Supplier')).props.value).toBe('Northgate Bunkers'),
  )
})

test('a form that an expired session has closed does not open for another port', async () => {
  await act(() => signInAs('buyer'))
  await begin('BUNKERING_OPERATIONS')
  await type('Bunker Supplier', 'Kelong Bunkers')
  await expire()
  await act(() => signInAs('buyer'))
  jest.spyOn(ports, 'openPortPicker').mockResolvedValue(fillPort({ ...portAt('NLRTM') }))
  await begin('BUNKERING_OPERATIONS')
  expect(await screen.findByText('Rotterdam')).toBeTruthy()
  await waitFor(async () =>
    expect((await screen.findByLabelText('Bunker Supplier')).props.value).toBe('Kelong Bunkers'),
  )
})

/** To change it. */
async function openOwnCall() {
  await act(() => signInAs('buyer'))
  const { userId } = UserStore.userInformation
  const call = calls().find(
    ({ status, buyer }) => status === 'O' && buyer?.userId === userId,
  ) as Deal<PortCall>
  await open(FORM, { rfqId: call.id })
  return call
}

test('over a restart, a changed request stays with those who were asked, and leaves the draft of a new one alone', async () => {
  const call = await openOwnCall()
  const asked = bidsOf(call).length
  await type('VLSFO (MT)', '700')
  await type('Remarks', 'Only on Sundays')
  await restart(screens)
  await open(FORM, { rfqId: call.id })
  await screen.findByDisplayValue('Only on Sundays')
  await submit()
  await waitFor(() => expect(route()).toBe(SENT))
  expect(call.details.bunkeringOperationsJobInfo?.bunkers).toEqual([{ bunkerType: 'VLSFO', quantity: 700 }])
  expect(bidsOf(call)).toHaveLength(asked)
  await press('View My Enquiry')
  await act(async () => NavigationService.goBack())
  // What was sent does not come back.
  expect(route()).toBe('Home')
  await begin('BUNKERING_OPERATIONS')
  expect(screen.queryByLabelText('VLSFO (MT)')).toBeNull()
})

test.each([
  ['the form is open', submit],
  ['the application has ended', () => restart(screens)],
])('a change does not undo what was changed on another phone while %s', async (_, meanwhile) => {
  const call = await openOwnCall()
  await type('Remarks', 'Only on Sundays')
  await type('VLSFO (MT)', '700')
  const { husbandryJobInfo: job, bunkeringOperationsJobInfo: bunkering, ...others } = call.details
  const services = job?.services.map((service) => ({
    ...service,
    fields: service.fields?.map((field) => ({ ...field, fieldInputValue: '9' })),
  }))
  const elsewhere = { portStayHours: 240, husbandryJobInfo: { services: services ?? [] } }
  const bunkers = [...(bunkering?.bunkers ?? []), { bunkerType: 'LSMGO', quantity: 40 }]
  apply(call, 'edit', { ...others, ...elsewhere, bunkeringOperationsJobInfo: { ...bunkering, bunkers } })
  await meanwhile()
  await open(FORM, { rfqId: call.id })
  await waitFor(async () => expect((await screen.findByLabelText(/^Port Stay/)).props.value).toBe('10'))
  await submit()
  await waitFor(() => expect(route()).toBe(SENT))
  expect(call.details).toMatchObject({ ...elsewhere, remarks: 'Only on Sundays' })
  expect(call.details.bunkeringOperationsJobInfo?.bunkers).toEqual([
    { bunkerType: 'VLSFO', quantity: 700 },
    { bunkerType: 'LSMGO', quantity: 40 },
  ])
})

test('a call that was accepted on another phone is not replaced, and can only be read', async () => {
  const call = await openOwnCall()
  await type('Remarks', 'Only on Sundays')
  const [account] = bidsOf(call)
  apply(account as Deal, 'offer', exampleEstimate(account as AgencyAccount))
  apply(account as Deal, 'accept')
  await submit()
  expect(await screen.findByRole('button', { name: 'View' })).toBeTruthy()
  expect(screen.queryByLabelText('Remarks')).toBeNull()
  expect(call.details.remarks).not.toBe('Only on Sundays')
})

/** The server has taken it, and does not know by which key. */
async function submitAndLose(operation: Parameters<typeof makeTrouble>[0]) {
  memory.isThere = false
  makeTrouble(operation, { lost: true })
  await submit()
  await screen.findByText(/may have arrived/)
  clearTrouble()
}

test('a change whose answer was lost is found in the call, and told to the agencies once', async () => {
  const call = await openOwnCall()
  await type('Remarks', 'Only on Sundays')
  await submitAndLose(paths.rfqModify)
  await submit()
  await waitFor(() => expect(route()).toBe(SENT))
  expect(call.history.filter(({ step }) => step === 'edit')).toHaveLength(1)
})

test('whoever does not know whether a new request has come can look there first', async () => {
  await act(() => signInAs('buyer'))
  const before = calls()
  await begin('BUNKERING_OPERATIONS')
  await describeCall()
  await submitAndLose(paths.createPortAgencyRFQ)
  await submit()
  await press('Look There')
  await waitFor(() =>
    expect(NavigationService.getCurrentRoute()?.params).toEqual({ selectedTab: 'soTabPortAgency' }),
  )
  await act(async () => NavigationService.goBack())
  expect(route()).toBe(FORM)
  // What was typed waits, and opens for other agencies, too.
  await act(async () => NavigationService.popToTop())
  await begin('BUNKERING_OPERATIONS', 'Kelong')
  await screen.findByText('Lantern Grace')
  await submit()
  expect(await screen.findByText('Look There')).toBeTruthy()
  expect(newCalls(before)).toHaveLength(1)
})

test('whoever changes a call in Chinese sends its port in English', async () => {
  setLanguage('zh')
  try {
    const call = await openOwnCall()
    expect(await screen.findByText('上海')).toBeTruthy()
    await press(translate('PA_pda_form_submit'))
    await waitFor(() => expect(route()).toBe(SENT))
    expect(call.details.optPortName).toBe('Shanghai')
  } finally {
    await act(async () => setLanguage('en'))
  }
})
