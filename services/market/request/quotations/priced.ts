import { Role } from '@/core/roles/roles'
import { FUEL, itemsOf } from '../groups'
import type { Request } from '../steps'
import { type Business, groupOf, type Line, linesOf, price, usd } from './says'

/** A service is asked for in one line, without a quantity. */
const wantedIn = (request: Request): Line[] =>
  request.category === Role.Bunkering
    ? linesOf(request)
    : [{ productName: String(request.serviceName ?? request.serviceTypeName ?? '') }]

/** The seller's own pages of a business send records, the shared form the prices alone. */
const priceOf = (line: unknown) =>
  typeof line === 'object' ? (line as Line | null)?.unitPrice : (line as number | undefined)

/** Bunkers and services: a unit price for each line. */
export const priced: Business = {
  groups(request, terms, tell, say, isWritten) {
    const rows = wantedIn(request).map((line, index) => ({
      productName: line.productName,
      RFQInfo: itemsOf(line, FUEL, say),
      quotationInfo: tell(
        'lang_Unit_Price',
        priceOf(linesOf(terms)[index]),
        price(`unitPrice${index}`, true),
      ),
    }))
    const total = { title: say('lang_Total_Amount'), content: usd(terms.totalQuotationAmount) }
    // The form adds up by itself.
    const sum = isWritten ? [] : [groupOf('Summary', [total])]
    return [groupOf('Quotation_Details', rows, { must: true }), ...sum]
  },
  parameters: (request) => ({
    productList: wantedIn(request).map(({ maxQty, minQty }, index) => ({
      destKey: `unitPrice${index}`,
      quantity: maxQty ?? minQty,
    })),
  }),
}
