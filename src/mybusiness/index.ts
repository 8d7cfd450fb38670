import { observable } from 'mobx'

export { BizbarIcon } from './BizbarIcon'
export * from './toolEntries'

/** The item whose detail page is open. */
export const productDetailObs = observable({ detail: {} as Record<string, unknown> })
