import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { WebParams } from './WebDetailScreen'

interface WebRoutes {
  webDetails: WebParams | undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<WebRoutes> {}
}

export const WebRouters = defineRoutes<WebRoutes>(
  {
    webDetails: () => import('./WebDetailScreen'),
  },
  { links: { webDetails: ['url'] } },
)
