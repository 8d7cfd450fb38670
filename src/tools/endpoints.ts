// The market tools.

import { get, named, post } from '@/core/settings/operations'

export const paths = named({
  getBDI: post('general', 'market/dry-index'),
  getBTI: post('general', 'market/tanker-index'),
  createEnquiry: post('base', 'tools/valuation/enquiry'),
  msitype: get('base', 'tools/valuation/vessel-types'),
  msiField: get('general', 'tools/valuation/form'),
  valuationWithMSI: post('general', 'tools/valuation/msi'),
  valuation: post('base', 'tools/valuation/value/{subtype}'),
  ds_distance: post('base', 'tools/distance'),
  tce_bunker_price: get('base', 'tools/tce/bunker-prices'),
  tce_data: post('base', 'tools/tce'),

  // The calculators of crew and port costs.
  codes: get('base', 'tools/crew/codes'),
  calculateFullCrew: post('base', 'tools/crew/full'),
  calculateMixedCrew: post('base', 'tools/crew/mixed'),
  country: get('base', 'tools/port-cost/countries'),
  portList: get('base', 'tools/port-cost/ports/{countryCode}'),
  field: get('base', 'tools/port-cost/fields/{country}/{port}'),
  calculate: post('base', 'tools/port-cost/calculate'),
  enquiry: post('base', 'tools/port-cost/enquiry'),
  searchVessel: post('base', 'tools/port-cost/vessels'),
  allCurrencies: get('base', 'tools/currencies'),

  // Nothing asks for these yet.
  searchPort: post('base', 'tools/ports/search'),
  valuatorSearch: post('base', 'tools/valuation/vessels'),
  allField: get('base', 'tools/valuation/fields/'),
  vesselFind: post('vessels', 'tools/vessels/find'),
  vesselFindByPhrase: post('base', 'tools/vessels/by-phrase'),
  portFind: post('base', 'tools/ports/find'),
  terminal: get('base', 'tools/terminals/'),
  berth: get('base', 'tools/berths/'),
  agency: post('base', 'tools/agencies'),
  getCurrencyByCountryCode: get('base', 'tools/currencies/country/{countryCode}'),
})
