/*
 * Tells the search which screen a found marine service row opens, and registers that rule under
 * the module's search type.
 */
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { FoundKind } from '@/kit/found/FoundKind'
import type { FoundRow } from '@/kit/found/FoundRow'
import { SearchTypes } from '@/kit/found/searchTypes'
import { SERVICE_TYPE } from './orders/kinds'
import { formOf } from './service/openService'

/**
 * The first match wins: a 'details' row opens its product whatever its service code, and a service
 * with a form of its own never reaches the general 'RequestForm'. A row that fits nothing gives
 * undefined.
 */
function page({ tag, serviceCode = '', dataId2: itemId }: FoundRow, id: string): RouteLink | undefined {
  if (tag === 'details') return ['MarineProductDetailScreenNew', { id }]
  if (serviceCode === SERVICE_TYPE.CUSTOMISED_SERVICES) return ['CustomServiceSupport']
  const form = formOf(serviceCode)
  if (form) return form
  if (tag === 'standard_service') return ['TankCleaningSupport']
  return tag === 'service' ? ['RequestForm', { serviceCode, itemId }] : undefined
}

export const found: FoundKind = { module: SearchTypes.marineService, page, hasCategories: true }
