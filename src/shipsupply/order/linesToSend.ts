import type { OrderedGroup } from '../cart/orderedLines'
import type { AskedLine, OrderLine } from './records'

/** Quantities change in a form without changing in the cart. */
export const copyOf = (groups: readonly OrderedGroup[]): OrderedGroup[] =>
  groups.map((group) => ({ ...group, data: group.data.map((line) => ({ ...line })) }))

/** Lines are numbered across all stores. One alone has no number. */
export function firstNumber(groups: readonly OrderedGroup[], index: number) {
  const countIn = (some: readonly OrderedGroup[]) => some.flatMap(({ data }) => data).length
  return countIn(groups) > 1 ? countIn(groups.slice(0, index)) + 1 : undefined
}

/** The lines of all stores, as an order sends them. */
export const linesToSend = (groups: readonly OrderedGroup[]): Omit<OrderLine, 'gst'>[] =>
  groups
    .flatMap(({ data, sectionTitle }) => data.map((line) => ({ storeName: sectionTitle, ...line })))
    .map((line, index) => ({
      no: index + 1,
      productId: line.id,
      priceId: line.priceId,
      quantity: line.qty,
      storeId: line.storeId,
      storeProductId: line.storeProductId,
      companyId: line.companyId,
      storeName: line.storeName,
      name: line.name,
      unitPrice: line.price,
      impa: line.impa,
      uom: line.uom,
      productUrl: line.defaultImage,
    }))

/** A request tells the stores all that is known of each line. */
export const linesToAskFor = (groups: readonly OrderedGroup[]): AskedLine[] =>
  groups
    .flatMap(({ data }) => data)
    .map(({ isOfCompanyCart: _, ...line }, index) => ({
      ...line,
      no: index + 1,
      mallStoreId: line.storeId,
      productId: line.id,
      quantity: line.qty,
      unitPrice: line.price,
      productUrl: line.defaultImage,
    }))
