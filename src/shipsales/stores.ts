import { observable } from 'mobx'

/** The vessel for sale that is on screen, and the sale forms that are being filled in. */
export const snpDetailObs = observable({ detail: {} as Record<string, unknown> })
export const VesselSaleStore = observable({ form: {} as Record<string, unknown> })
export const EditVesselSaleFormStore = observable({ form: {} as Record<string, unknown> })
