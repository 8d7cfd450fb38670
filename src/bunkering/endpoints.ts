// Bunker prices and ports, enquiries and offers.

export const selectAllPricesByPage = 'prices/page'
export const selectAllPricesByPort = 'prices/port'
export const selectPortGradesLatestPrices = 'prices/latest'
export const selectAllGrade = 'grades'
/** The port and "/200" follow directly. */
export const portDistanceRangePrice = 'prices/nearby/'

export const buyOrders = 'bunkering/orders/buy'
export const sellOrders = 'bunkering/orders/sell'
export const closeOrder = 'bunkering/orders/close'
export const visitorQueryPage = 'bunkering/visitor/enquiries'
export const visitorSOList = 'bunkering/visitor/service-orders'
export const bunkerRfqDetails = 'bunkering/rfq'
export const bunkerSupplierOfferDetail = 'bunkering/offer'
export const makeOfferSend = 'bunkering/offer/send'
export const requoteOffer = 'bunkering/offer/requote'
export const updateOfferDetail = 'bunkering/offer/update'
export const newNumber = 'bunkering/new-number'
export const getAcknowledgedTime = 'bunkering/acknowledged-time'
export const marineServiceOrderDetails = 'marine-services/order'
export const paymentMethodStrategy = 'payment/method-strategy'
