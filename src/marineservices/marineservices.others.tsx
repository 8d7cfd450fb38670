import type { Deal } from '@services/market/deals'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { othersAct } from '../../tests/otherSide'
import { open, type } from '../../tests/steps'
import './routes'
import OrderScreen from './orders/page/OrderScreen'
import NewAskForQuoteEdit from './request/NewAskForQuoteEdit'

const page = {
  by: 'buyer',
  open: ({ requestId: rfqId }: Deal) => open('NewCategoryDetails', { rfqId }),
} as const

// Suppliers have no pages here: the desk quotes and works for them.
othersAct({
  tellsLost: true,
  line: 'MS00000',
  ends: ['E'],
  screens: {
    NewCategoryDetails: OrderScreen,
    NewAskForQuoteEdit,
    SendingEnquirySuccessScreen,
    BunkerPaymentSelectScreen: undefined,
    MSOrderReviewScreen: undefined,
  },
  presses: {
    'a buyer changes a request': {
      by: 'buyer',
      step: 'edit',
      buttons: ['Submit RFQ'],
      open: ({ requestId: rfqId }) => open('NewAskForQuoteEdit', { rfqId }),
      fill: () => type('Remarks', 'Two divers, please'),
    },
    'a buyer cancels a request': { ...page, step: 'cancel', buttons: ['Cancel', 'Yes'], givesUp: true },
    'a buyer accepts a quotation': { ...page, step: 'accept', buttons: ['Confirm & Pay Now'] },
    'a buyer pays': { ...page, step: 'pay', buttons: ['Pay Now'], isDoor: true },
    'a buyer pays the balance': { ...page, step: 'pay', buttons: ['Acknowledge & Pay Now'], isDoor: true },
    'a buyer confirms the work': { ...page, step: 'confirm', buttons: ['Acknowledge'] },
  },
})
