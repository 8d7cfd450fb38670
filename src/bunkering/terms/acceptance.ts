import { openDialog } from '@/components/overlay/Dialog'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { money, sendWritten } from '@/rfq'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import type { OfferRecord } from '../records'

/** Accepts these terms, and no others that the supplier may have sent since. Answers whether that was done. */
export async function acceptOffer({ id, quotationLastUpdateDttm: lastUpdateDttm }: OfferRecord) {
  const acceptance = { quotationId: id, lastUpdateDttm }
  return Boolean(await sendWritten(() => BunkerEnquiryApi.acceptSupplierOfferDetails(acceptance)))
}

/** For whoever has left the page before the answer came. */
export const tellAccepted = () => Toast.success(translate('MS_quotation_accepted'), Toast.LONG)

/** Whether an offer costs something else than when it was read. The user then sees that before anything else. */
export function hasNewTotal(read: OfferRecord, now: OfferRecord) {
  const total = now.details.totalQuotationAmount
  if (total === read.details.totalQuotationAmount) return false
  // The refusal would cover it.
  Toast.clear()
  openDialog({
    message: `${translate('BU_offer_changed')} ${money(total, 'USD')}`,
    buttons: [{ text: translate('lang_OK') }],
  })
  return true
}
