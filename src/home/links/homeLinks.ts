import { when } from 'mobx'
import { AlertConfirmStatus } from '@/common/access'
import { base64Decode } from '@/common/base64'
import { isPlainRecord } from '@/common/emptiness'
import { DeviceEvents } from '@/core/events/Emitter'
import { NavigationService } from '@/core/navigation/NavigationService'
import { routeOf, secondNames } from '@/core/navigation/secondNames'
import { URLRoutePath, URLRouter } from '@/core/navigation/URLRouter'
import { parseReply } from '@/core/request/parseReply'
import { onLink } from '@/platform/links'

type Fields = Record<string, unknown>

/** What a link carries: a screen and its parameters. */
interface PageRequest {
  pageName?: unknown
  data?: unknown
}

const recordOf = (value: unknown): Fields => (isPlainRecord(value) ? value : {})

/** Base64 loses the signs at its end, and reads all the same. Messengers write them as "%3D", others add a "#…". */
export function getParams(url: string, name: string) {
  const [query = ''] = (url.split('?')[1] ?? '').split('#')
  const pairs = query.split('&').map((pair) => pair.split('='))
  return decodeURIComponent(pairs.findLast(([key]) => key === name)?.[1] ?? '')
}

/** Links name the whole record. That of a favourite has an id of its own, and names its vessel besides. */
const idOfItem = (data: Fields) => {
  const { id, vesselFormId = id } = recordOf(data.item)
  return { id: data.page === 'VesselOnSale' ? (id ?? vesselFormId) : vesselFormId, ...data }
}

/** The parameters of screens that take others than links give, wherever these stand. */
const prepared: Record<string, (data: Fields) => Fields> = {
  ShipSupplyFilterScreen(data) {
    const item = recordOf(data.item)
    return { categoryId: item.categoryId, brandItem: item.brand, ...data }
  },
  CVDetailScreen: (data) => ({ cv_id: recordOf(data.item).id, ...data }),
  SNPVessselDetailScreenNew: idOfItem,
}

for (const [name, prepare] of Object.entries(prepared))
  secondNames.set(name, (given) => [name, prepare(given)])

/** Opens what a link asks for, as far as links from outside may. */
export function gotoPage({ pageName, data }: PageRequest) {
  if (typeof pageName !== 'string') return
  const [name, record] = routeOf(pageName, recordOf(data))
  if (!NavigationService.knows(name)) return
  URLRouter.openFromOutside(name, recordOf(record))
}

/** Of the web site: a product of the shop, or a vessel for sale. */
function openWebLink(link: string) {
  const query = Object.fromEntries(new URLSearchParams(link.split('?')[1]?.split('#')[0]))
  // The pages of vessels name them so in what is shared.
  const { channelType, productId, storeId, isByHRB, vesselFormId } = query
  const id = query.id ?? vesselFormId ?? link.match(/\bid=([^&?#]+)/)?.[1]
  if (!channelType) {
    if (id) NavigationService.navigate('SNPVessselDetailScreenNew', { id })
  } else if (channelType === 'supply' && productId && storeId) {
    if (isByHRB) NavigationService.navigate('ShipSupplyProductDetailScreen', { id: productId, storeId })
    else NavigationService.navigate('productDetailNew', { product_id: productId })
  }
}

const isPageLink = (link: string) =>
  link.startsWith('mhrb://mhrb') || link.indexOf('apple-app-site-association') > 0

const isAppLink = (link: string) =>
  [URLRoutePath.prefix, URLRoutePath.appDomainPrefix].some((prefix) => prefix && link.startsWith(prefix))

/** One that cannot be read opens nothing. */
function openPageOf(link: string) {
  try {
    gotoPage(recordOf(parseReply(base64Decode(getParams(link, 'param')))))
  } catch (error) {
    console.log('HomeScreenNew2 linkingOpenURLToPageFunc', error)
  }
}

/** Follows a link from outside. One that cannot be read, or that is none of ours, opens nothing. */
export function openHomeLink(link: string) {
  if (isAppLink(link)) return URLRouter.followFromOutside(link)
  if (isPageLink(link)) openPageOf(link)
  else if (link.includes('ehrb')) openWebLink(link)
}

/** What WeChat tells when somebody opens the application from there. */
interface WeChatRequest {
  type?: string
  extMsg?: string
}

/**
 * Follows all links since the start, and launches from WeChat. Pages name the phone in their calls: none opens before the
 * user has consented.
 */
export function followLinks() {
  const afterConsent = (open: (link: string) => void) => async (link: string) => {
    await when(() => AlertConfirmStatus.policy)
    open(link)
  }
  const stop = onLink(afterConsent(openHomeLink))
  const openRequest = afterConsent(openPageOf)
  const launches = DeviceEvents.subscribe<WeChatRequest>('WeChat_Req', ({ type, extMsg }) => {
    if (type === 'LaunchFromWX.Req') void openRequest(`gotoPage?${extMsg}`)
  })
  return () => {
    stop()
    launches.remove()
  }
}
