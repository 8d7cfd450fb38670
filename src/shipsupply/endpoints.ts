// The shop and its orders.

export const getDetail = 'shop/product'
export const getRecommendations = 'shop/recommendations'
export const productHomepageSearch = 'shop/products/home'
export const newPayment = 'shop/order'

export const supplierSearch = 'company/entity/search'
export const getRecommendationsNew = 'product/recommendations'
export const getProductDetail = 'product/detail'
export const getShipSupplyProductDetail = 'product/detail/ship-supply'
export const getStoreInfo = 'store/info'
export const mallProductCustomSearch = 'mall/product/search'
export const productRecommend = 'mall/product/recommend'
export const customerProductSearchStatisticsV1 = 'mall/product/search/statistics'

export const supplierOrderDetail = 'supply/order'
export const supplierOrderTimeline = 'supply/order/timeline'
export const getMyOrderList = 'supply/orders/mine'
export const orderDetailBuyer = 'supply/transaction/buyer'
export const orderDetailSeller = 'supply/transaction/seller'
export const editTransactionInfo = 'supply/transaction/edit'
export const rejectTransaction = 'supply/transaction/status'
export const confirmOrder = 'supply/transaction/confirm'
export const getFreight = 'supply/freight'
export const submitPickupInfo = 'supply/pickup'
export const submitDeliveryInfo = 'supply/delivery'
export const matchQuotationSend = 'supply/match/quotation'

// The cards that chats show of an order and a request.
export const supplyOrderTemplateMessage = 'chat/cards/supply-order'
export const supplyRFQTemplateMessage = 'chat/cards/supply-rfq'
