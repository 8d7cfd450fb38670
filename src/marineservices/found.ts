import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { FoundKind } from '@/kit/found/FoundKind'
import type { FoundRow } from '@/kit/found/FoundRow'
import { categoryOf } from '@/kit/found/inLanguage'
import { SearchTypes } from '@/kit/found/searchTypes'

const HELICOPTERS = '2-HSS'

function page(row: FoundRow, id: string): RouteLink | undefined {
  const { tag, serviceCode } = row
  if (tag === 'details') return ['MarineProductDetailScreenNew', { item: { ...row, id } }]
  if (tag === 'service') return ['RequestForm', { service: { serviceName: categoryOf(row), ...row } }]
  if (tag === 'standard_service')
    return [serviceCode === HELICOPTERS ? 'HeliServiceSupportForm' : 'TankCleaningSupport']
}

export const found: FoundKind = { module: SearchTypes.marineService, page, hasCategories: true }
