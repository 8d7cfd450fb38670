import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { NewsDetailParams } from './news/NewsDetailScreen'

interface HomeRoutes {
  newsListNew: undefined
  newsDetail: NewsDetailParams
  RatingWebTab: undefined
  TaskListScreen: undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<HomeRoutes> {}
}

export const HomeRouters = defineRoutes<HomeRoutes>({
  newsListNew: () => import('./news/NewsListScreen'),
  newsDetail: () => import('./news/NewsDetailScreen'),
  RatingWebTab: () => import('./rating/RatingWebTab'),
  TaskListScreen: () => import('./tasks/TaskListScreen'),
})
