import { searchModules } from '@/core/settings/codes'

/** What a hit belongs to, as the search service names it. */
export const SearchTypes = {
  ...searchModules,
  /** A tool of the application. */
  custom: 'Custom',
} as const
