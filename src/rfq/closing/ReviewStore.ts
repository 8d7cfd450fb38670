import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { fileFault } from '../files/files'
import { openSent } from './sent'

const LEAST_TEXT = 5

class ReviewState {
  review: string | null = null
  priceRating = 0
  qualityRating = 0
  serviceRating = 0
  anonymous = true

  constructor(form?: object) {
    Object.assign(this, form)
    makeAutoObservable(this)
  }

  /** Everything has been filled in. */
  get rating() {
    return Boolean(this.priceRating && this.qualityRating && this.serviceRating && this.review)
  }
}

const FIELDS = {
  PRICE: 'priceRating',
  QTY: 'qualityRating',
  SERVICE: 'serviceRating',
  REVIEW: 'review',
} as const

export interface ReviewRules<Subject> {
  /** What every review of the business carries, such as its `category`. */
  form?: object
  send(review: object): Promise<Result>
  /** The ids of the order and the company. */
  about(subject: Subject): object
  /** Where the success page leads. */
  sent(subject: Subject): Pick<SuccessParams, 'onButtonPress'> & Partial<SuccessParams>
}

/** The review of an order or a company. One store lasts as long as the application, and begins anew with each `init`. */
export class ReviewStore<Subject> {
  state: ReviewState
  documentObservable = new DocumentsStore({ maxAllImages: 4, maxImages: 4 }, 'upload_pictures', false)
  rateUserInfo: { orderInfo: Subject | null } = { orderInfo: null }
  check = new Check(() => this.findFault())
  /** Two businesses look for the actions here. */
  readonly actions = this

  constructor(private rules: ReviewRules<Subject>) {
    this.state = new ReviewState(rules.form)
    makeAutoObservable<this, 'rules'>(
      this,
      { rules: false, actions: false, check: false, documentObservable: false, handleSubmitReview: false },
      { autoBind: true },
    )
    forgetAtSignOut(this.handleReset)
  }

  init(subject: Subject | null = null) {
    this.handleReset()
    this.rateUserInfo.orderInfo = subject
  }

  handleReset() {
    this.state = new ReviewState(this.rules.form)
    this.documentObservable.removeAllDocuments()
    this.rateUserInfo.orderInfo = null
  }

  commonChange(kind: string, value: unknown) {
    if (kind in FIELDS) Object.assign(this.state, { [FIELDS[kind as keyof typeof FIELDS]]: value })
  }

  toggleAnonymous() {
    this.state.anonymous = !this.state.anonymous
  }

  handleSubmitReview = once(async (navigation: Pick<ScreenNavigation, 'replace'>) => {
    const { state } = this
    const subject = this.rateUserInfo.orderInfo
    if (!subject || !this.check.passes()) return
    const pictures = this.documentObservable.documents.map(({ remoteUri }) => remoteUri)
    const { errorCode } = await this.rules.send({ ...state, pictures, ...this.rules.about(subject) })
    // By now the user may have signed out, or be writing about another order.
    if (errorCode !== ErrorCode.SUCCESS || state !== this.state) return
    openSent(navigation, {
      title: translate('SS_sent_successfully'),
      subtitle: translate('SS_successful_evaluation'),
      buttonText: translate('SS_order_detail_return'),
      ...this.rules.sent(subject),
    })
  })

  private findFault(): Fault | undefined {
    if ((this.state.review ?? '').length < LEAST_TEXT)
      return { at: 'review', message: translate('SS_review_placeholder') }
    return fileFault('pictures', this.documentObservable)
  }
}
