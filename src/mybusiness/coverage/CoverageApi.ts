import { business, pathOf, silent } from '@/core/api/calls'
import * as paths from '../endpoints'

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
  getHrbDataRegion: () => business.get<CoverageRegion[]>(paths.coverageRegions),
  /** Those with which trade is allowed. */
  getHrbDataNonsanction: (regionId: string) =>
    business.get<CoverageCountry[]>(pathOf(paths.coverageCountries, regionId)),
  getHrbDataPortCountry: (countryCode: string) =>
    business.get<{ id: string; name: string }[]>(pathOf(paths.coveragePortsIn, countryCode), silent),
  addCoverage: (entry: CoverageEntry) => business.post(paths.addPortCoverage, entry),
  removeCoverage: (portId: string) => business.post(paths.removePortCoverage, { portId }),
}
