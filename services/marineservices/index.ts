/*
 * Joins the parts of marine services into one Business object: deal kinds, the MS request, routes,
 * search hits, samples and texts. In paths, firstOrders stands before ordering; some of its
 * handlers call next(), which in Hono passes a call on to handlers registered later.
 */
import { BizType } from '@/chat/ChatConstants'
import { SearchTypes } from '@/kit/found/searchTypes'
import { paths } from '@/marineservices/endpoints'
import { MarineServiceRfqForm } from '@/marineservices/requestForm'
import type { Business } from '../market/business'
import { kinds } from '../market/kinds'
import { priceOf } from '../market/orders'
import { catalogue } from './catalogue'
import * as contract from './contract'
import { endorsementPage } from './endorsementPage'
import { hits, listsAtHome } from './home'
import { ordering } from './orders'
import { firstOrders } from './orders/first'
import { paperSamples } from './orders/paperSamples'
import { papers } from './orders/papers'
import { orderSamples } from './orders/samples'
import { quotations, serviceRequests } from './orders/steps'
import { notices, refusals } from './orders/words'

export const business: Business = {
  kinds: { 'marineservices.request': serviceRequests, 'marineservices.quotation': quotations },
  requests: {
    MS: {
      form: () => MarineServiceRfqForm,
      chat: { bizType: BizType.MARINE_SERVICE, withDesk: true },
      offer: { productList: [6800], totalQuotationAmount: 6800 },
      task({ serviceName }, bid, order) {
        // A bid without an order gives a Received_Quotation task. Once there is an order, a task
        // remains only while the owed check of its kind holds; a kind without that check gives
        // none. The amount is taken from the bid either way.
        if (order && !kinds[order.kind]?.owed?.(order)) return
        const orderStatus = order ? 'Unpaid' : 'Received_Quotation'
        return { serviceName, currency: 'USD', totalAmount: priceOf(bid), orderStatus }
      },
    },
  },
  agreed: { paths, ...contract },
  paths: [catalogue, endorsementPage, firstOrders, papers, ordering, listsAtHome],
  finds: { [SearchTypes.marineService]: hits },
  samples() {
    orderSamples()
    paperSamples()
  },
  notices,
  refusals,
}
