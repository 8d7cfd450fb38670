import { AnalyticsModuleName } from '@/core/analytics/analytics'

/** Where the buttons over the map are counted. */
export const tap = {
  screenClass: 'MatchedVesselsScreen',
  moduleName: AnalyticsModuleName.CHARTERING,
} as const
