import type { RouteLink } from '@/core/navigation/AppRoutes'

/** Of which the first page shows a few: they stand under the tabs of three pages. */
export const wholeLists = {
  cvs: ['HomeListScreenNew', { tabPageIndex: 1 }],
  agencies: ['HomeListScreenNew', { tabPageIndex: 2 }],
  courses: ['HomeListScreenNew', { tabPageIndex: 3 }],
  centres: ['HomeListScreenNew', { tabPageIndex: 3, initialPageNo: 1 }],
} satisfies Record<string, RouteLink>
