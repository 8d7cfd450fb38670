/*
 * Registers the screens of this folder under their route names and adds the types of their params
 * to the app-wide AppRoutes. A name has to be the same in HomeRoutes and in the loaders, links and
 * ids below. Each loader is a function around import(), so a screen's module is loaded only once
 * its loader is called; the imports above bring in types alone.
 */
import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { FilterParams } from './lists/filter/ListFilter'
import type { HomeListParams } from './lists/HomeList'
import type { NewsDetailParams } from './news/NewsDetailScreen'
import type { RatingParams } from './rating/RatingWebTab'
import type { HomeSearchParams } from './search/HomeSearchScreen'

/**
 * The params each route takes. Undefined alone means a route without params; a union with
 * undefined means they may be left out.
 */
interface HomeRoutes {
  AllianceProgrammeScreen: undefined
  FilterScreenNew: FilterParams
  HomeListScreenNew: HomeListParams | undefined
  HomeSearchScreen: HomeSearchParams | undefined
  newsListNew: undefined
  newsDetail: NewsDetailParams
  RatingWebTab: RatingParams | undefined
  ServiceProviderProgrammeScreen: undefined
  TaskListScreen: undefined
}

/**
 * Merges the routes into the shared interface, so that their names and params are known to code
 * typed by AppRoutes.
 */
declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<HomeRoutes> {}
}

export const HomeRouters = defineRoutes<HomeRoutes>(
  {
    AllianceProgrammeScreen: () => import('./programmes/alliance/AllianceProgrammeScreen'),
    FilterScreenNew: () => import('./lists/filter/FilterScreen'),
    HomeListScreenNew: () => import('./lists/HomeListScreen'),
    HomeSearchScreen: () => import('./search/HomeSearchScreen'),
    newsListNew: () => import('./news/NewsListScreen'),
    newsDetail: () => import('./news/NewsDetailScreen'),
    ServiceProviderProgrammeScreen: () => import('./programmes/provider/ServiceProviderProgrammeScreen'),
    RatingWebTab: () => import('./rating/RatingWebTab'),
    TaskListScreen: () => import('./tasks/TaskListScreen'),
  },
  {
    links: {
      FilterScreenNew: ['id', 'supplierAllCategory'],
      HomeListScreenNew: [
        'type',
        'id',
        'needTabs',
        'categoryId',
        'rootCategoryCode',
        'tabPageIndex',
        'initialPageNo',
      ],
      HomeSearchScreen: ['keyword'],
      newsDetail: 'own',
      // The page is told by which id guests are known.
      RatingWebTab: [],
    },
    secondNames: { WebH5RatingScreen: () => ['RatingWebTab'] },
    ids: {
      // Missing parts join as empty text but keep their spaces, so { id: 14 } gives ' 14 ' and
      // does not coincide with a type of 14, which gives '14  '.
      HomeListScreenNew: ({ type, id, tabPageIndex }) => [type, id, tabPageIndex].join(' '),
      HomeSearchScreen: ({ keyword }) => keyword,
      // The subject stands in only where the id is null or undefined.
      newsDetail: ({ data }) => data?.id ?? data?.subject,
    },
  },
)
