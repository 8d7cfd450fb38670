import { DeviceEvents } from '@/core/events/Emitter'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { noteSent } from '@/core/user/entered'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { isDone, isLost, isRefused } from '../answers'
import { FinanceApi, type OtpChallenge, type OtpCode } from '../FinanceApi'

/** Something was paid, withdrawn or repaid: whoever shows balances loads them again. */
export const PAYMENT_SUCCESS = 'PaymentSuccess'

/** What the code screen gives back: all that it was given, with the code. */
export type OtpVerification<Data = object> = Data & OtpChallenge & OtpCode

export interface CodeParams {
  parameters: OtpChallenge
  /** What the user is about to confirm, such as the amount. */
  summary?: string
  /** `isRepeated`: the same call once more, whose answer was lost. */
  verifyAction(verification: OtpVerification, isRepeated?: boolean): Promise<Result>
}

/** An action that the server carries out only with a one-time code. Its screen makes one for each press. */
export interface MoneyAction<Data extends object> {
  data: Data
  summary?: string
  confirm(verification: OtpVerification<Data>): Promise<Result>
  /** Names what has been done. */
  title: string
  /** Leads on from the code screen. */
  open(): void
  /** The balances have changed. */
  isPayment?: boolean
  /** Follows all that, also when the user has left the code screen meanwhile. */
  finish?(): void
  /** Of the alert that tells a refusal. */
  alertTitle?: string
  /** The request layer shows refusals of this call. */
  hasToast?: boolean
}

const screenInFront = () => NavigationService.getCurrentRoute()?.key

async function carryOut<Data extends object>(
  action: MoneyAction<Data>,
  verification: OtpVerification<Data>,
  codeScreen?: string,
  isRepeated?: boolean,
) {
  const answer = await action.confirm(verification)
  Toast.hide()
  if (isDone(answer)) {
    // Whoever has left may be asked for the code of something else by now.
    if (screenInFront() === codeScreen) action.open()
    else Toast.success(action.title, Toast.LONG)
    if (action.isPayment) DeviceEvents.publish(PAYMENT_SUCCESS)
    action.finish?.()
  } else if (isRepeated && isRefused(answer)) SingleAlert.show({ msg: translate('finance_not_done') })
  // The code screen itself says that an answer is missing, and the end of a session has an alert of its own.
  else if (!action.hasToast && !isLost(answer) && answer.errorCode !== ErrorCode.LOGIN_EXPIRED)
    SingleAlert.show({ msg: translateServerKeyWithDot(answer.errorMessage), title: action.alertTitle })
  return answer
}

/** Has a code sent, and asks for it. Whoever leaves the form while that takes its time is not asked. */
export async function startMoneyAction<Data extends object>(
  navigation: ScreenNavigation,
  action: MoneyAction<Data>,
) {
  const { data: challenge } = await FinanceApi.sendOTP()
  if (!challenge || !navigation.isFocused()) return
  const form = screenInFront()
  const { user, email, reference, timing } = challenge
  navigation.navigate('verifyOTPCodeScreen', {
    parameters: { user, email, reference, timing, ...action.data },
    summary: action.summary,
    async verifyAction(verification, isRepeated) {
      const answer = await carryOut(action, verification as OtpVerification<Data>, codeScreen, isRepeated)
      if (isDone(answer)) noteSent(form)
      return answer
    },
  })
  const codeScreen = screenInFront()
}
