import { type Field, itemsOf } from '../groups'
import type { Request } from '../terms'
import { groupOf, type Line, linesOf, price, type Quoting, usd } from './says'

/** The seller's own pages of a business send records, the shared form the prices alone. */
const priceOf = (line: unknown) =>
  typeof line === 'object' ? (line as Line | null)?.unitPrice : (line as number | undefined)

/** A unit price for each line that is wanted, of which these fields are shown. */
export const priced = (wantedIn: (request: Request) => Line[], fields: Field[] = []): Quoting => ({
  groups(request, terms, tell, say, isWritten) {
    const rows = wantedIn(request).map((line, index) => ({
      productName: line.productName,
      RFQInfo: itemsOf(line, fields, say),
      quotationInfo: tell(
        'lang_Unit_Price',
        priceOf(linesOf(terms)[index]),
        price(`unitPrice${index}`, true),
      ),
    }))
    const total = { title: say('lang_Total_Amount'), content: usd(terms.totalQuotationAmount) }
    // Bunkers have one beside the prices of their grades.
    const isExtra = Number(terms.extraCost) > 0
    const extra = isExtra ? [{ title: say('BU_extra_cost'), content: usd(terms.extraCost) }] : []
    // The form adds up by itself.
    const sum = isWritten ? [] : [groupOf('Summary', [...extra, total])]
    return [groupOf('Quotation_Details', rows, { must: true }), ...sum]
  },
  parameters: (request) => ({
    productList: wantedIn(request).map((_, index) => ({ destKey: `unitPrice${index}` })),
  }),
})

/** A service is asked for in one line, without a quantity. */
export const service = priced(({ serviceName, serviceTypeName }) => [
  { productName: String(serviceName ?? serviceTypeName ?? '') },
])
