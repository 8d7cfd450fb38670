/*
 * Sends a pressed banner to one of three places by its address, tested in a fixed order.
 */
import { signedIn } from '@/account'
import type { Banner } from '@/core/api/banners'
import { NavigationService } from '@/core/navigation/NavigationService'
import { URLRoutePath, URLRouter } from '@/core/navigation/URLRouter'
import { routeCredit } from './routeCredit'

const CREDIT = 'LedraScreen'

/**
 * An empty prefix is skipped, since every address starts with an empty string.
 */
const isInApp = (address: string) =>
  [URLRoutePath.prefix, URLRoutePath.appDomainPrefix].some((prefix) => prefix && address.startsWith(prefix))

/** Banners lead to the credit line, to a screen, or to a web page. */
export async function openBanner({ bannerUrl, bannerName = '' }: Banner) {
  if (!bannerUrl) return
  // Tested first, so an address with an in-app prefix that names this screen still goes through
  // the sign-in step.
  if (bannerUrl.includes(CREDIT)) {
    if (await signedIn()) await routeCredit()
  } else if (isInApp(bannerUrl)) URLRouter.routeWithURL(bannerUrl)
  else NavigationService.navigate('webDetails', { title: bannerName, url: bannerUrl })
}
