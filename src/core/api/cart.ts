import { send, withIds } from '@/core/api/calls'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_ADD_TO_CART } from '@/core/events/names'
import { isDone, type Result } from '@/core/request/ErrorCode'
import type { Call } from '@/core/request/serverApi'
import { paths } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import { silent } from './calls'

export interface CartLine {
  id: string
  productId: string
  name?: string
  imageUrl?: string
  qty: number
  priceForShow: string
  /** "QUOTE": its price has to be asked for. */
  priceType?: string
  subTotal: string
  uom?: string
  /** 1 for a product, 0 for a service. */
  isProduct: number
  companyId: string
  storeId?: string
  storeName?: string
  /** The choice that is priced, and the port where. */
  priceId?: string
  /** Of a range. */
  maxPrice?: number
  portId?: string
  portName?: string
  isHrb?: boolean
  /** 1: the platform itself sells it. */
  isByHrb?: number
  [field: string]: unknown
}

/** The lines of one supplier. */
export interface CartGroup {
  /** Of the company. */
  id: string
  name?: string
  storeId?: string
  storeName?: string
  isByHrb?: number
  /** The user may not order from it. */
  noPermission?: boolean
  carts: CartLine[]
  [field: string]: unknown
}

export interface CartItem {
  productId: string
  qty: number
  userId: string
}

/** Screens that show the cart read it again. */
export async function changesCart<Data>(answer: Promise<Result<Data>>) {
  const result = await answer
  if (isDone(result)) EventBus.publish(EVENT_ADD_TO_CART)
  return result
}

export const cartApi = {
  /** The reply is the list alone. Some servers may put it into the usual envelope, and refuse by that. */
  getShoppingCartList: async (): Promise<Result<CartGroup[]>> => {
    const form = { userId: currentUser.userInformation.userId, channel: 'WEB' }
    const { data: reply = [], ...answer } = await send<CartGroup[] | Result<CartGroup[]>>(
      paths.getCartList,
      form,
      { raw: true, ...silent },
    )
    const said = Array.isArray(reply) ? { data: reply } : reply
    const groups = Array.isArray(said.data) ? said.data : []
    return { ...answer, ...said, data: groups.map(({ carts = [], ...group }) => ({ ...group, carts })) }
  },
  /** Screens that show the cart hear of it only when asked to. */
  addToCart: (item: CartItem, announce = false, call: Call = { errors: false }) => {
    const answer = send(paths.addToCart, item, call)
    return announce ? changesCart(answer) : answer
  },
  addAllToCart: (items: object) => send(paths.addAllToCart, items, silent),
  deleteToCart: (items: object) => send(paths.deleteToCart, items),
  updateCart: (id: string, qty: number, call: Call = silent) =>
    changesCart(send(paths.getShoppingCartList, { id, qty }, call)),
  deleteCartItem: (id: string, call?: Call) => changesCart(send(withIds(paths.cartItem, id), call)),
}
