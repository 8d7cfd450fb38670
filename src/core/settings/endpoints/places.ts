// Countries, ports and vessels that every business looks up.

import { get, named, post } from '@/core/settings/operations'

export const places = named({
  countryCode: get('base', 'countries/calling-codes'),
  countryCodeNew: post('base', 'countries/calling-codes/v2'),
  getNationalityList: get('general', 'countries'),
  nationalityList: get('general', 'countries/nationalities'),
  getCountryByRegion: get('general', 'regions/countries'),
  getPortByRegionCountry: get('general', 'regions/ports'),
  searchPortGql: post('general', 'ports/search'),
  searchPortSimple: get('general', 'ports/by-name'),
  portsForKey: get('general', 'ports/suggestions'),
  searchPortRFQ: get('general', 'ports/rfq'),
  getTerminalList: get('general', 'ports/terminals'),
  locationPort: post('mall', 'ports/location'),
  soPort: post('base', 'chartering/ports'),
  getCommonSearchPorts: post('base', 'ports/common-search'),
  getAllPorts: get('bunker', 'ports'),
  getAllPopularPorts: get('bunker', 'ports/popular'),
  portDistance: post('base', 'distance/v1/calc'),
  apiPortV2Calculate: post('base', 'tools/port-cost'),
  vesselSearchGql: post('general', 'vessels/search'),
  vesselDetailForMmsi: get('general', 'vessels/detail'),
  getVesselByName: get('mall', 'vessels/by-name'),
  vesselSearch: get('root', 'vessels/search'),
  /** The user's own, at the chartering services. */
  fleetAppSample: post('chartering', 'fleet/page'),
  getMyFleet: post('chartering', 'fleet/to-sell'),
})
