import { send, unseen } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { getUniqueID } from '@/core/settings/deviceId'
import type { Operation } from '@/core/settings/operations'

export interface PageQuery {
  pageNo: number
  pageSize: number
}

/** Guests have their cargoes and vessels by their phone: it goes along with users too. */
export const withDevice = <Query extends object>(query: Query) => ({ ...query, deviceId: getUniqueID() })

/** One record, which may have been posted by a guest. */
export const getOwn = <Data>(from: Operation<'GET'>) =>
  afterClaim(() => send<Data>(from, { ...unseen, parameters: withDevice({}) }))
