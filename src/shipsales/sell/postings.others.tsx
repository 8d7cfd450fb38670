import type { Deal } from '@services/market/deals'
import { runInAction } from 'mobx'
import { SuccessToast } from '@/core/feedback/SuccessToast'
import { othersAct } from '../../../tests/otherSide'
import { open, type } from '../../../tests/steps'
import EditVesselSaleForm from './EditVesselSaleForm'
import VesselSaleForm from './VesselSaleForm'
import '../routes'

// What is judged is the page that comes after it.
runInAction(() => Object.assign(SuccessToast, { SHORT: 1 }))

const openPosting = ({ id }: Deal) => open('EditVesselSaleForm', { id })

othersAct({
  tellsLost: true,
  line: 'SP0020',
  screens: { EditVesselSaleForm, VesselSaleForm },
  presses: {
    'a seller changes a posting': {
      by: 'buyer',
      step: 'edit',
      buttons: ['Submit'],
      open: ({ id }) => open('VesselSaleForm', { id }),
      fill: () => type('Preferred Delivery Area', 'Busan'),
    },
    'a seller takes a vessel off the market': {
      by: 'buyer',
      step: 'withdraw',
      buttons: ['Withdraw', 'Confirm'],
      open: openPosting,
    },
    'a seller puts her up again': {
      by: 'buyer',
      step: 'repost',
      buttons: ['Repost', 'Confirm'],
      open: openPosting,
    },
  },
})
