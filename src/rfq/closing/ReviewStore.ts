/*
 * Holds a review while it is written, checks it and sends it. The page changes the fields by the
 * actions; `handleSubmitReview` then runs the check, gathers the form with the addresses of the
 * stored pictures, and hands it to `sendForm` with the `rules` of the screen. `written` and
 * `takeBack` are a pair that copies the entries out and puts them back.
 */
import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { once } from '@/common/once'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { Result } from '@/core/request/ErrorCode'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { sendForm } from '@/kit/sending/sent'

const LEAST_TEXT = 5

const FIELDS = {
  PRICE: 'priceRating',
  QTY: 'qualityRating',
  SERVICE: 'serviceRating',
  REVIEW: 'review',
} as const

export const RATINGS = [
  { kind: 'PRICE', field: 'priceRating', label: 'SS_Review_price' },
  { kind: 'QTY', field: 'qualityRating', label: 'SS_reviews_quality' },
  { kind: 'SERVICE', field: 'serviceRating', label: 'SS_customer_service' },
] as const

export interface ReviewRules {
  /** What goes along: the `category`, the ids of the order and the company. */
  about: object
  send(review: object): Promise<Result>
  /** It has arrived. */
  onSent?(): void
  /** Where its writer sees whether it did, after a lost answer. */
  look?: RouteLink
  /** Where the success page leads. */
  sent: Pick<SuccessParams, 'onButtonPress'> & Partial<SuccessParams>
}

/** The review of an order or a company. Its screen makes it by `useWritten`. */
export class ReviewStore implements Lasting {
  review = ''
  priceRating = 0
  qualityRating = 0
  serviceRating = 0
  anonymous = true
  /** So many at a time. */
  readonly documentObservable = new DocumentsStore({ maxImages: 4 }, 'upload_pictures', false)
  readonly check = new Check(() => this.findFault())

  constructor(private rules: ReviewRules) {
    // `rules` stays out of MobX, as it holds what the screen passed in and doesn't change.
    // `autoBind` lets the page pass `store.toggleAnonymous` as it is, without losing `this`.
    makeAutoObservable<this, 'rules'>(this, { rules: false }, { autoBind: true })
  }

  get written() {
    const { review, priceRating, qualityRating, serviceRating, anonymous, documentObservable } = this
    const own = { review, priceRating, qualityRating, serviceRating, anonymous }
    return { own, files: documentObservable.written }
  }

  /**
   * Puts back whatever `own` holds, so a new field of the form has to be added to `own` in
   * `written` and not here.
   */
  takeBack({ own, files }: ReviewStore['written']) {
    Object.assign(this, own)
    this.documentObservable.takeBack(files)
  }

  /** Everything has been filled in. */
  get rating() {
    // A rating of 0 counts as not given. This is weaker than the check: a single space passes as a
    // review here.
    return Boolean(this.priceRating && this.qualityRating && this.serviceRating && this.review)
  }

  /**
   * The types don't tie the value to the kind: callers pass a number for the three ratings and
   * text for `REVIEW`.
   */
  commonChange(kind: keyof typeof FIELDS, value: number | string) {
    Object.assign(this, { [FIELDS[kind]]: value })
  }

  toggleAnonymous() {
    this.anonymous = !this.anonymous
  }

  handleSubmitReview = once(async () => {
    if (!this.check.passes()) return
    const { review, priceRating, qualityRating, serviceRating, anonymous, rules } = this
    // Read after the check, which stops a review while a picture is still uploading.
    const pictures = this.documentObservable.documents.map(({ remoteUri }) => remoteUri)
    const form = { review, priceRating, qualityRating, serviceRating, anonymous, pictures }
    // The order of the spreads decides who wins: `about` over the form, and `sent` over the
    // standard words of the success page.
    const answer = await sendForm(
      () => rules.send({ ...form, ...rules.about }),
      () => ({
        title: translate('SS_sent_successfully'),
        subtitle: translate('SS_successful_evaluation'),
        buttonText: translate('SS_order_detail_return'),
        ...rules.sent,
      }),
      { answers: 'nothing', look: rules.look },
    )
    // Without an answer the order is not noted as reviewed, so its buyer can still be asked.
    if (answer) rules.onSent?.()
  })

  private findFault(): Fault | undefined {
    // Names the first gap in the order of the page: with price 4, quality 0 and service 0 it is
    // quality.
    const unrated = RATINGS.find(({ field }) => !this[field])
    if (unrated) return missing('rating', unrated.label)
    // Spaces at the ends don't count: "Good " is 4 long and is refused.
    if (this.review.trim().length < LEAST_TEXT)
      return { at: 'review', message: translate('SS_review_placeholder') }
    return fileFault('pictures', this.documentObservable)
  }
}
