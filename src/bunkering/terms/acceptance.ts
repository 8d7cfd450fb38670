import { signedInToSend } from '@/account'
import { MyParseFloat } from '@/common/numbers'
import { type Said, saysTheSame } from '@/common/said'
import { openDialog } from '@/components/overlay/Dialog'
import { silent } from '@/core/api/calls'
import { claimGuestRecords } from '@/core/api/guestRecords'
import { Toast } from '@/core/feedback/Toast'
import { askForLast, forgetSend } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import { whichFiles } from '@/kit/files/files'
import { money } from '@/kit/prices/money'
import { asRead } from '@/kit/sending/asRead'
import { type formInFront, sendStep } from '@/kit/sending/sent'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { isOrder } from '../deal/isOrder'
import { readDeal } from '../deal/joinDeal'
import type { OfferRecord } from '../records'

/** Only users accept offers. What they have asked for as guests is then theirs. */
export async function mayAccept() {
  if (!(await signedInToSend())) return false
  await claimGuestRecords()
  return true
}

const pricesOf = ({ details }: OfferRecord): Said => [
  details.productList.map(({ grade, unitPrice }) => [grade, MyParseFloat(unitPrice)]),
  [details.extraCost, details.totalQuotationAmount].map(MyParseFloat),
  details.currency ?? 'USD',
]

/** What the buyer reads of it on its page. */
export const termsOf = (offer: OfferRecord): Said => [
  pricesOf(offer),
  offer.quotationValidityDttm,
  offer.details.remarks,
  whichFiles(offer.details.attachment),
]

const readNow = ({ id }: OfferRecord) =>
  readDeal(BunkerEnquiryApi.getSupplierOfferDetails(id, silent), { quotationId: id })

const thingOf = ({ id }: OfferRecord) => `acceptance ${id}`

/** Where its answer was lost, the offer itself tells whether it has arrived. A colleague may have accepted it at other prices. */
const acceptanceOf = (offer: OfferRecord) => ({
  thing: thingOf(offer),
  async find() {
    const now = (await readNow(offer)).data
    return now && isOrder(now) && saysTheSame(pricesOf(offer), pricesOf(now))
  },
})

/** Whether the last press has accepted it after all. */
export const wasAccepted = async (offer: OfferRecord) =>
  (await askForLast(acceptanceOf(offer), false))?.became === 'arrived'

/** Accepts these terms, and no others that the supplier may have sent since. Answers whether that was done. */
export async function acceptOffer(offer: OfferRecord, form: ReturnType<typeof formInFront>) {
  const acceptance = { quotationId: offer.id, lastUpdateDttm: offer.quotationLastUpdateDttm }
  const accept = () => BunkerEnquiryApi.acceptSupplierOfferDetails(acceptance)
  // Not every server may refuse what was revised since. The page that has sent it shows what holds now.
  const page = { data: offer, peek: () => readNow(offer), reload: async () => undefined }
  const answers = asRead(page, termsOf)
  return Boolean(await sendStep(accept, { ...acceptanceOf(offer), answers, isOne: true, form }))
}

/** Whoever has accepted it, no other acceptance can follow. */
export const forgetAcceptance = async (offer: OfferRecord) =>
  isOrder(offer) ? forgetSend(thingOf(offer)) : undefined

/** A colleague may have accepted it, and paid it too. */
export const isSettled = (offer: OfferRecord) => isOrder(offer) && offer.status !== 'U'

/** For whoever has left the page before the answer came. */
export const tellAccepted = () => Toast.success(translate('MS_quotation_accepted'), Toast.LONG)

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
  if (MyParseFloat(total) === MyParseFloat(before) && currency === former) return false
  // The refusal would cover it.
  Toast.clear()
  openDialog({
    message: `${translate('BU_offer_changed')} ${money(total, currency)}`,
    buttons: [{ text: translate('lang_OK') }],
  })
  return true
}
