import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { openSent } from '@/kit/sending/sent'
import { afterOrder } from '../afterOrder'
import { kindOfOrder } from '../kinds'
import type { ServiceOrder } from '../records'
import { pageOf } from '../routeOfOrder'
import { NewMSStatus } from '../statuses'
import type { CategoryOrderStore } from './CategoryOrderStore'
import { type OrderParts, partsOf } from './parts'
import { amountDue, payOrder } from './payOrder'

export interface OrderStep {
  /** Key of the text of its button. */
  title: string
  /** What there is to pay stands beside it. */
  isPaid?: boolean
  /** Until then it cannot be pressed. */
  isReady?(page: CategoryOrderStore): boolean
  press(page: CategoryOrderStore, navigation: ScreenNavigation, order: ServiceOrder): unknown
}

/** By the status of the order. Of several, the last is the main one. */
export type OrderSteps = Record<string, OrderStep | readonly OrderStep[] | undefined>

/** The review is what comes next. */
async function confirm(page: CategoryOrderStore, navigation: ScreenNavigation, order: ServiceOrder) {
  if (!(await page.confirm()) || !navigation.isFocused()) return
  const { orderId: rfqId } = page
  const { type } = order
  const { showBuType, completed: biType } = afterOrder(kindOfOrder(order))
  openSent(navigation, {
    title: translate('MS_order_completed'),
    showLeft: true,
    showBuType,
    biType,
    buttonText: translate('SS_order_btn_write_review'),
    onButtonPress: ({ replace }) =>
      replace('MSOrderReviewScreen', { rfqId, type, isOrderClosed: true, page: pageOf(order) }),
  })
}

/** What its buyer has read may be paid, or changed, by now. */
async function pay(page: CategoryOrderStore, navigation: ScreenNavigation) {
  const order = await page.readToPay()
  if (!order || !navigation.isFocused()) return
  page.become(navigation, page.orderId)
  payOrder(navigation, order, page.rfqId)
}

/** At the price that its buyer has read. */
async function accept(page: CategoryOrderStore, navigation: ScreenNavigation) {
  const accepted = await page.accept(navigation)
  if (accepted && navigation.isFocused()) payOrder(navigation, accepted, page.rfqId)
}

/** What the buyer does next, by the status of the order. */
const STEPS: OrderSteps = {
  [NewMSStatus.Open]: {
    title: 'lang_edit',
    press(_, navigation, order) {
      const { edit } = partsOf(order)
      if (edit) navigation.navigate(edit, { rfqId: order.details.orderInfo.rfqId })
    },
  },
  [NewMSStatus.Quoted]: {
    title: 'MS_confirm_pay_now',
    isPaid: true,
    press: accept,
  },
  [NewMSStatus.Unpaid]: { title: 'MS_pay_now', isPaid: true, press: pay },
  [NewMSStatus.Pending_Payment]: { title: 'MS_Acknowledged_pay_now', isPaid: true, press: pay },
  [NewMSStatus.Completed]: { title: 'MS_acknowledged', press: confirm },
}

const PAPER_STEPS: OrderSteps = {
  ...STEPS,
  [NewMSStatus.Completed]: { title: 'lang_Confirm', press: confirm },
}

const REVIEW: OrderStep = {
  title: 'SS_order_btn_write_review',
  press: ({ rfqId }, navigation, { type }) => navigation.navigate('MSOrderReviewScreen', { rfqId, type }),
}

/** Only of a crew endorsement does the server say whether it may still be changed. */
const mayEdit = ({ allowableEdit }: ServiceOrder, { edit, Papers }: OrderParts) =>
  Boolean(edit && (allowableEdit || !Papers))

const PRICED: readonly string[] = [NewMSStatus.Quoted, NewMSStatus.Unpaid, NewMSStatus.Pending_Payment]

/** Nothing can be accepted or paid of which nobody says how much it is. */
function mayTake(order: ServiceOrder, parts: OrderParts) {
  if (order.status === NewMSStatus.Open) return mayEdit(order, parts)
  return !PRICED.includes(order.status) || Boolean(amountDue(order).amount)
}

/** The last is the main one. */
export function nextSteps(order: ServiceOrder): readonly OrderStep[] {
  const { status, allowableReview } = order
  const parts = partsOf(order)
  const { Papers, steps = Papers ? PAPER_STEPS : STEPS, isReviewedFirst } = parts
  const usual = mayTake(order, parts) ? [steps[status] ?? []].flat() : []
  if (!allowableReview) return usual
  // Whoever may write a review before that still says that the work is done, or pays.
  const isPaid = usual.some((step) => step.isPaid)
  const isNeeded = status === NewMSStatus.Completed || (isPaid && !isReviewedFirst)
  return isNeeded ? [REVIEW, ...usual] : [REVIEW]
}
