// Bunker and crude-oil prices.

/** The port and the distance follow. */
export const portDistanceRangePrice = 'bunker/prices/nearby'
export const selectPopularPortsPrices = 'bunker/bunkerPrices/selectPopularPortsPrices'
export const selectPortGradesPrices = 'bunker/bunkerPrices/selectPortGradesPrices'
export const selectGradePortsPrices = 'bunker/bunkerPrices/selectGradePortsPrices'
export const selectOilIndexHistoricalData = 'bunker/oilIndex/selectHistoricalData'
export const newsOilIndex = 'news/newsOilIndex'
