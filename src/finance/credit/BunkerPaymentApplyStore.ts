import { makeAutoObservable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode } from '@/core/request/ErrorCode'
import { sendEntered } from '@/core/user/entered'
import { translate } from '@/i18n/translate'
import { FinanceApi } from '../FinanceApi'

/** Asks for a higher credit limit, for a while. */
export class BunkerPaymentApplyStore {
  /** As typed. */
  feeAmount = ''
  termsHasChecked = false

  constructor(private navi: Pick<ScreenNavigation, 'goBack'>) {
    makeAutoObservable<this, 'navi'>(this, { navi: false }, { autoBind: true })
  }

  setFeeAmount(text: string) {
    this.feeAmount = text
  }

  toggleTermsHasChecked() {
    this.termsHasChecked = !this.termsHasChecked
  }

  get isValid() {
    return this.termsHasChecked
  }

  async onPress() {
    if (!(MyParseFloat(this.feeAmount) > 0)) return Toast.info(translate('CD_payment_credit_info'))
    // This is a request, which the credit desk decides on: it takes no code.
    const request = { creditLimit: this.feeAmount, otpCode: '', otpRef: '' }
    const { errorCode, errorMessage } = await sendEntered(() => FinanceApi.tempCreditV2(request))
    if (errorCode !== ErrorCode.SUCCESS) return Toast.fail(errorMessage, Toast.LONG)
    Toast.success(translate('payment_credit_applied'), Toast.LONG)
    this.navi.goBack()
  }
}
