import { companies } from '@services/records/companies'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { TextInput } from 'react-native'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { FunctionName } from '@/core/roles/permissions'
import { useEntered, useWritten } from '@/core/user/useWritten'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { UserStore } from '../UserStore'
import { companyMay, needsCompany } from './askForCompany'
import { CompanyJoinStore, nameOf } from './CompanyJoinStore'
import { CompanyRegistration, companyTypes } from './CompanyRegistration'
import CompanySearchScreen from './CompanySearchScreen'
import { companyToJoin, noteJoin } from './companyToJoin'
import JoinSubmittedScreen from './JoinSubmittedScreen'
import SelectBusinessTypeScreen from './SelectBusinessTypeScreen'

const { pages, setKeyword } = CompanyJoinStore

beforeAll(startSignOn)

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  resetRecords()
  UserStore.resetData()
})

test('further companies belong to the search that began the list', async () => {
  setKeyword('a')
  await waitFor(() => expect(pages.list).toHaveLength(10))
  setKeyword('')
  await pages.more()
  expect(pages.list.length).toBeGreaterThan(10)
  expect(pages.list.map(nameOf).filter((name) => !/a/i.test(name))).toEqual([])

  makeTrouble('company/search', { status: 500 })
  setKeyword('b')
  await waitFor(() => expect([pages.status, pages.list]).toEqual(['failed', []]))
})

test('a refused request to join says why', async () => {
  await signInAs('buyer')
  await renderScreens({ linkCompany: CompanySearchScreen })
  await fireEvent.press(await screen.findByText('Saltgrass Commodities Ltd.'))
  expect(await screen.findByText('You already belong to a company')).toBeTruthy()
})

const Order = () => {
  useWritten(() => ({}))
  return <TextInput accessibilityLabel="Remarks" onChangeText={useEntered()} />
}

test.each([
  ['the order that has asked for a company', 'Order'],
  ['the first page, where none waits', 'Home'],
])('who has asked to join a company goes back to %s', async (_, from) => {
  await signInAs('newcomer')
  await renderScreens({
    Home: undefined,
    Order,
    SelectBusinessType: SelectBusinessTypeScreen,
    linkCompany: CompanySearchScreen,
    registerFinish: JoinSubmittedScreen,
  })
  await open(from)
  if (from === 'Order') await type('Remarks', 'At noon')
  await open('SelectBusinessType')
  await type('Company Name', 'Saltgrass')
  await press('Join a Company')
  await press(/^Saltgrass/)
  await screen.findByText(/has been submitted/)
  await press('Back')
  expect([route(), alerts.open]).toEqual([from, []])
  await act(async () => void (await needsCompany()))
  expect(
    await screen.findByText(/join Saltgrass Commodities Ltd. has been submitted for review/),
  ).toBeTruthy()
  await press('Cancel')
})

test('a company of which only the name is known can be joined', async () => {
  await signInAs('newcomer')
  const navigate = jest.fn()
  const navigation = { isFocused: () => true, navigate } as unknown as ScreenNavigation
  const CompanyName = 'Saltgrass Commodities Ltd.'
  await CompanyJoinStore.joinCompany(CompanyName, navigation)
  expect(navigate).toHaveBeenCalledWith('registerFinish', { CompanyName })
})

test('owners begin with all lines, and sellers find again what they have ticked', () => {
  const company = new CompanyRegistration()
  const [shipOwner, cargoOwner, supplier, agency] = companyTypes
  const linesAs = (type: typeof shipOwner) => {
    company.set({ type })
    return company.lines.length
  }
  company.toggle('SS')
  expect([supplier, agency, shipOwner].map(linesAs)).toEqual([1, 1, 7])
  company.toggle('SS')
  expect([cargoOwner, supplier].map(linesAs)).toEqual([6, 1])
})

test('a registered company gives its user the roles of its business', async () => {
  await signInAs('newcomer')
  const company = new CompanyRegistration()
  company.set({ type: companyTypes[0], name: 'Blue Fathom' })
  expect(company.isComplete).toBe(false)
  company.set({ name: 'Saltgrass Commodities Ltd.', country: { iso: 'NO' } as never })
  expect(await company.send()).toBe(false)
  expect(Toast.current?.message).toBe('This company name has already been registered')
  company.set({ name: 'Blue Fathom' })
  makeTrouble('company/create', { lost: true, times: 1 })
  expect(await company.send()).toBe(false)
  await act(async () => expect(await company.send()).toBe(true))
  expect(UserStore.userInformation).toMatchObject({ companyName: 'Blue Fathom', bizType: 'shipowner' })
  expect(UserStore.getRoleType('SS')).toBe('0')
  expect(UserStore.userInformation.categories).toContain('SSSPA')
})

test('what the operator has just allowed a company to do, its people may do at the next press', async () => {
  await signInAs('buyer')
  const categories = companies[0]?.categories
  Object.assign(companies[0] ?? {}, { categories: ['CWMAN'] })
  await UserStore.getUserInformation()
  expect(await companyMay(FunctionName.ShipSupplySendEnquiry)).toBe(false)
  Object.assign(companies[0] ?? {}, { categories })
  expect(await companyMay(FunctionName.ShipSupplySendEnquiry)).toBe(true)
})

test('a request to join a company that came to nothing is forgotten after a month', async () => {
  await noteJoin('Blue Fathom')
  expect(await companyToJoin()).toBe('Blue Fathom')
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 31 * 86_400_000)
  expect(await companyToJoin()).toBeUndefined()
})
