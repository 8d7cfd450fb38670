import { deals, findDeal } from '@services/market/deals'
import { companyNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { OrderRow } from '@/core/api/rfq'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { SubCategory } from '@/core/roles/roles'
import { getToken } from '@/core/session/loginInformation'
import { TokenManager } from '@/core/session/TokenManager'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { tellOwners } from '@/core/user/sends'
import { signedIn } from '../../../tests/marketCalls'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { OrderListStore } from '../orders/OrderListStore'
import '../routes'
import { loadTrade } from '../trade/trades'
import AfterCreation from './AfterCreation'
import BuildRFQScreen from './BuildRFQScreen'
import { GetMockParams } from './samples'

interface Picker {
  naviCbfun?(record: object): void
  naviCbFun?(suppliers: object[]): void
}

/** Required fields have a mark before their label. */
const row = (label: string) => screen.findByText(new RegExp(`^(\\* )?${label}$`))

/** Presses a row, and answers on the screen that it opens. */
async function choose(label: string, answer: object) {
  await fireEvent.press(await row(label))
  await waitFor(() => expect(route()).not.toBe('BuildRFQScreen'))
  const picker = NavigationService.getCurrentRoute()?.params as Picker
  await act(async () => {
    if (Array.isArray(answer)) picker.naviCbFun?.(answer)
    else picker.naviCbfun?.(answer)
    NavigationService.goBack()
  })
}

/** Takes what the wheels begin with. */
async function turn(label: string) {
  await fireEvent.press(await row(label))
  await press('OK')
}

const agree = () => fireEvent.press(screen.getByLabelText(/agree to/))

async function writeBunkerRequest(suppliers: object[] = []) {
  await open('BuildRFQScreen', { Role: 'BU', subRole: 'BUBUS', suppliers })
  await choose('Vessel Name', { nameOfShip: 'Bright Tern', vesselId: '12', imo: '9', mmsi: '5' })
  await choose('Port of Delivery', { id: '7', name: 'Singapore', portName: 'Singapore, Singapore' })
  for (const date of ['ETA', 'ETD', 'Validity Date and Time']) await turn(date)
  await choose('Add Bunker Grade', { grade: 'MGO', min: 10, max: 1500 })
  await type('Remarks', 'By barge')
  await choose('Payment Method', { code: 'cash', label: 'Pay from HRB cash account' })
  await choose('Review Matched Suppliers', [{ id: '5', name: 'Tide and Anvil', logoUrl: '', isCheck: true }])
  await agree()
}

/** Signs in on the screen that the form has opened, and comes back. */
async function logIn(account: keyof typeof accounts) {
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs(account))
  await act(async () => NavigationService.goBack())
}

const remarks = () => screen.getByLabelText('Remarks').props.value
const send = jest.spyOn(REVIZERodirad, 'createRFQ')
const sent = () => waitFor(() => expect(route()).toBe('AfterCreation'))

const screens = {
  Home: undefined,
  BuildRFQScreen,
  AfterCreation,
  VesselPortSearch: undefined,
  FuelRankAlter: undefined,
  PaymentMethodView: undefined,
  SupplierSearching: undefined,
  login: undefined,
  SelectBusinessType: undefined,
}

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  clearTrouble()
  await UserStore.logout()
  send.mockClear()
  await renderScreens(screens)
})

test('a request that the end of the application has cut short goes on as it was, until it was sent', async () => {
  await signInAs('buyer')
  await writeBunkerRequest()
  await restart(screens)
  await open('BuildRFQScreen', { Role: 'BU', subRole: 'BUBUS' })
  expect(remarks()).toBe('By barge')
  await agree()
  await press('Post')
  await sent()
  expect(send.mock.lastCall?.[0]).toMatchObject({ vesselName: 'Bright Tern', agree: true })
  await restart(screens)
  await open('BuildRFQScreen', { Role: 'BU', subRole: 'BUBUS' })
  expect(remarks()).toBe('')
})

test('whoever ticks other suppliers then goes on with the request, and it goes to them alone', async () => {
  const [tide, anvil, quay] = ['5', '6', '7'].map((id) => ({ id, name: `Company ${id}`, logoUrl: '' }))
  const openFor = (...suppliers: unknown[]) =>
    open('BuildRFQScreen', { Role: 'BU', subRole: 'BUBUS', suppliers })
  await signInAs('buyer')
  await writeBunkerRequest([tide, anvil] as object[])
  await restart(screens)
  await openFor(quay, tide)
  expect(remarks()).toBe('By barge')
  // While that is open, another one begins anew.
  await openFor(anvil)
  expect(screen.getAllByLabelText('Remarks').at(-1)?.props.value).toBe('')
  await press('Back')
  await agree()
  await press('Post')
  await sent()
  expect(send.mock.lastCall?.[0]).toMatchObject({ matchedSuppliers: [], invitedSuppliers: [quay, tide] })
})

test('an offer goes on, too, until its company has made one', async () => {
  const cargo = (quotationId?: string) => ({ errorCode: 0, data: { info: {}, details: [], quotationId } })
  const read = jest.spyOn(REVIZERodirad, 'getRFQ').mockResolvedValue(cargo())
  const write = () =>
    open('BuildRFQScreen', { Role: 'CH', subRole: SubCategory.CH.OFFER, selectedItem: { id: '1' } })
  await signInAs('supplier')
  await write()
  await type('Remarks', 'Freight 38.50')
  await restart(screens)
  await write()
  expect(remarks()).toBe('Freight 38.50')
  await restart(screens)
  read.mockResolvedValue(cargo('7'))
  await write()
  expect(remarks()).toBe('')
  read.mockRestore()
})

test('a guest signs in on the way, and the request goes out as it was written', async () => {
  await writeBunkerRequest()
  await press('Post')
  await logIn('buyer')
  await sent()
  const number = (await send.mock.results[0]?.value)?.data?.rfqNo
  expect(screen.getByText(number)).toBeTruthy()
  expect(send.mock.lastCall?.[0]).toMatchObject({
    remarks: 'By barge',
    vesselName: 'Bright Tern',
    agree: true,
  })
  await press('OK')
  expect(route()).toBe('Home')
})

test('a newcomer registers a company on the way, and the request goes out as it was written', async () => {
  await writeBunkerRequest()
  await press('Post')
  await logIn('newcomer')
  await press('Cancel')
  await press('Post')
  await press('Apply')
  await waitFor(() => expect(route()).toBe('SelectBusinessType'))
  await act(async () => {
    const company = { bizType: 'shipowner', name: 'Blue Fathom', countryCode: 'NO', categories: ['BUBUS'] }
    await UserStore.createCompany(company)
    // The phone has not heard of it.
    NavigationService.goBack()
  })
  expect([send.mock.calls, remarks()]).toEqual([[], 'By barge'])
  await press('Post')
  await sent()
  expect(send.mock.lastCall?.[0]).toMatchObject({ remarks: 'By barge', vesselName: 'Bright Tern' })
})

test('who is signed in, but may not buy, posts nothing', async () => {
  await signInAs('supplier')
  await writeBunkerRequest()
  await press('Post')
  await press('OK')
  expect([send.mock.calls, route(), remarks()]).toEqual([[], 'BuildRFQScreen', 'By barge'])
})

test.each([
  ['fails', { status: 500 }],
  ['is cut off', { cut: true }],
  ['arrives, and its answer does not', { lost: true }],
  ['is answered with rubbish', { garbled: true }],
])('when the call %s, everything typed stays and can be sent again, once', async (_, trouble) => {
  await signInAs('buyer')
  await writeBunkerRequest()
  const before = deals.length
  makeTrouble(paths.createRFQ, trouble)
  await press('Post')
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  const [alert] = alerts.open
  expect(alert?.message).toContain('we check that first')
  await act(async () => alert?.buttons[0] && alerts.press(alert, alert.buttons[0]))
  expect([route(), remarks()]).toEqual(['BuildRFQScreen', 'By barge'])

  clearTrouble()
  send.mockClear()
  makeTrouble(paths.whatBecameOf, { delay: 500 })
  await press('Post')
  await fireEvent.press(screen.getByRole('button', { name: 'Post' }))
  await sent()
  expect(send).toHaveBeenCalledTimes(1)
  expect(deals.slice(before).filter(({ requestId }) => !requestId)).toHaveLength(1)
})

test.each([
  ['the end of the application', () => restart(screens)],
  [
    'an expired session',
    async () => {
      await act(async () => TokenManager.expire(getToken()))
      await press('OK')
      await act(() => signInAs('buyer'))
    },
  ],
])('what turns out to have arrived once its form is back after %s does not go out twice', async (_, end) => {
  await signInAs('buyer')
  await writeBunkerRequest()
  const before = deals.length
  makeTrouble(paths.createRFQ, { lost: true, times: 1 })
  await press('Post')
  await press('OK')
  await end()
  makeTrouble(paths.whatBecameOf, { delay: 3000, times: 1 })
  const stop = tellOwners()
  await open('BuildRFQScreen', { Role: 'BU', subRole: 'BUBUS' })
  expect(remarks()).toBe('By barge')
  await press('OK')
  await agree()
  await press('Post')
  await sent()
  expect(deals.slice(before).filter(({ requestId }) => !requestId)).toHaveLength(1)
  stop()
})

test.each([
  ['goes on once its user has signed in again', 'buyer', 2],
  ['closes for another user, and is not sent', 'both', 1],
] as const)('a form that finds its session over %s', async (_, account, calls) => {
  // Who has a new e-mail address, and has not confirmed it yet, could send all the same.
  Object.assign(findUser(accounts.buyer) ?? {}, { isVerified: false })
  await signInAs('buyer')
  await writeBunkerRequest()
  makeTrouble(paths.createRFQ, { status: 401, times: 1 })
  await press('Post')
  await logIn(account)
  if (account === 'buyer') await sent()
  else await waitFor(() => expect(route()).toBe('Home'))
  expect(send).toHaveBeenCalledTimes(calls)
})

const crewRequest = () => ({
  ...GetMockParams('CW'),
  category: 'CW',
  matchedSuppliers: [{ id: companyNamed('Tide and Anvil'), name: 'Tide and Anvil' }],
})

async function quote(rfqId: string) {
  const supplier = signedIn('supplier')
  await supplier.get(`${addressOf(paths.RFQ)}?rfqId=${rfqId}`)
  await supplier.post(`${addressOf(paths.createQuotation)}?role=SS&rfqId=${rfqId}`, { totalYearlyCost: 9 })
}

test('a sent request is changed; once an offer has come, its validity alone', async () => {
  await signInAs('buyer')
  const request = crewRequest()
  const { data } = await REVIZERodirad.createRFQ(request)
  const rfqId = data?.id ?? ''
  const modify = () => open('BuildRFQScreen', { Role: 'CW', rfqEditType: 'edit', rfqId })

  await modify()
  await waitFor(() => expect(remarks()).toBe('In daylight only.'))
  await type('Remarks', 'At any time')
  await press('Save')
  await sent()
  await press('OK')

  await quote(rfqId)
  await modify()
  await waitFor(() => expect(remarks()).toBe('At any time'))
  expect(screen.getByLabelText('Remarks').props.editable).toBe(false)
  await turn('Validity Date and Time')
  await press('Save')
  await sent()
  expect(findDeal(rfqId)?.details).toMatchObject({ ...request, remarks: 'At any time' })
})

test('a request stays in its part of the line, though no list has said which that is', async () => {
  await signInAs('buyer')
  const { data } = await REVIZERodirad.createRFQ({
    ...GetMockParams('SS'),
    category: 'SS',
    subCategory: 'SSPRV',
  })
  const row = { rfqId: data?.id, rfqNo: data?.rfqNo, quotationId: '', orderStatus: 'O' } as OrderRow
  const { subCategory } = new OrderListStore(await loadTrade('SS'), 'SS', 'BUYER').open(row)
  await open('BuildRFQScreen', { Role: 'SS', subRole: subCategory, rfqEditType: 'edit', rfqId: data?.id })
  await waitFor(() => expect(screen.queryByText(/Hydraulic oil 46/)).toBeTruthy())
  await press('Save')
  await sent()
  expect(findDeal(data?.id ?? '')?.details).toMatchObject({ subCategory: 'SSPRV' })
})

test('what a colleague has changed meanwhile is shown, and not written over', async () => {
  await signInAs('buyer')
  const before = crewRequest()
  const { data } = await REVIZERodirad.createRFQ(before)
  const rfqId = data?.id ?? ''
  await open('BuildRFQScreen', { Role: 'CW', rfqEditType: 'edit', rfqId })
  await waitFor(() => expect(remarks()).toBe('In daylight only.'))
  await type('Remarks', 'At any time')
  const crew = { nationality: 'Indian', productList: [{ rank: 'Cook', vacancy: 4, contractMths: 3 }] }
  await REVIZERodirad.createRFQ({ ...before, ...crew }, undefined, rfqId)
  await press('Save')
  await screen.findByText('Indian')
  expect([route(), remarks()]).toEqual(['BuildRFQScreen', 'At any time'])
  await press('Save')
  await sent()
  expect(findDeal(rfqId)?.details).toMatchObject({ ...crew, numOfCrew: 4, remarks: 'At any time' })
})

test('a change goes on after the end of the application, on what a colleague has changed meanwhile', async () => {
  await signInAs('buyer')
  const before = crewRequest()
  const { data } = await REVIZERodirad.createRFQ(before)
  const rfqId = data?.id ?? ''
  const modify = () => open('BuildRFQScreen', { Role: 'CW', rfqEditType: 'edit', rfqId })
  await modify()
  await waitFor(() => expect(remarks()).toBe('In daylight only.'))
  await type('Remarks', 'At any time')
  await restart(screens)
  const crew = { nationality: 'Indian', productList: [{ rank: 'Cook', vacancy: 4, contractMths: 3 }] }
  await REVIZERodirad.createRFQ({ ...before, ...crew }, undefined, rfqId)
  await modify()
  await screen.findByDisplayValue('At any time')
  await press('Save')
  await sent()
  expect(findDeal(rfqId)?.details).toMatchObject({ ...crew, numOfCrew: 4, remarks: 'At any time' })
})

test('a change that waited while an offer came is given up', async () => {
  await signInAs('buyer')
  const { data } = await REVIZERodirad.createRFQ(crewRequest())
  const rfqId = data?.id ?? ''
  const modify = () => open('BuildRFQScreen', { Role: 'CW', rfqEditType: 'edit', rfqId })
  await modify()
  await waitFor(() => expect(remarks()).toBe('In daylight only.'))
  await type('Remarks', 'At any time')
  await restart(screens)
  await quote(rfqId)
  await modify()
  await waitFor(() => expect(Toast.current?.message).toMatch(/has changed meanwhile/))
  expect(remarks()).toBe('In daylight only.')
})

test('a chosen vessel brings its particulars, and leaves none behind', async () => {
  const breadth = () => screen.getByLabelText('Breadth (m)').props
  await open('BuildRFQScreen', { Role: 'PA' })
  await choose('Vessel Name', {
    name_of_ship: 'Bright Tern',
    ship_type: 'VLCC',
    vessel_id: '1',
    breadth: 32.26,
  })
  expect(screen.getByText('VLCC')).toBeTruthy()
  expect(breadth()).toMatchObject({ value: '32.26', editable: false })
  await choose('Vessel Name', { name_of_ship: 'Silver Plover', ship_type: 'Tug', vessel_id: '2' })
  expect(breadth().value).toBe('')
  await fireEvent.press(screen.getByText('Vessel to be advised'))
  expect(breadth().editable).toBe(true)
  expect(screen.queryByText('Silver Plover')).toBeNull()
})

test('a crew is paid for to the supplier directly: there is nothing to choose', async () => {
  await open('BuildRFQScreen', { Role: 'CW' })
  await fireEvent.press(screen.getByText('Pay directly to supplier'))
  expect(route()).toBe('BuildRFQScreen')
})
