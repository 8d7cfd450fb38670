import * as paths from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import { base, business, changesCart, mall, type Nested, type Page, pathOf, silent } from './calls'

export interface CartLine {
  id: string
  productId: string
  qty: number
  priceForShow: string
  subTotal: string
  uom?: string
  /** 1 for a product, 0 for a service. */
  isProduct: number
  companyId: string
  storeId?: string
  isHrb?: boolean
  [field: string]: unknown
}

/** The lines of one supplier. */
export interface CartGroup {
  id: string
  carts: CartLine[]
  [field: string]: unknown
}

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

interface CartItem {
  productId: string
  qty: number
  userId: string
}

export const shopApi = {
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
    base.post<Data>('company/entity/search', form, silent),

  getShoppingCartList: () => {
    const form = { userId: currentUser.userInformation.userId, channel: 'WEB' }
    return mall.post<CartGroup[]>(paths.getCartList, form, { raw: true, ...silent })
  },
  /** Screens that show the cart hear of it only when asked to. */
  addToCart: (item: CartItem, announce = false) => {
    const answer = business.post(paths.addToCart, item, { errors: false })
    return announce ? changesCart(answer) : answer
  },
  addAllToCart: (items: object) => mall.post(paths.addAllToCart, items, silent),
  deleteToCart: (items: object) => mall.post(paths.deleteToCart, items),
  updateCart: (id: string, qty: number) =>
    changesCart(business.put(paths.getShoppingCartList, { id, qty }, silent)),
  deleteCartItem: (id: string) => changesCart(business.delete(pathOf(paths.cartItem, id))),
  newPayment: (order: ShopOrder) => changesCart(business.post(paths.newPayment, order)),

  /** Agrees the display currency of this device with the shop. */
  syncSupplyCurrency: (form: { currency: string; deviceId: string }) =>
    mall.post<{ currency?: string }>(paths.syncSupplyCurrency, form, { errors: false }),
}
