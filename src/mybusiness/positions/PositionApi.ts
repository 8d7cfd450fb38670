import { send, unseen, withIds } from '@/core/api/calls'
import { paths } from '../endpoints'

/** Where and when a ship of the company is free. */
export interface OpenPosition {
  id: string
  nameOfShip?: string
  /** Of her flag. */
  countryCode?: string
  shipType?: string
  openDate?: string | number
  openPort?: string
  openPortId?: string
  /** The value or the label of a `PortStatus`. */
  status?: string | number
  /** 0 where searches do not find it. */
  isSearchable?: string | number
}

export interface WrittenPosition {
  id: string
  nameOfShip: string
  status: string
  /** As "05 Mar 2036". */
  openDate: string
  openPort: string
  openPortId?: string
  isSearchable: '0' | '1'
}

export interface CompanyShip {
  nameOfShip?: string
  shipType?: string
  imo?: string
  mmsi?: string
  countryCode?: string
  /** The same flag as radio stations write it. */
  flagCode?: string
}

export const PositionApi = {
  getOpenPositionList: (companyId: string) =>
    send<OpenPosition[]>(withIds(paths.getOpenPositionList, companyId), unseen),
  updateOpenPosition: (position: WrittenPosition) => send(paths.updateOpenPosition, position),
  getCompanyFleetList: (companyId: string) =>
    send<CompanyShip[]>(withIds(paths.getCompanyFleetList, companyId), unseen),
}
