import { makeAutoObservable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { FinanceApi } from '../FinanceApi'
import type { CodeParams } from './moneyAction'
import { Sending } from './Sending'

/** Confirms one money action, with the newest code that was sent for it. */
export class CodeEntry {
  email: string
  readonly sending: Sending
  private reference: string

  constructor(private params: CodeParams) {
    this.sending = new Sending(params.thing, params.find)
    this.email = params.parameters.email
    this.reference = params.parameters.reference
    makeAutoObservable<this, 'params'>(this, { params: false, sending: false }, { autoBind: true })
  }

  confirm(otpCode: string) {
    const verification = { ...this.params.parameters, otpCode, otpRef: this.reference }
    return this.sending.send((isRepeated) => this.params.verifyAction(verification, isRepeated))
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
}
