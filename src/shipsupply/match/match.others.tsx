import type { Deal } from '@services/market/deals'
import { othersAct } from '../../../tests/otherSide'
import { requestsOf, typeAll } from '../../../tests/otherSide/requests'
import { open, type } from '../../../tests/steps'
import '../routes'
import SupplyDetailsOfferScreen from './SupplyDetailsOfferScreen'

/** Suppliers answer on the pages that all lines share. */
const shared = requestsOf({
  ...{ line: 'SS', subCategory: 'SSSSO', confirm: 'Confirm Delivery', editable: 'Terminal / Berth' },
  writePrices: () => typeAll(/^Unit Price/, '310'),
})
const { 'a seller sends a quotation': quotes } = shared.presses

const openMatch = ({ requestId: id }: Deal) => open('SupplyDetailsOfferScreen', { id })

othersAct({
  line: 'SS0071',
  ends: ['E'],
  screens: { ...shared.screens, SupplyDetailsOfferScreen, verifyOTPCodeScreen: undefined },
  presses: {
    ...(quotes && { 'a supplier quotes': { ...quotes, isDoor: true } }),
    'a buyer accepts an offer': {
      ...{ by: 'buyer', step: 'accept', buttons: ['Accept Offer'], open: openMatch },
      ...{ status: 'O', after: ['offer'] },
    },
    'a buyer declines an offer': {
      ...{ by: 'buyer', step: 'reject', buttons: ['Decline', 'Decline'], open: openMatch },
      ...{ status: 'O', after: ['offer'], givesUp: true },
    },
    'a buyer confirms the purchase order': {
      ...{ by: 'buyer', step: 'purchase', buttons: ['Confirm Order'], open: openMatch },
      ...{ status: 'O', after: ['offer', 'accept'] },
      fill: () => type('Your Reference', 'PO-7711'),
    },
    'a buyer pays': { by: 'buyer', step: 'pay', buttons: ['Pay'], isDoor: true, open: openMatch },
    'a buyer confirms the delivery': {
      ...{ by: 'buyer', step: 'confirm', buttons: ['Confirm Delivery', 'Confirm Receipt'], open: openMatch },
      status: 'V',
    },
  },
})
