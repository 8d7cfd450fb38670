import { send, silent, withIds } from '@/core/api/calls'
import { paths } from '../endpoints'

export interface CoverageRegion {
  id: string
  regionName: string
}

export interface CoverageCountry {
  id: string
  countryName: string
  /** Three letters. */
  countryCode3d: string
}

interface CoverageEntry {
  regionId: string
  countryCode: string
  portIds: string[]
}

export const CoverageApi = {
  getHrbDataRegion: () => send<CoverageRegion[]>(paths.coverageRegions),
  /** Those with which trade is allowed. */
  getHrbDataNonsanction: (regionId: string) =>
    send<CoverageCountry[]>(withIds(paths.coverageCountries, regionId)),
  getHrbDataPortCountry: (countryCode: string) =>
    send<{ id: string; name: string }[]>(withIds(paths.coveragePortsIn, countryCode), silent),
  addCoverage: (entry: CoverageEntry) => send(paths.addPortCoverage, entry),
  /** Only some servers say which port of a coverage has which id. */
  removeCoverage: (portId: string) => send(paths.removePortCoverage, { portId }),
}
