// Bunker prices and ports, enquiries and offers.

import { get, named, post, put } from '@/core/settings/operations'

export const paths = named({
  selectAllPricesByPage: post('bunker', 'prices/page'),
  selectAllPricesByPort: post('bunker', 'prices/port'),
  selectPortGradesLatestPrices: post('bunker', 'prices/latest'),
  selectAllGrade: post('bunker', 'grades'),

  buyOrders: post('base', 'bunkering/orders/buy'),
  closeOrder: put('base', 'bunkering/orders/close/{quotationId}'),
  visitorQueryPage: post('base', 'bunkering/visitor/enquiries'),
  bunkerRfqDetails: get('base', 'bunkering/rfq/{rfqId}'),
  bunkerSupplierOfferDetail: post('business', 'bunkering/offer'),
  makeOfferSend: post('base', 'bunkering/offer/send'),
  requoteOffer: post('base', 'bunkering/offer/requote'),
  updateOfferDetail: post('base', 'bunkering/offer/update'),
  getAcknowledgedTime: get('base', 'bunkering/acknowledged-time'),
  marineServiceOrderDetails: get('base', 'marine-services/order'),

  sendOrUpdateBunkeringEnquiry: post('base', 'bunkering/enquiry'),
  createVisitorRFQ: post('base', 'bunkering/visitor/enquiry'),
  visitorModifyRFQ: post('base', 'bunkering/visitor/enquiry/modify'),
  getOrderDetails: get('base', 'bunkering/enquiry/details/{enquiryId}'),
  getGuestOrderDetails: get('base', 'bunkering/visitor/enquiry/details/{enquiryId}'),
  getSupRFQV2: post('base', 'bunkering/suppliers'),
  getOfferList: get('base', 'bunkering/offers/list/{enquiryId}'),
  getSupplierOffers: get('base', 'bunkering/offers/{enquiryId}/simple'),
  getVistorSupplierOffers: get('base', 'bunkering/visitor/offers/{enquiryId}/simple'),
  getSupplierOfferDetails: post('base', 'bunkering/offer/details'),
  updateContact: post('base', 'bunkering/enquiry/contact'),
  acceptSupplierOfferDetails: post('base', 'bunkering/offer/accept'),
  getBunkerOrderInfo: get('base', 'bunkering/order/times'),
})
