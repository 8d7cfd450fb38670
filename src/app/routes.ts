import type { ComponentType } from 'react'
import { AccountRouters } from '@/account/routes'
import { ChatRouters } from '@/chat/routes'
import { MediaRouters } from '@/components/media/routes'
import { PageRouters } from '@/components/page/routes'
import { SelectRouters } from '@/components/select/routes'
import { WebRouters } from '@/components/web/routes'
import { defineRoutes } from '@/core/navigation/defineRoutes'
import { linkRules } from '@/core/navigation/linkRules'
import { FinanceRouters } from '@/finance/routes'
import { HomeRouters } from '@/home/routes'
import { MyBusinessRouters } from '@/mybusiness/routes'
import { RfqRouters } from '@/rfq/routes'
import { ToolRouters } from '@/tools/routes'
import { VesselRouters } from '@/vessels/routes'
import { lines } from './lines'
import HomeNavigator from './tabs/HomeNavigator'

interface FirstRoutes {
  Home: undefined
  HomeToolsScreen: undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<FirstRoutes> {}
}

const FirstRouters = {
  // The first screen of every start does not load apart.
  Home: HomeNavigator as ComponentType,
  ...defineRoutes<Omit<FirstRoutes, 'Home'>>({
    HomeToolsScreen: () => import('./tabs/ToolsScreen'),
  }),
}

// It closes all that is open: no link from outside does that.
linkRules.set('Home', 'own')

/** Every screen that a route name opens. Each business brings its own table. */
export const routes: Record<string, ComponentType> = Object.assign(
  {},
  FirstRouters,
  MediaRouters,
  PageRouters,
  SelectRouters,
  WebRouters,
  AccountRouters,
  ChatRouters,
  FinanceRouters,
  HomeRouters,
  MyBusinessRouters,
  RfqRouters,
  ToolRouters,
  VesselRouters,
  ...lines.map((line) => line.routes),
)
