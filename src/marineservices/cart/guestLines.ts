import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { loadValue, saveValue } from '@/core/storage/stored'
import type { CartLine } from '../records'
import { withLine, withQuantity } from './joinLines'

const KEY = 'MarineServiceLocalShoppingCart'

let last: Promise<unknown> = Promise.resolve()

const stored = async () => (await loadValue<CartLine[]>(KEY)) ?? []

/** What the phone has kept is read before each change, and changes never cross. */
function change(edit: (lines: CartLine[]) => CartLine[]): Promise<Result> {
  const changed = last.then(async () => {
    await saveValue(KEY, edit(await stored()))
    return { errorCode: ErrorCode.SUCCESS }
  })
  last = changed
  return changed
}

/** The services that a guest has collected. The phone keeps them until the guest signs in. */
export const guestLines = {
  async read() {
    await last
    return { errorCode: ErrorCode.SUCCESS, data: await stored() }
  },
  add: (added: CartLine) => change((lines) => withLine(lines, added)),
  /** None takes the line out. */
  setQty: (changed: CartLine, quantity: number) => change((lines) => withQuantity(lines, changed, quantity)),
  clear: () => change(() => []),
}
