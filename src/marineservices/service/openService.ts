/*
 * Leads from a service to the form for its code, or to its product page by `id` where `formOf`
 * finds none.
 */
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { SERVICE_TYPE, serviceCodeData } from '../orders/kinds'
import type { ServiceSummary } from '../records'

/** Where a service is asked for that has a form in place of a page. */
export function formOf(serviceCode: string): RouteLink | undefined {
  // The first match wins, so these two codes get their own forms even if `serviceCodeData` holds
  // them too.
  if (serviceCode === SERVICE_TYPE.HELICOPTER) return ['HeliServiceSupportForm']
  if (serviceCode === SERVICE_TYPE.TANK_CLEANING) return ['TankCleaningSupport']
  if (serviceCodeData.includes(serviceCode)) return ['EmergencyForm', { serviceCode }]
  return undefined
}

export const openService = ({ id, serviceCode }: Pick<ServiceSummary, 'id' | 'serviceCode'>) =>
  NavigationService.open(formOf(serviceCode) ?? ['MarineProductDetailScreenNew', { id }])
