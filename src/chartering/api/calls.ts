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
