import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { backToOrders } from '@/rfq'
import { PortAgencyApi } from '../PortAgencyApi'
import type { Estimate } from './Estimate'
import type { FinalAccount } from './FinalAccount'
import { postAccount } from './postAccount'

/** The owner reads a first estimate in the list of offers, and of another one in the chat too. */
export async function sendEstimate({ form, sheet, isRevision }: Estimate) {
  if (!isRevision) return PortAgencyApi.paQuotationCreate(form)
  const { local: localTotal, dollars: usdTotal } = sheet.total
  const answer = await PortAgencyApi.paQuotationUpdate(form)
  if (isDone(answer))
    void postAccount(form.supplyId, { localTotal, usdTotal, selectedCurrency: sheet.currency })
  return answer
}

export async function sendFinal({ form, sheet, isRevision }: FinalAccount) {
  const { fdaQuotationCreate, fdaQuotationUpdate } = PortAgencyApi
  // The owner may read another language.
  const total = money(sheet.total.dollars, 'USD')
  const answer = await (isRevision ? fdaQuotationUpdate(form) : fdaQuotationCreate(form))
  if (isDone(answer)) void postAccount(form.supplyId, total)
  return answer
}

/** Leads back to the agency's jobs. */
export const sentPage = (): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  buttonText: translate('PA_view_my_jobs'),
  onButtonPress: (page) =>
    backToOrders(page) || page.navigate('PortAgencyNavigator', { selectedTab: 'paTabPortAgency' }),
})
