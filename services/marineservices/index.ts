import { BizType } from '@/chat/ChatConstants'
import { SearchTypes } from '@/home/search/searchTypes'
import { MarineServiceRfqForm } from '@/marineservices/requestForm'
import type { Business } from '../market/business'
import { priceOf } from '../market/orders'
import { hits, listsAtHome } from './home'

export const business: Business = {
  requests: {
    MS: {
      form: () => MarineServiceRfqForm,
      chat: { bizType: BizType.MARINE_SERVICE, withDesk: true },
      offer: { productList: [6800], totalQuotationAmount: 6800 },
      task: ({ serviceName }, bid, order) =>
        order ? undefined : { serviceName, currency: 'USD', totalAmount: priceOf(bid) },
    },
  },
  paths: [listsAtHome],
  finds: { [SearchTypes.marineService]: hits },
}
