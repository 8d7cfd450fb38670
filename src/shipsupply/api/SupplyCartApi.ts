import { send, silent, unseen } from '@/core/api/calls'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import type { Call } from '@/core/request/serverApi'
import { getUniqueID } from '@/core/settings/deviceId'
import type { Operation } from '@/core/settings/operations'
import { currentUser } from '@/core/user/currentUser'
import { paths } from '../endpoints'
import type { CartGroup, CartLine, CartPrice } from '../records'

interface Line {
  productId: string
  priceId: string
  storeId: string
  qty: number
}

/** Guests have operations of their own. */
const forOwner = (ofUser: Operation<'POST'>, ofGuest: Operation<'POST'>) =>
  currentUser.isLogin ? ofUser : ofGuest
const userId = () => currentUser.userInformation.userId || undefined
const cartType = 'SS'

/** This one call says 200 when it has gone well, and nothing else: 0 is a failure here. */
function asDone<Data>(answer: Result<Data>): Result<Data> {
  if (answer.errorCode === 200) return { ...answer, errorCode: ErrorCode.SUCCESS }
  Toast.fail(answer.errorMessage)
  return isDone(answer) ? { ...answer, errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR, from: 'server' } : answer
}

/** A list that the server leaves out is an empty one. */
const whole = ({ data = [], ...group }: CartGroup): CartGroup => ({
  ...group,
  data: data.map(({ specs = [], ...line }) => ({ ...line, specs })),
})

/** The cart of supplies. The server keeps it, and prices it for a delivery port. */
export const SupplyCartApi = {
  addToCart: async (line: Line) =>
    asDone(
      currentUser.isLogin
        ? await send(paths.supplyAddToCart, { ...line, cartType, userId: userId() }, silent)
        : await send(paths.addToGuestCart, { ...line, cartType, deviceId: getUniqueID() }, silent),
    ),
  getCartList: async (deliveryPort: string) => {
    const answer = await send<CartGroup[]>(
      forOwner(paths.supplyGetCartList, paths.getGuestCartList),
      { deliveryPort, channel: 'APP', needFlushCart: true, deviceId: getUniqueID(), cartType },
      silent,
    )
    return { ...answer, data: (answer.data ?? []).map(whole) }
  },
  updateCartItemQty: ({ cartItemId: id }: Pick<CartLine, 'cartItemId'>, qty: number, call: Call = unseen) =>
    send(forOwner(paths.updateCartItemQty, paths.updateGuestCartItemQty), { id, qty }, call),
  updateCartItemSpec: ({ cartItemId }: CartLine, line: Line) =>
    send(
      forOwner(paths.updateCartItemSpec, paths.updateGuestCartItemSpec),
      { id: cartItemId, ...line, userId: userId() },
      unseen,
    ),
  deleteBatchToCart: (cartIds: string[], call: Call = unseen) =>
    send(forOwner(paths.deleteBatchToCart, paths.deleteBatchToGuestCart), { cartIds }, call),
  cartCalculationPrice: (deliveryPort: string, cartIds: string[]) =>
    send<CartPrice>(paths.cartCalculationPrice, { deliveryPort, cartIds }, silent),
}
