import { base64Decode, base64Encode } from '@/common/base64'
import { isPlainRecord } from '@/common/emptiness'
import { callPhone } from '@/common/phone'
import { appDomainPrefix } from '@/core/settings/ApiEndpoints'
import { openLink } from '@/platform/links'
import { closedToLinks } from './closedToLinks'
import { NavigationService, type ScreenNavigation } from './NavigationService'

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

/** Links come from servers and web pages: what cannot be read counts as missing. */
function readParams(text?: string): Record<string, unknown> {
  try {
    const params = JSON.parse(base64Decode(text ?? ''))
    return isPlainRecord(params) ? params : {}
  } catch {
    return {}
  }
}

/** Where a link leads. Plain web addresses open in the application's own web screen. */
function targetOf(link: string, title: string) {
  const prefix = [URLRoutePath.prefix, appDomainPrefix].find((start) => start && link.startsWith(start))
  if (prefix) {
    const [routeName = '', params] = link.slice(prefix.length).split(URLRoutePath.paramsSeparator)
    return { routeName, params: readParams(params) }
  }
  if (/^https?:\/\//.test(link))
    return { routeName: URLRoutePath.WebViewScreen, params: { url: link, title } }
}

async function openApplication(address: string) {
  if (!(await openLink(address))) console.log(`[URLRouter] Can not handle url:${address}`)
}

/** Links that name a screen of the application and its parameters. */
export const URLRouter = {
  getURLParams: (path: string, params?: object) =>
    params ? path + URLRoutePath.paramsSeparator + base64Encode(JSON.stringify(params)) : path,

  getRnURLParams: (routeName: string, params?: object) =>
    URLRouter.getURLParams(URLRoutePath.prefix + routeName, params),

  routeWithURL(
    link?: string | null,
    navigation: LinkNavigation | null = NavigationService,
    replacedKey?: string,
    title = '',
  ) {
    const target = link && navigation && targetOf(link, title)
    if (!target) return
    const { routeName, params } = target
    switch (routeName) {
      case URLRoutePath.PagePop:
        return navigation.goBack()
      case URLRoutePath.PagePopToTop:
        return navigation.popToTop()
      case URLRoutePath.WeiXin:
        return void openApplication('weixin://')
      case URLRoutePath.Line:
        return void openApplication('line://')
      case URLRoutePath.dialPhone:
        return URLRouter.callWithPhoneNumber((params as { phoneNumber?: unknown }).phoneNumber)
    }
    if (!routeName || closedToLinks.has(routeName)) return
    const [name, given] = NavigationService.knows(routeName)
      ? [routeName, params]
      : (['ComingSoonScreen'] as const)
    if (replacedKey) NavigationService.replaceRoute(replacedKey, name, given)
    else navigation.navigate(name, given)
  },

  routeWithReplace: (link: string, key: string, navigation?: LinkNavigation) =>
    URLRouter.routeWithURL(link, navigation, key),

  callWithPhoneNumber(number: unknown) {
    if (number) callPhone(String(number))
  },
}
