import { observable } from 'mobx'

/** Bunker prices by port. */
export const bunkeringPricesStore = observable({ ports: [] as object[] })
