/*
 * Checks which screen a link opens and with what parameters, from links as they are sent down to
 * the call of navigate. Navigation is mocked, while decoding, rules and routing run for real. The
 * cases cover page links, launches from WeChat, web links and those that must open nothing.
 */
import { AlertConfirmStatus } from '@/common/access'
import { base64Encode } from '@/common/base64'
import { DeviceEvents } from '@/core/events/Emitter'
import { linkRules } from '@/core/navigation/linkRules'
import { NavigationService } from '@/core/navigation/NavigationService'
import { followLinks, openHomeLink } from './homeLinks'

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation()
jest.spyOn(NavigationService, 'knows').mockImplementation((name) => name !== 'Nowhere')

const page = (pageName: string, data = {}) =>
  `mhrb://mhrb?param=${base64Encode(JSON.stringify({ pageName, data }))}`

beforeEach(() => {
  // Clears the recorded calls but keeps the mocked implementations above.
  jest.clearAllMocks()
  // A rule lists the parameters that may pass, which is why "title" is missing from the first
  // expectation below.
  linkRules.set('FindCargoDetail', ['enquiryId'])
  linkRules.set('CVDetailScreen', ['cv_id'])
  linkRules.set('SNPVessselDetailScreenNew', ['id'])
  linkRules.set('Closed', 'closed')
})

test.each([
  ['FindCargoDetail', { enquiryId: '7', title: 'Paid' }, { enquiryId: '7' }],
  ['CVDetailScreen', { item: { id: '3' } }, { cv_id: '3' }],
  ['SNPVessselDetailScreenNew', { item: { id: '3', vesselFormId: '9' } }, { id: '9' }],
  ['SNPVessselDetailScreenNew', { item: { id: '3', vesselFormId: '9' }, page: 'VesselOnSale' }, { id: '3' }],
  ['SNPVessselDetailScreenNew', { item: { id: '3' } }, { id: '3' }],
])('a page link opens %s with its parameters', (name, data, params) => {
  const link = page(name, data)
  // The same link as it may arrive: untouched, with its closing "=" signs as "%3D", with a
  // fragment, and with a further parameter.
  for (const sent of [
    link,
    link.replace(/=+$/, encodeURIComponent),
    `${link}#top`,
    `${link}&utm_source=mail`,
  ]) {
    // Otherwise a call from the form before could satisfy the expectation for this one.
    navigate.mockClear()
    openHomeLink(sent)
    expect(navigate).toHaveBeenLastCalledWith(name, params)
  }
})

test('a launch from WeChat opens its page once the user has consented', async () => {
  const stop = followLinks()
  const [, extMsg] = page('FindCargoDetail', { enquiryId: '7' }).split('?')
  DeviceEvents.publish('WeChat_Req', { type: 'LaunchFromWX.Req', extMsg })
  expect(navigate).not.toHaveBeenCalled()
  AlertConfirmStatus.setPolicy(true)
  // Gives the waiting promises their turn, since the link is opened only after an await.
  await new Promise(setImmediate)
  expect(navigate).toHaveBeenCalledWith('FindCargoDetail', { enquiryId: '7' })
  stop()
})

test.each([
  ['?channelType=supply&productId=5&storeId=2&isByHRB=false', 'ShipSupplyProductDetailScreen'],
  ['?channelType=supply&productId=5&storeId=2', 'productDetailNew'],
  ['?id=9&from=mail', 'SNPVessselDetailScreenNew'],
  ['?vesselFormId=9', 'SNPVessselDetailScreenNew'],
  ['vessel/id=9?from=mail', 'SNPVessselDetailScreenNew', { id: '9' }],
])('the web link %s opens %s', (query, route, params = expect.anything()) => {
  // Rows without parameters accept anything there. In the last row the id stands in the path,
  // where the query does not find it.
  openHomeLink(`https://ehrb.example/${query}`)
  expect(navigate).toHaveBeenCalledWith(route, params)
})

test('what cannot be read, is unknown or follows a check opens nothing', () => {
  jest.spyOn(console, 'log').mockImplementation()
  // In order: a closed rule, an unknown screen, a parameter that fails to decode and gets logged,
  // and a product without its ids.
  const links = [
    page('Closed'),
    page('Nowhere'),
    'mhrb://mhrb?param=%%%',
    'https://ehrb.example/?channelType=supply',
  ]
  links.forEach(openHomeLink)
  expect(navigate).not.toHaveBeenCalled()
})
