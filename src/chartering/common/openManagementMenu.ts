import { openChoice } from '@/components/overlay/openChoice'
import type { RouteName } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { BusinessManagementMenu } from '@/rfq'

/** Between the things that a company manages: the one that is chosen takes the place of this screen. */
export async function openManagementMenu(navigation: ScreenNavigation, here: RouteName) {
  const entries = BusinessManagementMenu()
  const chosen = await openChoice({
    options: entries.map(({ title }) => title),
    icons: entries.map(({ icon }) => icon),
    selected: entries.findIndex(({ routeName }) => routeName === here),
  })
  const { routeName } = entries[chosen ?? -1] ?? {}
  if (routeName && routeName !== here) navigation.replace(routeName)
}
