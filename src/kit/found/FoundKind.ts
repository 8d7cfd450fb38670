import type { ComponentType, ReactElement } from 'react'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { FoundRow } from './FoundRow'

export interface FoundRowProps {
  row: FoundRow
  /** Which module it is of. */
  tag: ReactElement
  onPress(): void
}

/** What a hit of the home screen's search says, and where it leads. */
export interface FoundKind {
  /** One of `SearchTypes`. */
  module: string
  page?(row: FoundRow, id: string): RouteLink | undefined
  /** Whoever sells it learns for which keyword it was opened. */
  report?(id: string, keyword: string): unknown
  /** What stands below its name: its category and its company, unless it says so. */
  lines?(row: FoundRow): string[]
  /** It can be found by its category, which is then the headline. */
  hasCategories?: boolean
  /** Among hits of all kinds, a few of these get a heading, which leads to the others. */
  hasHeading?: boolean
  /** Of a vessel. */
  hasFlag?(row: FoundRow): boolean
  /** Beside its name. */
  mark?(row: FoundRow): { text: string; color: string } | undefined
  /** What else it shows: a `lazy` component. */
  Below?: ComponentType<{ row: FoundRow }>
  /** In place of the usual row: a `lazy` component. */
  Row?: ComponentType<FoundRowProps>
}
