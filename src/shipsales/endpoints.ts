// What a user has written of a vessel to sell, or of one to buy.

import { get, named, post, put } from '@/core/settings/operations'

export const paths = named({
  getSNPSellDetail: get('general', 'ship-sales/sale/{id}'),
  getSNPPurchaseDetail: get('general', 'ship-sales/purchase/{id}'),
  getSellList: post('general', 'ship-sales/sales/mine'),
  getPurchaseList: post('general', 'ship-sales/purchases/mine'),
  addSale: post('general', 'ship-sales/sale/save'),
  addPurchase: post('general', 'ship-sales/purchase/save'),
  snpWithDraw: post('general', 'ship-sales/sale/withdraw'),
  snpWithDrawPurchase: post('general', 'ship-sales/purchase/withdraw'),
  snpContactPerson: post('general', 'ship-sales/contact'),
  vesselTypeList: post('general', 'ship-sales/vessel-types'),
  getSNPDetail: get('general', 'ship-sales/detail/{id}'),
  getSNPDataForType: get('general', 'ship-sales/data/{type}'),

  // Their market.

  getBanner: get('general', 'ship-sales/market/banner'),
  queryDiscountList: post('general', 'ship-sales/market/reduced'),
  getLatestVesselList: post('general', 'ship-sales/market/latest'),
  recommendVesselList: post('general', 'ship-sales/market/recommended'),
  findConditionsVessel: post('general', 'ship-sales/market/vessels'),
  searchHistorySale: post('general', 'ship-sales/market/sold'),
  myEnquirylistFavorites: post('general', 'ship-sales/favourites'),
  addOrCancelFavouriteEnquiryForm: post('general', 'ship-sales/favourites/mark'),
  isFavourite: post('general', 'ship-sales/favourites/is-marked'),
  viewHistoryList: post('general', 'ship-sales/viewed'),
  recommendService: post('general', 'ship-sales/favourites/service'),
  acceptRecommendedService: put('general', 'ship-sales/favourites/service'),

  // The page of a vessel, and what buyers ask for.

  addVesselView: post('general', 'ship-sales/vessel-page/view'),
  getVesselDetail: get('general', 'ship-sales/vessel-page/detail/{id}'),
  querySimilarSale: get('general', 'ship-sales/vessel-page/similar/{id}'),
  getDownloadVesselPdf: get('general', 'ship-sales/vessel-page/pdf/{id}'),
  addEnquiry: post('general', 'ship-sales/enquiries/send'),
  getMyEnquiryList: post('general', 'ship-sales/enquiries/mine'),
  getEnquiryDetail: post('general', 'ship-sales/enquiries/detail'),

  // Who sells a vessel.

  getSNPLabels: get('general', 'ship-sales/sell/photo-labels/{group}'),
  addVessel: post('general', 'ship-sales/sell/post'),
  getVesselList: post('general', 'ship-sales/sell/mine'),
  vesselDetailNew: get('general', 'ship-sales/sell/form/{id}'),
  withdrawSellForm: post('general', 'ship-sales/sell/withdraw'),
  repostSellForm: post('general', 'ship-sales/sell/repost'),
  transactionList: get('general', 'ship-sales/sell/sold-lately'),
  platformVesselCount: get('general', 'ship-sales/sell/counts'),
})
