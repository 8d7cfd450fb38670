import { MAX_NUMBER, piecesIn } from '../prices'
import type { CartLine } from '../records'

type Choice = Pick<CartLine, 'id' | 'priceKey'>

export const isSameLine = (one: Choice, other: Choice) =>
  one.id === other.id && one.priceKey === other.priceKey

const together = (one = 0, other = 0) => Math.min(MAX_NUMBER, one + other)

/** Of a service that is ordered once, only its extras become more. */
function withPiecesOf({ specs }: CartLine, added: CartLine): CartLine {
  const known = piecesIn(specs)
  return {
    ...added,
    specs: added.specs?.map((spec) => {
      const fields = spec.fields.map(({ fieldId, quantity }) => ({
        fieldId,
        quantity: together(known.get(fieldId), quantity),
      }))
      const pieces = fields.reduce((sum, { quantity }) => sum + quantity, 0)
      return { ...spec, fields, quantity: spec.isRetail === 1 ? 1 : pieces }
    }),
    specArr: added.specArr?.map((item) => ({
      ...item,
      quantity: together(known.get(item.specId), item.quantity),
    })),
  }
}

/** The same choice, made again, joins the line that is there. */
export function withLine(lines: readonly CartLine[], added: CartLine) {
  const known = lines.find((line) => isSameLine(line, added))
  if (!known) return [...lines, added]
  const joined = added.isOnce
    ? withPiecesOf(known, added)
    : { ...added, quantity: together(known.quantity, added.quantity) }
  return lines.map((line) => (line === known ? joined : line))
}

/** So many from now on, also of a line that was taken out just before; none takes it out. */
export function withQuantity(lines: readonly CartLine[], changed: CartLine, quantity: number) {
  const isThere = lines.some((line) => isSameLine(line, changed))
  return (isThere ? lines : [...lines, changed])
    .map((line) => (isSameLine(line, changed) ? { ...line, quantity: Math.min(MAX_NUMBER, quantity) } : line))
    .filter((line) => line.quantity > 0)
}
