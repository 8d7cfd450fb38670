import { SOURCE_URL } from '@/core/settings/ApiEndpoints'

const terms = `${SOURCE_URL}/docs/terms/tnc`

/** A supplier of provisions, and what it sells. */
const storeId = '2203850000000000703'

/** A list of the ship, with an offer for it. */
const request = { id: '418383000000007038' }

/** One on its way, and one that was received. */
const [shipped, received] = [{ orderId: '418383000000006038' }, { orderId: '418383000000006040' }]

/** It comes in sizes and colours, of which some are sold out. */
const suit = { id: '1860000000000000244', storeId: '2203850000000000113' }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  ShipSupplyProductDetailScreen: suit,
  ShipSupplyProductDetailScreenNew: suit,
  productDetailNew: { product_id: '1875000000000000001' },
  productDetail: { product_id: '1875000000000000001' },
  SupplierStoreDetailScreen: { storeId },
  SupplierStoreProductListScreen: { storeId },
  SupplierStoreAboutStoreScreen: { storeId },
  PaymentDelivery: { productIds: ['1875000000000000001'], hasGoods: true },
  OrderConfirmed: { orderid: '741000000011' },
  MyOrderDetails: { id: '741000000011' },
  DeliveryForm: { id: '741000000019' },
  OrderHandOver: { id: '741000000022' },
  RFQDetailsScreen: request,
  RFQQuotationProductScreen: request,
  RFQSentSuccessScreen: shipped,
  RequestForQuotationScreen: request,
  SupplyDetailsOfferScreen: request,
  MatchSuccessScreen: { enquiryId: 'SS007038' },
  PremiumMatchSuccessScreen: { enquiryId: 'SS007038' },
  SupplyOrderConfirmedScreen: request,
  SupplyCashOrderConfirmedScreen: request,
  SupplyTTOrderConfirmedScreen: request,
  OrderDetailScreen: shipped,
  ShipSupplyChatScreen: shipped,
  OrderReviewScreen: received,
  AddressEditor: { addressId: '1879000000000000003' },
  StandardAndLogisticTermsScreen: {
    title: 'Terms and Conditions',
    urls: { standard_purchase: terms, logistic_services: terms },
  },
}
