/*
 * Registers the picture browser as a route whose screen is imported on demand, and adds its
 * parameters to the application's shared route types.
 */
import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { ImageBrowserParams } from './ImageBrowserScreen'

interface MediaRoutes {
  ImageBrowser: ImageBrowserParams | undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<MediaRoutes> {}
}

export const MediaRouters = defineRoutes<MediaRoutes>(
  {
    ImageBrowser: () => import('./ImageBrowserScreen'),
  },
  { links: { ImageBrowser: 'own' } },
)
