import '../measuredLists'
import type { Deal } from '@services/market/deals'
import { fireEvent, screen } from '@testing-library/react-native'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { RoleType } from '@/core/roles/roles'
import AfterCreation from '@/rfq/build/AfterCreation'
import BuildRFQScreen from '@/rfq/build/BuildRFQScreen'
import OrderManagementDetailsScreen from '@/rfq/details/OrderManagementDetailsScreen'
import OrderManagementScreen from '@/rfq/orders/OrderManagementScreen'
import QuotationEditScreen from '@/rfq/quotation/QuotationEditScreen'
import QuotationPage from '@/rfq/quotation/QuotationPage'
import '@/rfq/routes'
import { open, press, type } from '../steps'
import type { Press, Trade } from '.'
import { quiet } from './network'
import { pressAll } from './page'

interface Line {
  line: string
  subCategory: string
  /** Where a quotation has several pages: to the last one, which has its buttons. */
  turnToEnd?(): Promise<unknown>
  /** The seller's prices: what all quotations have is written besides. */
  writePrices(): Promise<unknown>
  /** A text of the request, as its form calls it. */
  editable: string
  /** What its buyers confirm. */
  confirm: string
  /** Presses of its own. */
  presses?: Record<string, Press>
}

export const typeAll = async (label: RegExp, text: string) => {
  for (const field of screen.getAllByLabelText(label)) await fireEvent.changeText(field, text)
}

const agree = async () => fireEvent.press((await screen.findAllByRole('checkbox')).at(-1) as never)

/** The pages that all lines share. */
export const requestScreens = {
  orderManagementDetails: OrderManagementDetailsScreen,
  orderManagement: OrderManagementScreen,
  quotationEdit: QuotationEditScreen,
  quotation: QuotationPage,
  BuildRFQScreen,
  AfterCreation,
  SendingEnquirySuccessScreen,
}

/** How all lines trade that have no pages of their own. */
export function requestsOf({
  line,
  subCategory,
  turnToEnd,
  writePrices,
  editable,
  confirm,
  presses,
}: Line): Trade {
  /** As lists and notices know it. */
  const recordOf = ({ id, no: rfqNo, requestId: rfqId, status }: Deal, roleType: string) => ({
    role: line,
    subCategory,
    roleType,
    rfqNo,
    rfqId,
    quotationId: status === 'O' ? '' : id,
    orderStatus: 'OQ'.includes(status) ? 'O' : status,
  })
  const openDetails = (roleType: string, tab?: 'Timeline') => (bid: Deal) =>
    open('orderManagementDetails', { PARAMS_DATA: recordOf(bid, roleType), PARAMS_TAB_SELECTED: tab })
  const openQuotation = async (bid: Deal, roleType: string) => {
    await open('quotation', { QuotationId: bid.id, Data: recordOf(bid, roleType) })
    await quiet()
  }
  const openOrders = () => open('orderManagement', { Role: line, RoleType: RoleType.Buyer })
  const write = async () => {
    await writePrices()
    await turnToEnd?.()
    await press(/Quotation Validity/)
    await press('OK')
    await agree()
  }
  const revise: Omit<Press, 'step'> = {
    by: 'supplier',
    buttons: ['Send Offer'],
    fill: write,
    async open(bid: Deal) {
      await openQuotation(bid, RoleType.Seller)
      await pressAll(['Revise Offer'])
      await turnToEnd?.()
    },
  }
  return {
    line,
    tellsLost: true,
    screens: requestScreens,
    presses: {
      'a seller shows interest': {
        by: 'supplier',
        step: 'interest',
        buttons: ['Show Interest'],
        open: openDetails(RoleType.Seller),
      },
      'a seller sends a quotation': {
        by: 'supplier',
        step: 'offer',
        status: 'O',
        buttons: ['Send Offer'],
        fill: write,
        async open(bid) {
          await openDetails(RoleType.Seller)(bid)
          await pressAll(['Quote Now'])
          await turnToEnd?.()
        },
      },
      'a seller revises a quotation': { ...revise, step: 'requote' },
      'a seller replaces a quotation that has run out': {
        ...revise,
        step: 'offer',
        status: 'Q',
        after: ['expire'],
      },
      'a buyer accepts a quotation': {
        by: 'buyer',
        step: 'accept',
        buttons: ['Accept Quotation'],
        fill: agree,
        async open(bid) {
          await openQuotation(bid, RoleType.Buyer)
          await turnToEnd?.()
        },
      },
      'a buyer modifies the request': {
        by: 'buyer',
        step: 'edit',
        status: 'O',
        buttons: ['Save'],
        async open(bid) {
          await openDetails(RoleType.Buyer)(bid)
          await pressAll(['Modify'])
        },
        fill: () => type(editable, 'Two weeks later'),
      },
      'a buyer pays': { by: 'buyer', step: 'pay', buttons: ['Pay Now'], isDoor: true, open: openOrders },
      [`a buyer presses "${confirm}"`]: {
        by: 'buyer',
        step: 'confirm',
        buttons: [confirm, 'Confirm'],
        open: openOrders,
      },
      ...presses,
    },
  }
}
