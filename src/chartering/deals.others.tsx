/*
 * Gives othersAct a table of the presses that carry a charter deal from offer to final
 * information. Each entry names who presses, the step, the buttons, how to open the right screen
 * for a Deal and, where the form needs input, how to fill it. The screens map ties route names to
 * the real components, so a route opened by an entry has to be found there or in requestScreens.
 */
import type { Deal } from '@services/market/deals'
import { fireEvent, screen } from '@testing-library/react-native'
import { RoleType } from '@/core/roles/roles'
import { othersAct } from '../../tests/otherSide'
import { quiet } from '../../tests/otherSide/network'
import { requestScreens } from '../../tests/otherSide/requests'
import { open, press, type } from '../../tests/steps'
import DealScreen from './deal/DealScreen'
import OffersScreen from './deal/OffersScreen'
import OrderScreen from './deal/OrderScreen'
import MakeOfferScreen from './offer/MakeOfferScreen'
import QuotationDetailsScreen from './quotations/QuotationDetailsScreen'
import './routes'

// Jest lifts this call above the imports, so the factory can't use an imported name and has to
// require its module itself.
jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

/**
 * Takes the route first and the Deal later, so an entry can hold the opener before a deal exists.
 * A Deal with id 7 and requestId 3 opens its route with offerId 7 and enquiryId 3.
 */
const openPage =
  (route: string) =>
  ({ id: offerId, requestId: enquiryId }: Deal) =>
    open(route, { offerId, enquiryId })

const openDeal = openPage('CharteringShipownerOfferTermsScreen')
const openOrder = openPage('CharteringUploadRecapScreen')
/**
 * Making and revising an offer open the same form with the same params, so what sets the two apart
 * has to come from the deal.
 */
const openOffer = openPage('MakeOfferScreen')

const [charterer, owner] = ['cargoOwner', 'both'] as const

// The shared screens are spread first, so a name listed after them wins, even where its value is
// undefined.
othersAct({
  line: 'CH',
  tellsLost: true,
  screens: {
    ...requestScreens,
    CharteringShipownerOfferTermsScreen: DealScreen,
    CharteringUploadRecapScreen: OrderScreen,
    CharteringShipownerOffersScreen: OffersScreen,
    MakeOfferScreen,
    QuotationDetailsScreen,
    QuotationManagementScreen: undefined,
    CharteringNavigator: undefined,
  },
  presses: {
    'an owner makes an offer': {
      by: owner,
      step: 'offer',
      status: 'O',
      buttons: ['Submit'],
      open: openOffer,
      async fill() {
        await type('Freight', '36.75')
        await type('Demurrage', '17500')
      },
    },
    'an owner revises an offer': {
      by: owner,
      step: 'requote',
      buttons: ['Update'],
      open: openOffer,
      // The demurrage stays as the form opens it; the freight goes from 36.75 to 37.25.
      fill: () => type('Freight', '37.25'),
    },
    'an owner withdraws an offer': {
      by: owner,
      step: 'withdraw',
      buttons: ['Withdraw', 'Withdraw'],
      open: openPage('QuotationDetailsScreen'),
    },
    'a charterer accepts an offer': {
      by: charterer,
      step: 'accept',
      buttons: ['Accept Offer'],
      open: openDeal,
      // findByLabelText waits for the box to appear and rejects if it doesn't, so the press can't
      // come before the terms are drawn.
      fill: async () => fireEvent.press(await screen.findByLabelText(/I have read these terms/)),
    },
    'a charterer closes the cargo': {
      by: charterer,
      step: 'close',
      buttons: ['Close Enquiry', 'Close Enquiry'],
      givesUp: true,
      // Closing concerns the whole cargo, so no offerId goes along.
      open: ({ requestId: enquiryId }) => open('CharteringShipownerOffersScreen', { enquiryId }),
    },
    'a charterer changes a cargo that has expired': {
      by: charterer,
      step: 'edit',
      buttons: ['Modify'],
      isDoor: true,
      // The requestId that other entries pass as enquiryId is called rfqId here, and orderStatus
      // is a fixed 'E' whatever the deal holds.
      open: ({ no: rfqNo, requestId: rfqId }) =>
        open('orderManagementDetails', {
          PARAMS_DATA: { role: 'CH', roleType: RoleType.Buyer, rfqNo, rfqId, orderStatus: 'E' },
        }),
    },
    'an owner sends the recap': {
      by: owner,
      step: 'recap',
      buttons: ['Submit'],
      open: openOrder,
      async fill() {
        // No day is chosen between the two presses, so OK takes the one the picker opens on.
        await press(/Valid Till/)
        await press('OK')
      },
    },
    'a charterer lifts the subjects': {
      by: charterer,
      step: 'lift',
      buttons: ['Lift Subjects'],
      open: openDeal,
      fill: () => type('Remarks', 'Stem confirmed'),
    },
    'an owner sends the final information': {
      by: owner,
      step: 'deliver',
      buttons: ['Submit'],
      open: openPage('QuotationDetailsScreen'),
      async fill() {
        await type('Final Amount', '1234567.89')
        await press(/Payment Status/)
        await fireEvent.press(await screen.findByText('Partly Paid'))
        await press(/Actual Delivered Date/)
        await press('OK')
        // The filling counts as finished only once quiet() has settled.
        await quiet()
      },
    },
  },
})
