import { defineRoutes } from '@/core/navigation/defineRoutes'

export const MediaRouters = defineRoutes({
  ImageBrowser: () => import('./ImageBrowserScreen'),
})
