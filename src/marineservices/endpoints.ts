// The catalogue of services.

export const msRecommend = 'marine-services/recommended'
export const getBusiness = 'marine-services/categories'
export const getMaineServicesRecentPort = 'marine-services/recent-port'
export const msByCodes = 'marine-services/by-codes'
export const getMaineServicesDetails = 'marine-services/details'
export const getMaineServicesList = 'marine-services/list'
export const getServices = 'marine-services/items'
export const getServicesInfo = 'marine-services/by-kind'

// The cart of a user; a guest's is on the phone.
export const getMarineServiceCartList = 'marine-services/cart/list'
export const addToMarineServiceCart = 'marine-services/cart/add'
export const updateMarineServiceCart = 'marine-services/cart/update'
export const emptyMarineServiceCartList = 'marine-services/cart/empty'

// Requests, quotations and orders are one record.
export const creacteRfq = 'marine-services/request/create'
export const updateRfq = 'marine-services/request/update'
export const cashAmount = 'marine-services/cash/amounts'
export const createPanamaOrder = 'marine-services/endorsement/send'
export const getMSCancalOrder = 'marine-services/request/cancel'
export const getOrderList = 'marine-services/orders'
export const getOrderDetailNew = 'marine-services/order'
export const getOrderDetail = 'marine-services/first-order'
export const acceptV3 = 'marine-services/quotation/accept'
export const accept = 'marine-services/first-quotation/accept'
export const confirmCompleted = 'marine-services/order/confirm'
export const getOrderReview = 'marine-services/order/review'
