import { latest } from '@/common/latest'
import { send } from '@/core/api/calls'
import { isDone } from '@/core/request/ErrorCode'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { setCurrency } from './currency'

const agree = latest((currency: string) => {
  const form = { currency, deviceId: getUniqueID() }
  return send<{ currency?: string }>(paths.syncSupplyCurrency, form, { errors: false })
})

/** Agrees the display currency of this device with the shop; without an answer the user's choice holds. */
export async function syncCurrency(currency: string) {
  const answer = await agree(currency)
  if (!answer) return
  setCurrency(isDone(answer) ? answer.data?.currency || 'USD' : currency)
}
