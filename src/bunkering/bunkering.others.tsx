import type { Deal } from '@services/market/deals'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { othersAct, pressAll } from '../../tests/otherSide'
import { open, press, type } from '../../tests/steps'
import BunkeringOrderDeliveryRecordScreen from './delivery/BunkeringOrderDeliveryRecordScreen'
import BunkeringUpdateDeliveryOrderScreen from './delivery/BunkeringUpdateDeliveryOrderScreen'
import SendingBunkeringEnquiryScreen from './enquiry/SendingBunkeringEnquiryScreen'
import BunkeringOfferEditor from './offers/BunkeringOfferEditor'
import './routes'
import SupplierOffersScreen from './terms/SupplierOffersScreen'
import SupplierOfferTermsScreen from './terms/SupplierOfferTermsScreen'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

const openForm =
  (button: string) =>
  async ({ requestId: id }: Deal) => {
    await open('SupplierOffersScreen', { item: { id } })
    await pressAll([button])
  }

othersAct({
  line: 'BU',
  screens: {
    BunkeringOfferEditor,
    SupplierOfferTermsScreen,
    SupplierOffersScreen,
    SendingBunkeringEnquiryScreen,
    BunkeringUpdateDeliveryOrderScreen,
    BunkeringOrderDeliveryRecordScreen,
    SendingEnquirySuccessScreen,
    BunkerPaymentSelectScreen: undefined,
    BunkerOrderReviewScreen: undefined,
  },
  presses: {
    'a supplier makes an offer': {
      ...{ by: 'supplier', step: 'offer', buttons: ['Send Offer'] },
      open: ({ requestId: rfqId }) => open('BunkeringOfferEditor', { item: { rfqId } }),
      async fill() {
        await type('VLSFO, Unit price (USD/MT)', '548')
        await type('LSMGO, Unit price (USD/MT)', '702')
      },
    },
    'a supplier changes the prices': {
      ...{ by: 'supplier', step: 'requote', buttons: ['Requote'] },
      open: ({ id: quotationId, requestId: rfqId }) =>
        open('BunkeringOfferEditor', { item: { rfqId, quotationId } }),
      fill: () => type('VLSFO, Unit price (USD/MT)', '530'),
    },
    'a buyer accepts an offer': {
      ...{ by: 'buyer', step: 'accept', buttons: ['Confirm & Pay Now'] },
      open: ({ id: quotationId }) =>
        open('SupplierOfferTermsScreen', {
          offerDetailsParams: { offerStatus: 'Confirm', offerDetails: { quotationId } },
        }),
    },
    'a buyer pays': {
      ...{ by: 'buyer', step: 'pay', buttons: ['Pay Now'], isDoor: true },
      open: ({ id: quotationId }) =>
        open('SupplierOfferTermsScreen', {
          offerDetailsParams: { offerStatus: 'PayNow', offerDetails: { quotationId } },
        }),
    },
    'a buyer changes the enquiry': {
      ...{ by: 'buyer', step: 'edit', status: 'O', buttons: ['Send Enquiry'] },
      open: openForm('Edit'),
      fill: () => type('Maximum VLSFO', '700'),
    },
    'a buyer renews an expired enquiry': {
      ...{ by: 'buyer', step: 'edit', status: 'E', buttons: ['Send Enquiry'] },
      open: openForm('Modify'),
    },
    'a supplier corrects a delivery': {
      ...{ by: 'supplier', step: 'deliver', status: 'V', buttons: ['Confirm Delivery'] },
      open: ({ id: quotationId }) =>
        open('BunkeringUpdateDeliveryOrderScreen', { item: { quotationId }, pageType: 1, editable: true }),
      async fill() {
        await type('VLSFO, Actual Quantity', '640')
        await press(/Invoice Date/)
        await press('OK')
      },
    },
    'a buyer confirms a delivery': {
      ...{ by: 'buyer', step: 'confirm', buttons: ['Confirm'] },
      open: ({ id: quotationId }) =>
        open('BunkeringOrderDeliveryRecordScreen', { item: { quotationId }, pageType: 0 }),
    },
  },
})
