// Requests, quotations, logistics and timelines that the businesses share.

export const RFQ = 'rfq/detail'
export const createRFQ = 'rfq/create'
export const modifyRFQ = 'rfq/modify'
export const rfqQuotations = 'rfq/quotations'
export const showInterest = 'rfq/interest'
export const supplyInfo = 'rfq/supply'
export const getSupRFQ = 'rfq/suppliers'
export const getPreSupRFQ = 'rfq/suppliers/preferred'
export const vessel4Sale = 'rfq/vessel-for-sale'
export const vesselPurchase = 'rfq/vessel-wanted'
/** What a device sent as a guest becomes the user's. */
export const belongTo = 'rfq/belong-to'
/** The same for marine services. */
export const marineServiceBelongTo = 'marine-services/belong-to'

export const quotation = 'quotation/detail'
export const quotationEditInfo = 'quotation/edit-info'
export const createQuotation = 'quotation/create'
export const acceptOffer = 'quotation/accept'
export const sendOffer = 'quotation/charter-offer'
export const editSendOffer = 'quotation/charter-offer/edit'

export const orderList = 'order/list'
export const orderBasicInfo = 'order/basics'
export const orderBasicInfoByRfq = 'order/basics/rfq'
export const orderDeliveryStatus = 'order/delivery-status'
export const confirmDelivery = 'order/delivery-status/confirm'
export const timeline = 'order/timeline'
export const deleteTimeline = 'order/timeline/entry'

export const getLogisticsByQuotationId = 'logistics/quotation'
export const getLogisticsByLogisticsId = 'logistics/detail'
export const getLogisticsByRfqIdQtnId = 'logistics/rfq-quotation'
export const putLogisticsBylogisticsId = 'logistics/update'
export const pickupRequest = 'logistics/pickup'
export const postDeliveryDetails = 'logistics/delivery-details/add'
export const getDeliveryDetailsByQuotationId = 'logistics/delivery-details'
