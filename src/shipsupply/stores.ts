import { observable } from 'mobx'

/** The products of the shop's home page. */
export const homeListObs = observable({ keyword: '', products: [] as object[] })

/** The premium-match request that is being filled in. */
export const premiumMatchScreenStore = observable({ form: {} as Record<string, unknown> })
