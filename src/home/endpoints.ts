// The home screen, search and news.

export const getHomeDataNew = 'home/data'
export const getHomeMyTasksInfo = 'home/tasks'
export const activityPage = 'home/activities'
export const guideList = 'home/guides'
export const guideListNew = 'home/guides/v2'

export const homeSearch = 'search'
export const searchCount = 'search/count'
export const searchSuggest = 'search/suggestions'
export const searchHot = 'search/popular'
export const accurateMatch = 'search/exact'

export const news = 'news'
export const newsSearch2 = 'news/search'
export const newsHistory = 'news/viewed'

export const getShipSupplyProduct = 'home/ship-supply/products'
export const getShipSupplySupplier = 'home/ship-supply/suppliers'
export const getServiceMore = 'home/services'
export const getServiceProvider = 'home/services/providers'
export const getBunkeringSelling = 'home/bunkering/selling'
export const getBunkeringSupplier = 'home/bunkering/suppliers'
export const getCharteringCargo = 'home/chartering/cargoes'
export const getCharteringVessel = 'home/chartering/vessels'
