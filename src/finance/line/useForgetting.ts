import { useEffect } from 'react'
import type { RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'

const PAGES: RouteName[] = ['CreditActiveContactScreen', 'LedraScreen', 'MyLedraScreen', 'MyWalletScreen']

/** When a page of the credit line closes it forgets what it was about, unless another one below still shows that. */
export const useForgetting = (forget: () => void) =>
  useEffect(
    () => () => {
      if (!NavigationService.isInRouteStack(PAGES)) forget()
    },
    [forget],
  )
