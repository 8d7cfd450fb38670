import type { Deal } from '@services/market/deals'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { othersAct } from '../../../tests/otherSide'
import { open, type } from '../../../tests/steps'
import '../routes'
import OrderScreen from '../orders/page/OrderScreen'
import PanamaForm from './PanamaForm'

const page = {
  by: 'buyer',
  open: ({ requestId: rfqId }: Deal) => open('CEAOrderDetailScreen', { rfqId }),
} as const

// Of cash for masters too, which is ordered and paid without an offer.
othersAct({
  tellsLost: true,
  line: 'MS0006',
  ends: ['E'],
  screens: {
    CEAOrderDetailScreen: OrderScreen,
    PanamaForm,
    SendingEnquirySuccessScreen,
    BunkerPaymentSelectScreen: undefined,
    MSOrderReviewScreen: undefined,
  },
  presses: {
    'a buyer changes an application': {
      by: 'buyer',
      step: 'edit',
      buttons: ['Submit'],
      open: ({ requestId: rfqId }) => open('PanamaForm', { rfqId }),
      fill: () => type('Crew Name', 'Arjun K. Menon'),
    },
    'a buyer accepts the fees': { ...page, step: 'accept', buttons: ['Confirm & Pay Now'] },
    'a buyer pays': { ...page, step: 'pay', buttons: ['Pay Now'], isDoor: true },
    'a buyer pays the balance': { ...page, step: 'pay', buttons: ['Acknowledge & Pay Now'], isDoor: true },
    'a buyer confirms that it is done': { ...page, step: 'confirm', buttons: ['Confirm'] },
  },
})
