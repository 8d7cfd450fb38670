import type { ComponentType } from 'react'
import type { LineInChat } from '@/chat'
import type { PictureSource } from '@/components/look/Picture'
import type { FilterSection, HomeRows } from '@/core/api/lists'
import type { RouteFor, RouteLink } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Result } from '@/core/request/ErrorCode'
import type { Permissions } from '@/core/roles/permissions'
import type { RoleType } from '@/core/roles/roles'
import type { Operation } from '@/core/settings/operations'
import type { FoundKind } from '@/kit/found/FoundKind'
import type { TaskCard } from '@/kit/record/taskCard'
import type { RequestTask } from './taskLinks'
import type { LoadLineTrade } from './trade/trades'

/** The way into a line of business, on the home and on the service tab. */
interface LineTile {
  /** Translation key. */
  title: string
  icon: PictureSource
  route: RouteFor
  params?: object
  /** Before its large card on the home tab opens it. */
  onCard?(): void
}

/** A deal that waits for the user. What else it holds is the line's own. */
export interface LineTask extends RequestTask {
  [field: string]: unknown
}

/** The orders of one side, as the "me" hub shows them below a header of its own. */
export interface OrdersPage {
  /** A `lazy` component. */
  List: ComponentType<{ navigation: ScreenNavigation; isEnterFromMe?: boolean }>
  /** Where one of them is searched for, unless the list has its own field for it. */
  search?: RouteLink
  /** Guests have none. */
  isForUsers?: boolean
}

interface ListScreen {
  no: number
  /** Of the tab there; a key. */
  title: string
  /** Where the user adds to the list. */
  add?: RouteLink
}

/** One page of a list, as its user has narrowed it. */
export interface ListQuestion {
  /** From 1 on. */
  pageNo: number
  pageSize: number
  keyword: string
  /** One entry for each section of the filter. */
  selection: readonly unknown[]
}

/** Most lists are asked for in one way, and `from` is what the server answers them to. Others bring a call of their own. */
type ListSource =
  | { from: Operation<'POST'>; load?: undefined }
  | { load(question: ListQuestion): Promise<Result<HomeRows<{ id: string }>>>; from?: undefined }

/** A page that stands before the lists of a line, under the same tabs. */
export interface PageBefore {
  /** Translation key. */
  title: string
  /** A `lazy` component. */
  Page: ComponentType<{ navigation: ScreenNavigation }>
  /** What the filter button does while it shows. */
  filter(): unknown
}

/** A list that the home screen leads to. */
export type HomeListKind = ListSource & {
  /** What it can be narrowed by. */
  filter(allCategories?: boolean): Promise<Result<FilterSection[]>>
  /** What a row leads to, unless that is the page of a company or of a product. */
  page?(row: { id: string; storeId?: string }): RouteLink
  /** What the button of a row does. `renew` loads the list again. */
  act?(row: { id: string }, renew: () => void): unknown
  pageBefore?: PageBefore
  /** A screen that holds nothing but lists of this line, by the number that links give it. */
  screen?: ListScreen
  /** Its filter tells the platform's own store from the others. */
  hasStore?: boolean
  /** On which side the user's orders are that have come of it: a buyer's, unless it says so. */
  side?: RoleType
}

/** By the numbers that servers give them. */
export type HomeLists = Record<number, HomeListKind | undefined>

/**
 * What a line of business tells the rest of the application about itself, in its `index.ts`. It is read at the
 * start, so nothing in it loads a screen or a store.
 */
export interface Line extends LineInChat {
  /** The two letters by which servers name it. */
  code: string
  tile: LineTile
  routes?: Record<string, ComponentType>
  permissions?: Permissions
  /** What it brings to the general request: it loads with the first screen that trades. */
  trade?: LoadLineTrade
  /** Its lists of products, companies and the like. */
  lists?: HomeLists
  orders?: { bought?: OrdersPage; sold?: OrdersPage }
  /** What the search of the home screen finds there. */
  found?: FoundKind
  /**
   * Its own place on the home screen, a `lazy` component: it keeps itself up to date, and takes no room while it has nothing to
   * show. It stays as long as the application runs, so what follows the user from the start on, such as a cart, is kept there too.
   */
  AtHome?: ComponentType
  /** What the home screen says of a deal that waits for the user, and where it leads: to its next step. */
  taskCard?(task: LineTask): TaskCard
  task?(task: LineTask): RouteLink
}
