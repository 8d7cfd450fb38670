import { isEmpty } from '@/common/emptiness'
import { type Nested, send, silent, withIds } from '@/core/api/calls'
import { changesCart } from '@/core/api/cart'
import { paths } from '../endpoints'

/** What a company sells by itself, without the shop's ports and choices: a training course, a service. */
export interface CompanyProduct {
  id: string
  name: string
  images: { url: string }[]
  categoryCode?: string
  /** Where its long description is. */
  descLink?: string
  specs: { specId: string; name: string; itemName: string }[]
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
  /** The country's code. */
  flag?: string
  /** Of the company, with the number of reviews. */
  rating?: number
  total?: number
  verifiedTime?: string
  /** How many of it are in the user's cart. */
  addToCart?: { addNum?: number }
  /** About it, with its company. */
  chatData?: { unreadMessageNum?: number }
}

export interface RecommendedProduct {
  id: string
  url: string
  name: string
  categoryName: string
  price?: number
}

export interface CompanyOrderForm {
  productIds: string[]
  /** The code of a term of payment in orders. */
  paymentMethod: string
  paymentDescription?: string
  /** With goods among them: vessel, port and consignee. */
  [field: string]: unknown
}

/** One for each company. */
export interface OrderedOfCompany {
  id: string
  /** The line of business that lists it. */
  category?: string
}

export const CompanyProductApi = {
  getDetail: async (productId: string) => {
    const { data, ...answer } = await send<CompanyProduct | Nested<CompanyProduct>>(
      withIds(paths.getDetail, productId),
      silent,
    )
    // Nobody knows whether the record is wrapped once more.
    const found = data && 'data' in data ? data.data : data
    if (isEmpty(found)) return { ...answer, data: undefined }
    // A list that the server leaves out is an empty one.
    const { images = [], specs = [], ...product } = found
    return { ...answer, data: { ...product, id: productId, images, specs } }
  },
  /** The answer is the bare list. */
  getRecommendations: (productId: string) =>
    send<RecommendedProduct[]>(withIds(paths.getRecommendationsNew, productId), { raw: true, ...silent }),
  /** Orders what is in the cart of these products. */
  newPayment: (order: CompanyOrderForm) => changesCart(send<OrderedOfCompany[]>(paths.newPayment, order)),
}
