/*
 * Works out the new lines of a cart and leaves the lists that it is given unchanged. Lines are the
 * same choice when both `id` and `priceKey` agree. Adding sums the quantities of such lines, and
 * changing replaces them.
 */
import type { CartLine } from '@/marineservices/records'
import { MOST } from './prices'

const isSame = (one: CartLine, other: CartLine) => one.id === other.id && one.priceKey === other.priceKey

const atMost = (count: number) => Math.min(MOST, count)

/** Extras by the piece: more of them, and still one service. */
function withMorePieces(there: CartLine, added: CartLine): CartLine {
  const pieces = new Map(
    there.specs?.flatMap(({ fields }) => fields.map((one) => [one.fieldId, one.quantity])),
  )
  // The specs of the added line lead, and the older pieces are looked up by field: 3 there and 2
  // added make 5.
  const specs = added.specs?.map((spec) => {
    const fields = spec.fields.map(({ fieldId, quantity }) => ({
      fieldId,
      quantity: atMost(quantity + (pieces.get(fieldId) ?? 0)),
    }))
    const count = fields.reduce((sum, { quantity }) => sum + quantity, 0)
    return { ...spec, fields, quantity: spec.isRetail === 1 ? 1 : count }
  })
  return { ...added, specs }
}

/** The same choice, made again, joins its line. */
export function added(lines: readonly CartLine[], line: CartLine) {
  const there = lines.find((one) => isSame(one, line))
  // The first line of its kind goes in as it was sent.
  if (!there) return [...lines, line]
  const joined = line.isOnce
    ? withMorePieces(there, line)
    : { ...line, quantity: atMost(there.quantity + line.quantity) }
  // The joined line keeps its place in the list.
  return lines.map((one) => (one === there ? joined : one))
}

/** So many from now on; none takes the line out. */
export function changed(lines: readonly CartLine[], line: CartLine) {
  const others = lines.filter((one) => !isSame(one, line))
  if (line.quantity <= 0) return others
  const quantity = atMost(line.quantity)
  // Equal lengths mean that nothing was filtered out, so the line is new.
  if (others.length === lines.length) return [...lines, { ...line, quantity }]
  return lines.map((one) => (isSame(one, line) ? { ...one, quantity } : one))
}
