import { base, business, mall, type Nested, type Page, pathOf, silent } from '@/core/api/calls'
import { changesCart } from '@/core/api/cart'
import * as paths from './endpoints'

export interface ShopProduct {
  id?: string
  name: string
  images: { url: string }[]
  categoryCode?: string
  descLink?: string
  specs: Record<string, unknown>[]
  /** "FIXED", "RANGE" or "QUOTE". */
  priceType: string
  price?: number
  priceMin?: number
  priceMax?: number
  uom?: string
  companyId: string
  companyName: string
  companyLocation?: string
  logoUrl?: string
  flag?: string
  /** Of the supplier, with the number of reviews. */
  rating?: number
  total?: number
  verifiedTime?: string
  chatData?: unknown
  addToCart?: { addNum?: number }
}

export interface RecommendedProduct {
  id: string
  url: string
  name: string
  categoryName: string
  price: number
}

export interface ProductRow {
  id: string
  name?: string
  [field: string]: unknown
}

export interface ShopOrder {
  productIds: string[]
  paymentMethod: string
  paymentDescription?: string
  /** The consignee, the vessel and the port, when the delivery form is filled. */
  [field: string]: unknown
}

export const ShopApi = {
  getDetail: (productId: string) =>
    business.get<Nested<ShopProduct>>(pathOf(paths.getDetail, productId), { loading: false }),
  getRecommendations: (productId: string) =>
    business.get<RecommendedProduct[]>(pathOf(paths.getRecommendations, productId)),
  getRecommendationsNew: (productId: string) =>
    mall.get<RecommendedProduct[]>(pathOf(paths.getRecommendationsNew, productId), {
      raw: true,
      loading: false,
    }),
  productHomepageSearch: (query: object) =>
    business.post<ProductRow[]>(paths.productHomepageSearch, query, { loading: false }),
  getShipSupplyProductSearch: (form: object) =>
    base.post<Page<ProductRow>>(paths.mallProductCustomSearch, form, { loading: false }),
  getStoreSupplySupplierSearch: <Data = unknown>(form: object) =>
    base.post<Data>(paths.supplierSearch, form, silent),

  newPayment: (order: ShopOrder) => changesCart(business.post(paths.newPayment, order)),
}
