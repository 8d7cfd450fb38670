import type { ComponentType } from 'react'
import type { LineInChat } from '@/chat'
import type { PictureSource } from '@/components/look/Picture'
import type { RouteFor, RouteLink } from '@/core/navigation/AppRoutes'
import type { Permissions } from '@/core/roles/permissions'
import type { RequestTask } from './orders/taskLinks'

/** The way into a line of business, on the home and on the service tab. */
interface LineTile {
  /** Translation key. */
  title: string
  icon: PictureSource
  route: RouteFor
  params?: object
}

/** A deal that waits for the user. What else it holds is the line's own. */
export interface LineTask extends RequestTask {
  [field: string]: unknown
}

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
  /** Where a task of the home screen leads: to its next step. */
  task?(task: LineTask): RouteLink
}
