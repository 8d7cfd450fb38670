import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode } from '@/core/request/ErrorCode'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'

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

export interface FeedbackSubject {
  /** The number of the request. */
  bizNo: string
  bizType: keyof typeof BIZTYPE
}

/** Whether the user is content with how one request was sent. */
export class TargetedFeedback {
  isVisible = true
  isSatisfied?: boolean = undefined
  remark?: string = undefined

  constructor(private subject: FeedbackSubject) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  choose(isSatisfied: boolean) {
    this.isSatisfied = isSatisfied
  }

  setRemark(remark: string) {
    this.remark = remark
  }

  close() {
    this.isVisible = false
  }

  send = once(async () => {
    const { isLogin, userInformation } = currentUser
    const { errorCode, errorMessage } = await REVIZERodirad.targetedFeedback({
      ...this.subject,
      deviceId: getUniqueID(),
      feedbackContent: this.remark,
      feedbackComment: this.isSatisfied ? 'Satisfaction' : 'Dissatisfied',
      ...(isLogin && { feedbackContactEmail: userInformation.userEmail }),
    })
    if (errorCode !== ErrorCode.SUCCESS) return Toast.fail(errorMessage)
    this.close()
    Toast.success(translate('ME_Thanks_for_your_support'))
  })
}
