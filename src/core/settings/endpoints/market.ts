// Bunker and crude-oil prices, and what a dollar is worth.

import { get, named, post } from '@/core/settings/operations'

export const market = named({
  /** Within 200 nautical miles. */
  portDistanceRangePrice: get('bunker', 'prices/nearby/{portId}/200'),
  selectPopularPortsPrices: post('base', 'bunker/bunkerPrices/selectPopularPortsPrices'),
  selectPortGradesPrices: post('base', 'bunker/bunkerPrices/selectPortGradesPrices'),
  selectGradePortsPrices: post('base', 'bunker/bunkerPrices/selectGradePortsPrices'),
  selectOilIndexHistoricalData: post('base', 'bunker/oilIndex/selectHistoricalData'),
  newsOilIndex: get('base', 'news/newsOilIndex'),
  currenciesSGP: get('business', 'port-agency/singapore-dollar'),
})
