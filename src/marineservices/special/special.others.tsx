/*
 * Hands two suites to `othersAct`, one for line MS0003 and one for MS0004. A press names who acts,
 * by which step and buttons, and how its page is opened. What is done on an order's page is the
 * same for both lines but for the route, so `onPage` builds those presses; each suite then adds
 * the change of a request, whose form and text field differ.
 */
import type { Deal } from '@services/market/deals'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { othersAct, type Press } from '../../../tests/otherSide'
import { open as openPage, type } from '../../../tests/steps'
import '../routes'
import OrderScreen from '../orders/page/OrderScreen'
import CustomFormScreen from './CustomFormScreen'
import EmergencyFormScreen from './EmergencyFormScreen'

/** On the page of all orders: they are played with services of the catalogue. */
const onPage = (route: string): Record<string, Press> => {
  // A deal carries the number as `requestId`, while the pages take it as `rfqId`.
  const open = ({ requestId: rfqId }: Deal) => openPage(route, { rfqId })
  return {
    'a buyer cancels it': { by: 'buyer', step: 'cancel', buttons: ['Cancel'], isDoor: true, open },
    'a buyer pays it': { by: 'buyer', step: 'pay', buttons: ['Pay Now'], isDoor: true, open },
    'a buyer confirms it': { by: 'buyer', step: 'confirm', buttons: ['Acknowledge'], isDoor: true, open },
    // With what is asked for here alone.
    'a buyer accepts a quotation': { by: 'buyer', step: 'accept', buttons: ['Confirm & Pay Now'], open },
  }
}
/**
 * Both detail routes lead to the same order page, but each line has a form of its own for changes.
 */
const screens = {
  SendingEnquirySuccessScreen,
  BunkerPaymentSelectScreen: undefined,
  MSOrderReviewScreen: undefined,
  EmergencyOrderDetails: OrderScreen,
  MsCustomServiceDetailsInScreen: OrderScreen,
  EmergencyOrderEdit: EmergencyFormScreen,
  CustomServiceSupport: CustomFormScreen,
}

describe('in an emergency', () =>
  othersAct({
    tellsLost: true,
    line: 'MS0003',
    ends: ['E'],
    screens,
    presses: {
      ...onPage('EmergencyOrderDetails'),
      'a buyer changes a request': {
        by: 'buyer',
        step: 'edit',
        buttons: ['Confirm'],
        open: ({ requestId: rfqId }) => openPage('EmergencyOrderEdit', { rfqId }),
        // The label has to be one that this form shows. The form of the other suite has its text
        // under another label.
        fill: () => type('Remarks', 'Two divers, please'),
      },
    },
  }))

describe('for what no list has', () =>
  othersAct({
    tellsLost: true,
    line: 'MS0004',
    ends: ['E'],
    screens,
    presses: {
      ...onPage('MsCustomServiceDetailsInScreen'),
      'a buyer changes a request': {
        by: 'buyer',
        step: 'edit',
        buttons: ['Confirm'],
        open: ({ requestId: rfqId }) => openPage('CustomServiceSupport', { rfqId }),
        fill: () => type('Service Required and Details', 'Three riggers, please'),
      },
    },
  }))
