/*
 * Finds the served port of the first of a user's listed requests that names one, or undefined if
 * there is none or it is not served.
 */
import { dealsOf } from '../../market/deals'
import type { User } from '../../records/users'
import { portsServed } from '../catalogue/services'
import type { Wanted } from './records'

/** Where a user has last had something done. */
export function lastPortOf({ id }: User) {
  const last = dealsOf<Wanted>('marineservices.request').find(
    ({ buyer, details }) => buyer?.userId === id && details.orderInfo.portId,
  )
  return portsServed.find(({ portId }) => portId === last?.details.orderInfo.portId)
}
