import { makeAutoObservable } from 'mobx'
import { valuesOf } from '@/common/said'
import { Check } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { whichFiles } from '@/kit/files/files'
import { asRead, sumOfSaid } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { OfferApi } from '../api/OfferApi'
import { shown } from '../deal/Deal'
import { turnOf } from '../deal/turns'
import { isWithdrawable, withdrawOffer } from '../offer/withdrawOffer'
import type { FinalAmount } from '../records'
import { AddFinalInfoStore } from './AddFinalInfoStore'

const finalSaid = (info?: Omit<FinalAmount, 'attachmentList'>, files?: readonly object[]) => [
  valuesOf(info, ['amount', 'paymentStatus', 'deliveryDate', 'remarks']),
  whichFiles(files),
]

/** One of the own offers: what its owner can still take back, and what ends the deal. */
export class Quotation implements Lasting {
  readonly offer = new Loaded(OfferApi.getQuotation)
  readonly finalInfo = new AddFinalInfoStore()
  readonly check = new Check(() => (this.isDue ? this.finalInfo.findFault() : undefined))
  /** A colleague may have revised it, or sent the final information. */
  readonly read = asRead(
    this.offer,
    (offer) => [shown(offer), finalSaid(offer.finalAmountInfo, offer.finalAmountInfo?.attachmentList)],
    {
      // It is taken once: what a lost try has brought stands, also when its sender has put another sum there since.
      isSent: (offer) => {
        const { finalAmountInfo: now } = offer
        const { finalAmount: amount, documents, ...info } = this.finalInfo.formFor(offer)
        const wanted = finalSaid({ ...info, amount }, documents)
        return now && sumOfSaid(finalSaid(now, now.attachmentList)) === sumOfSaid(wanted)
      },
      own: ({ finalAmountInfo }) => finalSaid(finalAmountInfo, finalAmountInfo?.attachmentList),
    },
  )

  constructor() {
    makeAutoObservable(
      this,
      { offer: false, finalInfo: false, check: false, read: false },
      { autoBind: true },
    )
  }

  get written() {
    return this.finalInfo.written
  }

  takeBack(written: AddFinalInfoStore['written']) {
    this.finalInfo.takeBack(written)
  }

  get isWithdrawable() {
    return isWithdrawable(this.offer.data ?? {})
  }

  /** The final information. */
  get isDue() {
    const { data } = this.offer
    return Boolean(data && turnOf(data, true).step === 'finish')
  }

  soWithdrawOffer() {
    const { data } = this.offer
    if (data) withdrawOffer(data.offerId, this.read, this.offer.reload)
  }

  /** Answers whether it was taken. */
  async soDelivery() {
    const { data } = this.offer
    if (!data || !this.check.passes()) return false
    const form = this.finalInfo.formFor(data)
    if (!(await sendWritten(() => OfferApi.soDelivery(form), { answers: this.read }))) return false
    Toast.success(translate('CH_submitted_successfully'))
    await this.offer.reload()
    return true
  }
}
