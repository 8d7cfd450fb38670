import '../../tests/measuredLists'
import type { Deal } from '@services/market/deals'
import { quotationIdOf } from '@services/market/quotationIds'
import { fireEvent, screen } from '@testing-library/react-native'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { othersAct } from '../../tests/otherSide'
import { open, type } from '../../tests/steps'
import AccountPage from './account/AccountPage'
import PDARequestScreen from './ask/PDARequestScreen'
import SendingPAEnquirySuccessScreen from './ask/SendingPAEnquirySuccessScreen'
import FDASubmissionScreen from './jobs/FDASubmissionScreen'
import PDASubmissionScreen from './jobs/PDASubmissionScreen'
import './routes'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

/** The crew changes on all samples, in the currency of the port. */
const typeCost = async (amount: string) =>
  fireEvent.changeText(await screen.findByLabelText(/^Crew Change, (?!USD|Why)/), amount)

const accountOf = (bid: Deal) => ({ rfqId: bid.requestId, quotationId: quotationIdOf(bid) })
const openAccount = (bid: Deal) => open('PDADetailsScreen', accountOf(bid))

othersAct({
  // The general requests of the line have other numbers.
  line: 'PA003',
  tellsLost: true,
  ends: ['E'],
  screens: {
    PDARequestScreen,
    PDASubmissionScreen,
    FDASubmissionScreen,
    PDADetailsScreen: AccountPage,
    PANegotiateScreen: undefined,
    BunkerPaymentSelectScreen: undefined,
    SendingEnquirySuccessScreen,
    SendingPAEnquirySuccessScreen,
  },
  presses: {
    'an agency estimates': {
      by: 'supplier',
      step: 'offer',
      buttons: ['Send Offer'],
      open: ({ requestId: rfqId }) => open('PDASubmissionScreen', { rfqId }),
      fill: () => type('Remarks', 'With the tugs of the terminal'),
    },
    'an agency revises its estimate': {
      by: 'supplier',
      step: 'revise',
      buttons: ['Send Revised PDA'],
      open: ({ requestId: rfqId }) => open('PDASubmissionScreen', { rfqId }),
      fill: () => typeCost('2400'),
    },
    'an agency sends its final account': {
      by: 'supplier',
      step: 'deliver',
      buttons: ['Submit FDA'],
      open: (bid) => open('FDASubmissionScreen', accountOf(bid)),
      fill: () => typeCost('2600'),
    },
    'an agency revises its final account': {
      by: 'supplier',
      step: 'redeliver',
      buttons: ['Submit Revised FDA'],
      open: (bid) => open('FDASubmissionScreen', accountOf(bid)),
      fill: () => typeCost('2700'),
    },
    'an agency asks for its balance': {
      by: 'supplier',
      step: 'requestPayment',
      buttons: ['Request Payment'],
      open: openAccount,
    },
    'an owner changes the call': {
      // That agrees to nothing: the agencies are told, and estimate anew.
      by: 'buyer',
      step: 'edit',
      buttons: ['Submit'],
      givesUp: true,
      open: ({ requestId: rfqId }) => open('PDARequestScreen', { rfqId }),
      fill: () => type('Remarks', 'Only on Sundays'),
    },
    'an owner accepts an estimate': {
      by: 'buyer',
      step: 'accept',
      buttons: ['Confirm & Pay Now'],
      open: openAccount,
      async fill() {
        await type('Bunker Supplier', 'Kelong Bunkers')
        await type('Bunker Surveyor', 'Straits Survey')
      },
    },
    'an owner pays': { by: 'buyer', step: 'pay', buttons: ['Pay Now'], isDoor: true, open: openAccount },
    'an owner wants another final account': {
      by: 'buyer',
      step: 'askRevise',
      buttons: ['Ask Agency to Revise'],
      open: openAccount,
    },
    'an owner takes the final account': {
      by: 'buyer',
      step: 'complete',
      buttons: ['Confirm FDA'],
      open: openAccount,
      async fill() {
        await type('Remarks', 'Thank you')
        await fireEvent.press(screen.getByRole('checkbox', { name: /agree/ }))
      },
    },
  },
})
