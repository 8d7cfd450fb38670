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
  getCurrencyByCountryCode: get('base', 'tools/currencies/country/{countryCode}'),
})
