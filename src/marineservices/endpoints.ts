// The catalogue of services.

import { get, named, post } from '@/core/settings/operations'

export const paths = named({
  msRecommend: post('mall', 'marine-services/recommended'),
  getRecommendedServicesData: post('mall', 'marine-services/recommended-list'),
  getBusiness: post('mall', 'marine-services/categories'),
  getMaineServicesRecentPort: get('mall', 'marine-services/recent-port'),
  msByCodes: post('mall', 'marine-services/by-codes'),
  getMaineServicesDetails: post('mall', 'marine-services/details'),
  getMaineServicesList: post('mall', 'marine-services/list'),
  getServices: post('mall', 'marine-services/items'),
  getServicesInfo: post('mall', 'marine-services/by-kind'),

  // The cart of a user; a guest's is on the phone.
  getMarineServiceCartList: get('mall', 'marine-services/cart/list'),
  addToMarineServiceCart: post('mall', 'marine-services/cart/add'),
  updateMarineServiceCart: post('mall', 'marine-services/cart/update'),
  emptyMarineServiceCartList: post('mall', 'marine-services/cart/empty'),

  // Requests, quotations and orders are one record.
  creacteRfq: post('general', 'marine-services/request/create'),
  updateRfq: post('general', 'marine-services/request/update'),
  cashAmount: get('general', 'marine-services/cash/amounts'),
  createPanamaOrder: post('general', 'marine-services/endorsement/send'),
  getMSCancalOrder: post('general', 'marine-services/request/cancel'),
  getOrderList: post('general', 'marine-services/orders'),
  getOrderDetailNew: post('general', 'marine-services/order'),
  getOrderDetail: post('general', 'marine-services/first-order'),
  acceptV3: post('general', 'marine-services/quotation/accept'),
  accept: post('general', 'marine-services/first-quotation/accept'),
  confirmCompleted: post('general', 'marine-services/order/confirm'),
  getOrderReview: post('general', 'marine-services/order/review'),
  /** Of the first generation. */
  submitRemark: post('general', 'marine-services/first-order/review'),
})
