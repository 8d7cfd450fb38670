import { defineRoutes } from '@/core/navigation/defineRoutes'

export const ShipSupplyRouters = defineRoutes({
  CurrencyScreen: () => import('./currency/CurrencyScreen'),
})
