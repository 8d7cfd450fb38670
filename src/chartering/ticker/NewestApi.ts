import { send, unasked } from '@/core/api/calls'
import { paths } from '@/core/settings/ApiEndpoints'

/** A vessel that looks for a cargo. */
export interface OpenVessel {
  id: string
  sector?: string
  shipType?: string
  deadweight?: number
  openPort?: string
  openDate?: string
}

/** A cargo that looks for a vessel. */
export interface OpenCargo {
  id: string
  /** It still takes offers. */
  quotable?: boolean
  details?: { cargoName?: string; potentialLoadingPort?: string; laycan?: string }
}

/** The first page of a list of the home screen, whose number goes along. */
const NEWEST = { pageNo: 1, pageSize: 10, keyword: '', selection: [] }

export const NewestApi = {
  newestVessels: () =>
    send<{ list?: OpenVessel[] }>(paths.getCharteringVessel, { id: 7, ...NEWEST }, unasked),
  newestCargoes: () => send<{ list?: OpenCargo[] }>(paths.getCharteringCargo, { id: 6, ...NEWEST }, unasked),
}
