import { makeAutoObservable, runInAction } from 'mobx'
import { once } from '@/common/once'
import type { CodeParams } from './moneyAction'
import { Sending } from './Sending'

/** Confirms one money action, with the newest code that was sent for it. */
export class CodeEntry {
  email: string
  readonly sending: Sending
  private reference: string

  constructor(private params: CodeParams) {
    this.sending = new Sending(params.thing, params.findOut)
    this.email = params.parameters.email
    this.reference = params.parameters.reference
    makeAutoObservable<this, 'params'>(this, { params: false, sending: false }, { autoBind: true })
  }

  confirm(otpCode: string) {
    const { parameters, countsOnce, verifyAction } = this.params
    const verification = { ...parameters, otpCode, otpRef: this.reference }
    return this.sending.send((isRepeated) => verifyAction(verification, isRepeated), countsOnce)
  }

  /** Answers whether a code went out. */
  sendCode = once(async () => {
    const { data } = await this.params.sendCode()
    if (!data) return false
    runInAction(() => {
      this.email = data.email
      this.reference = data.reference
    })
    return true
  })
}
