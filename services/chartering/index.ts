import { TimeCharterRfqForm, VoyageCargoRfqForm } from '@/chartering/requestForm'
import { BizType } from '@/chat/ChatConstants'
import { SubCategory } from '@/core/roles/roles'
import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import { ownersFor, samples } from './cargoes'
import { hits, listsAtHome } from './home'
import { offers } from './offers'
import { quotation } from './quotation'

export const business: Business = {
  requests: {
    CH: {
      form: (part) => (part === SubCategory.CH.CHCTC ? TimeCharterRfqForm : VoyageCargoRfqForm),
      seller: 'shipowner',
      alsoAsks: ownersFor,
      chat: { bizType: BizType.CHARTERING },
      quotation,
      offer: { priceIndicationFreeText: 'USD 38.50 per tonne', laytime: '72 hours' },
      hasNoPrice: true,
      task: (request, bid, order) =>
        order ? undefined : { ...request, ...bid.details, quotationId: bid.no, orderStatus: 'Pending' },
    },
  },
  paths: [offers, listsAtHome],
  finds: { [SearchTypes.chartering]: hits },
  samples,
  refusals: {
    'This cargo is no longer on the market': {
      zh: '该货盘已下架',
      ru: 'Этого груза больше нет на рынке',
      uk: 'Цього вантажу більше немає на ринку',
      vi: 'Lô hàng này không còn trên thị trường',
      id: 'Muatan ini sudah tidak ada di pasar',
      fil: 'Wala na sa merkado ang kargang ito',
      hi: 'यह कार्गो अब बाज़ार में नहीं है',
    },
  },
}
