import { readAs, send, unasked } from '@/core/api/calls'
import { type ListedRows, rowsIn } from '@/core/api/lists'
import { paths } from '@/core/settings/ApiEndpoints'
import type { ListedRow } from '../listedRow'

/** A vessel that looks for a cargo. */
export interface OpenVessel extends ListedRow {
  sector?: string
  shipType?: string
  deadweight?: number
  openPort?: string
  openDate?: string
}

/** A cargo that looks for a vessel. */
export interface OpenCargo extends ListedRow {
  /** It still takes offers. */
  quotable?: boolean
  details?: { cargoName?: string; potentialLoadingPort?: string; laycan?: string }
}

/** The first page of a list of the home screen, whose number goes along. */
const NEWEST = { pageNo: 1, pageSize: 10, keyword: '', selection: [] }

export const NewestApi = {
  newestVessels: () =>
    readAs(
      send<ListedRows<OpenVessel>>(paths.getCharteringVessel, { id: 7, ...NEWEST }, unasked),
      rowsIn<OpenVessel>,
    ),
  newestCargoes: () =>
    readAs(
      send<ListedRows<OpenCargo>>(paths.getCharteringCargo, { id: 6, ...NEWEST }, unasked),
      rowsIn<OpenCargo>,
    ),
}
