import { observable } from 'mobx'

/** The cash accounts' currency exchange. */
export const cashExchangeObservable = observable({ from: 'USD', to: 'CNY' })
