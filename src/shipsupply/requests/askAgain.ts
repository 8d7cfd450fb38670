import { askFor, type OrderedLine } from '../cart/orderedLines'
import type { SupplyEnquiry } from './records'

/** Opens a new request for the same products. A list of the ship has to be sent anew. */
export function askAgain({
  productList = [],
  storeId = '',
  storeName = '',
  isByHRB = 0,
  ...sent
}: SupplyEnquiry) {
  const { currency = '', deliveryPort: portName = '' } = sent
  const data = productList.flatMap((line): OrderedLine[] => {
    const { id: priceId, productId: id, name, quantity: qty, uom = '', impa, productUrl } = line
    // The supplier has added it.
    if (!id) return []
    return [
      {
        ...{ id, priceId, storeId, companyId: storeId, name, qty, uom, impa, currency, portName },
        ...{ defaultImage: productUrl, specs: line.specification ?? [], portId: '' },
        ...{ priceType: 'QUOTE', needQuotation: 1 },
      },
    ]
  })
  askFor(data.length ? [{ isByHrb: isByHRB, sectionId: storeId, sectionTitle: storeName, data }] : [])
}
