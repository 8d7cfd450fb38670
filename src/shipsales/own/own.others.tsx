import { othersAct } from '../../../tests/otherSide'
import { open, type } from '../../../tests/steps'
import AddSaleScreen from './AddSaleScreen'
import SNPSellDetailScreen from './SNPSellDetailScreen'
import '../routes'

othersAct({
  line: 'SP0030',
  tellsLost: true,
  screens: { SNPSellDetailScreen, AddSaleScreen },
  presses: {
    'an owner changes a sale record': {
      by: 'buyer',
      step: 'edit',
      buttons: ['Save'],
      open: ({ id }) => open('AddSaleScreen', { id }),
      fill: () => type('Vessel Status', 'Laid up'),
    },
    'an owner takes a vessel back': {
      by: 'buyer',
      step: 'withdraw',
      buttons: ['Withdraw', 'Confirm'],
      givesUp: true,
      open: ({ id }) => open('SNPSellDetailScreen', { id }),
    },
  },
})
