import { send, silent, unseen } from '@/core/api/calls'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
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
  /** Where it is to be delivered. */
  portId: string
}

/** Guests have their cart by their phone, and operations of their own. */
const forOwner = (ofUser: Operation<'POST'>, ofGuest: Operation<'POST'>) =>
  currentUser.isLogin ? ofUser : ofGuest
const withOwner = <Query extends object>(query: Query) => ({
  ...query,
  ...{ cartType: 'SS', deviceId: getUniqueID() },
  userId: currentUser.userInformation.userId || undefined,
})

/** This one call says 200 when it has gone well, which would be told as a failure. */
function asDone<Data>(answer: Result<Data>) {
  if (answer.errorCode === 200) return { ...answer, errorCode: ErrorCode.SUCCESS }
  if (!isDone(answer)) Toast.fail(answer.errorMessage)
  return answer
}

/** A list that the server leaves out is an empty one. */
const whole = ({ data = [], ...group }: CartGroup): CartGroup => ({
  ...group,
  data: data.map(({ specs = [], ...line }) => ({ ...line, specs })),
})

/** The cart of supplies, which the server keeps for each delivery port. */
export const SupplyCartApi = {
  addToCart: async (line: Line) =>
    asDone(await send(forOwner(paths.supplyAddToCart, paths.addToGuestCart), withOwner(line), silent)),
  getCartList: async (deliveryPort: string) => {
    const answer = await send<CartGroup[]>(
      forOwner(paths.supplyGetCartList, paths.getGuestCartList),
      withOwner({ deliveryPort, channel: 'APP', needFlushCart: true }),
      silent,
    )
    return { ...answer, data: answer.data?.map(whole) }
  },
  updateCartItemQty: ({ cartItemId: id }: CartLine, qty: number) =>
    send(forOwner(paths.updateCartItemQty, paths.updateGuestCartItemQty), withOwner({ id, qty }), unseen),
  updateCartItemSpec: ({ cartItemId }: CartLine, line: Line) =>
    send(
      forOwner(paths.updateCartItemSpec, paths.updateGuestCartItemSpec),
      withOwner({ id: cartItemId, ...line }),
      unseen,
    ),
  deleteBatchToCart: (cartIds: string[]) =>
    send(forOwner(paths.deleteBatchToCart, paths.deleteBatchToGuestCart), withOwner({ cartIds }), unseen),
  cartCalculationPrice: (deliveryPort: string, cartIds: string[]) =>
    send<CartPrice>(paths.cartCalculationPrice, withOwner({ deliveryPort, cartIds }), silent),
}
