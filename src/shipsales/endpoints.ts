// What a user has written of a vessel to sell, or of one to buy.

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
export const isFavourite = 'ship-sales/favourites/is-marked'
export const viewHistoryList = 'ship-sales/viewed'
export const recommendService = 'ship-sales/favourites/service'

// The page of a vessel, and what buyers ask for.

export const addVesselView = 'ship-sales/vessel-page/view'
export const getVesselDetail = 'ship-sales/vessel-page/detail'
export const querySimilarSale = 'ship-sales/vessel-page/similar'
export const getDefaultData = 'ship-sales/vessel-page/settings'
export const getDownloadVesselPdf = 'ship-sales/vessel-page/pdf'
export const addEnquiry = 'ship-sales/enquiries/send'
export const getMyEnquiryList = 'ship-sales/enquiries/mine'
export const getEnquiryDetail = 'ship-sales/enquiries/detail'

// Who sells a vessel.

export const getSNPLabels = 'ship-sales/sell/photo-labels'
export const addVessel = 'ship-sales/sell/post'
export const getVesselList = 'ship-sales/sell/mine'
export const vesselDetailNew = 'ship-sales/sell/form'
export const withdrawSellForm = 'ship-sales/sell/withdraw'
export const repostSellForm = 'ship-sales/sell/repost'
export const transactionList = 'ship-sales/sell/sold-lately'
export const platformVesselCount = 'ship-sales/sell/counts'
