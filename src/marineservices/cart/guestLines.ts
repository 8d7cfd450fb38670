import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { loadValue, saveValue } from '@/core/storage/stored'
import { MAX_NUMBER } from '../prices'
import type { CartLine } from '../records'

const KEY = 'MarineServiceLocalShoppingCart'

const isSameLine = (one: Pick<CartLine, 'id' | 'priceKey'>, other: Pick<CartLine, 'id' | 'priceKey'>) =>
  one.id === other.id && one.priceKey === other.priceKey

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

const withLine = (lines: CartLine[], added: CartLine) => {
  const known = lines.find((line) => isSameLine(line, added))
  if (!known) return [...lines, added]
  const quantity = added.isOnce ? 1 : Math.min(MAX_NUMBER, known.quantity + added.quantity)
  return lines.map((line) => (line === known ? { ...added, quantity } : line))
}

/** The services that a guest has collected. The phone keeps them until the guest signs in. */
export const guestLines = {
  async read() {
    await last
    return { errorCode: ErrorCode.SUCCESS, data: await stored() }
  },
  add: (added: CartLine) => change((lines) => withLine(lines, added)),
  /** None takes the line out. */
  setQty: (changed: CartLine, quantity: number) =>
    change((lines) =>
      lines
        .map((line) => (isSameLine(line, changed) ? { ...line, quantity } : line))
        .filter((line) => line.quantity > 0),
    ),
  clear: () => change(() => []),
}
