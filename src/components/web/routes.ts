import { defineRoutes } from '@/core/navigation/defineRoutes'

export const WebRouters = defineRoutes({
  webDetails: () => import('./WebDetailScreen'),
})
