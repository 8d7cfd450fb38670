import { SortOrder } from '@/kit/lists/SortOrder'

const UPDATED = ['CH_list_Last_Updated', 'lastUpdated'] as const

export const cargoOrder = () => new SortOrder([['CH_list_laycan', 'laycan'], UPDATED])
export const vesselOrder = () => new SortOrder([['CH_list_openDate', 'openDate'], UPDATED])
/** Cargoes by their laycan, vessels by their open date. */
export const mixedOrder = () => new SortOrder([['CH_list_laycan_and_openDate', 'laycan/openDate'], UPDATED])
