import { observable } from 'mobx'

export { getPayMethod } from './payment/PaymentType'

/** The cash accounts' currency exchange. */
export const cashExchangeObservable = observable({ from: 'USD', to: 'CNY' })
