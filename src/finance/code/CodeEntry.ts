import { makeAutoObservable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { alerts } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import { isDone, isLost, isRefused } from '../answers'
import { FinanceApi } from '../FinanceApi'
import type { CodeParams, OtpVerification } from './moneyAction'

/** Confirms one money action. While an answer is missing nothing new is sent: the same call asks what became of it. */
export class CodeEntry {
  email: string
  isUnclear = false
  private reference: string
  private sent?: OtpVerification = undefined

  constructor(private params: CodeParams) {
    this.email = params.parameters.email
    this.reference = params.parameters.reference
    makeAutoObservable<this, 'params' | 'sent'>(this, { params: false, sent: false }, { autoBind: true })
  }

  confirm(otpCode: string) {
    return this.send({ ...this.params.parameters, otpCode, otpRef: this.reference })
  }

  /** The server answers the same call as it did the first time, and books nothing again. */
  async check() {
    if (this.sent) await this.send(this.sent)
  }

  /** Answers whether a code went out. */
  sendCode = once(async () => {
    const { data } = await FinanceApi.sendOTP()
    if (!data) return false
    runInAction(() => {
      this.email = data.email
      this.reference = data.reference
    })
    return true
  })

  /** Nobody goes away from a lost answer without being told. */
  leave() {
    if (!this.isUnclear) return
    alerts.show({
      title: translate('lang_tips'),
      message: translate('finance_unclear'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        { text: translate('finance_check'), onPress: () => void this.check().then(this.leave) },
      ],
    })
  }

  private send = once(async (verification: OtpVerification) => {
    this.sent = verification
    const wasUnclear = this.isUnclear
    const answer = await this.params.verifyAction(verification, wasUnclear)
    runInAction(() => {
      this.isUnclear = isLost(answer) || (wasUnclear && !isDone(answer) && !isRefused(answer))
    })
  })
}
