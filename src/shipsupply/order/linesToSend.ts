import type { OrderedGroup } from '../cart/orderedLines'
import type { OrderLine } from './records'

/** Quantities change in a form without changing in the cart. */
export const copyOf = (groups: readonly OrderedGroup[]): OrderedGroup[] =>
  groups.map((group) => ({ ...group, data: group.data.map((line) => ({ ...line })) }))

/** The lines of all stores, as forms send them. */
export const linesToSend = (groups: readonly OrderedGroup[]): Omit<OrderLine, 'gst'>[] =>
  groups
    .flatMap((group) => group.data.map((line) => ({ ...line, storeName: group.sectionTitle })))
    .map((line, index) => ({
      ...{ no: index + 1, productId: line.id, priceId: line.priceId, quantity: line.qty },
      ...{ storeId: line.storeId, storeProductId: line.storeProductId, companyId: line.companyId },
      ...{ storeName: line.storeName, name: line.name },
      ...{ unitPrice: line.price, impa: line.impa, uom: line.uom, productUrl: line.defaultImage },
    }))
