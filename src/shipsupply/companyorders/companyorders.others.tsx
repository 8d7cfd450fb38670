import type { Deal } from '@services/market/deals'
import { fireEvent, screen } from '@testing-library/react-native'
import { RoleType } from '@/core/roles/roles'
import { othersAct } from '../../../tests/otherSide'
import { typeAll } from '../../../tests/otherSide/requests'
import { open, press } from '../../../tests/steps'
import '../routes'
import CompanyOrderScreen from './CompanyOrderScreen'
import DeliveryFormScreen from './DeliveryFormScreen'
import OrderHandOverScreen from './OrderHandOverScreen'

const openFor = (roleType: RoleType) => ({
  open: ({ id }: Deal) => open('MyOrderDetails', { id, role: 'SS', roleType }),
})
const [bought, sold] = [openFor(RoleType.Buyer), openFor(RoleType.Seller)]

othersAct({
  line: 'SS008',
  tellsLost: true,
  // They have no request beside them.
  ends: [''],
  screens: {
    MyOrderDetails: CompanyOrderScreen,
    DeliveryForm: DeliveryFormScreen,
    OrderHandOver: OrderHandOverScreen,
    TransactionRFQDetailScreen: undefined,
    OrderConfirmed: undefined,
  },
  presses: {
    'a seller prices an order': {
      by: 'supplier',
      step: 'price',
      buttons: ['Submit'],
      open: ({ id }) => open('DeliveryForm', { id }),
      async fill() {
        await fireEvent.press(await screen.findByRole('radio', { name: 'Arrange delivery by myself' }))
        await typeAll(/^Unit Price/, '12.5')
        await fireEvent.press(await screen.findByRole('checkbox', { name: /^I have read/ }))
      },
    },
    'a seller rejects an order': {
      by: 'supplier',
      step: 'reject',
      buttons: ['Reject', 'Confirm'],
      givesUp: true,
      ...sold,
    },
    'a buyer confirms the prices': { by: 'buyer', step: 'confirm', buttons: ['Confirm'], ...bought },
    'a buyer pays': { by: 'buyer', step: 'pay', buttons: ['Pay'], isDoor: true, ...bought },
    'a seller hands it over': {
      by: 'supplier',
      step: 'deliver',
      buttons: ['Submit'],
      open: ({ id }) => open('OrderHandOver', { id }),
      async fill() {
        await press(/Est. Delivery Date/)
        await press('OK')
      },
    },
    'a buyer completes the order': {
      by: 'buyer',
      step: 'finish',
      buttons: ['Complete Order', 'Confirm'],
      ...bought,
    },
    'a seller completes the order': {
      by: 'supplier',
      step: 'finishSale',
      buttons: ['Complete Order', 'Confirm'],
      ...sold,
    },
  },
})
