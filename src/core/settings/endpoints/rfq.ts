// Requests, quotations, logistics and timelines that the businesses share.

import { get, movesWith, named, post, put, remove } from '@/core/settings/operations'

export const rfq = named({
  RFQ: get('general', 'rfq/detail'),
  createRFQ: post('general', 'rfq/create'),
  modifyRFQ: post('general', 'rfq/modify'),
  rfqQuotations: get('general', 'rfq/quotations'),
  showInterest: put('general', 'rfq/interest'),
  supplyInfo: get('general', 'rfq/supply'),
  getSupRFQ: post('general', 'rfq/suppliers'),
  getPreSupRFQ: post('general', 'rfq/suppliers/preferred'),
  vessel4Sale: post('general', 'rfq/vessel-for-sale'),
  vesselPurchase: post('general', 'rfq/vessel-wanted'),
  /** What a device sent as a guest becomes the user's. */
  belongTo: post('base', 'rfq/belong-to'),
  /** The same for marine services. */
  marineServiceBelongTo: post('general', 'marine-services/belong-to'),
  /** The same for supplies. */
  generalizeOrder: post('mall', 'mall/guest-order/claim'),

  quotation: get('general', 'quotation/detail'),
  quotationEditInfo: get('general', 'quotation/edit-info'),
  createQuotation: post('general', 'quotation/create'),
  acceptOffer: put('general', 'quotation/accept'),
  sendOffer: post('general', 'quotation/charter-offer'),
  editSendOffer: post('general', 'quotation/charter-offer/edit'),

  cargoOpenList: get('general', 'chartering/open-cargoes'),

  orderList: get('general', 'order/list'),
  orderBasicInfo: get('general', 'order/basics'),
  orderBasicInfoByRfq: get('general', 'order/basics/rfq'),
  orderDeliveryStatus: get('general', 'order/delivery-status'),
  confirmDelivery: put('general', 'order/delivery-status/confirm'),
  timeline: get('general', 'order/timeline'),
  sendTimeline: movesWith('timeline', post('general', 'order/timeline')),
  deleteTimeline: remove('general', 'order/timeline/entry'),

  getLogisticsByQuotationId: get('general', 'logistics/quotation'),
  getLogisticsByLogisticsId: get('general', 'logistics/detail'),
  getLogisticsByRfqIdQtnId: post('general', 'logistics/rfq-quotation'),
  putLogisticsBylogisticsId: post('general', 'logistics/update'),
  pickupRequest: post('general', 'logistics/pickup'),
  postDeliveryDetails: post('general', 'logistics/delivery-details/add'),
  getDeliveryDetailsByQuotationId: get('general', 'logistics/delivery-details'),
})
