import { signedIn } from '@/account'
import { MyParseFloat } from '@/common/numbers'
import { type Said, saysTheSame } from '@/common/said'
import { openDialog } from '@/components/overlay/Dialog'
import { claimGuestRecords } from '@/core/api/guestRecords'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { sendStep } from '@/rfq'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import type { OfferRecord } from '../records'

/** Only users accept offers. What they have asked for as guests is then theirs. */
export async function mayAccept() {
  if (!(await signedIn())) return false
  await claimGuestRecords()
  return true
}

/** Accepts these terms, and no others that the supplier may have sent since. Answers whether that was done. */
export async function acceptOffer({ id, quotationLastUpdateDttm: lastUpdateDttm }: OfferRecord) {
  const acceptance = { quotationId: id, lastUpdateDttm }
  const accept = () => BunkerEnquiryApi.acceptSupplierOfferDetails(acceptance)
  return Boolean(await sendStep(accept, { thing: `acceptance ${id}` }))
}

/** For whoever has left the page before the answer came. */
export const tellAccepted = () => Toast.success(translate('MS_quotation_accepted'), Toast.LONG)

const pricesOf = ({ details }: OfferRecord): Said => [
  details.productList.map(({ grade, unitPrice }) => [grade, MyParseFloat(unitPrice)]),
  [details.extraCost, details.totalQuotationAmount].map(MyParseFloat),
  details.currency ?? 'USD',
]

/** Two readings of an offer have the same terms. Not every reading has the time of the last change. */
export function isSameOffer(one: OfferRecord, other: OfferRecord) {
  const [first, second] = [one.quotationLastUpdateDttm, other.quotationLastUpdateDttm]
  return first && second ? first === second : saysTheSame(pricesOf(one), pricesOf(other))
}

/** Whether its supplier has changed an offer since it was read. The user is told. */
export function hasChanged(read: OfferRecord, now: OfferRecord) {
  if (isSameOffer(read, now)) return false
  if (!hasNewTotal(read, now)) Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
  return true
}

/** Whether an offer costs something else than when it was read. The user then sees that before anything else. */
export function hasNewTotal(read: OfferRecord, now: OfferRecord) {
  const { totalQuotationAmount: total, currency = 'USD' } = now.details
  const { totalQuotationAmount: before, currency: former = 'USD' } = read.details
  if (Number(total) === Number(before) && currency === former) return false
  // The refusal would cover it.
  Toast.clear()
  openDialog({
    message: `${translate('BU_offer_changed')} ${money(total, currency)}`,
    buttons: [{ text: translate('lang_OK') }],
  })
  return true
}
