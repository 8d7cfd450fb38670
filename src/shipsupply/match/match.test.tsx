import { addressOf } from '@/core/settings/operations'
import '../../../tests/measuredLists'
import { bidsOf, type Deal, dealsOf } from '@services/market/deals'
import { exampleFor } from '@services/market/kinds'
import { companyNamed, userNamed } from '@services/market/parties'
import { direct } from '@services/market/steps'
import { balance, cashOf } from '@services/money/books'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts } from '@services/records/users'
import type { Wanted } from '@services/shipsupply/orders/records'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import { UserStore } from '@/account'
import * as countryList from '@/components/select/CountryCodeList'
import { countries } from '@/components/select/countries'
import { NavigationService } from '@/core/navigation/NavigationService'
import { paths } from '@/core/settings/ApiEndpoints'
import { loadDeviceId } from '@/core/settings/deviceId'
import { hire, signedIn } from '../../../tests/marketCalls'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import '../routes'
import MariveSupplyListScreen from './MariveSupplyListScreen'
import MatchSuccessScreen from './MatchSuccessScreen'
import PremiumMatchScreen from './PremiumMatchScreen'
import SupplyDetailsOfferScreen from './SupplyDetailsOfferScreen'
import SupplyOrderConfirmedScreen from './SupplyOrderConfirmedScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest.mock('expo-document-picker')

interface CodePage {
  parameters: { reference: string }
  verifyAction(verification: object): Promise<unknown>
}

const said = (text: RegExp | string) =>
  waitFor(() => expect(screen.getAllByText(text).length).toBeGreaterThan(0))
const newest = () => dealsOf<Wanted>('shipsupply.enquiry')[0] as Deal<Wanted>
const cash = () => balance(cashOf(userNamed('buyer').companyId ?? ''))
/** What the page that asks for the one-time password sends. */
async function confirmBy(otpCode: string) {
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  const page = NavigationService.getCurrentRoute()?.params as CodePage | undefined
  await act(async () =>
    page?.verifyAction({ ...page.parameters, otpCode, otpRef: page.parameters.reference }),
  )
}
/** Of the tabs, from "Open" to "All". */
const counts = () =>
  screen.getAllByRole('tab').map((tab) => Number(/\d+$/.exec(tab.props.accessibilityLabel)?.[0]))

beforeAll(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await loadDeviceId()
  const file = new File(Paths.cache, 'Stores.xlsx')
  file.write('Rope')
  const mimeType = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'
  const asset = { uri: file.uri, name: 'Stores.xlsx', mimeType, size: 4, lastModified: 0 }
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset] })
})
beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    ShipSupplyNavigator: undefined,
    PremiumMatchScreen,
    MatchSuccessScreen,
    SupplyOrderConfirmedScreen,
    SupplyDetailsOfferScreen,
    MariveSupplyListScreen: MariveSupplyListScreen as never,
    verifyOTPCodeScreen: undefined,
    login: undefined,
  })
})

test('a guest’s list becomes an offer, a purchase order, a payment and a delivery with its invoice', async () => {
  const country = countries.find(({ iso }) => iso === 'NL')
  jest.spyOn(countryList, 'openCountryPicker').mockResolvedValue(country)
  await act(() => UserStore.logout())
  await open('PremiumMatchScreen')
  await press('Upload Your RFQ')
  await press('Files')
  await said(/Uploaded/)
  await fireEvent.press(screen.getByRole('tab', { name: 'TBA' }))
  await press('Send')
  await said(/Country/)
  await press(/Country/)
  await press('Send')
  // The terms first.
  expect(newest().isSample).toBe(true)
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Send')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await press('My Matches')

  const request = newest()
  expect(request.details).toMatchObject({ deliverTo: 'TBA', delivery: { countryName: 'Netherlands' } })
  await waitFor(() => expect(route()).toBe('MariveSupplyListScreen'))
  await screen.findByText(request.no)
  const [opened = 0, ...others] = counts()
  const bid = bidsOf(request).find(({ seller }) => seller?.companyId === companyNamed('Tide')) as Deal
  expect(direct(bid, 'offer')).toBeUndefined()

  await open('SupplyDetailsOfferScreen', { id: request.id })
  await said('USD 1,800.00')
  await press('Accept Offer')
  await type('Your Reference', 'PO-4417')
  await press('Confirm Order')
  await said('Pending Payment')
  const readBy = async ({ get }: ReturnType<typeof signedIn>) =>
    JSON.stringify(await get(`${addressOf(paths.RFQ)}?rfqId=${request.id}`))
  const read = await readBy(signedIn('supplier'))
  for (const text of ['PO-4417', 'Netherlands']) expect(read).toContain(text)
  // Who has lost reads the request alone.
  expect(await readBy(hire('Fairlead'))).toMatch(/^(?!.*PO-4417).*Netherlands/)
  const before = cash()
  await press('Pay')
  await waitFor(() =>
    expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ summary: 'USD 1,800.00' }),
  )
  await confirmBy('000000')
  await said(/Payment could not be completed/)
  expect(cash()).toBe(before)
  await confirmBy(String(sentTo(accounts.buyer)))
  await waitFor(() => expect(route()).toBe('SupplyOrderConfirmedScreen'))
  expect(before - cash()).toBe(1800_00)
  await press('OK')
  await waitFor(() => expect(counts().slice(0, 2)).toEqual([opened - 1, (others[0] ?? 0) + 1]))
  expect(screen.getByRole('tab', { selected: true, name: /^In Progress/ })).toBeTruthy()
  await screen.findByText(request.no)

  await open('SupplyDetailsOfferScreen', { id: request.id })
  await said('Paid')
  expect(screen.queryByText('Invoice')).toBeNull()
  expect(direct(bid, 'deliver')).toBeUndefined()
  // No list is read on the way.
  await open('verifyOTPCodeScreen')
  await act(async () => NavigationService.goBack())
  await said('Invoice')
  await said(/^On the way/)
  await press('Confirm Delivery')
  await press('Confirm Receipt')
  await waitFor(() => expect(request.status).toBe('Z'))
})

test('an offer that is declined as it was read ends its match', async () => {
  const request = dealsOf<Wanted>('shipsupply.enquiry').find(
    ({ details, buyer, ...deal }) =>
      details.channel === 'MATCH' &&
      buyer?.userId === userNamed('buyer').id &&
      bidsOf(deal as Deal).some(({ status }) => status === 'Q'),
  )
  await open('SupplyDetailsOfferScreen', { id: request?.id })
  const decline = async () => {
    await press('Decline')
    await said(/The match ends/)
    fireEvent.press(screen.getAllByRole('button', { name: 'Decline' }).at(-1) as never)
  }
  await screen.findByRole('button', { name: 'Decline' })
  const [offer] = bidsOf(request as Deal).filter(({ status }) => status === 'Q') as [Deal]
  direct(offer, 'requote', { ...exampleFor(offer, 'requote'), totalQuotationAmount: 99 })
  await decline()
  await said(/has changed meanwhile/)
  expect(offer.status).toBe('Q')
  await decline()
  await press('New Match')
  expect([request?.status, route()]).toEqual(['X', 'PremiumMatchScreen'])
})
