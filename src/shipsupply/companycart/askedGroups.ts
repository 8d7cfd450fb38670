import { MyParseFloat } from '@/common/numbers'
import type { CartGroup, CartLine } from '@/core/api/cart'
import type { OrderedGroup, OrderedLine } from '../cart/orderedLines'
import type { PriceType } from '../records'

/** Courses and services are sold by their companies alone: no store could say what they cost. */
export const storeOf = (line: CartLine, group: CartGroup) => line.storeId || group.storeId

/** A line of the company cart, as requests to the shop have it. */
const asked = (line: CartLine, storeId: string, { id: companyId, storeName }: CartGroup): OrderedLine => ({
  id: line.productId,
  name: line.name ?? '',
  qty: line.qty,
  defaultImage: line.imageUrl,
  priceId: line.priceId ?? '',
  price: MyParseFloat(line.priceForShow) || undefined,
  priceType: (line.priceType ?? 'QUOTE') as PriceType,
  priceMax: line.maxPrice,
  currency: 'USD',
  uom: line.uom ?? '',
  storeName: line.storeName ?? storeName,
  storeId,
  portId: line.portId ?? '',
  portName: line.portName ?? '',
  companyId: line.companyId || companyId,
  specs: [],
  needQuotation: 1,
  isOfCompanyCart: true,
})

export const askedGroups = (groups: readonly CartGroup[]): OrderedGroup[] =>
  groups
    .map((group) => ({
      isByHrb: group.isByHrb ?? 0,
      sectionId: group.storeId ?? group.id,
      sectionTitle: group.storeName || group.name || '',
      data: group.carts.flatMap((line) => {
        const storeId = storeOf(line, group)
        return storeId ? asked(line, storeId, group) : []
      }),
    }))
    .filter(({ data }) => data.length)
