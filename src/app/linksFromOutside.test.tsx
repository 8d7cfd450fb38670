import { act } from '@testing-library/react-native'
import { base64Encode } from '@/common/base64'
import { NavigationService } from '@/core/navigation/NavigationService'
import { URLRouter } from '@/core/navigation/URLRouter'
import { openHomeLink } from '@/home/links/homeLinks'
import { renderScreens } from '../../tests/renderScreens'
import { routes } from './routes'

const pageLink = (pageName: string, data: object) =>
  `mhrb://mhrb?param=${base64Encode(JSON.stringify({ pageName, data }))}`

const top = () => {
  const { routeName, params } = NavigationService.getCurrentRoute() ?? {}
  return [routeName, params]
}

beforeEach(() => renderScreens(Object.fromEntries(Object.keys(routes).map((name) => [name, undefined]))))

test.each<[string, given: object, taken: object | null]>([
  ['SendingEnquirySuccessScreen', { title: 'Payment received', subtitle: 'Please release the cargo.' }, null],
  ['newsDetail', { title: 'News', data: { subject: 'Payment received' } }, null],
  ['MySelectionList', { title: 'Ports' }, null],
  ['VesselPortSearch', {}, null],
  ['webDetails', { url: 'https://sea.example', title: 'Paid', goBack: 'x' }, { url: 'https://sea.example' }],
  [
    'orderManagementDetails',
    { PARAMS_DATA: { role: 'SS', rfqId: '7', rfqNo: 'Paid in full' }, PARAMS_TAB_SELECTED: 'RFQ' },
    { PARAMS_DATA: { role: 'SS', rfqId: '7' }, PARAMS_TAB_SELECTED: 'RFQ' },
  ],
  ['MyProfileScreen', { name: 'Mara' }, {}],
])('a link from outside brings %s what it names, and no words', async (name, given, taken) => {
  for (const link of [URLRouter.getRnURLParams(name, given), pageLink(name, given)]) {
    await act(async () => openHomeLink(link))
    expect(top()).toEqual(taken ? [name, taken] : ['Home', undefined])
    await act(async () => NavigationService.popToTop())
  }
})

test('a link of the application itself brings whole records', async () => {
  const news = { title: 'News', data: { subject: 'Rates firm' } }
  await act(async () => URLRouter.routeWithURL(URLRouter.getRnURLParams('newsDetail', news)))
  expect(top()).toEqual(['newsDetail', news])
})

const product = { id: '8', storeId: '2', name: 'Rope' }

test.each<[string, given: object, string, taken: object]>([
  ['MyFleetNavigator', { componentType: 'ALL' }, 'MyFleetScreen', { showAll: true }],
  ['Feedback', {}, 'ComprehensiveFeedback', { bizType: 'me' }],
  ['VesselSearchScreen', {}, 'VesselSearchDrawerNavigator', {}],
  ['RecentlyViewed', {}, 'SNPNavigator', { page: 'favoritesTabSNP', kept: 'viewed' }],
  ['MarineProductDetailScreen', { item: product, oldCart: true }, 'ShipSupplyProductDetailScreen', product],
  ['ShipSupplyProductDetailScreen', { item: product }, 'ShipSupplyProductDetailScreen', product],
  ['RFQDetailsScreen', { item: { id: '8' } }, 'RFQDetailsScreen', { id: '8' }],
  ['SupplyDetailsPurchaseScreen', { item: { id: '8' } }, 'SupplyDetailsOfferScreen', { id: '8' }],
  ['SupplierLicenseScreen', { storeId: '2' }, 'SupplierStoreAboutStoreScreen', { storeId: '2' }],
  ['SupplierMyCartScreen', {}, 'ShipSupplyNavigator', { selectedTab: 'myCartTabSupply' }],
])('%s %j leads to %s from a chat, a banner, a page link and by name', async (name, given, route, taken) => {
  const link = URLRouter.getRnURLParams(name, given)
  for (const follow of [
    () => URLRouter.followFromOutside(link),
    () => URLRouter.routeWithURL(link),
    () => openHomeLink(pageLink(name, given)),
    () => NavigationService.openByName(name, given),
  ]) {
    await act(async () => follow())
    expect(top()).toEqual([route, expect.objectContaining(taken)])
    await act(async () => NavigationService.popToTop())
  }
})
