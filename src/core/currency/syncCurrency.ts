import { latest } from '@/common/latest'
import { shopApi } from '@/core/api/shop'
import { ErrorCode } from '@/core/request/ErrorCode'
import { getUniqueID } from '@/core/settings/deviceId'
import { setCurrency } from './currency'

const agree = latest(shopApi.syncSupplyCurrency)

/** Agrees the display currency of this device with the shop; without an answer the user's choice holds. */
export async function syncCurrency(currency: string) {
  const answer = await agree({ currency, deviceId: getUniqueID() })
  if (!answer) return
  setCurrency(answer.errorCode === ErrorCode.SUCCESS ? answer.data?.currency || 'USD' : currency)
}
