import { makeAutoObservable, observable } from 'mobx'
import { type Said, saysTheSame } from '@/common/said'
import { Check, type Fault } from '@/components/forms/Check'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { whichFiles } from '@/kit/files/files'
import { asRead } from '@/kit/sending/asRead'
import { openSent, sendForm, sendStep, sendWritten } from '@/kit/sending/sent'
import { OfferApi } from '../api/OfferApi'
import { type CharteringMePage, CharteringMePageType, CharteringMeStore } from '../common/CharteringMeStore'
import { offerRows } from '../common/dealRows'
import { CargoStatus, type CharterDeal, type CharterOffer, COURSE, type DealTab } from '../records'
import { loadedDeal } from './loadedDeal'
import { Lift, Recap } from './Papers'
import { turnOf } from './turns'

const termsIn = (offer: CharterOffer): Said => offerRows(offer).map(({ rightText }) => rightText)

/** All that a page shows of what the other side has said. */
export const shown = (offer: CharterOffer): Said => [
  offer.offerStatus,
  termsIn(offer),
  [offer.makeOfferDocs, offer.recapDocs, offer.q88Docs, offer.otherDocs].map(whichFiles),
  offer.expireTime,
]

const { My_Cargo, My_Order } = CharteringMePageType
const { STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED } = CargoStatus

const sentPage = (says: string, back: string, page: CharteringMePage, tab: DealTab): SuccessParams => ({
  subtitle: translate(says),
  buttonText: translate(back),
  onButtonPress: () => CharteringMeStore.goToCharteringMePage(page, tab),
})

/** One offer on its way to the fixed deal, with what its reader writes for the next step. */
export class Deal implements Lasting {
  readonly offer = loadedDeal((deal) => this.noteRead(deal))
  /** What was written for one step is nothing for the next. */
  readonly read = asRead(this.offer, shown, { own: ({ offerStatus }) => offerStatus })
  readonly recap = new Recap()
  readonly lift = new Lift()
  /** To which the charterer agrees. */
  private readTerms?: Said = undefined
  readonly check = new Check(() => this.findFault())

  constructor() {
    makeAutoObservable<this, 'readTerms'>(
      this,
      { offer: false, read: false, recap: false, lift: false, check: false, readTerms: observable.ref },
      { autoBind: true },
    )
  }

  get written() {
    return { recap: this.recap.written, lift: this.lift.written }
  }

  takeBack({ recap, lift }: Deal['written']) {
    this.recap.takeBack(recap)
    this.lift.takeBack(lift)
  }

  get turn() {
    const { data } = this.offer
    return data && turnOf(data, data.isOrder)
  }

  /** Terms that came after the tick have to be read too. */
  get hasReadTerms() {
    const { data } = this.offer
    return Boolean(data && this.readTerms && saysTheSame(this.readTerms, shown(data)))
  }

  toggleTerms() {
    const { data } = this.offer
    this.readTerms = !this.hasReadTerms && data ? shown(data) : undefined
  }

  async accept(navigation: ScreenNavigation) {
    const { data } = this.offer
    if (!data || !this.check.passes()) return
    const accept = () => OfferApi.acceptOffer(data.offerId)
    const isOwn = (now: CharterOffer) => saysTheSame(termsIn(now), termsIn(data))
    const step = { ...this.stepTo(STATUS_ACCEPTED, data, isOwn), isOne: true }
    if (!(await sendStep(accept, step))) return
    const says = 'CH_shipowner_offer_accepted'
    if (navigation.isFocused()) openSent(navigation, sentPage(says, 'CH_back_to_my_cargo', My_Cargo, 'OPEN'))
    else Toast.success(translate(says))
  }

  async sendRecap() {
    const { data } = this.offer
    if (!data || !this.check.passes()) return
    const recap = this.recap.formFor(data)
    const { expireTime, recapDocuments, q88Documents, otherDocuments } = recap
    const papers = [recapDocuments, q88Documents, otherDocuments].map(whichFiles)
    const isOwn = (now: CharterOffer) =>
      now.expireTime === expireTime &&
      saysTheSame([now.recapDocs, now.q88Docs, now.otherDocs].map(whichFiles), papers)
    const says = 'CH_shipowner_recap_submit_successfully'
    await sendForm(
      () => OfferApi.uploadRecap(recap),
      () => sentPage(says, 'CH_back_to_my_order', My_Order, 'FIXED'),
      this.stepTo(STATUS_ON_SUB, data, isOwn),
    )
  }

  /** The page then shows the fixed deal. */
  async liftSubjects() {
    const { data } = this.offer
    if (!data || !this.check.passes()) return
    const lift = this.lift.formFor(data)
    const isOwn = ({ liftSubRemarks, liftSubDocs }: CharterOffer) =>
      saysTheSame([liftSubRemarks, whichFiles(liftSubDocs)], [lift.remarks, whichFiles(lift.documents)])
    if (!(await sendWritten(() => OfferApi.liftSubAction(lift), this.stepTo(STATUS_FIXED, data, isOwn))))
      return
    Toast.success(translate('CH_subjects_lifted'))
    await this.offer.reload()
  }

  /**
   * Each is taken once. Where its answer was lost, the deal itself tells whether it has arrived. `isOwn`: a colleague may have
   * taken it, on other terms.
   */
  private stepTo(status: string, { offerId }: CharterDeal, isOwn: (now: CharterDeal) => boolean) {
    const find = async () => {
      const now = (await this.offer.peek())?.data
      return now && COURSE.indexOf(now.offerStatus) >= COURSE.indexOf(status) && isOwn(now)
    }
    return { thing: `${status} ${offerId}`, answers: this.read, find }
  }

  /** Whatever is new of it for the charterer has been seen. */
  private noteRead({ offerId, isOrder, readNew }: CharterDeal) {
    if (!isOrder && readNew !== 0) void OfferApi.readNewOffer([offerId])
  }

  private findFault(): Fault | undefined {
    const step = this.turn?.step
    if (step === 'accept' && !this.hasReadTerms)
      return { at: 'terms', message: translate('CH_agree_to_terms') }
    if (step === 'recap') return this.recap.findFault()
    return step === 'lift' ? this.lift.findFault() : undefined
  }
}
