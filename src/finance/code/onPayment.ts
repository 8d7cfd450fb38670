import { DeviceEvents } from '@/core/events/Emitter'
import type { Cause } from '@/kit/page/useRefresh'
import { PAYMENT_SUCCESS } from './moneyAction'

/** Whoever announces a payment leads to another screen first. */
const AFTER_MS = 100

/** Balances have changed, whichever screen did it. */
export const afterPayment =
  (ms: number): Cause =>
  (run) => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const subscription = DeviceEvents.subscribe(PAYMENT_SUCCESS, () => {
      clearTimeout(timer)
      timer = setTimeout(run, ms)
    })
    return () => {
      clearTimeout(timer)
      subscription.remove()
    }
  }

export const onPayment = afterPayment(AFTER_MS)
