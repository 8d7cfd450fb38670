import { base64Encode } from '@/common/base64'
import { linkRules } from '@/core/navigation/linkRules'
import { NavigationService } from '@/core/navigation/NavigationService'
import { openHomeLink } from './homeLinks'

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation()
jest.spyOn(NavigationService, 'knows').mockImplementation((name) => name !== 'Nowhere')

const page = (pageName: string, data = {}) =>
  `mhrb://mhrb?param=${base64Encode(JSON.stringify({ pageName, data }))}`

beforeEach(() => {
  jest.clearAllMocks()
  linkRules.set('FindCargoDetail', ['enquiryId'])
  linkRules.set('CVDetailScreen', ['cv_id'])
  linkRules.set('SNPVessselDetailScreenNew', ['id'])
  linkRules.set('Closed', 'closed')
})

test.each([
  ['FindCargoDetail', { enquiryId: '7', title: 'Paid' }, { enquiryId: '7' }],
  ['CVDetailScreen', { item: { id: '3' } }, { cv_id: '3' }],
  ['SNPVessselDetailScreenNew', { item: { vesselFormId: '9' } }, { id: '9' }],
])('a page link opens %s with its parameters', (name, data, params) => {
  openHomeLink(page(name, data))
  expect(navigate).toHaveBeenLastCalledWith(name, params)
})

test.each([
  ['?channelType=supply&productId=5&storeId=2&isByHRB=false', 'ShipSupplyProductDetailScreen'],
  ['?channelType=supply&productId=5&storeId=2', 'productDetailNew'],
  ['?id=9&from=mail', 'SNPVessselDetailScreenNew'],
  ['?vesselFormId=9', 'SNPVessselDetailScreenNew'],
])('the web link %s opens %s', (query, route) => {
  openHomeLink(`https://ehrb.example/${query}`)
  expect(navigate).toHaveBeenCalledWith(route, expect.anything())
})

test('what cannot be read, is unknown or follows a check opens nothing', () => {
  jest.spyOn(console, 'log').mockImplementation()
  const links = [
    page('Closed'),
    page('Nowhere'),
    'mhrb://mhrb?param=%%%',
    'https://ehrb.example/?channelType=supply',
  ]
  links.forEach(openHomeLink)
  expect(navigate).not.toHaveBeenCalled()
})
