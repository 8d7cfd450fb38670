import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { backToOrders, formInFront, sendForm } from '@/kit/sending/sent'
import { PortAgencyApi } from '../PortAgencyApi'
import { revisionOf } from '../said'
import type { FDASubmissionStore } from './FDASubmissionStore'
import { followLast } from './followLast'
import { showOwnJobs } from './ownJobs'
import type { PAQuotationDetailStore } from './PAQuotationDetailStore'
import { postAccount } from './postAccount'

/** Leads back to the agency's jobs. */
const sentPage = (): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  buttonText: translate('PA_view_my_jobs'),
  onButtonPress: (page) =>
    backToOrders(page) || page.popTo('PortAgencyNavigator', { selectedTab: 'paTabPortAgency' }),
})

/** The owner reads a first estimate in the list of offers, and of another one in the chat too. */
export async function sendEstimate(estimate: PAQuotationDetailStore) {
  const front = formInFront()
  await estimate.contact.completeCountry()
  const last = await followLast(estimate.read, front.thing)
  if (!last) return
  const { form, sheet, isRevision, read: answers } = estimate
  const { paQuotationCreate, paQuotationUpdate } = PortAgencyApi
  const { local: localTotal, dollars: usdTotal } = sheet.total
  const totals = { localTotal, usdTotal, selectedCurrency: sheet.currency }
  const send = () => (isRevision ? paQuotationUpdate : paQuotationCreate)(form)
  if (!(await sendForm(send, sentPage, { ...last, answers, form: front }))) return
  showOwnJobs('O')
  if (isRevision) await postAccount(form.supplyId, totals)
}

export async function sendFinal(final: FDASubmissionStore) {
  const front = formInFront()
  const last = await followLast(final.read, front.thing)
  if (!last) return
  const { form, sheet, isRevision, read: answers, page } = final
  const { fdaQuotationCreate, fdaQuotationUpdate } = PortAgencyApi
  // The owner may read another language.
  const total = money(sheet.total.dollars, 'USD')
  // The owner may ask again for what stays the same: that is sent again too.
  const entered = page.data && revisionOf(page.data.account)
  const send = () => (isRevision ? fdaQuotationUpdate : fdaQuotationCreate)(form)
  if (!(await sendForm(send, sentPage, { ...last, answers, entered, form: front }))) return
  showOwnJobs('V')
  await postAccount(form.supplyId, total)
}
