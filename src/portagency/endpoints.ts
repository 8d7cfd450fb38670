// Port agency requests, quotations and final accounts.

import { get, movesWith, named, post, put } from '@/core/settings/operations'

/**
 * Each entry gives the method, the service and the path of an operation. Braces mark a value that
 * belongs in the address: rfqId for a request, quotationId for an account. requestPayment has its
 * quotationId in the query, the others in the path. Estimates (pda) and final accounts (fda) have
 * matching entries to create, update and download, but accepting exists only for the first and
 * revising only for the second. A renamed key has to be renamed wherever it is called.
 */
export const paths = named({
  buyOrdersV2: post('base', 'port-agency/orders/buy'),
  visitorSOList: post('base', 'port-agency/visitor/orders'),
  offerList: get('base', 'port-agency/offers/{rfqId}'),
  portAgencies: get('business', 'port-agency/agencies'),
  portAgencyServices: post('business', 'port-agency/husbandry'),
  createPortAgencyRFQ: post('business', 'port-agency/request/create'),
  rfqModify: post('business', 'port-agency/request/modify'),
  rfqComplete: put('business', 'port-agency/request/complete'),
  paReqDetails: get('business', 'port-agency/request/{rfqId}'),
  paServiceList: get('business', 'port-agency/services/{rfqId}'),
  paPaytmentDetails: get('business', 'port-agency/payment/{quotationId}'),
  requestPayment: put('business', 'port-agency/request-payment?quotationId={quotationId}'),
  paQuotationDetails: post('business', 'port-agency/pda/detail'),
  paQuotationCreate: post('business', 'port-agency/pda/create'),
  paQuotationUpdate: post('business', 'port-agency/pda/update'),
  padAccept: post('business', 'port-agency/pda/accept'),
  downloadPdaQuotation: get('business', 'port-agency/pda/document/{quotationId}'),
  fdaQuotationCreate: post('business', 'port-agency/fda/create'),
  fdaQuotationUpdate: post('business', 'port-agency/fda/update'),
  downloadFdaQuotation: get('business', 'port-agency/fda/document/{quotationId}'),
  askRevise: put('business', 'port-agency/fda/revise/{quotationId}'),
  searchPdaOrFdaByWords: post('business', 'port-agency/search'),
  /** The same as chartering has. */
  offeredList: movesWith('queryOfferedList', post('chartering', 'quotations')),
  userInfo: get('business', 'port-agency/contact'),
})
