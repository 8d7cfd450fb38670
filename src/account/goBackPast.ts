import type { ScreenNavigation } from '@/core/navigation/NavigationService'

/** Goes back to the uppermost screen that is none of these. */
export function goBackPast(navigation: ScreenNavigation, names: string[]) {
  const { routes } = navigation.getState()
  navigation.pop(routes.length - 1 - routes.findLastIndex(({ name }) => !names.includes(name)))
}
