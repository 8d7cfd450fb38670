import type { Deal } from '@services/market/deals'
import { sellerOf } from '@services/market/parties'
import { fireEvent, screen } from '@testing-library/react-native'
import { RoleType } from '@/core/roles/roles'
import { othersAct } from '../../../tests/otherSide'
import { quiet } from '../../../tests/otherSide/network'
import { requestsOf, typeAll } from '../../../tests/otherSide/requests'
import { open, press, type } from '../../../tests/steps'
import '../routes'
import SupplyDetailsOfferScreen from '../match/SupplyDetailsOfferScreen'
import OrderDetailScreen from '../orders/OrderDetailScreen'
import RFQDetailsScreen from './RFQDetailsScreen'

/** Sellers work on the pages that all lines share. */
const shared = requestsOf({
  line: 'SS',
  subCategory: 'SSSSO',
  confirm: 'Confirm Delivery',
  editable: 'Terminal / Berth',
  writePrices: () => typeAll(/^Unit Price/, '310'),
})
const { 'a seller sends a quotation': quotes, 'a seller revises a quotation': revises } = shared.presses

/** Of several offers the page shows the best at first. A reader stays with the one that is played. */
const offerOn = (page: string) => async (bid: Deal) => {
  await open(page, { id: bid.requestId })
  await quiet()
  const offer = screen.queryByRole('radio', { name: new RegExp(`^${sellerOf(bid)?.name}`) })
  if (offer) await fireEvent.press(offer)
}
const openRequest = offerOn('RFQDetailsScreen')
const openMatch = offerOn('SupplyDetailsOfferScreen')
const openOrder = ({ id: orderId }: Deal) => open('OrderDetailScreen', { orderId })

othersAct({
  line: 'SS007',
  tellsLost: true,
  ends: ['E'],
  screens: {
    ...shared.screens,
    RFQDetailsScreen,
    OrderDetailScreen,
    SupplyDetailsOfferScreen,
    BunkerPaymentSelectScreen: undefined,
    RFQSentSuccessScreen: undefined,
  },
  presses: {
    ...(quotes && { 'a store quotes': quotes }),
    ...(revises && { 'a store quotes anew': revises }),
    'a buyer accepts a quotation': {
      by: 'buyer',
      step: 'accept',
      buttons: ['Accept Quotation'],
      open: openRequest,
    },
    'a buyer withdraws a request': {
      by: 'buyer',
      step: 'withdraw',
      buttons: ['Withdraw', 'Confirm'],
      givesUp: true,
      open: openRequest,
    },
    'a buyer accepts what the platform has found': {
      by: 'buyer',
      step: 'accept',
      buttons: ['Accept Offer'],
      open: openMatch,
    },
    'a buyer declines what the platform has found': {
      by: 'buyer',
      step: 'reject',
      buttons: ['Decline', 'Decline'],
      open: openMatch,
      givesUp: true,
    },
    'a buyer confirms the purchase order': {
      by: 'buyer',
      step: 'purchase',
      buttons: ['Confirm Order'],
      open: openMatch,
      status: 'Q',
      after: ['accept'],
      fill: () => type('Your Reference', 'PO-7711'),
    },
    'a buyer pays': { by: 'buyer', step: 'pay', buttons: ['Pay'], isDoor: true, open: openOrder },
    'a buyer asks to pay on delivery': {
      by: 'buyer',
      step: 'payOnDelivery',
      buttons: ['Cash on Delivery', 'Continue'],
      open: openOrder,
    },
    'a store reports the delivery': {
      by: 'supplier',
      step: 'deliver',
      buttons: ['Submit'],
      open: ({ id: quotationId, no: rfqNo, requestId: rfqId }) =>
        open('orderManagementDetails', {
          PARAMS_DATA: { role: 'SS', roleType: RoleType.Seller, rfqId, rfqNo, quotationId, orderStatus: 'A' },
          PARAMS_TAB_SELECTED: 'Timeline',
        }),
      async fill() {
        await type('Waybill No.', 'TA-1')
        await type('Delivery Company', 'Own launch')
        await press(/Est. Delivery Date/)
        await press('OK')
      },
    },
    'a buyer confirms the receipt': {
      by: 'buyer',
      step: 'confirm',
      buttons: ['Confirm Receipt', 'Confirm Receipt'],
      open: openOrder,
      status: 'Q',
      after: ['accept', 'pay', 'check', 'deliver'],
    },
  },
})
