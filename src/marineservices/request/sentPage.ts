import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import type { OrderRoute } from '../orders/orderPages'
import { backToOrder } from '../orders/page/backToOrder'

/** The request has gone out. Its suppliers answer soon, and their answers are on the page of the order. */
export const sentPage = (rfqId: string, route?: OrderRoute): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  subtitle: `${translate('MS_thanks_for_your_order')}\n${translate('MS_revert_within_1_hours')}`,
  showBuType: Role.MarlineService,
  biType: 'marineServiceEnquiry',
  buttonText: translate('MS_Order_details_view_my_enquiry'),
  onButtonPress: (page) => backToOrder(page, rfqId, route),
})

/** The same for what nobody can order yet: its price is only asked for. */
export const enquiredPage = (rfqId: string, route?: OrderRoute): SuccessParams => ({
  ...sentPage(rfqId, route),
  subtitle: `${translate('MS_submitted_successfully')}\n${translate('MS_revert_within_1_hours')}`,
})
