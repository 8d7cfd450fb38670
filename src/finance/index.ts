import { patiently } from '@/common/patiently'

export { PAYMENT_TYPE } from './accounts/menus'
export { cashExchangeObservable } from './exchange/cashExchangeObservable'
export { getPayMethod } from './payment/PaymentType'

const loadLine = patiently(() => import('./line/LedraStore'))

/** Opens the company's credit line, or the way to one. */
export const routeCredit = async () => (await loadLine()).LedraStore.routeCredit()
