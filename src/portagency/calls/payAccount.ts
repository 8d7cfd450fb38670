import { MyParseFloat } from '@/common/numbers'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { backToOrders, formInFront } from '@/kit/sending/sent'
import { paymentFor } from '@/rfq'
import { loadAccountToAct } from '../loadAccount'
import { PortAgencyApi } from '../PortAgencyApi'
import type { CallStatus } from '../records'
import type { AccountParams } from '../routes'
import { ownCalls, showOwnCalls } from './ownCalls'

const openPayment = paymentFor('PA', (page, { isPDA }) => {
  showOwnCalls(isPDA ? 'A' : 'Z')
  if (!backToOrders(page)) page.popTo('PortAgencyNavigator', { selectedTab: 'soTabPortAgency' })
})

interface Payable {
  rfqId: string
  rfqNo: string
  quotationId: string
  /** The agency's, which only the owner's list names. Whoever has not read it there leaves it out. */
  companyId?: string
  status: CallStatus
}

/** Once an account is accepted, the offers for its call are over. */
function leavePayment(account: AccountParams) {
  if (!NavigationService.isInRouteStack('SOOfferListScreen')) return NavigationService.goBack()
  NavigationService.pushRoutesFromTop([
    { routeName: 'PortAgencyNavigator', params: { selectedTab: 'soTabPortAgency' } },
    { routeName: 'PDADetailsScreen', params: account },
  ])
}

/** Leads on to pay what is due now: the estimate, or what the final account leaves open. Answers whether its page has opened. */
export async function payAccount(
  navigation: Pick<ScreenNavigation, 'navigate'>,
  { rfqId, rfqNo: orderNo, quotationId, companyId, status }: Payable,
) {
  const page = formInFront()
  const answer = await PortAgencyApi.paPaytmentDetails(quotationId)
  if (!isDone(answer)) return false
  const feeAmount = MyParseFloat(answer.data?.usdTotal)
  // From another phone, or by a colleague.
  if (!feeAmount) {
    Toast.info(translate('payment_already_paid'))
    ownCalls.renew()
    return false
  }
  const ownerId = companyId ?? (await loadAccountToAct(quotationId, rfqId)).data?.account.companyId
  // Its credit would not be found, and somebody else might be paid.
  if (!ownerId) {
    Toast.fail(translate('PA_payee_unknown'), Toast.LONG)
    return false
  }
  // Whoever has gone on meanwhile pays later.
  if (!page.isInFront()) return false
  const isPDA = status !== 'Z'
  const title = translate(isPDA ? 'PA_Payment_tips' : 'PA_FDA_Payment_tips')
  const paid = { quotationId, feeAmount, currency: 'USD', ownerId, orderNo, isPDA, title }
  openPayment(navigation, { ...paid, goBackCallBack: () => leavePayment({ rfqId, quotationId }) })
  return true
}
