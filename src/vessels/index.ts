import { observable } from 'mobx'

/** What was looked for on the map of vessels and ports. */
export const mapStore = observable({ keyword: '' })
