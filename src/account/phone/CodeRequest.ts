import { makeAutoObservable } from 'mobx'
import { getPlatform } from '@/common/device'
import { once } from '@/common/once'
import { translate } from '@/i18n/translate'
import { APP, isRight } from '../operation'
import { UserStore } from '../UserStore'
import { openVerification } from '../verification/openVerification'
import { Countdown } from './Countdown'
import { isMainlandNumber } from './mainland'
import type { CodeForm } from './phone'

/** The server sends one code a minute, and this one second has passed when the answer is there. */
const NEXT_CODE_AFTER = 59

/** A mainland mobile number and the one-time code that proves it. */
export class CodeRequest {
  phone = ''
  code = ''
  private countdown = new Countdown()

  constructor(private purpose: CodeForm['smsServiceType']) {
    makeAutoObservable<this, 'purpose'>(this, { purpose: false }, { autoBind: true })
  }

  get isPhoneRight() {
    return isMainlandNumber(this.phone)
  }

  get canSend() {
    return this.isPhoneRight && !this.countdown.left
  }

  get caption() {
    const { left } = this.countdown
    if (!left || !this.isPhoneRight) return translate('login_send_otp')
    return translate('reset_password_re_send_verificationcode').replace('{}', String(left))
  }

  /** Another number gets its code at once. */
  setPhone(text: string) {
    this.phone = text.trim()
    if (this.isPhoneRight) this.countdown.stop()
  }

  setCode(text: string) {
    this.code = text.trim()
  }

  /** Asks for a code after the human check. */
  ask = once(async (onSent?: () => void) => {
    UserStore.setMachineVerification('auto')
    // Whoever closes the check may still have a code from before.
    if (!(await openVerification())) return UserStore.setMachineVerification()
    await this.send(onSent)
  })

  /** For a screen that holds the human check itself. */
  send = once(async (onSent?: () => void) => {
    const { phone, phoneProblem, purpose } = this
    if (!isRight(phoneProblem)) return
    await UserStore.getCodeForBindPhone(codeForm(phone, purpose), () => {
      // Another number, typed meanwhile, still gets its code at once.
      if (phone === this.phone) this.wait()
      onSent?.()
    })
  })

  /** A code has just been sent. */
  wait() {
    this.countdown.start(NEXT_CODE_AFTER)
  }

  stop() {
    this.countdown.stop()
  }

  /** What is wrong with the number, as a translation key. */
  get phoneProblem() {
    if (!this.phone) return 'login_input_phone_number'
    return this.isPhoneRight ? undefined : 'login_enter_correct_number'
  }

  /** The same of the number and the code. */
  get problem() {
    if (this.phoneProblem) return this.phoneProblem
    if (!this.code) return 'login_input_otp_code'
    return this.code.length < 6 ? 'change_info_correct_verification_code' : undefined
  }
}

const codeForm = (phone: string, smsServiceType: CodeForm['smsServiceType']): CodeForm => ({
  areaCode: '86',
  phone,
  app: APP,
  // The service knows this purpose from one system only.
  platform: smsServiceType === 'RESET_PWD' ? 'android' : getPlatform(),
  smsServiceType,
  countryCode: 'CHN',
})
