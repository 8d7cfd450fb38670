import { BizType } from '@/chat/ChatConstants'
import { SearchTypes } from '@/kit/found/searchTypes'
import { MarineServiceRfqForm } from '@/marineservices/requestForm'
import type { Business } from '../market/business'
import { kinds } from '../market/kinds'
import { priceOf } from '../market/orders'
import { hits, listsAtHome } from './home'

export const business: Business = {
  requests: {
    MS: {
      form: () => MarineServiceRfqForm,
      chat: { bizType: BizType.MARINE_SERVICE, withDesk: true },
      offer: { productList: [6800], totalQuotationAmount: 6800 },
      task({ serviceName }, bid, order) {
        if (order && !kinds[order.kind]?.owed?.(order)) return
        const orderStatus = order ? 'Unpaid' : 'Received_Quotation'
        return { serviceName, currency: 'USD', totalAmount: priceOf(bid), orderStatus }
      },
    },
  },
  paths: [listsAtHome],
  finds: { [SearchTypes.marineService]: hits },
}
