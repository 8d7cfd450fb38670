/*
 * Holds a review in stars while it is written, checks it and sends it. `load` fetches what is
 * shown of the company, and `rate` and `write` take the input. `send` runs the check first and
 * then joins the input with the route's params and the signed-in user. `written` and `takeBack`
 * hand the input out and put it back.
 */
import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { reviewsApi } from '@/core/api/reviews'
import { Toast } from '@/core/feedback/Toast'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'
import { MiniSiteApi } from '../MiniSiteApi'

export interface StarReviewParams {
  companyId?: string
  companyName?: string
  logo?: string
  /** What the review belongs to. */
  ticketId?: string
  orderId?: string
}

/**
 * Each entry holds the field, the key of its label and the key of the message for missing stars.
 * The order is that of the rows on the screen and of the faults. `as const` keeps the field names
 * literal, and `Rated` is drawn from them.
 */
export const RATINGS = [
  ['priceRating', 'ME_mybusiness_StarReview_Price_label', 'review_ratePrice'],
  ['qualityRating', 'ME_mybusiness_StarReview_Quality_label', 'review_rateQulity'],
  ['serviceRating', 'ME_mybusiness_StarReview_Service_label', 'review_rateService'],
] as const

type Rated = (typeof RATINGS)[number][0]

/** What the user says of a company after a deal, in stars and a few words. */
export class StarReview implements Lasting {
  readonly company = new Loaded(MiniSiteApi.getSupplierCompanyInfoDetail)
  /**
   * 0 stands for not rated yet, which `findFault` relies on.
   */
  readonly ratings: Record<Rated, number> = { priceRating: 0, qualityRating: 0, serviceRating: 0 }
  review = ''
  /** The same at each try: with another one it would be another review. */
  private completeTime?: number
  readonly check = new Check(() => this.findFault())

  constructor(private readonly about: StarReviewParams) {
    // `about` never changes, so it is not observed. Binding lets the screen pass `store.load` and
    // `store.write` on as plain functions.
    makeAutoObservable<this, 'about'>(this, { about: false }, { autoBind: true })
  }

  /** The review can be written, whether more is known of the company or not. */
  async load() {
    // Without an id nothing is asked.
    if (this.about.companyId) await this.company.load(this.about.companyId)
    if (this.company.isError) Toast.info(translate('ME_mybusiness_StarReview_AlertMessage1_title'))
  }

  /**
   * The time goes along with the input, so that a review taken back after a failed try keeps it.
   */
  get written() {
    const { ratings, review, completeTime } = this
    return { ratings, review, completeTime }
  }

  takeBack(written: StarReview['written']) {
    Object.assign(this, written)
  }

  rate(what: Rated, stars: number) {
    this.ratings[what] = stars
  }

  write(review: string) {
    this.review = review
  }

  /** Answers whether it is sent. */
  send = once(async () => {
    if (!this.check.passes()) return false
    // Null, unlike undefined, keeps its key in JSON.
    const { companyId = null, companyName = null, ticketId = null, orderId = null } = this.about
    const user = currentUser.userInformation
    // Set once the check has passed, and left alone at later tries, even if the text has changed
    // since.
    this.completeTime ??= serverTime()
    const form = {
      id: ticketId,
      categoryName: '',
      companyId,
      companyName,
      userCompanyName: user.companyName,
      completeTime: this.completeTime,
      orderId,
      ...this.ratings,
      review: this.review,
      userId: user.userId,
      userCompanyId: user.companyId,
    }
    const look: RouteLink | undefined = companyId ? ['ServiceRatingScreen', { companyId }] : undefined
    return Boolean(await sendWritten(() => reviewsApi.createReview(form), { answers: 'nothing', look }))
  })

  private findFault(): Fault | undefined {
    // One fault at a time, stars before text. With price 4, quality 0 and service 0, it is the one
    // at `qualityRating`.
    const unrated = RATINGS.find(([what]) => !this.ratings[what])
    if (unrated) return { at: unrated[0], message: translate(unrated[2]) }
    // Spaces alone count as no text.
    return this.review.trim()
      ? undefined
      : { at: 'review', message: translate('ME_mybusiness_StarReview_WriteReview_label') }
  }
}
