import type { Deal } from '@services/market/deals'
import { quotationIdOf } from '@services/market/quotationIds'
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
  tellsLost: true,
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
      by: 'supplier',
      step: 'offer',
      buttons: ['Send Offer'],
      open: ({ requestId: rfqId }) => open('BunkeringOfferEditor', { item: { rfqId } }),
      async fill() {
        await type('VLSFO, Unit price (USD/MT)', '548')
        await type('LSMGO, Unit price (USD/MT)', '702')
      },
    },
    'a supplier changes the prices': {
      by: 'supplier',
      step: 'requote',
      buttons: ['Requote'],
      open: (bid) =>
        open('BunkeringOfferEditor', { item: { rfqId: bid.requestId, quotationId: quotationIdOf(bid) } }),
      fill: () => type('VLSFO, Unit price (USD/MT)', '530'),
    },
    'a buyer accepts an offer': {
      by: 'buyer',
      step: 'accept',
      buttons: ['Confirm & Pay Now'],
      open: (bid) =>
        open('SupplierOfferTermsScreen', {
          offerDetailsParams: { offerStatus: 'Confirm', offerDetails: { quotationId: quotationIdOf(bid) } },
        }),
    },
    'a buyer pays': {
      by: 'buyer',
      step: 'pay',
      buttons: ['Pay Now'],
      isDoor: true,
      open: (bid) =>
        open('SupplierOfferTermsScreen', {
          offerDetailsParams: { offerStatus: 'PayNow', offerDetails: { quotationId: quotationIdOf(bid) } },
        }),
    },
    'a buyer changes the enquiry': {
      by: 'buyer',
      step: 'edit',
      status: 'O',
      buttons: ['Send Enquiry'],
      open: openForm('Edit'),
      fill: () => type('Maximum VLSFO', '700'),
    },
    'a buyer renews an expired enquiry': {
      by: 'buyer',
      step: 'edit',
      status: 'E',
      buttons: ['Send Enquiry'],
      open: openForm('Modify'),
    },
    'a supplier corrects a delivery': {
      by: 'supplier',
      step: 'deliver',
      status: 'V',
      buttons: ['Confirm Delivery'],
      open: (bid) =>
        open('BunkeringUpdateDeliveryOrderScreen', {
          item: { quotationId: quotationIdOf(bid) },
          pageType: 1,
          editable: true,
        }),
      async fill() {
        await type('VLSFO, Actual Quantity', '640')
        await press(/Invoice Date/)
        await press('OK')
      },
    },
    'a buyer confirms a delivery': {
      by: 'buyer',
      step: 'confirm',
      buttons: ['Confirm'],
      open: (bid) =>
        open('BunkeringOrderDeliveryRecordScreen', {
          item: { quotationId: quotationIdOf(bid) },
          pageType: 0,
        }),
    },
  },
})
