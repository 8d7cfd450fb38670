import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { FoundKind } from '@/kit/found/FoundKind'
import type { FoundRow } from '@/kit/found/FoundRow'
import { SearchTypes } from '@/kit/found/searchTypes'

/** Those with a form of their own. */
const FORMS: Record<string, RouteLink | undefined> = {
  '2-HSS': ['HeliServiceSupportForm'],
  '2-D': ['TankCleaningSupport'],
  '3-CS': ['CustomServiceSupport'],
}

function page({ tag, serviceCode = '' }: FoundRow, id: string): RouteLink | undefined {
  if (tag === 'details') return ['MarineProductDetailScreenNew', { id }]
  if (FORMS[serviceCode]) return FORMS[serviceCode]
  if (serviceCode.startsWith('1-')) return ['EmergencyForm', { serviceCode }]
  return tag === 'service' ? ['RequestForm', { serviceCode }] : undefined
}

export const found: FoundKind = { module: SearchTypes.marineService, page, hasCategories: true }
