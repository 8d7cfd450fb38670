// The shop and its orders.

export const getDetail = 'shop/product'
export const getRecommendations = 'shop/recommendations'
export const newPayment = 'shop/order'

export const getRecommendationsNew = 'product/recommendations'
export const getShipSupplyProductDetail = 'product/detail/ship-supply'
export const getStoreInfo = 'store/info'
export const mallProductCustomSearch = 'mall/product/search'
export const productRecommend = 'mall/product/recommend'

// The catalogue of supplies.
export const mallCategoryRecommend = 'mall/categories'
export const mallCategoryspecCheckedV1 = 'mall/filters'
export const mallStoreProductList = 'mall/products/of-the-day'
export const getBannerList = 'mall/banners'
export const mallRecommendCategoryKeywords = 'mall/keywords'
export const elasticSearchProductSuggest = 'mall/suggestions'
export const syncUserSearchProduct = 'mall/searched'
export const calculatePortsDistance = 'mall/ports/nearest'
export const getStorePorts = 'store/ports'
export const getStoreLicense = 'store/licences'
export const getStoreReviews = 'store/reviews'

// Its cart, of users and of guests.
export const supplyAddToCart = 'mall/cart/add'
export const addToGuestCart = 'mall/guest-cart/add'
export const supplyGetCartList = 'mall/cart/list'
export const getGuestCartList = 'mall/guest-cart/list'
export const updateCartItemQty = 'mall/cart/quantity'
export const updateGuestCartItemQty = 'mall/guest-cart/quantity'
export const updateCartItemSpec = 'mall/cart/choice'
export const updateGuestCartItemSpec = 'mall/guest-cart/choice'
export const deleteBatchToCart = 'mall/cart/delete'
export const deleteBatchToGuestCart = 'mall/guest-cart/delete'
export const cartCalculationPrice = 'mall/cart/price'

// Orders at its prices, and requests for prices.
export const getOrderPrice = 'mall/order/price'
export const loginStartOrder = 'mall/order/start'
export const getSupplyOrderDetail = 'mall/order/detail'
export const payOrder = 'mall/order/pay'
export const confirmSupplyDelivery = 'mall/order/received'
export const matchOrderSendOrderId = 'mall/order/mail'
export const guestStartOrder = 'mall/guest-order/start'
export const matchEnquiryList = 'mall/requests'
export const matchEnquiryDetail = 'mall/request'
export const acceptQuotation = 'mall/request/accept'
export const withdrawEnquiry = 'mall/request/withdraw'

// What the platform finds.
export const matchListCount = 'mall/matches/count'
export const matchOfferDetail = 'mall/match'
export const rejectOffer = 'mall/match/reject'
export const acceptMatchOffer = 'mall/match/accept'
export const confirmMatchOffer = 'mall/match/confirm'
export const invoice = 'mall/match/invoice'

// Where supplies are brought ashore.
export const getAddressList = 'mall/addresses'
export const saveAddress = 'mall/addresses/save'
export const deleteAddress = 'mall/addresses/delete'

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
