// Ports, countries and vessels, and the market tools. Where a path ends in "/", an id or a kind follows directly.

export const countryCode = 'countries/calling-codes'
export const countryCodeNew = 'countries/calling-codes/v2'
export const getNationalityList = 'countries'
export const nationalityList = 'countries/nationalities'
export const getCountryByRegion = 'regions/countries'
export const getPortByRegionCountry = 'regions/ports'
export const searchPortGql = 'ports/search'
export const searchPortSimple = 'ports/by-name'
export const portsForKey = 'ports/suggestions'
export const searchPortRFQ = 'ports/rfq'
export const getTerminalList = 'ports/terminals'
export const locationPort = 'ports/location'
export const vesselSearchGql = 'vessels/search'
export const vesselDetail = 'vessels/detail'

export const getBDI = 'market/dry-index'
export const getBTI = 'market/tanker-index'
export const apiPortV2Calculate = 'tools/port-cost'
export const createEnquiry = 'tools/valuation/enquiry'
export const msitype = 'tools/valuation/vessel-types'
export const msiField = 'tools/valuation/form'
export const valuationWithMSI = 'tools/valuation/msi'
export const valuatorSearch = 'tools/valuation/vessels'
export const allField = 'tools/valuation/fields/'
export const valuation = 'tools/valuation/value/'
export const searchPort = 'tools/distance/ports'
export const ds_distance = 'tools/distance'
export const tce_bunker_price = 'tools/tce/bunker-prices'
export const tce_data = 'tools/tce'
export const portFind = 'tools/ports'
export const terminal = 'tools/terminals/'
export const berth = 'tools/berths/'
export const agency = 'tools/port-agents'
export const vesselFind = 'vessel/find'
export const vesselFindByPhrase = 'tools/vessels'
export const vesselDetailGql = 'hrbdata/vessel'

/** The paths that the tools' own request layer reads by name. */
export const toolsPaths = {
  codes: 'tools/crew/codes',
  calculateFullCrew: 'tools/crew/full',
  calculateMixedCrew: 'tools/crew/mixed',
  country: 'tools/port-cost/countries',
  portList: 'tools/port-cost/ports',
  field: 'tools/port-cost/fields',
  calculate: 'tools/port-cost/calculate',
  enquiry: 'tools/port-cost/enquiry',
  allCurrencies: 'tools/currencies',
  getCurrencyByCountryCode: 'tools/currencies/country',
  searchVessel: 'tools/port-cost/vessels',
}
