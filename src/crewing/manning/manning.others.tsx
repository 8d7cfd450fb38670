import type { Deal } from '@services/market/deals'
import { othersAct } from '../../../tests/otherSide'
import { open, type } from '../../../tests/steps'
import CrewManningOrderDetail from './order/CrewManningOrderDetail'
import CrewManningUpdateOrderDetail from './quotation/CrewManningUpdateOrderDetail'
import '../routes'

const openQuotation = ({ requestId: orderId }: Deal) => open('CrewManningUpdateOrderDetail', { orderId })

othersAct({
  line: 'CM',
  tellsLost: true,
  screens: { CrewManningOrderDetail, CrewManningUpdateOrderDetail, ChatScreen: undefined },
  presses: {
    'an agency quotes': {
      by: 'manning',
      step: 'offer',
      buttons: ['Submit'],
      open: openQuotation,
      fill: () => type('Manning Fee (Per Month)', '900'),
    },
    'an agency quotes anew': {
      by: 'manning',
      step: 'requote',
      status: 'Q',
      buttons: ['Submit'],
      open: openQuotation,
      fill: () => type('Manning Fee (Per Month)', '950'),
    },
    'an agency quotes after the enquiry has run out': {
      by: 'manning',
      step: 'requote',
      status: 'E',
      buttons: ['Submit'],
      open: openQuotation,
      fill: () => type('Manning Fee (Per Month)', '950'),
    },
    'an owner confirms': {
      by: 'buyer',
      step: 'accept',
      buttons: ['Confirm'],
      open: ({ requestId: orderId }) => open('CrewManningOrderDetail', { orderId }),
    },
  },
})
