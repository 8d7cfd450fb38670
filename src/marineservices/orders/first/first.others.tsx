import { fireEvent, screen } from '@testing-library/react-native'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { othersAct } from '../../../../tests/otherSide'
import { open, type } from '../../../../tests/steps'
import '../../routes'
import OrderScreen from '../page/OrderScreen'
import OrderDetailsEdit from './OrderDetailsEdit'

const screens = { OrderDetails: OrderScreen, OrderDetailsEdit, SendingEnquirySuccessScreen }

othersAct({
  // The sample of the first generation that is quoted.
  tellsLost: true,
  line: 'MS000014',
  screens,
  presses: {
    'a buyer accepts a quotation of the first generation': {
      by: 'buyer',
      step: 'accept',
      buttons: ['Accept'],
      open: ({ requestId: rfqId }) => open('OrderDetails', { rfqId }),
      async fill() {
        await type('Port Stay', '5')
        await fireEvent.press(await screen.findByRole('checkbox', { name: /agree/i }))
      },
    },
    'which also corrects the request': {
      by: 'buyer',
      step: 'correct',
      buttons: ['Accept'],
      isDoor: true,
      open: ({ requestId: rfqId }) => open('OrderDetails', { rfqId }),
    },
  },
})
