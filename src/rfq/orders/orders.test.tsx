import { deals } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import type { OrderRow } from '@/core/api/rfq'
import { Toast } from '@/core/feedback/Toast'
import { RoleType } from '@/core/roles/roles'
import { paths } from '@/core/settings/ApiEndpoints'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { loadTrade } from '../trade/trades'
import { stepsOf } from './OrderCard'
import { OrderListStore } from './OrderListStore'
import OrderManagementScreen from './OrderManagementScreen'

beforeAll(() => {
  startSignOn()
  connectLines()
})

beforeEach(() => {
  clearTrouble()
  resetRecords()
  UserStore.resetData()
})

const underWay = { orderStatus: 'V', deliveryStatus: 'PENDING_APPOINTED', quotationId: '1' }
const unpaid = { paymentStatus: 'PPM', paymentType: 'CASH' }

type Case = [name: string, role: string, isBuyer: boolean, row: Partial<OrderRow>, steps: string[]]

const notUnderWay = ['O', 'D', 'C', 'E'].map(
  (orderStatus): Case => [`status ${orderStatus}`, 'SS', true, { ...underWay, ...unpaid, orderStatus }, []],
)

test.each<Case>([
  ['supplies to confirm', 'SS', true, underWay, ['DeliveryDetails', 'ConfirmDelivery']],
  ['a crew to confirm', 'CW', true, underWay, ['ServiceProgress', 'ConfirmService']],
  ['its seller', 'SS', false, { ...underWay, ...unpaid }, ['DeliveryDetails']],
  ['to pay', 'SS', true, { ...underWay, ...unpaid, deliveryStatus: '' }, ['BU_Pay_Now']],
  ['to pay outside', 'SS', true, { ...underWay, ...unpaid, deliveryStatus: '', paymentType: 'dts' }, []],
  [
    'finished',
    'PA',
    true,
    { orderStatus: 'Z', deliveryStatus: 'APPOINTED', allowableReview: true },
    ['ServiceProgress', 'lang_Write_a_Review'],
  ],
  ['no quotation', 'SS', true, { ...unpaid, orderStatus: 'A' }, []],
  ...notUnderWay,
])('what can be done with an order: %s', async (_, role, isBuyer, row, expected) => {
  const steps = Object.values(stepsOf(row as OrderRow, { trade: await loadTrade(role), isBuyer })).filter(
    Boolean,
  )
  expect(steps.map((key) => String(key).replace(/^ME.*Page_(\w+)_title$/, '$1'))).toEqual(expected)
})

test('a buyer confirms a delivery, which then has another status', async () => {
  await signInAs('buyer')
  await renderScreens({ Home: undefined, orderManagement: OrderManagementScreen })
  await open('orderManagement', {
    Role: 'SS',
    RoleType: RoleType.Buyer,
    PageIndex: { name: 'lang_Delivered' },
  })
  await screen.findByText('SS000006')
  await screen.findByRole('tab', { name: 'All 9' })
  const confirm = async () => {
    await press('Confirm Delivery')
    await press('Confirm')
  }
  makeTrouble(paths.confirmDelivery, { status: 500 })
  await confirm()
  await screen.findByText(/not carried out/)
  expect(screen.getByText('SS000006')).toBeTruthy()
  clearTrouble()
  // It is found out about, and nothing says that it went wrong.
  makeTrouble(paths.confirmDelivery, { lost: true, times: 1 })
  await confirm()
  await screen.findByRole('tab', { name: 'Delivered 0' })
  await screen.findByRole('tab', { name: 'Completed 2' })
  expect(Toast.text).toBe('Completed')
})

test('on the way back a long list keeps its place, and shows the order as it is now', async () => {
  await signInAs('supplier')
  const store = new OrderListStore(await loadTrade('SS'), 'SS', RoleType.Seller)
  const [all] = store.lists.pages
  await all?.refresh()
  while (all?.status === 'idle') await all.more()
  const rows = all?.list ?? []
  expect(rows.length).toBeGreaterThan(20)
  const index = rows.findIndex(({ deliveryStatus }) => deliveryStatus === 'OPEN')
  const opened = rows[index] as OrderRow
  store.open(opened)
  const bid = deals.find(({ requestId, status }) => requestId === opened.rfqId && status === 'A')
  Object.assign(bid ?? {}, { status: 'V' })
  await store.renew()
  expect([all?.list.length, all?.list[index]?.orderStatus]).toEqual([rows.length, 'V'])
})

test('all tabs are counted, though one of them loads again meanwhile', async () => {
  await signInAs('supplier')
  const store = new OrderListStore(await loadTrade('SS'), 'SS', RoleType.Seller)
  void store.count()
  store.lists.reload()
  await waitFor(() => expect(store.counts).not.toContain(undefined))
})

test('a list renews itself for a notice, though no order was opened', async () => {
  await signInAs('supplier')
  const store = new OrderListStore(await loadTrade('SS'), 'SS', RoleType.Seller)
  const [all] = store.lists.pages
  await all?.refresh()
  const row = all?.list.find(({ deliveryStatus }) => deliveryStatus === 'OPEN')
  const bid = deals.find(({ requestId, status }) => requestId === row?.rfqId && status === 'A')
  Object.assign(bid ?? {}, { status: 'V' })
  await store.renew()
  await waitFor(() => expect(all?.list.find(({ rfqId }) => rfqId === row?.rfqId)?.orderStatus).toBe('V'))
})
