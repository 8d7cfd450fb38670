/*
 * Registers the ship supply screens with the navigation core: which params each route name takes,
 * which module holds its screen, and how loosely given params are brought into shape.
 * ShipSupplyRoutes fixes the names and types, and defineRoutes gets the loaders together with the
 * tables links, secondNames and ids. A function in secondNames takes params of unknown content and
 * answers a pair of route name and params, so one page can be reached by several names. A function
 * in ids boils params down to a value that tells two openings of a screen apart. The helpers
 * between the types and the call serve those two tables and keep no state.
 */
import { isPlainRecord } from '@/common/emptiness'
import { defineRoutes, NEW } from '@/core/navigation/defineRoutes'
import { itemOf } from '@/core/navigation/secondNames'
import { ShipSupplyTabArray } from '@/core/status/tabs'
import type { LineParams } from '@/rfq/trade'
import type { AddressParams } from './addresses/AddressEditor'
import type { AddressListParams } from './addresses/AddressListScreen'
import type { FormLines } from './cart/orderedLines'
import type { SupplyChatParams } from './chat/ShipSupplyChatScreen'
import { type ListedProduct, pageOfProduct } from './common/openProduct'
import type { ToOrder } from './companycart/CartDelivery'
import type { ConfirmedParams } from './companycart/OrderConfirmedScreen'
import type { OrderedParams } from './companycart/ShoppingCartSuccess'
import type { CompanyOrderParams } from './companyorders/CompanyOrderScreen'
import type { OwnOrderParams } from './companyorders/DeliveryFormScreen'
import type { CategoryParams } from './home/ShipSupplyCategoryScreen'
import type { ShopParams } from './home/ShipSupplyNavigator'
import type { ShelfParams } from './list/ShipSupplyFilterScreen'
import type { SupplySearchParams } from './list/ShipSupplySearchScreen'
import type { MatchListParams } from './match/MatchLists'
import type { MatchParams } from './match/SupplyDetailsOfferScreen'
import type { SentMatchParams } from './match/sentMatch'
import type { MyOrderParams } from './orders/MyOrderScreen'
import type { OrderParams } from './orders/OrderDetailScreen'
import type { CompanyProductParams } from './product/company/ProductDetailNewScreen'
import type { ProductDetailParams } from './product/ShipSupplyProductDetailScreen'
import type { DeliveryPackage } from './quotation/PackageItemStore'
import type { ProductLine } from './quotation/ProductItemStore'
import type { EnquiryParams } from './requests/RFQDetailsScreen'
import type { StoreProfileParams } from './store/SupplierStoreAboutStoreScreen'
import type { StoreParams } from './store/SupplierStoreDetailScreen'
import type { StoreProductsParams } from './store/SupplierStoreProductListScreen'
import type { SupplyTermsParams } from './terms/StandardAndLogisticTermsScreen'

/**
 * The key is the route name and the value is what its screen takes. A type with undefined beside
 * it may be opened bare, and undefined alone takes nothing. The loaders, links, secondNames and
 * ids below are keyed by the same spelling, so a rename here has to go through all of them.
 */
interface ShipSupplyRoutes {
  /**
   * toTab fills this with a selectedTab, for names that stand for one tab of the shop.
   */
  ShipSupplyNavigator: ShopParams | undefined
  /** The same, at its first tab. */
  SSHomeScreen: undefined

  // What there is to buy.
  ShipSupplySearchScreen: SupplySearchParams | undefined
  ShipSupplyCategoryScreen: CategoryParams | undefined
  ShipSupplyFilterScreen: ShelfParams | undefined
  /**
   * The id alone does not settle which page this is: choiceOf joins it with storeId and priceId.
   */
  ShipSupplyProductDetailScreen: ProductDetailParams
  /** The same, shorter. */
  ShipSupplyProductDetailScreenNew: ProductDetailParams
  /** Of a company's own list: a training course, a service. */
  productDetailNew: CompanyProductParams
  /** The same, as lists of all kinds of items name it. */
  productDetail: CompanyProductParams
  /**
   * When the name passes through toStore, this page is chosen only if a storeId was given;
   * otherwise the shop's home tab is.
   */
  SupplierStoreDetailScreen: StoreParams
  SupplierStoreProductListScreen: StoreProductsParams
  /**
   * The store's params plus an initialPage, which four other names preset from 1 to 4 in
   * secondNames.
   */
  SupplierStoreAboutStoreScreen: StoreProfileParams

  CurrencyScreen: undefined
  /**
   * One shape of params for two kinds of line: the type argument says whether a product or, below,
   * a package is edited.
   */
  ProductItemScreen: LineParams<ProductLine>
  PackageItemScreen: LineParams<DeliveryPackage>
  SupplyStartOrderScreen: FormLines | undefined

  // The cart of companies' own products.
  ShoppingCartScreen: undefined
  /** Both carts. */
  SupplierMyCartScreen: undefined
  PaymentDelivery: ToOrder
  ShoppingCartSuccess: OrderedParams | undefined
  OrderConfirmed: ConfirmedParams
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
  /** All that is offered there. */
  RFQQuotationProductScreen: EnquiryParams
  /** An offer was accepted, and has become this order. */
  RFQSentSuccessScreen: OrderParams

  // The platform finds the supplies.
  PremiumMatchScreen: undefined
  MarineSupplyStartupScreen: undefined
  MariveSupplyListScreen: MatchListParams | undefined
  SupplyListSearchScreen: undefined
  /**
   * Seven names in secondNames lead here through toMatch, its own among them.
   */
  SupplyDetailsOfferScreen: MatchParams
  /** It was sent. */
  MatchSuccessScreen: SentMatchParams
  PremiumMatchSuccessScreen: SentMatchParams
  /** It was paid, cannot be paid from the account, or is paid by transfer. */
  SupplyOrderConfirmedScreen: MatchParams
  SupplyCashOrderConfirmedScreen: MatchParams
  SupplyTTOrderConfirmedScreen: MatchParams

  // What was ordered, and where it is brought.
  MyOrderScreen: MyOrderParams | undefined
  OrderDetailScreen: OrderParams
  OrderReviewScreen: OrderParams
  ShipSupplyChatScreen: SupplyChatParams
  AddressListScreen: AddressListParams | undefined
  /**
   * Its id has three cases. An addressId is used as it is; without one, a given onAddressSelect
   * yields undefined; with neither, the id is NEW.
   */
  AddressEditor: AddressParams | undefined
  StandardAndLogisticTermsScreen: SupplyTermsParams
}

/**
 * Declaration merging adds these routes to the shared AppRoutes interface. It works on types alone
 * and leaves nothing at run time, so a screen is still not registered until it has a loader below.
 */
declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ShipSupplyRoutes> {}
}

/**
 * Params before their shape is known. The values are unknown, so a reader has to test them, as
 * textIn does, or vouch for them with a cast.
 */
type Given = Record<string, unknown>

/**
 * No page name is passed on, so pageOfProduct goes by its own default; toNewerPage differs only in
 * naming the page.
 */
const toProduct = (given: Given) => pageOfProduct(itemOf<ListedProduct>(given))
const toNewerPage = (given: Given) =>
  pageOfProduct(itemOf<ListedProduct>(given), 'ShipSupplyProductDetailScreenNew')
/**
 * The const assertion keeps this a pair of a literal route name and its params. Without it the
 * type would widen to an array in which either could stand anywhere.
 */
const toMatch = (given: Given) => ['SupplyDetailsOfferScreen', itemOf<MatchParams>(given)] as const
/** Who does not say which store it is finds the shop. */
const toStore =
  (
    name: 'SupplierStoreDetailScreen' | 'SupplierStoreProductListScreen' | 'SupplierStoreAboutStoreScreen',
    at = {},
  ) =>
  (given: Given) => {
    // The order of the spreads makes the preset a mere default: with at = { initialPage: 2 }, a
    // given initialPage of 4 wins, and without one 2 stays.
    const store = { ...at, ...itemOf<StoreParams>(given) }
    // An empty storeId counts as none. toTab and homeTabSupply are declared further down, which
    // works because this body runs only when a name is resolved; resolving one while the module is
    // still being evaluated above them would throw.
    return store.storeId ? ([name, store] as const) : toTab(homeTabSupply)()
  }

/** Of a record, where there is one. */
const textIn = (record: unknown, ...names: string[]) =>
  names
    .map((name) => (isPlainRecord(record) ? record[name] : undefined))
    .find((value): value is string => typeof value === 'string' && value !== '')

/** Its seller brings the order along as far as it is filled. */
const toOffer = ({ transaction, orderId, ...given }: Given) =>
  [
    'DeliveryForm',
    { id: orderId ?? textIn(transaction, 'orderId', 'id'), ...given } as unknown as OwnOrderParams,
  ] as const

/** With the record that it is about, by its kind. */
function toChat({ data, ...given }: Given) {
  // Where data is missing or is no plain record, the empty object leaves all three undefined, and
  // textIn copes with that. Destructuring undefined itself would throw.
  const { orderInfo, quotation, productDetail } = isPlainRecord(data) ? data : {}
  // textIn takes a non-empty string only; a number, an empty string or a missing record gives
  // undefined. With data { quotation: { id: 'q7' } }, rfqId is 'q7' and the other four fields are
  // undefined.
  const about: SupplyChatParams = {
    orderId: textIn(orderInfo, 'id'),
    rfqId: textIn(quotation, 'id'),
    productId: textIn(productDetail, 'id'),
    storeId: textIn(productDetail, 'storeId'),
    priceId: textIn(productDetail, 'priceId'),
  }
  // What was given directly overrides what was dug out of data: an orderId of '9' beside
  // data.orderInfo.id '7' opens the chat of '9'. The data record itself is left behind, since the
  // destructuring above took it out of given.
  return ['ShipSupplyChatScreen', { ...about, ...given }] as const
}

/**
 * join writes a missing part as an empty string but keeps its separators, so the places stay
 * distinct: id 5 with priceId 9 gives '5  9' with two spaces, while id 5 with storeId 9 gives '5 9
 * ' with one at the end.
 */
const choiceOf = ({ id, storeId, priceId }: Partial<ProductDetailParams>) => [id, storeId, priceId].join(' ')
/**
 * Called in two steps: the first fixes the tab while the table is built, the second answers the
 * route. The inner function takes no params, so whatever came with the name is dropped.
 */
const toTab = (selectedTab: string) => () => ['ShipSupplyNavigator', { selectedTab }] as const
const { homeTabSupply, myCartTabSupply, meTabSupply } = ShipSupplyTabArray

/**
 * The type argument binds names and params to ShipSupplyRoutes, which is why the small functions
 * in ids can destructure their params without annotations.
 */
export const ShipSupplyRouters = defineRoutes<ShipSupplyRoutes>(
  {
    // Each import stands inside an arrow, so a screen's module is not fetched until its loader is
    // called. The param types at the top come in by type-only imports, which vanish at run time;
    // an ordinary import from a screen would load it along with this table.
    ShipSupplyNavigator: () => import('./home/ShipSupplyNavigator'),
    SSHomeScreen: () => import('./home/SSHomeScreen'),
    ShipSupplySearchScreen: () => import('./list/ShipSupplySearchScreen'),
    ShipSupplyCategoryScreen: () => import('./home/ShipSupplyCategoryScreen'),
    ShipSupplyFilterScreen: () => import('./list/ShipSupplyFilterScreen'),
    ShipSupplyProductDetailScreen: () => import('./product/ShipSupplyProductDetailScreen'),
    ShipSupplyProductDetailScreenNew: () => import('./product/ShipSupplyProductDetailScreenNew'),
    productDetailNew: () => import('./product/company/ProductDetailNewScreen'),
    // The same module as productDetailNew: two route names, one component. A change to that screen
    // shows under both.
    productDetail: () => import('./product/company/ProductDetailNewScreen'),
    SupplierStoreDetailScreen: () => import('./store/SupplierStoreDetailScreen'),
    SupplierStoreProductListScreen: () => import('./store/SupplierStoreProductListScreen'),
    SupplierStoreAboutStoreScreen: () => import('./store/SupplierStoreAboutStoreScreen'),
    CurrencyScreen: () => import('./currency/CurrencyScreen'),
    ProductItemScreen: () => import('./quotation/ProductItemScreen'),
    PackageItemScreen: () => import('./quotation/PackageItemScreen'),
    SupplyStartOrderScreen: () => import('./order/SupplyStartOrderScreen'),
    SupplierMyCartScreen: () => import('./companycart/SupplierMyCartScreen'),
    // Route and module names differ here: ShoppingCartScreen is the cart in CompanyCartScreen,
    // while SupplierMyCartScreen above has a module of its own name.
    ShoppingCartScreen: () => import('./companycart/CompanyCartScreen'),
    PaymentDelivery: () => import('./companycart/PaymentDeliveryScreen'),
    ShoppingCartSuccess: () => import('./companycart/ShoppingCartSuccess'),
    OrderConfirmed: () => import('./companycart/OrderConfirmedScreen'),
    MyOrderDetails: () => import('./companyorders/CompanyOrderScreen'),
    DeliveryForm: () => import('./companyorders/DeliveryFormScreen'),
    OrderHandOver: () => import('./companyorders/OrderHandOverScreen'),
    SupplySubmitRFQScreen: () => import('./requests/SupplySubmitRFQScreen'),
    ShipSupplyRFQScreen: () => import('./requests/ShipSupplyRFQScreen'),
    SupplyRFQSearchScreen: () => import('./requests/SupplyRFQSearchScreen'),
    RequestForQuotationScreen: () => import('./requests/RequestForQuotationScreen'),
    RFQDetailsScreen: () => import('./requests/RFQDetailsScreen'),
    RFQQuotationProductScreen: () => import('./requests/RFQQuotationProductScreen'),
    RFQSentSuccessScreen: () => import('./requests/RFQSentSuccessScreen'),
    PremiumMatchScreen: () => import('./match/PremiumMatchScreen'),
    MarineSupplyStartupScreen: () => import('./match/MarineSupplyStartupScreen'),
    // The unusual spelling is the route name itself and recurs in the type and in the links, so it
    // cannot be altered in one place alone.
    MariveSupplyListScreen: () => import('./match/MariveSupplyListScreen'),
    SupplyListSearchScreen: () => import('./match/SupplyListSearchScreen'),
    SupplyDetailsOfferScreen: () => import('./match/SupplyDetailsOfferScreen'),
    MatchSuccessScreen: () => import('./match/MatchSuccessScreen'),
    PremiumMatchSuccessScreen: () => import('./match/PremiumMatchSuccessScreen'),
    SupplyOrderConfirmedScreen: () => import('./match/SupplyOrderConfirmedScreen'),
    SupplyCashOrderConfirmedScreen: () => import('./match/SupplyCashOrderConfirmedScreen'),
    SupplyTTOrderConfirmedScreen: () => import('./match/SupplyTTOrderConfirmedScreen'),
    MyOrderScreen: () => import('./orders/MyOrderScreen'),
    OrderDetailScreen: () => import('./orders/OrderDetailScreen'),
    OrderReviewScreen: () => import('./orders/OrderReviewScreen'),
    ShipSupplyChatScreen: () => import('./chat/ShipSupplyChatScreen'),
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
      OrderConfirmed: 'closed',
      MyOrderDetails: ['id', 'role', 'roleType'],
      DeliveryForm: ['id'],
      OrderHandOver: ['id'],
      OrderDetailScreen: ['orderId'],
      OrderReviewScreen: ['orderId'],
      // A chat about a product begins with a line in the user's name.
      ShipSupplyChatScreen: ['orderId'],
      AddressListScreen: 'closed',
      AddressEditor: ['addressId'],
      StandardAndLogisticTermsScreen: 'own',
      ShipSupplyNavigator: ['selectedTab'],
      ShipSupplySearchScreen: [
        ...(['keyword', 'categoryId', 'storeId'] as const),
        ...(['index', 'selectedItem.id', 'brandItem.id'] as const),
      ],
      ShipSupplyCategoryScreen: ['categoryId'],
      ShipSupplyFilterScreen: ['categoryId', 'categoryCode', 'index', 'selectedItem.id', 'brandItem.id'],
      ShipSupplyProductDetailScreen: ['id', 'storeId', 'priceId', 'name'],
      ShipSupplyProductDetailScreenNew: ['id', 'storeId', 'priceId', 'name'],
      productDetailNew: ['product_id'],
      productDetail: ['product_id'],
      SupplierStoreDetailScreen: ['storeId'],
      SupplierStoreProductListScreen: [
        ...(['storeId', 'keyword', 'isFromList'] as const),
        ...(['categoryInfo.categoryIdLevel1', 'categoryInfo.categoryIdLevel2'] as const),
      ],
      SupplierStoreAboutStoreScreen: ['storeId', 'initialPage'],
      RequestForQuotationScreen: ['id'],
      RFQDetailsScreen: ['id'],
      RFQQuotationProductScreen: ['id'],
      RFQSentSuccessScreen: 'closed',
      MariveSupplyListScreen: ['tab'],
      SupplyDetailsOfferScreen: ['id'],
      MatchSuccessScreen: 'closed',
      PremiumMatchSuccessScreen: 'closed',
      SupplyOrderConfirmedScreen: 'closed',
      SupplyCashOrderConfirmedScreen: 'closed',
      SupplyTTOrderConfirmedScreen: 'closed',
      ProductItemScreen: 'closed',
      PackageItemScreen: 'closed',
    },
    secondNames: {
      ShipSupplyProductDetailScreen: toProduct,
      ShipSupplyProductDetailScreenNew: toNewerPage,
      MarineProductDetailScreen: toNewerPage,
      // A route may be listed under its own name: the page stays the same, and only its params go
      // through itemOf first.
      RequestForQuotationScreen: (given) => ['RequestForQuotationScreen', itemOf<EnquiryParams>(given)],
      RFQDetailsScreen: (given) => ['RFQDetailsScreen', itemOf<EnquiryParams>(given)],
      ShipSupplyHomeScreen: toTab(homeTabSupply),
      ShipSupplyMyCartScreen: toTab(myCartTabSupply),
      // Answers a name without params, as ShoppingCartScreen takes none; anything given is
      // dropped.
      OthersCartScreen: () => ['ShoppingCartScreen'],
      ShipSupplyMeScreen: toTab(meTabSupply),
      SupplyDetailsOfferScreen: toMatch,
      SupplyDetailsEnquiryScreen: toMatch,
      SupplyDetailsPurchaseScreen: toMatch,
      SupplyDetailsCompletedScreen: toMatch,
      SupplyDeliveryInformationScreen: toMatch,
      SupplyEnquiryContentScreen: toMatch,
      SupplyOrderConfirmedOTPScreen: toMatch,
      SupplierPremiumMatchScreen: () => ['PremiumMatchScreen'],
      MarineSupplyPortScreen: toTab(homeTabSupply),
      DeliveryForm: toOffer,
      DeliveryConfirm: toOffer,
      ShipSupplyChatScreen: toChat,
      // The order's id is read from the item's acceptQuotationFlag, and only if that is a
      // non-empty string. An orderId given beside the item comes later in the spread and replaces
      // it; the item is not passed on.
      RFQSentSuccessScreen: ({ item, ...given }) => [
        'RFQSentSuccessScreen',
        { orderId: textIn(item, 'acceptQuotationFlag'), ...given } as OrderParams,
      ],
      // Here the order's id may sit one level down, in a nested params record. One given at the
      // top level wins over it.
      OrderReviewScreen: ({ params, ...given }) => [
        'OrderReviewScreen',
        { orderId: textIn(params, 'orderId'), ...given } as OrderParams,
      ],
      SupplierStoreDetailScreen: toStore('SupplierStoreDetailScreen'),
      SupplierStoreProductListScreen: toStore('SupplierStoreProductListScreen'),
      SupplierStoreAboutStoreScreen: toStore('SupplierStoreAboutStoreScreen'),
      SupplierStoreServiceRateScreen: toStore('SupplierStoreAboutStoreScreen', { initialPage: 1 }),
      SupplierLicenseScreen: toStore('SupplierStoreAboutStoreScreen', { initialPage: 2 }),
      SupplierStorePortCoverageScreen: toStore('SupplierStoreAboutStoreScreen', { initialPage: 3 }),
      SupplierContactUsScreen: toStore('SupplierStoreAboutStoreScreen', { initialPage: 4 }),
    },
    ids: {
      // join puts commas between the ids, so '3' and '8' give '3,8'. The order counts: the same
      // two products the other way round give '8,3', another id.
      PaymentDelivery: ({ productIds }) => productIds?.join(),
      // What is to be ordered is the identity of the form: other lines, another screen.
      SupplyStartOrderScreen: ({ lines }) => lines,
      SupplySubmitRFQScreen: ({ lines }) => lines,
      // One order can be open in two roles at once: order 12 gives '12 a' for a roleType of a and
      // '12 b' for b.
      MyOrderDetails: ({ id, roleType }) => `${id} ${roleType}`,
      DeliveryForm: ({ id }) => id,
      OrderHandOver: ({ id }) => id,
      OrderDetailScreen: ({ orderId }) => orderId,
      OrderReviewScreen: ({ orderId }) => orderId,
      // JSON leaves out undefined properties, so the fields that toChat could not fill do not show
      // in the id: a chat with only orderId '7' gives {"orderId":"7"}. The order of the keys does
      // count.
      ShipSupplyChatScreen: (params) => JSON.stringify(params),
      // One that answers a list is that list's own.
      AddressEditor: ({ addressId, onAddressSelect }) => addressId ?? (onAddressSelect ? undefined : NEW),
      RequestForQuotationScreen: ({ id }) => id,
      RFQDetailsScreen: ({ id }) => id,
      RFQQuotationProductScreen: ({ id }) => id,
      SupplyDetailsOfferScreen: ({ id }) => id,
      // Another shelf, or another search, is another screen.
      ShipSupplySearchScreen: (params) => JSON.stringify(params),
      // Opened bare, there are no params to write out: JSON.stringify answers undefined for
      // undefined, not a string.
      ShipSupplyFilterScreen: (params) => JSON.stringify(params),
      // Another store, or another choice, has a price of its own.
      ShipSupplyProductDetailScreen: choiceOf,
      ShipSupplyProductDetailScreenNew: choiceOf,
      productDetailNew: ({ product_id }) => product_id,
      productDetail: ({ product_id }) => product_id,
      SupplierStoreDetailScreen: ({ storeId }) => storeId,
      // The whole params count, unlike for the store's two other pages, since a keyword or a
      // category makes another list of the same store.
      SupplierStoreProductListScreen: (params) => JSON.stringify(params),
      // initialPage is left out on purpose of this id, so another section of a store is the same
      // screen. That screen follows changed params by itself and moves to the section asked for.
      SupplierStoreAboutStoreScreen: ({ storeId }) => storeId,
    },
  },
)
