/*
 * Keeps one user's answer, from the choice of content or not through the remark to sending. A
 * successful `send` closes the panel and then thanks the user; a failed one changes nothing, so
 * the remark is still there for another try.
 */
import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'

/** What a user is asked about. */
export const BIZTYPE = {
  shipSales: 'shipSales',
  shipSupply: 'shipSupply',
  crewing: 'crewing',
  me: 'me',
  marineServices: 'marineServices',
  insurance: 'insurance',
  homePage: 'homePage',
  chartering: 'chartering',
  bunkering: 'bunkering',
} as const

export type BizType = keyof typeof BIZTYPE

export interface FeedbackSubject {
  /** The number of the request that it is about, if any. */
  bizNo?: string
  bizType: BizType
}

/** Whether the user is content, as with how one request was sent. */
export class TargetedFeedback {
  isVisible = true
  /**
   * `undefined` means not chosen yet. It is assigned so that the property exists when
   * `makeAutoObservable` looks for what to track.
   */
  isSatisfied?: boolean = undefined
  remark?: string = undefined

  constructor(
    private subject: FeedbackSubject,
    private onClose?: () => void,
  ) {
    makeAutoObservable<this, 'subject'>(this, { subject: false }, { autoBind: true })
  }

  choose(isSatisfied: boolean) {
    this.isSatisfied = isSatisfied
  }

  setRemark(remark: string) {
    this.remark = remark
  }

  close() {
    this.isVisible = false
    this.onClose?.()
  }

  /**
   * To be called after `choose`: an open choice would go out as "Dissatisfied". The panel sees to
   * it by showing its button only then.
   */
  send = once(async () => {
    const { isLogin, userInformation } = currentUser
    const { bizType, bizNo = '' } = this.subject
    const feedback = {
      ...this.subject,
      deviceId: getUniqueID(),
      feedbackContent: this.remark,
      feedbackComment: this.isSatisfied ? 'Satisfaction' : 'Dissatisfied',
      ...(isLogin && { feedbackContactEmail: userInformation.userEmail }),
    }
    // For a crewing request this gives "feedback crewing BU000041", so feedback on different
    // requests is told apart.
    const thing = ['feedback', bizType, bizNo].join(' ')
    const send = () => REVIZERodirad.targetedFeedback(feedback)
    if (!(await sendWritten(send, { thing, answers: 'nothing', doubt: 'lang_maybe_twice' }))) return
    this.close()
    Toast.success(translate('ME_Thanks_for_your_support'))
  })
}
