import { unseen } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { serverApi } from '@/core/request/serverApi'
import { CHARTERING_URL } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'

export const chartering = serverApi(CHARTERING_URL)

export interface PageQuery {
  pageNo: number
  pageSize: number
}

/** Guests have their cargoes and vessels by their phone: it goes along with users too. */
export const withDevice = <Query extends object>(query: Query) => ({ ...query, deviceId: getUniqueID() })

/** One record, which may have been posted by a guest. */
export const getOwn = <Data>(path: string) =>
  afterClaim(() => chartering.get<Data>(path, { ...unseen, parameters: withDevice({}) }))
