import { DeviceEvents } from '@/core/events/Emitter'
import type { Cause } from '@/kit/page/useRefresh'
import { PAYMENT_SUCCESS } from './moneyAction'

/** Whoever announces a payment leads to another screen first. */
const AFTER_MS = 100

/** Balances have changed, whichever screen did it. */
export const onPayment: Cause = (run) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  const subscription = DeviceEvents.subscribe(PAYMENT_SUCCESS, () => {
    clearTimeout(timer)
    timer = setTimeout(run, AFTER_MS)
  })
  return () => {
    clearTimeout(timer)
    subscription.remove()
  }
}
