import type { ComponentType } from 'react'
import { AccountRouters } from '@/account/routes'
import { MediaRouters } from '@/components/media/routes'
import { defineRoutes } from '@/core/navigation/defineRoutes'
import { ShipSupplyRouters } from '@/shipsupply/routes'
import HomeNavigator from './tabs/HomeNavigator'

/** Every screen that a route name opens. Each business brings its own table. */
export const routes = {
  // The first screen of every start does not load apart.
  Home: HomeNavigator as ComponentType,
  ...defineRoutes({
    HomeToolsScreen: () => import('./tabs/ToolsScreen'),
  }),
  ...MediaRouters,
  ...ShipSupplyRouters,
  ...AccountRouters,
}
