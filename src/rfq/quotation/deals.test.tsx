import { runInThisContext } from 'node:vm'
import { findDeal } from '@services/market/deals'
import { companyNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import { fireEvent, screen } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { QuotationDisplayStatus } from '@/core/api/rfq'
import { ErrorCode } from '@/core/request/ErrorCode'
import { RoleType } from '@/core/roles/roles'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { signedIn } from '../../../tests/marketCalls'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { GetMockParams } from '../build/samples'
import { DetailsStore } from '../details/DetailsStore'
import OrderManagementScreen from '../orders/OrderManagementScreen'
import { loadTrade } from '../trade/trades'
import { QuotationEditStore } from './edit/QuotationEditStore'
import QuotationPage from './QuotationPage'

// Clocks read the environment of the whole process, of which jest gives tests a copy.
const { env } = runInThisContext('process') as NodeJS.Process
const zone = env.TZ

beforeAll(() => {
  env.TZ = 'Asia/Singapore'
  startSignOn()
})
afterAll(() => {
  if (zone === undefined) delete env.TZ
  else env.TZ = zone
})

beforeEach(() => {
  resetRecords()
  UserStore.resetData()
})

/** Sends a request for which the supplier's account has made an offer. */
async function quoted(category: string) {
  await signInAs('buyer')
  const { data } = await REVIZERodirad.createRFQ({
    ...GetMockParams(category),
    category,
    paymentMethod: 'dts',
    matchedSuppliers: [{ id: companyNamed('Tide') }],
  })
  const rfqId = data?.id ?? ''
  const terms = {
    totalQuotationAmount: 900,
    usdTotal: 900,
    currency: 'SGD',
    rate: 1.3334,
    portExpenseItem: [{ title: 'Port Dues', pdaUsd: 900, pdaLocal: 1200.06 }],
    ovDateWithTz: '2036-05-10T20:30:00',
  }
  const offer = await signedIn('supplier').post(
    `${addressOf(paths.createQuotation)}?role=PA&rfqId=${rfqId}`,
    terms,
  )
  return { rfqId, rfqNo: data?.rfqNo ?? '', quotationId: offer.data.id as string }
}

test.each([
  ['MS', 'Completed'],
  ['PA', 'Closed'],
])('an accepted offer of %s leads to the order, in which its buyer confirms the work', async (role, end) => {
  const { quotationId, ...ids } = await quoted(role)
  await renderScreens({
    Home: undefined,
    quotation: QuotationPage,
    orderManagement: OrderManagementScreen,
  })
  await open('quotation', { QuotationId: quotationId, Data: { ...ids, role, roleType: RoleType.Buyer } })
  // It ends at half past eight in the evening, in UTC.
  await screen.findByText('11 May 2036 04:30')
  await fireEvent.press(await screen.findByRole('checkbox'))
  await press('Accept Quotation')
  await press('View Order')
  await screen.findByText(ids.rfqNo)
  await press('Confirm Service')
  await press('Confirm')
  await screen.findByRole('tab', { name: `${end} 1` })
  expect(findDeal(ids.rfqId)?.status).toBe('Z')
})

test('whoever revises an offer is told that a colleague has done so meanwhile', async () => {
  const { quotationId, rfqId } = await quoted('MS')
  await signInAs('supplier')
  const trade = await loadTrade('MS')
  const store = new DetailsStore(trade, { role: 'MS', roleType: RoleType.Seller, rfqId, quotationId })
  store.edit(new QuotationEditStore(QuotationDisplayStatus.edit, 'MS', trade))
  await store.requestRFQData()
  await store.requestQuotationData(quotationId, QuotationDisplayStatus.edit, rfqId)
  expect(await store.readRequest().objection()).toBeUndefined()
  await signedIn('supplier').post(`${addressOf(paths.createQuotation)}?role=MS&rfqId=${rfqId}`, {
    totalQuotationAmount: 900,
    remarks: 'Two divers',
    ovDateWithTz: '2036-05-10T20:30:00',
  })
  expect(await store.readRequest().objection()).toMatchObject({ errorCode: ErrorCode.OUTDATED })
})
