import { isPlainRecord } from '@/common/emptiness'
import { defineRoutes } from '@/core/navigation/defineRoutes'
import { ShipSupplyTabArray } from '@/core/status/tabs'
import type { LineParams } from '@/rfq/trade'
import type { AddressParams } from './addresses/AddressEditor'
import type { FormLines } from './cart/orderedLines'
import type { ToOrder } from './companycart/CartDelivery'
import type { OrderedParams } from './companycart/ShoppingCartSuccess'
import type { CompanyOrderParams } from './companyorders/CompanyOrderScreen'
import type { OwnOrderParams } from './companyorders/DeliveryFormScreen'
import type { CategoryParams } from './home/ShipSupplyCategoryScreen'
import type { ShopParams } from './home/ShipSupplyNavigator'
import type { ShelfParams } from './list/ShipSupplyFilterScreen'
import type { SupplySearchParams } from './list/ShipSupplySearchScreen'
import type { MatchListParams } from './match/MariveSupplyListScreen'
import type { MatchParams } from './match/SupplyDetailsOfferScreen'
import type { MyOrderParams } from './orders/MyOrderScreen'
import type { OrderParams } from './orders/OrderDetailScreen'
import type { CompanyProductParams } from './product/company/ProductDetailNewScreen'
import type { ProductDetailParams } from './product/ShipSupplyProductDetailScreen'
import type { DeliveryPackage } from './quotation/PackageItemStore'
import type { ProductLine } from './quotation/ProductItemStore'
import type { EnquiryParams } from './requests/RFQDetailsScreen'
import type { StoreParams } from './store/SupplierStoreDetailScreen'
import type { StoreProductsParams } from './store/SupplierStoreProductListScreen'
import type { SupplyTermsParams } from './terms/StandardAndLogisticTermsScreen'

interface ShipSupplyRoutes {
  ShipSupplyNavigator: ShopParams | undefined
  /** The same, at its first tab. */
  SSHomeScreen: undefined

  // What there is to buy.
  ShipSupplySearchScreen: SupplySearchParams | undefined
  ShipSupplyCategoryScreen: CategoryParams | undefined
  ShipSupplyFilterScreen: ShelfParams | undefined
  ShipSupplyProductDetailScreen: ProductDetailParams
  /** Of a company's own list: a training course, a service. */
  productDetailNew: CompanyProductParams
  /** The same, as lists of all kinds of items name it. */
  productDetail: CompanyProductParams
  SupplierStoreDetailScreen: StoreParams
  SupplierStoreProductListScreen: StoreProductsParams
  SupplierStoreAboutStoreScreen: StoreParams

  CurrencyScreen: undefined
  ProductItemScreen: LineParams<ProductLine>
  PackageItemScreen: LineParams<DeliveryPackage>
  SupplyStartOrderScreen: FormLines | undefined

  // The cart of companies' own products.
  ShoppingCartScreen: undefined
  PaymentDelivery: ToOrder
  ShoppingCartSuccess: OrderedParams | undefined
  /** Their orders, for either side. */
  MyOrderDetails: CompanyOrderParams
  /** Their seller prices them, and hands them over. */
  DeliveryForm: OwnOrderParams
  OrderHandOver: OwnOrderParams

  // What has no price is asked for.
  SupplySubmitRFQScreen: FormLines | undefined
  ShipSupplyRFQScreen: undefined
  SupplyRFQSearchScreen: undefined
  /** What was asked for, to read. */
  RequestForQuotationScreen: EnquiryParams
  RFQDetailsScreen: EnquiryParams

  // The platform finds the supplies.
  PremiumMatchScreen: undefined
  MarineSupplyStartupScreen: undefined
  MariveSupplyListScreen: MatchListParams | undefined
  SupplyListSearchScreen: undefined
  SupplyDetailsOfferScreen: MatchParams

  // What was ordered, and where it is brought.
  MyOrderScreen: MyOrderParams | undefined
  OrderDetailScreen: OrderParams
  OrderReviewScreen: OrderParams
  ShipSupplyChatScreen: OrderParams
  AddressListScreen: undefined
  AddressEditor: AddressParams | undefined
  StandardAndLogisticTermsScreen: SupplyTermsParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ShipSupplyRoutes> {}
}

type Given = Record<string, unknown>

/** Links bring the record as a list has it, in `item`. */
const itemOf = <Params>({ item, ...given }: Given) =>
  ({ ...(isPlainRecord(item) && item), ...given }) as unknown as Params

const toProduct = (given: Given) =>
  ['ShipSupplyProductDetailScreen', itemOf<ProductDetailParams>(given)] as const
const toMatch = (given: Given) => ['SupplyDetailsOfferScreen', itemOf<MatchParams>(given)] as const
const toStore = (given: Given) => ['SupplierStoreAboutStoreScreen', itemOf<StoreParams>(given)] as const
const toTab = (selectedTab: string) => () => ['ShipSupplyNavigator', { selectedTab }] as const
const { homeTabSupply, myCartTabSupply, meTabSupply } = ShipSupplyTabArray

export const ShipSupplyRouters = defineRoutes<ShipSupplyRoutes>(
  {
    ShipSupplyNavigator: () => import('./home/ShipSupplyNavigator'),
    SSHomeScreen: () => import('./home/SSHomeScreen'),
    ShipSupplySearchScreen: () => import('./list/ShipSupplySearchScreen'),
    ShipSupplyCategoryScreen: () => import('./home/ShipSupplyCategoryScreen'),
    ShipSupplyFilterScreen: () => import('./list/ShipSupplyFilterScreen'),
    ShipSupplyProductDetailScreen: () => import('./product/ShipSupplyProductDetailScreen'),
    productDetailNew: () => import('./product/company/ProductDetailNewScreen'),
    productDetail: () => import('./product/company/ProductDetailNewScreen'),
    SupplierStoreDetailScreen: () => import('./store/SupplierStoreDetailScreen'),
    SupplierStoreProductListScreen: () => import('./store/SupplierStoreProductListScreen'),
    SupplierStoreAboutStoreScreen: () => import('./store/SupplierStoreAboutStoreScreen'),
    CurrencyScreen: () => import('./currency/CurrencyScreen'),
    ProductItemScreen: () => import('./quotation/ProductItemScreen'),
    PackageItemScreen: () => import('./quotation/PackageItemScreen'),
    SupplyStartOrderScreen: () => import('./order/SupplyStartOrderScreen'),
    ShoppingCartScreen: () => import('./companycart/CompanyCartScreen'),
    PaymentDelivery: () => import('./companycart/PaymentDeliveryScreen'),
    ShoppingCartSuccess: () => import('./companycart/ShoppingCartSuccess'),
    MyOrderDetails: () => import('./companyorders/CompanyOrderScreen'),
    DeliveryForm: () => import('./companyorders/DeliveryFormScreen'),
    OrderHandOver: () => import('./companyorders/OrderHandOverScreen'),
    SupplySubmitRFQScreen: () => import('./requests/SupplySubmitRFQScreen'),
    ShipSupplyRFQScreen: () => import('./requests/ShipSupplyRFQScreen'),
    SupplyRFQSearchScreen: () => import('./requests/SupplyRFQSearchScreen'),
    RequestForQuotationScreen: () => import('./requests/RequestForQuotationScreen'),
    RFQDetailsScreen: () => import('./requests/RFQDetailsScreen'),
    PremiumMatchScreen: () => import('./match/PremiumMatchScreen'),
    MarineSupplyStartupScreen: () => import('./match/MarineSupplyStartupScreen'),
    MariveSupplyListScreen: () => import('./match/MariveSupplyListScreen'),
    SupplyListSearchScreen: () => import('./match/SupplyListSearchScreen'),
    SupplyDetailsOfferScreen: () => import('./match/SupplyDetailsOfferScreen'),
    MyOrderScreen: () => import('./orders/MyOrderScreen'),
    OrderDetailScreen: () => import('./orders/OrderDetailScreen'),
    OrderReviewScreen: () => import('./orders/OrderReviewScreen'),
    ShipSupplyChatScreen: () => import('./orders/ShipSupplyChatScreen'),
    AddressListScreen: () => import('./addresses/AddressListScreen'),
    AddressEditor: () => import('./addresses/AddressEditor'),
    StandardAndLogisticTermsScreen: () => import('./terms/StandardAndLogisticTermsScreen'),
  },
  {
    links: {
      PaymentDelivery: 'closed',
      SupplyStartOrderScreen: [],
      SupplySubmitRFQScreen: [],
      MyOrderScreen: ['currentTab'],
      ShoppingCartSuccess: ['role'],
      MyOrderDetails: ['id', 'role', 'roleType'],
      DeliveryForm: ['id'],
      OrderHandOver: ['id'],
      OrderDetailScreen: ['orderId'],
      OrderReviewScreen: ['orderId'],
      ShipSupplyChatScreen: ['orderId'],
      AddressEditor: ['addressId'],
      StandardAndLogisticTermsScreen: 'own',
      ShipSupplyNavigator: ['selectedTab'],
      ShipSupplySearchScreen: ['keyword', 'categoryId', 'storeId'],
      ShipSupplyCategoryScreen: ['categoryId'],
      ShipSupplyFilterScreen: ['categoryId', 'selectedItem.id', 'brandItem.id'],
      ShipSupplyProductDetailScreen: ['id', 'storeId', 'priceId', 'name'],
      productDetailNew: ['product_id'],
      productDetail: ['product_id'],
      SupplierStoreDetailScreen: ['storeId'],
      SupplierStoreProductListScreen: ['storeId', 'keyword'],
      SupplierStoreAboutStoreScreen: ['storeId'],
      RequestForQuotationScreen: ['id'],
      RFQDetailsScreen: ['id'],
      MariveSupplyListScreen: ['tab'],
      SupplyDetailsOfferScreen: ['id'],
      ProductItemScreen: 'closed',
      PackageItemScreen: 'closed',
    },
    secondNames: {
      ShipSupplyProductDetailScreen: toProduct,
      MarineProductDetailScreen: toProduct,
      RequestForQuotationScreen: (given) => ['RequestForQuotationScreen', itemOf<EnquiryParams>(given)],
      RFQDetailsScreen: (given) => ['RFQDetailsScreen', itemOf<EnquiryParams>(given)],
      ShipSupplyHomeScreen: toTab(homeTabSupply),
      ShipSupplyMyCartScreen: toTab(myCartTabSupply),
      SupplierMyCartScreen: toTab(myCartTabSupply),
      ShipSupplyMeScreen: toTab(meTabSupply),
      SupplyDetailsOfferScreen: toMatch,
      SupplyDetailsEnquiryScreen: toMatch,
      SupplyDetailsPurchaseScreen: toMatch,
      SupplyDetailsCompletedScreen: toMatch,
      SupplyDeliveryInformationScreen: toMatch,
      SupplyEnquiryContentScreen: toMatch,
      SupplierStoreServiceRateScreen: toStore,
      SupplierStorePortCoverageScreen: toStore,
      SupplierLicenseScreen: toStore,
      SupplierContactUsScreen: toStore,
    },
    ids: {
      PaymentDelivery: ({ productIds }) => productIds?.join(),
      SupplyStartOrderScreen: ({ lines }) => lines,
      SupplySubmitRFQScreen: ({ lines }) => lines,
      MyOrderDetails: ({ id, roleType }) => `${id} ${roleType}`,
      DeliveryForm: ({ id }) => id,
      OrderHandOver: ({ id }) => id,
      OrderDetailScreen: ({ orderId }) => orderId,
      OrderReviewScreen: ({ orderId }) => orderId,
      ShipSupplyChatScreen: ({ orderId }) => orderId,
      AddressEditor: ({ addressId }) => addressId,
      RequestForQuotationScreen: ({ id }) => id,
      RFQDetailsScreen: ({ id }) => id,
      SupplyDetailsOfferScreen: ({ id }) => id,
      // Another shelf, or another search, is another screen.
      ShipSupplySearchScreen: (params) => JSON.stringify(params),
      ShipSupplyFilterScreen: (params) => JSON.stringify(params),
      // Another store, or another choice, has a price of its own.
      ShipSupplyProductDetailScreen: ({ id, storeId, priceId }) => [id, storeId, priceId].join(' '),
      productDetailNew: ({ product_id }) => product_id,
      productDetail: ({ product_id }) => product_id,
      SupplierStoreDetailScreen: ({ storeId }) => storeId,
      SupplierStoreProductListScreen: (params) => JSON.stringify(params),
      SupplierStoreAboutStoreScreen: ({ storeId }) => storeId,
    },
  },
)
