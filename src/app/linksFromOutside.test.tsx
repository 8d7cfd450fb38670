import { act } from '@testing-library/react-native'
import { openBrowserAsync } from 'expo-web-browser'
import { base64Encode } from '@/common/base64'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { URLRouter } from '@/core/navigation/URLRouter'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import { openHomeLink } from '@/home/links/homeLinks'
import { renderScreens } from '../../tests/renderScreens'
import { routes } from './routes'

jest.mock('expo-web-browser')

const pageLink = (pageName: string, data: object) =>
  `mhrb://mhrb?param=${base64Encode(JSON.stringify({ pageName, data }))}`

const page = `${SOURCE_URL}/terms`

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
  ['PaymentSupportingScreen', {}, null],
  ['ChatReportScreen', { accusedAccount: 'joost', isGroup: false }, null],
  ['webDetails', { url: page, title: 'Paid', goBack: 'x' }, { url: page }],
  [
    'orderManagementDetails',
    { PARAMS_DATA: { role: 'SS', rfqId: '7', rfqNo: 'Paid in full' }, PARAMS_TAB_SELECTED: 'RFQ' },
    { PARAMS_DATA: { role: 'SS', rfqId: '7' }, PARAMS_TAB_SELECTED: 'RFQ' },
  ],
  ['MyProfileScreen', { name: 'Mara' }, {}],
  // The members of another chat would stand at the head of this one, or it would go on under another deal.
  [
    'ChatScreen',
    { conversationId: '7', groupId: '8', title: 'Harborly', bizType: 'CHARTERING', bizId: '9' },
    { conversationId: '7' },
  ],
  // Another offer would stand over a chat, or beside a call or a cargo that it is not for.
  ['BunkerNegotiateScreen', { supplyId: '7', quotationId: '8' }, { supplyId: '7' }],
  ['PANegotiateScreen', { supplyId: '7', quotationId: '8' }, { supplyId: '7' }],
  ['PDADetailsScreen', { rfqId: '7', quotationId: '8' }, { quotationId: '8' }],
  ['LiftSubScreen', { enquiryId: '7', offerId: '8' }, { offerId: '8' }],
])('a link from outside brings %s what it names, and no words', async (name, given, taken) => {
  for (const link of [URLRouter.getRnURLParams(name, given), pageLink(name, given)]) {
    await act(async () => openHomeLink(link))
    expect(top()).toEqual(taken ? [name, taken] : ['Home', undefined])
    await act(async () => NavigationService.popToTop())
  }
})

test('a link from outside closes nothing, also where it names the first screen', async () => {
  await act(async () => NavigationService.navigate('MyProfileScreen'))
  await act(async () => openHomeLink(URLRouter.getRnURLParams('Home')))
  expect(top()[0]).toBe('MyProfileScreen')
})

test("a stranger's page opens in the browser, which shows whose it is", async () => {
  const show = jest.mocked(openBrowserAsync).mockResolvedValue({ type: 'opened' } as never)
  const url = 'http://sea.example/login'
  const given = { url }
  for (const link of [url, URLRouter.getRnURLParams('webDetails', given), pageLink('webDetails', given)]) {
    await act(async () => (link === url ? URLRouter.followFromOutside(link) : openHomeLink(link)))
    expect(show).toHaveBeenLastCalledWith(url)
  }
  expect(show).toHaveBeenCalledTimes(3)
  await act(async () => URLRouter.followFromOutside(URLRouter.getRnURLParams('webDetails', { url: 'tel:1' })))
  expect(show).toHaveBeenCalledTimes(3)
  expect(top()).toEqual(['Home', undefined])
})

test.each([
  ['+65 6123-4567', 1],
  ['Your bank has changed: +65 6123 4567', 0],
])('a link from outside that asks to call "%s" shows %i question', async (phoneNumber, shown) => {
  const before = alerts.open.length
  await act(async () => openHomeLink(URLRouter.getRnURLParams('DialPhone', { phoneNumber })))
  expect(alerts.open).toHaveLength(before + shown)
})

test.each(['login', 'LoginWithOTPScreen'])('a link to %s opens it for guests alone', async (name) => {
  const link = URLRouter.getRnURLParams(name, { email: 'care@harborly.example' })
  const follow = async (open = URLRouter.followFromOutside) => {
    await act(async () => open(link))
    const opened = top()
    await act(async () => NavigationService.popToTop())
    return opened
  }
  expect(await follow()).toEqual([name, {}])
  expect(await follow(URLRouter.routeWithURL)).toEqual([name, { email: 'care@harborly.example' }])
  currentUser.signIn({ userId: '1' })
  expect([await follow(), await follow(URLRouter.routeWithURL)]).toEqual(Array(2).fill(['Home', undefined]))
  currentUser.signOut()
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
  [
    'MarineProductDetailScreen',
    { item: product, oldCart: true },
    'ShipSupplyProductDetailScreenNew',
    product,
  ],
  ['ShipSupplyProductDetailScreen', { item: product }, 'ShipSupplyProductDetailScreen', product],
  ['ShipSupplyProductDetailScreen', { item: { id: '8' } }, 'productDetailNew', { product_id: '8' }],
  ['RFQDetailsScreen', { item: { id: '8' } }, 'RFQDetailsScreen', { id: '8' }],
  ['SupplyDetailsPurchaseScreen', { item: { id: '8' } }, 'SupplyDetailsOfferScreen', { id: '8' }],
  ['SupplierLicenseScreen', { storeId: '2' }, 'SupplierStoreAboutStoreScreen', { storeId: '2' }],
  ['SupplierStoreDetailScreen', {}, 'ShipSupplyNavigator', { selectedTab: 'homeTabSupply' }],
  ['ShipSupplyMyCartScreen', {}, 'ShipSupplyNavigator', { selectedTab: 'myCartTabSupply' }],
  ['OrderDetails', { item: { rfqId: '7', type: 1 } }, 'OrderDetails', { rfqId: '7', type: 1 }],
  ['MarineProductDetailScreenNew', { item: { id: '8' } }, 'MarineProductDetailScreenNew', { id: '8' }],
  ['MarineServiceListScreen', { service: { id: '8' } }, 'MarineServiceListScreen', { categoryId: '8' }],
  ['RequestForm', { service: { serviceCode: '3-R' } }, 'RequestForm', { serviceCode: '3-R' }],
  ['EmergencyOrderEdit', { item: { rfqId: '7' } }, 'EmergencyOrderEdit', { rfqId: '7' }],
  ['MSOrderReviewScreen', { params: { orderId: '7' } }, 'MSOrderReviewScreen', { rfqId: '7' }],
  ['PanamaForm', { detailData: { details: { orderInfo: { rfqId: '7' } } } }, 'PanamaForm', { rfqId: '7' }],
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
