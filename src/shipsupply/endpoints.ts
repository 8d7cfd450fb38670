// The shop and its orders.

import { get, named, optional, post } from '@/core/settings/operations'

export const paths = named({
  getDetail: get('general', 'shop/product/{productId}'),
  newPayment: post('general', 'shop/order'),

  getRecommendationsNew: get('mall', 'product/recommendations/{productId}'),
  getShipSupplyProductDetail: post('mall', 'product/detail/ship-supply'),
  getStoreInfo: get('mall', 'store/info/{storeId}'),
  mallProductCustomSearch: post('base', 'mall/product/search'),
  productRecommend: post('base', 'mall/product/recommend'),

  // The catalogue of supplies.
  mallCategoryCategorySub: get('mall', 'mall/categories/all'),
  mallCategoryCode: post('mall', 'mall/category'),
  mallCategoryRecommend: post('mall', 'mall/categories'),
  mallCategoryspecCheckedV1: post('mall', 'mall/filters'),
  mallStoreProductList: post('mall', 'mall/products/of-the-day'),
  getBannerList: post('mall', 'mall/banners'),
  mallRecommendCategoryKeywords: get('mall', 'mall/keywords'),
  elasticSearchProductSuggest: post('mall', 'mall/suggestions'),
  syncUserSearchProduct: post('mall', 'mall/searched'),
  calculatePortsDistance: post('mall', 'mall/ports/nearest'),
  getStoreDetail: get('mall', 'store/detail/{storeId}'),
  getStorePorts: post('mall', 'store/ports/{storeId}'),
  getStoreLicense: get('mall', 'store/licences/{storeId}'),
  getStoreReviews: get('mall', 'store/reviews/{storeId}'),
  getStoreSupplySupplierSearch: post('base', 'company/entity/search'),

  // Its cart, of users and of guests.
  supplyAddToCart: post('mall', 'mall/cart/add'),
  addToGuestCart: post('mall', 'mall/guest-cart/add'),
  supplyGetCartList: post('mall', 'mall/cart/list'),
  getGuestCartList: post('mall', 'mall/guest-cart/list'),
  updateCartItemQty: post('mall', 'mall/cart/quantity'),
  updateGuestCartItemQty: post('mall', 'mall/guest-cart/quantity'),
  updateCartItemSpec: post('mall', 'mall/cart/choice'),
  updateGuestCartItemSpec: post('mall', 'mall/guest-cart/choice'),
  deleteBatchToCart: post('mall', 'mall/cart/delete'),
  deleteBatchToGuestCart: post('mall', 'mall/guest-cart/delete'),
  cartCalculationPrice: post('mall', 'mall/cart/price'),

  // Orders at its prices, and requests for prices.
  getOrderPrice: post('mall', 'mall/order/price'),
  loginStartOrder: post('mall', 'mall/order/start'),
  getSupplyOrderDetail: post('mall', 'mall/order/detail'),
  payOrder: post('mall', 'mall/order/pay'),
  confirmSupplyDelivery: post('mall', 'mall/order/received'),
  /** The order on paper. */
  supplyOrderPdf: optional(post('mall', 'mall/order/pdf')),
  matchOrderSendOrderId: post('mall', 'mall/order/mail'),
  guestStartOrder: post('mall', 'mall/guest-order/start'),
  matchEnquiryList: post('mall', 'mall/requests'),
  matchEnquiryDetail: post('mall', 'mall/request'),
  acceptQuotation: post('mall', 'mall/request/accept'),
  withdrawEnquiry: post('mall', 'mall/request/withdraw'),
  rfqEnquiryDetail: get('mall', 'mall/request/{enquiryId}'),
  getCompanyId: get('mall', 'mall/company/id'),

  // What the platform finds.
  matchListCount: post('mall', 'mall/matches/count'),
  matchOfferDetail: post('mall', 'mall/match'),
  rejectOffer: post('mall', 'mall/match/reject'),
  acceptMatchOffer: post('mall', 'mall/match/accept'),
  confirmMatchOffer: post('mall', 'mall/match/confirm'),
  invoice: post('mall', 'mall/match/invoice'),
  createOTP: post('mall', 'mall/match/pay/code'),
  otpCheck: post('mall', 'mall/match/pay/check/{otpRef}/{otpCode}'),
  salesOrderPay: post('mall', 'mall/match/pay'),
  paymentBalance: get('mall', 'mall/match/pay/balance'),
  paymentDetails: get('mall', 'mall/match/pay/bank'),
  paymentDownload: get('mall', 'mall/match/pay/bank/document'),

  // Where supplies are brought ashore.
  getAddressList: get('mall', 'mall/addresses'),
  saveAddress: post('mall', 'mall/addresses/save'),
  deleteAddress: post('mall', 'mall/addresses/delete'),

  getMyOrderList: post('general', 'supply/orders/mine'),
  orderDetailBuyer: post('general', 'supply/transaction/buyer'),
  orderDetailSeller: post('general', 'supply/transaction/seller'),
  editTransactionInfo: post('general', 'supply/transaction/edit'),
  rejectTransaction: post('general', 'supply/transaction/status'),
  confirmOrder: post('general', 'supply/transaction/confirm'),
  getFreight: post('general', 'supply/freight'),
  submitPickupInfo: post('general', 'supply/pickup'),
  submitDeliveryInfo: post('general', 'supply/delivery'),
  matchQuotationSend: post('mall', 'supply/match/quotation'),

  // The cards that chats show of an order and a request.
  supplyOrderTemplateMessage: get('base', 'chat/cards/supply-order'),
  supplyRFQTemplateMessage: get('base', 'chat/cards/supply-rfq'),
})
