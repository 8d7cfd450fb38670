/** One way to buy a product: at a port, in a unit, with a choice of each specification. */
export interface PriceRow {
  id: string
  /** "1" when it can be bought. */
  activeStatus: string
  portId: string
  portName: string
  countryId?: string
  countryName?: string
  uom: string
  uomZh?: string
  specs: SpecChoice[]
  costCurrency: string
  priceType: PriceType
  price?: number
  /** Of a range. */
  maxPrice?: number
  promotePrice?: number
  /** The list price, from which it is reduced. */
  msrp?: number
  /** 1: its price has to be asked for. */
  needQuotation: number
  imageList?: string[]
  skuCode?: string
  impa?: string
}

export type PriceType = 'FIXED' | 'RANGE' | 'QUOTE'

export interface SpecChoice {
  specId: string
  specName: string
  specItemId: string
  itemName: string
}

/** "0" so many per cent off, "1" an amount off, "2" an amount off from a sum, "3" per cent off from a number of pieces. */
export interface Promotion {
  promotionType: string | number
  discount?: { discountRate: number }
  instantDiscount?: { instantDiscountAmount: number }
  minSpendDiscount?: { discountAmount: number; minSpend: number }
  minQuantityDiscount?: { discountRate: number; minQuantity: number }
  discountPrice?: number
}

/** A product in a list. */
export interface ProductSummary {
  id: string
  title: string
  defaultImage?: string
  /** The choice that is priced here. */
  priceId?: string
  price?: number
  /** Of a range. */
  priceMax?: number
  msrp?: number
  priceType: PriceType
  currency?: string
  uom?: string
  storeId?: string
  storeName?: string
  /** false: it is sold at other ports only. */
  isByPort?: boolean
  promotion?: Promotion
  sold?: number
  viewed?: number
  /** What sets it apart, */
  productTag?: string
  /** and what the platform says of it. */
  fixedTags?: string[]
  /** By which buyers know the same thing elsewhere. */
  impa?: string
}

export interface Product {
  id: string
  title: string
  /** What stands below that. */
  productTag?: string
  /** Where its long description is. */
  descLink?: string
  imageList: { url: string }[]
  promotions: Promotion[]
  currency?: string
  isByHRB: number
  hrbCreditAcceptable?: number
  categoryCode?: string
  /** From the shelf down to the product's own category. */
  categoryBreadcrumb?: { id: string; display: string }[]
  spuCode?: string
  /** What holds for it whatever is chosen. */
  specs: { name?: string; itemName?: string }[]
  priceList: PriceRow[]
  /** The one that is chosen at first. */
  priceId?: string
  /** What the store itself calls it. */
  storeProductId?: string
  companyId: string
  sold?: number
  viewed?: number
  fixedTags?: string[]
  commodityAttrs?: { itemLabel: string; itemValue: string }[]
}

export interface Store {
  /** By which its pages and the cart know it. */
  storeId: string
  storeName: string
  storeLogoUrl?: string
  rating?: number
  countryCode?: string
  countryName?: string
  /** "Global Store", "Brand Store" or another. */
  storeType?: string
  registerCity?: string
  /** Whom a chat is with. */
  chatUserId?: string
  /** 1: it takes payment by credit. */
  hrbCreditAcceptable?: number
  /** Where it tells of itself. */
  storeDesc?: string
}

export interface StorePort {
  id: string
  portName: string
  countryCode: string
}

export interface Licence {
  licenseName: string
  licenseImageUrl: string
}

export interface Category {
  id: string
  display: string
  scode: string
  imageApp?: string
  categories?: Category[]
}

export interface Brand {
  id: string
  name: string
  nameZh?: string
  imageApp?: string
}

/** A category at the top of the shop, with those within it. */
export interface Shelf extends Category {
  brands?: Brand[]
  banners?: Banner[]
}

/** What a list can be narrowed by. `type` 2: brands. */
export interface FilterGroup {
  id: string
  name: string
  type?: number
  items: FilterOption[]
}

export interface FilterOption {
  id: string
  name: string
  /** All that it stands for. */
  ids?: string[]
}

export interface Banner {
  bannerUrl: string
  bannerUrlZh?: string
  bannerName?: string
  bannerNameZh?: string
  linkedUrl?: string
}

/** A line of the cart, as it can be had at the delivery port. */
export interface CartLine {
  cartItemId: string
  /** Of the product. */
  id: string
  name: string
  defaultImage?: string
  qty: number
  priceId: string
  storeId: string
  storeName?: string
  /** What the store itself calls the product. */
  storeProductId?: string
  price?: number
  priceMax?: number
  priceType: PriceType
  currency: string
  uom: string
  specs: SpecChoice[]
  portId: string
  portName: string
  impa?: string
  needQuotation: number
  companyId: string
}

/** What one store sells, or what cannot be bought any more. */
export interface CartGroup {
  /** -1: no more to be had; 1: the platform's own store; 0: a supplier's. */
  isByHrb: number
  /** Of the store. The platform's own are one group, under the id of their company. */
  sectionId: string
  sectionTitle: string
  sectionImage?: string
  data: CartLine[]
}

/** What the ticked lines come to. The server adds up. */
export interface CartPrice {
  totalAmount: number
  totalPromotionDiscountAmount: number
  totalPaymentAmount: number
  discountDetail: {
    totalFullAmount: number
    totalFullQuantity: number
    totalDiscountAmount: number
    totalInstantDiscountAmount: number
  }
  /** Of each store, what would bring more off. */
  storeTip?: Record<string, { tip: string }[]>
  currency: string
}
