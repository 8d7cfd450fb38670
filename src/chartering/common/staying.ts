import { NavigationService } from '@/core/navigation/NavigationService'

/** For an answer that opens a page or a sheet: whether its user is still on the screen that asked for it. */
export function staying() {
  const asking = NavigationService.getCurrentRoute()?.key
  return () => NavigationService.getCurrentRoute()?.key === asking
}
