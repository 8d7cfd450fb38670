import { base64Decode, base64Encode } from '@/common/base64'
import { isPlainRecord } from '@/common/emptiness'
import { callPhone } from '@/common/phone'
import { parseReply } from '@/core/request/parseReply'
import { appDomainPrefix, isPageOfOperator } from '@/core/settings/ApiEndpoints'
import { openLink, openPage } from '@/platform/links'
import type { RouteLink } from './AppRoutes'
import { isClosedToLinks, paramsFromOutside } from './linkRules'
import { NavigationService, type ScreenNavigation } from './NavigationService'
import { routeOf } from './secondNames'
import { noteBackPress } from './wayBack'

const urlScheme = 'rozuve'

export const URLRoutePath = {
  urlScheme,
  prefix: `${urlScheme}://appredirect/`,
  appDomainPrefix,
  paramsSeparator: '?params=',
  dialPhone: 'DialPhone',
  WebViewScreen: 'webDetails',
  PagePop: 'PagePop',
  PagePopToTop: 'PagePopToTop',
  WeiXin: 'WeiXin',
  Line: 'Line',
} as const

type LinkNavigation = Pick<ScreenNavigation, 'navigate' | 'goBack' | 'popToTop'>

/** Links come from servers and web pages: what cannot be read counts as missing. Messengers write "=" as "%3D". */
function readParams(text = ''): Record<string, unknown> {
  try {
    const params = parseReply(base64Decode(decodeURIComponent(text)))
    return isPlainRecord(params) ? params : {}
  } catch {
    return {}
  }
}

const PHONE_NUMBER = /^\+?[\d\s()-]{3,20}$/

interface LinkTarget {
  routeName: string
  params: Record<string, unknown>
}

/** Where a link leads. Plain web addresses open in the application's own web screen. */
function targetOf(link: string, title: string): LinkTarget | undefined {
  const prefix = [URLRoutePath.prefix, appDomainPrefix].find((start) => start && link.startsWith(start))
  if (prefix) {
    // Mail programs and web sites add parameters of their own, or a "#…".
    const [name = '', ...added] = link.slice(prefix.length).split(/[?&#]/)
    const given = added.find((one) => one.startsWith('params='))?.slice('params='.length)
    const [routeName, params] = routeOf(name, readParams(given))
    return { routeName, params: { ...params } }
  }
  if (/^https?:\/\//.test(link))
    return { routeName: URLRoutePath.WebViewScreen, params: { url: link, title } }
}

async function openApplication(address: string) {
  if (!(await openLink(address))) console.log(`[URLRouter] Can not handle url:${address}`)
}

/** Some names open no screen, but do something. Answers whether this was one. */
function isDone(routeName: string, params: Record<string, unknown>, navigation: LinkNavigation) {
  switch (routeName) {
    case URLRoutePath.PagePop:
      // Whoever has written something is asked, as by the arrow.
      noteBackPress()
      navigation.goBack()
      return true
    case URLRoutePath.PagePopToTop:
      navigation.popToTop()
      return true
    case URLRoutePath.WeiXin:
      void openApplication('weixin://')
      return true
    case URLRoutePath.Line:
      void openApplication('line://')
      return true
    case URLRoutePath.dialPhone:
      URLRouter.callWithPhoneNumber(params.phoneNumber)
      return true
    default:
      return false
  }
}

function open(routeName: string, params: object, navigation: LinkNavigation, replacedKey?: string) {
  if (!routeName || isClosedToLinks(routeName)) return
  const [name, given] = NavigationService.knows(routeName)
    ? [routeName, params]
    : (['ComingSoonScreen'] as const)
  if (replacedKey) NavigationService.replaceRoute(replacedKey, ...([name, given] as RouteLink))
  else navigation.navigate(name, given)
}

/** Links that name a screen of the application and its parameters. */
export const URLRouter = {
  getURLParams: (path: string, params?: object) =>
    params ? path + URLRoutePath.paramsSeparator + base64Encode(JSON.stringify(params)) : path,

  getRnURLParams: (routeName: string, params?: object) =>
    URLRouter.getURLParams(URLRoutePath.prefix + routeName, params),

  /** For links of the application itself, its banners, its search, and the pages of its operator. */
  routeWithURL(
    link?: string | null,
    navigation: LinkNavigation | null = NavigationService,
    replacedKey?: string,
    title = '',
  ) {
    const target = link && navigation && targetOf(link, title)
    if (!target) return
    const { routeName, params } = target
    if (!isDone(routeName, params, navigation)) open(routeName, params, navigation, replacedKey)
  },

  /** For links that anybody may have written: in a chat, on a stranger's web page, or handed over by the system. */
  followFromOutside(link: string) {
    const { routeName, params } = targetOf(link, '') ?? {}
    if (!routeName || !params) return
    // The question whether to call shows it: it must not say anything else.
    if (routeName === URLRoutePath.dialPhone && !PHONE_NUMBER.test(String(params.phoneNumber))) return
    if (!isDone(routeName, params, NavigationService)) URLRouter.openFromOutside(routeName, params)
  },

  /** Opens a screen as far as links from outside may. */
  openFromOutside(routeName: string, params: Record<string, unknown>) {
    const allowed = paramsFromOutside(routeName, params)
    if (!allowed) return
    const { url } = allowed
    if (routeName !== URLRoutePath.WebViewScreen || isPageOfOperator(String(url)))
      open(routeName, allowed, NavigationService)
    // In here, a stranger's page would look like one of ours, and have the permissions of the application.
    else if (/^https?:\/\//i.test(String(url))) void openPage(String(url))
  },

  routeWithReplace: (link: string, key: string, navigation?: LinkNavigation) =>
    URLRouter.routeWithURL(link, navigation, key),

  callWithPhoneNumber(number: unknown) {
    if (number) callPhone(String(number))
  },
}
