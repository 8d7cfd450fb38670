import { ConversationStore } from '@/chat'
import { translate } from '@/i18n/translate'
import { backToOrders, openSent } from '@/kit/sending/sent'
import { OrderedItems } from '../../forms/OrderedItems'
import { isReadOnly, type OrderKind } from '../kinds'
import type { OrderParts } from '../page/parts'
import type { OrderStep, OrderSteps } from '../page/steps'
import { MarineServiceStatus } from '../statuses'
import { submitRemark } from './FirstRemark'

const { New, Quoted, Confirmed, Paid, Job_Completed, Closed } = MarineServiceStatus

const chat: OrderStep = {
  title: 'lang_chat',
  press: (_page, _navigation, { details }) => ConversationStore.getMSChatWithParams(details.orderInfo.rfqId),
}

/** What is agreed is paid outside of the application. */
const accept: OrderStep = {
  title: 'MS_accept',
  isPaid: true,
  async press(page, navigation, { type }) {
    if (!(await page.accept(navigation)) || !navigation.isFocused()) return
    const { rfqId } = page
    openSent(navigation, {
      title: translate('lang_sent_successfully'),
      subtitle: translate('MS_quotation_accepted'),
      buttonText: translate('MS_Order_details_view_my_enquiry'),
      onButtonPress: (sent) => backToOrders(sent) || sent.replace('OrderDetails', { rfqId, type }),
    })
  },
}

const edit: OrderStep = {
  title: 'lang_edit',
  press: ({ rfqId }, navigation) => navigation.navigate('OrderDetailsEdit', { rfqId }),
}

const review: OrderStep = {
  title: 'SS_order_submit_review',
  isReady: ({ remark }) => remark.isWhole,
  press: ({ remark, orderId }, navigation) => submitRemark(remark.of(orderId), navigation),
}

const STEPS: OrderSteps = {
  [New]: [chat, edit],
  [Quoted]: accept,
  [Confirmed]: chat,
  [Paid]: chat,
  [Job_Completed]: chat,
  [Closed]: review,
}

/** In what the page of an order of the first generation differs from that of a current one of its kind. */
export const firstParts = (kind: OrderKind, type: number): Partial<OrderParts> => ({
  Services: OrderedItems,
  hasTerms: true,
  steps: isReadOnly(type) ? { [Quoted]: accept } : STEPS,
  // Nobody asks for the vessel of a flight there.
  ...(kind === 'helicopter' && { asks: ['contactNo', 'contactEmail', 'companyName', 'contactName'] }),
})
