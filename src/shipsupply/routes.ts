import { defineRoutes } from '@/core/navigation/defineRoutes'

interface ShipSupplyRoutes {
  CurrencyScreen: undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ShipSupplyRoutes> {}
}

export const ShipSupplyRouters = defineRoutes<ShipSupplyRoutes>({
  CurrencyScreen: () => import('./currency/CurrencyScreen'),
})
