import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'
import { FinanceApi } from '../FinanceApi'

/** Asks for more credit for a while, on the way to a payment. */
export class BunkerPaymentApplyStore {
  /** The limit, as it was typed. */
  feeAmount = ''
  termsHasChecked = false
  /** The form can be sent. */
  isValid = false
  /** Of the screen that shows the form. */
  navi?: Pick<ScreenNavigation, 'goBack'> = undefined

  constructor() {
    makeAutoObservable(this, { navi: false }, { autoBind: true })
  }

  setFeeAmount(amount: string) {
    this.feeAmount = amount
  }

  setIsValid(isValid: boolean) {
    this.isValid = isValid
  }

  toggleTermsHasChecked() {
    this.termsHasChecked = !this.termsHasChecked
    this.isValid = this.termsHasChecked
  }

  clearData() {
    this.feeAmount = ''
    this.termsHasChecked = false
    this.isValid = false
  }

  /** Answers whether it was taken. */
  onPress = once(async () => {
    const { feeAmount } = this
    if (!feeAmount) {
      Toast.fail(translate('CD_payment_credit_info'))
      return false
    }
    const sent = { answers: 'nothing', doubt: 'lang_maybe_twice' } as const
    if (!(await sendWritten(() => FinanceApi.tempCreditV2(feeAmount), sent))) return false
    Toast.success(translate('payment_credit_applied'), Toast.LONG)
    this.navi?.goBack()
    return true
  })
}
