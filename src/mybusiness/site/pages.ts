/*
 * Keeps one table of the site's pages, from which both the titles and the menu are made, and moves
 * from page to page by it.
 */
import { openChoice } from '@/components/overlay/openChoice'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

export type SitePageName = RouteFor<{ companyId: string }>

/** In the order of the menu. */
const PAGES: readonly [name: SitePageName, title: string][] = [
  ['CompanyDetailsNew', 'lang_home'],
  ['AboutUsScreen', 'lang_AboutUs'],
  ['SupplierProductScreen', 'lang_ProductsAndServices'],
  ['LicensesScreen', 'lang_Licences_Certificates'],
  ['CompanyNewsScreen', 'lang_CompanyNews'],
  ['ServiceRatingScreen', 'lang_Service_Rating'],
  ['ContactUsScreen', 'lang_contactus'],
]

export const titleOf = (page: SitePageName) => translate(PAGES.find(([name]) => name === page)?.[1] ?? '')

/** A page that is open already is gone back to. */
export async function choosePage(current: SitePageName, companyId: string) {
  const chosen = await openChoice({
    options: PAGES.map(([, title]) => translate(title)),
    selected: PAGES.findIndex(([name]) => name === current),
  })
  // `chosen` is an index into `PAGES`, because the options were made from it in the same order. 0
  // is a real choice, the home page, hence the test for undefined and not for a falsy value.
  // Choosing the current page does nothing.
  const page = chosen === undefined ? undefined : PAGES[chosen]?.[0]
  if (page && page !== current) NavigationService.navigate(page, { companyId })
}
