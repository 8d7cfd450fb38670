import { defineRoutes } from '@/core/navigation/defineRoutes'

/** The market tools: prices, indices and calculators. */
type ToolRoutes = {}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ToolRoutes> {}
}

export const ToolRouters = defineRoutes<ToolRoutes>({})
