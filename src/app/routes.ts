import { MediaRouters } from '@/components/media/routes'
import { defineRoutes } from '@/core/navigation/defineRoutes'
import { ShipSupplyRouters } from '@/shipsupply/routes'

/** Every screen that a route name opens. Each business brings its own table. */
export const routes = {
  ...defineRoutes({
    Home: () => import('./tabs/HomeNavigator'),
    HomeToolsScreen: () => import('./tabs/ToolsScreen'),
  }),
  ...MediaRouters,
  ...ShipSupplyRouters,
}
