import type { ChosenItem, ChosenSpec, PricedService } from '@/marineservices/records'

// What services cost, as the operator reckons it: in cents, and by itself, so that a wrong price of the application shows.

export const MOST = 999

const inCents = (amount = 0) => Math.round(amount * 100)

/** Each chosen item, with how many pieces of it. */
function chosenOf({ specifications = [] }: PricedService, specs: readonly ChosenSpec[] = []) {
  const chosen = specs.flatMap(({ fields }) => fields)
  return specifications.flatMap(({ fields, includeAdditional }) =>
    fields.flatMap((item) => {
      const choice = chosen.find(({ fieldId }) => fieldId === item.id)
      return choice ? { ...item, pieces: choice.quantity, isExtra: includeAdditional === 1 } : []
    }),
  )
}

/** Its extras are counted, and not the service: the last extras of the list decide. */
function isCountedByExtras({ specifications = [] }: PricedService) {
  const extras = specifications.filter(({ includeAdditional }) => includeAdditional === 1)
  return extras[extras.length - 1]?.isRetail === 0
}

export function priceFor(service: PricedService, specs?: readonly ChosenSpec[], quantity = 1) {
  const byPiece = isCountedByExtras(service)
  const chosen = chosenOf(service, specs)
  const main = chosen.filter(({ isExtra }) => !isExtra)
  const isListed = service.specifications?.some(({ includeAdditional }) => includeAdditional !== 1)
  let cents = 0
  if (service.priceMode === 'Multiplication' || !isListed) {
    const wanted = new Set(main.map(({ id }) => id))
    const special = service.portfolio?.filter(
      ({ combination = [] }) =>
        combination.length === wanted.size && combination.every((id) => wanted.has(id)),
    )
    cents = inCents(special?.pop()?.price ?? service.price)
  } else for (const { price } of main) cents += inCents(price)
  for (const { price, pieces, isExtra } of chosen)
    if (isExtra) cents += inCents(price) * (byPiece ? pieces || 1 : 1)
  return (byPiece ? cents : cents * quantity) / 100
}

/** In the words of the catalogue. */
export const wordsOf = (service: PricedService, specs?: readonly ChosenSpec[]): ChosenItem[] =>
  chosenOf(service, specs).map(({ id, fieldValue, price, pieces }) => ({
    specId: id,
    specName: fieldValue,
    price,
    quantity: pieces,
  }))

/** Five services together are 5 % off, and three 2 %. */
export function totalsFor(prices: readonly number[]) {
  const whole = prices.reduce((sum, price) => sum + inCents(price), 0)
  const [percent, promotionType] = prices.length >= 5 ? [5, 2] : prices.length >= 3 ? [2, 1] : [0, 0]
  const off = Math.round((whole * percent) / 100)
  return { subTotal: whole / 100, discount: off / 100, promotionType, totalAmount: (whole - off) / 100 }
}
