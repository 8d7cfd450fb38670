// Vessels for sale and vessels wanted.

export const getSNPDataForType = 'ship-sales/list'
export const getSNPDetail = 'ship-sales/vessel'
export const getSNPSellDetail = 'ship-sales/sale'
export const getSNPPurchaseDetail = 'ship-sales/purchase'
export const getSellList = 'ship-sales/sales/mine'
export const getPurchaseList = 'ship-sales/purchases/mine'
export const addSale = 'ship-sales/sale/save'
export const addPurchase = 'ship-sales/purchase/save'
export const snpWithDraw = 'ship-sales/sale/withdraw'
export const snpWithDrawPurchase = 'ship-sales/purchase/withdraw'
export const snpContactPerson = 'ship-sales/contact'
export const vesselTypeList = 'ship-sales/vessel-types'

// Their market.

export const getBanner = 'ship-sales/market/banner'
export const queryDiscountList = 'ship-sales/market/reduced'
export const getLatestVesselList = 'ship-sales/market/latest'
export const recommendVesselList = 'ship-sales/market/recommended'
export const findConditionsVessel = 'ship-sales/market/vessels'
export const searchHistorySale = 'ship-sales/market/sold'
export const myEnquirylistFavorites = 'ship-sales/favourites'
export const addOrCancelFavouriteEnquiryForm = 'ship-sales/favourites/mark'
export const viewHistoryList = 'ship-sales/viewed'
export const recommendService = 'ship-sales/favourites/service'
