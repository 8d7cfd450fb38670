import { deals } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import type { accounts } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { RoleType } from '@/core/roles/roles'
import { showInterest } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import QuotationListScreen from '../quotations/QuotationListScreen'
import { DetailsStore } from './DetailsStore'
import OrderManagementDetailsScreen from './OrderManagementDetailsScreen'

const found = (rfqNo: string) => deals.find(({ no, requestId }) => no === rfqNo && !requestId)
const bidFor = (rfqNo: string) => deals.find(({ no, requestId }) => no === rfqNo && requestId)

/** As an old notification knows a request: it was open then. */
const recordOf = (rfqNo: string, roleType: string) => ({
  role: 'SS',
  subCategory: 'SSSSO',
  roleType,
  rfqNo,
  rfqId: found(rfqNo)?.id,
  orderStatus: 'O',
})

beforeAll(startSignOn)

beforeEach(() => {
  clearTrouble()
  resetRecords()
  UserStore.resetData()
})

const { Buyer, Seller } = RoleType
const [MODIFY, INTEREST, QUOTE] = ['BUTTON_MODIFY', 'BUTTON_SHOW_INTEREST', 'BUTTON_QUOTE_NOW']

test.each<[string, keyof typeof accounts, string, string, (string | undefined)[]]>([
  ['not answered', 'buyer', Buyer, 'SS000001', [MODIFY]],
  ['not answered', 'supplier', Seller, 'SS000001', [INTEREST, QUOTE]],
  ['with interest', 'supplier', Seller, 'SS000002', [QUOTE]],
  ['quoted since', 'supplier', Seller, 'SS000003', []],
  ['ordered since', 'buyer', Buyer, 'SS000004', []],
  ['expired since', 'buyer', Buyer, 'SS000009', [MODIFY]],
  ['expired since', 'supplier', Seller, 'SS000009', []],
])('a request %s, read by the %s', async (_state, account, side, rfqNo, buttons) => {
  await signInAs(account)
  const store = new DetailsStore(recordOf(rfqNo, side))
  await store.requestRFQData()
  expect(store.rfqBottomButtons).toEqual(buttons)
})

test('a guest who has followed a link signs in, and reads on', async () => {
  await UserStore.logout()
  await renderScreens({
    Home: undefined,
    orderManagementDetails: OrderManagementDetailsScreen,
    login: undefined,
  })
  await open('orderManagementDetails', { PARAMS_DATA: recordOf('SS000001', Buyer) })
  await press('Cancel')
  await press('Sign In')
  expect(route()).toBe('login')
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  expect(await screen.findByText('Mooring rope, 8 strands, 64 mm')).toBeTruthy()
})

test('a seller shows interest once, and is told when that failed', async () => {
  await signInAs('supplier')
  await renderScreens({ Home: undefined, orderManagementDetails: OrderManagementDetailsScreen })
  makeTrouble(showInterest, { status: 500 })
  await open('orderManagementDetails', { PARAMS_DATA: recordOf('SS000001', Seller) })
  await screen.findByText('Mooring rope, 8 strands, 64 mm')
  await press('Show Interest')
  expect(await screen.findByText(/went wrong|error|unavailable/i)).toBeTruthy()
  expect(bidFor('SS000001')?.status).toBe('O')
  clearTrouble()

  makeTrouble(showInterest, { delay: 50 })
  const button = await screen.findByRole('button', { name: 'Show Interest' })
  await fireEvent.press(button)
  await fireEvent.press(button)
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Show Interest' })).toBeNull())
  expect(bidFor('SS000001')?.history.map(({ status }) => status)).toEqual(['O', 'D'])
  expect(screen.getByRole('button', { name: 'Quote Now' })).toBeTruthy()
})

test('an open list shows at once which quotation was accepted', async () => {
  await signInAs('buyer')
  await renderScreens({ Home: undefined, quotationList: QuotationListScreen })
  const Data = recordOf('SS000003', Buyer)
  await open('quotationList', { RfqNo: 'SS000003', Data })
  await screen.findByText('USD 1,800.00')
  expect(screen.queryByText('Accepted')).toBeNull()
  await act(() => new DetailsStore(Data).acceptOffer(bidFor('SS000003')?.id ?? ''))
  expect(screen.getByText('Accepted')).toBeTruthy()
})

test.each([
  ['not paid', 'SS000004', Seller, {}],
  ['paid', 'SS000005', Seller, { supplierPage: 'DeliverySelfEstimated' }],
  ['paid', 'SS000005', Buyer, { supplierPage: 'DeliverySelfStatus' }],
  ['on its way', 'SS000006', Seller, { hrbPage: 'DeliveryHrbStatus' }],
])('an order that is %s, %s on side %s', async (_, rfqNo, side, page) => {
  await signInAs(side === Seller ? 'supplier' : 'buyer')
  const store = new DetailsStore({ ...recordOf(rfqNo, side), quotationId: bidFor(rfqNo)?.id })
  await store.requestBasicInfo()
  const { hrbPage, supplierPage, category } = store.ob
  expect({ hrbPage, supplierPage, category }).toEqual({ category: 'SS', ...page })
})
