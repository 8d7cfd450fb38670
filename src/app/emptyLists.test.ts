/*
 * Checks that lists across the application treat an answer without a list as an empty one. For
 * each operation the service is told to answer barely, a fresh store refreshes its list, and the
 * list must have ended with no items and no failure.
 */
import { clearTrouble, makeTrouble } from '@services/trouble'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import type { Operation } from '@/core/settings/operations'
import { CashRepayment } from '@/finance/cashrepay/CashRepayment'
import { paths as finance } from '@/finance/endpoints'
import { paths as home } from '@/home/endpoints'
import { HomeSearchStore } from '@/home/search/HomeSearchStore'
import { paths as marine } from '@/marineservices/endpoints'
import { MarineServiceListStore } from '@/marineservices/list/MarineServiceListStore'
import { paths as sales } from '@/shipsales/endpoints'
import { SellShipsStore } from '@/shipsales/sell/SellShipsStore'
import { paths as supply } from '@/shipsupply/endpoints'
import { ProductList } from '@/shipsupply/list/ProductList'
import { SupplyOrders } from '@/shipsupply/orders/SupplyOrders'
import { AlikeProducts } from '@/shipsupply/product/AlikeProducts'
import { paths as vessels } from '@/vessels/endpoints'
import { PortCallsStore } from '@/vessels/portcalls/PortCallsStore'
import { signInAs, startSignOn } from '../../tests/signOn'

/**
 * The part that the different stores have in common and that this test needs.
 */
interface List {
  list: unknown[]
  status: string
  refresh(): Promise<void>
}

beforeAll(async () => {
  startSignOn()
  await signInAs('buyer')
})
// The trouble is set in the shared services, so it would spoil the next row if it stayed.
afterEach(clearTrouble)

// The stores are made by functions, so that each is created inside its own test, after the sign-in
// and after the trouble is set. Some keep several lists, of which the first page list is taken.
test.each<[string, Operation, () => List | undefined]>([
  ['products', supply.mallProductCustomSearch, () => new ProductList().products],
  ['products alike', shared.mallProductCustomRecommend, () => new AlikeProducts().products],
  ['supply orders', supply.getMyOrderList, () => new SupplyOrders().lists.pages[0]],
  ['services', marine.getMaineServicesList, () => new MarineServiceListStore('1').services],
  ['ships for sale', sales.getVesselList, () => new SellShipsStore().lists.pages[0]],
  ['calls at a port', vessels.futurePortCalls, () => new PortCallsStore().calls],
  ['bills', finance.getMyCreditRepaymentList, () => new CashRepayment().pages],
  ['hits', home.homeSearch, () => new HomeSearchStore().results.of('')],
])(
  'a list of %s has not failed where the server has none, and leaves it out',
  async (_, operation, listOf) => {
    makeTrouble(operation, { bare: true })
    const list = listOf()
    await list?.refresh()
    // If a store had no such list, both values would be undefined and the comparison would fail,
    // so the optional calls above cannot hide a missing list.
    expect([list?.status, list?.list]).toEqual(['end', []])
  },
)
