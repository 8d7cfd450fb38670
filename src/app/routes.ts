import type { ComponentType } from 'react'
import { AccountRouters } from '@/account/routes'
import { ChatRouters } from '@/chat/routes'
import { MediaRouters } from '@/components/media/routes'
import { PageRouters } from '@/components/page/routes'
import { SelectRouters } from '@/components/select/routes'
import { WebRouters } from '@/components/web/routes'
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
  ...PageRouters,
  ...SelectRouters,
  ...WebRouters,
  ...ShipSupplyRouters,
  ...AccountRouters,
  ...ChatRouters,
}

/** Screens that can be open several times, each for a thing of its own, and what tells them apart. */
export const routeIds: Record<string, ((route: { params?: object }) => string | undefined) | undefined> = {
  ChatScreen: ({ params }) => (params as { conversationId?: string } | undefined)?.conversationId,
}
