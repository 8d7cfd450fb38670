import { Big } from 'big.js'
import { MyParseFloat } from '@/common/numbers'
import type { ChosenItem, ChosenSpec, PricedService, SpecCategory } from './records'

/** At most so many of one service. */
export const MAX_NUMBER = 999

export const isExtra = ({ includeAdditional }: SpecCategory) => includeAdditional === 1

/** Extras by the piece belong to one visit: the service itself is ordered once. The last category of extras decides. */
export const isWholesale = ({ specifications = [] }: PricedService) =>
  specifications.filter(isExtra).at(-1)?.isRetail === 0

/** Of each chosen item. */
export const piecesIn = (specs: readonly ChosenSpec[] = []) =>
  new Map(specs.flatMap(({ fields }) => fields.map((field) => [field.fieldId, field.quantity])))

/** What is chosen of a service, in words. */
export function itemsOf({ specifications = [] }: PricedService, specs: readonly ChosenSpec[] = []) {
  const pieces = piecesIn(specs)
  return specifications
    .flatMap(({ fields }) => fields)
    .filter(({ id }) => pieces.has(id))
    .map(
      ({ id, fieldValue, price }): ChosenItem => ({
        specId: id,
        specName: fieldValue,
        price,
        quantity: pieces.get(id),
      }),
    )
}

/** Whether all that was chosen is still there. Without a part of it, the price would be that of the rest. */
export function isWhole({ specifications = [] }: PricedService, specs: readonly ChosenSpec[] = []) {
  const offered = new Set(specifications.flatMap(({ fields }) => fields.map(({ id }) => id)))
  return [...piecesIn(specs).keys()].every((id) => offered.has(id))
}

/** Whether two lists name the same items, in whatever order. */
const areSame = (one: readonly string[], other: readonly string[]) =>
  [...one].sort().join() === [...other].sort().join()

/** What a service costs as it is chosen: the same on its page, in the cart, in the form and in the order. */
export function priceOf(service: PricedService, specs: readonly ChosenSpec[] = [], quantity = 1) {
  const { specifications = [], price = 0, portfolio = [], priceMode } = service
  const pieces = piecesIn(specs)
  const chosenIn = (categories: readonly SpecCategory[]) =>
    categories.flatMap(({ fields }) => fields.filter(({ id }) => pieces.has(id)))
  const byPiece = isWholesale(service)
  const sumOf = (categories: readonly SpecCategory[]) =>
    chosenIn(categories).reduce(
      (sum, item) => sum.plus(new Big(MyParseFloat(item.price)).times((byPiece && pieces.get(item.id)) || 1)),
      new Big(0),
    )
  const main = specifications.filter((category) => !isExtra(category))
  const together = chosenIn(main).map(({ id }) => id)
  const combined =
    portfolio.findLast(({ combination }) => combination && areSame(combination, together))?.price ?? price
  const own =
    priceMode === 'Multiplication' || main.length === 0 ? new Big(MyParseFloat(combined)) : sumOf(main)
  return own
    .plus(sumOf(specifications.filter(isExtra)))
    .times(byPiece ? 1 : quantity)
    .toNumber()
}

/** From what on a service is to be had: without a price of its own, that of the first items. */
export function lowestPrice(service: PricedService) {
  const { price, specifications = [] } = service
  const first = specifications
    .filter((category) => !isExtra(category))
    .map(({ id: specId, fields }) => ({
      specId,
      quantity: 0,
      fields: fields.slice(0, 1).map((item) => ({ fieldId: item.id, quantity: 0 })),
    }))
  return MyParseFloat(price) || priceOf(service, first)
}

/** Who orders several services at once pays less. The codes are those of orders; `percent` is off the whole. */
export const Promotionlist = [
  { promotionType: 2, title: 'MS_5_promotion', from: 5, percent: 5 },
  { promotionType: 1, title: 'MS_3_promotion', from: 3, percent: 2 },
  { promotionType: 0, title: 'MS_out_of_promotion', from: 0, percent: 0 },
] as const

const NONE = Promotionlist[2]

const promotionFor = (services: number) => Promotionlist.find(({ from }) => services >= from) ?? NONE

/** What a discount is for, as the key of its text: nothing where there is none. */
export const promotionTitle = (code?: number) =>
  Promotionlist.find(({ promotionType, percent }) => percent > 0 && promotionType === code)?.title

/** The same for a row that always has a title. */
export const discountTitle = (code?: number) => promotionTitle(code) ?? 'SS_discount'

/** `percent` of a price, without lost cents. */
export const discountOf = (price: number, percent: number) =>
  new Big(MyParseFloat(price)).times(percent).div(100).round(2).toNumber()

/** Of several services that are ordered at their prices. */
export function totalsOf(prices: readonly number[]) {
  const subTotal = prices.reduce((sum, price) => sum.plus(MyParseFloat(price)), new Big(0)).round(2)
  const { percent, promotionType } = promotionFor(prices.length)
  const discount = discountOf(subTotal.toNumber(), percent)
  return {
    subTotal: subTotal.toNumber(),
    discount,
    promotionType,
    totalAmount: subTotal.minus(discount).toNumber(),
  }
}
