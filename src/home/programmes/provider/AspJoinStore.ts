import { makeAutoObservable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { isEmail, isPhoneNumber } from '@/common/texts'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { sendingNow } from '@/core/request/quietly'
import { sumOf } from '@/core/request/sendKey'
import type { Lasting } from '@/core/user/useWritten'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { sendOwn, tellFailure } from '@/kit/sending/sent'
import { AspJoinApi } from './AspJoinApi'

const REFUSED = 400

interface Field {
  /** Keys of texts. */
  title: string
  errorTip?: string
  isRight?: (text: string) => boolean
  maxLength: number
  keyboardType?: 'email-address' | 'number-pad'
  /** Chosen, not typed. */
  isPort?: boolean
}

/** In the order in which they are sent. */
export const inputInfos: readonly Field[] = [
  { title: 'lang_CompanyName', maxLength: 100 },
  { title: 'lang_contact_person', maxLength: 50 },
  { title: 'lang_Port', maxLength: 100, isPort: true },
  {
    title: 'ktr_Join_our_phone',
    errorTip: 'SS_contact_no_range',
    isRight: isPhoneNumber,
    maxLength: 13,
    keyboardType: 'number-pad',
  },
  {
    title: 'lang_Email_Address',
    errorTip: 'lang_review_validEmail',
    isRight: isEmail,
    maxLength: 50,
    keyboardType: 'email-address',
  },
  { title: 'lang_Service_Categories', maxLength: 100 },
  { title: 'Message', maxLength: 500 },
]

const empty = () => inputInfos.map(() => '')

/** A company's application to serve ship owners. */
export class AspJoinStore implements Lasting {
  inputs = empty()
  /** From the first try on, each field says what is wrong with it. */
  hasSubmit = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get written() {
    return this.inputs
  }

  takeBack(written: string[]) {
    this.inputs = written
  }

  /** Nothing is missing. */
  get inputFinish() {
    return this.inputs.every((text) => text.trim())
  }

  change(index: number, text: string) {
    this.inputs[index] = text
  }

  tipOf(index: number) {
    const { title, errorTip, isRight } = inputInfos[index] ?? {}
    const text = this.inputs[index]?.trim() ?? ''
    if (!this.hasSubmit || !title) return undefined
    if (!text) return phrase(translate(title), translate('can_not_be_null'))
    return errorTip && !isRight?.(text) ? translate(errorTip) : undefined
  }

  submit = once(async () => {
    runInAction(() => {
      this.hasSubmit = true
    })
    if (this.inputs.some((_, index) => this.tipOf(index))) return
    Toast.loading(translate('lang_loading_s'), 0)
    const answer = await sendOwn(() => this.send(), { adds: true, doubt: 'lang_maybe_twice' })
    Toast.hide()
    if (!isDone(answer)) return tellFailure(answer, translate('ktr_sumit_fail'))
    Toast.success(translate('ktr_sumit_success'))
    runInAction(() => {
      this.inputs = empty()
      this.hasSubmit = false
    })
  })

  /** The news site answers in its own way, and no call of the request layer goes there. */
  private async send(): Promise<Result> {
    const inputs = this.inputs.map((text) => text.trim())
    const admitted = await sendingNow()?.admit(sumOf(inputs), true)
    if (admitted && 'answer' in admitted) return admitted.answer
    try {
      const { success, data } = await AspJoinApi.request(inputs)
      if (success) return { errorCode: ErrorCode.SUCCESS }
      return { errorCode: REFUSED, errorMessage: data?.message, from: 'server' }
    } catch (error) {
      return failure(error)
    }
  }
}
