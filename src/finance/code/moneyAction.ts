import { DeviceEvents } from '@/core/events/Emitter'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isLost, isRefused, type Result } from '@/core/request/ErrorCode'
import { askForLast, isUnanswered, type Thing, tellLast, thingInFront } from '@/core/user/sends'
import { noteSent } from '@/core/user/useWritten'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { type Read, sendOwn } from '@/rfq'
import { PAYMENT_TYPE } from '../accounts/menus'
import { FinanceApi, type OtpChallenge, type OtpCode } from '../FinanceApi'
import { tellWhatBecame } from './Sending'

/** Something was paid, withdrawn or repaid: whoever shows balances loads them again. */
export const PAYMENT_SUCCESS = 'PaymentSuccess'

/** What the code screen gives back: all that it was given, with the code. */
export type OtpVerification<Data = object> = Data & OtpChallenge & OtpCode

export interface CodeParams {
  parameters: OtpChallenge
  /** What the user is about to confirm, such as the amount. */
  summary?: string
  /** What is sent, and how to find out about it where its answer is missing. */
  thing: string
  find(): Promise<void>
  /** `isRepeated`: the same call once more, whose answer was lost. */
  verifyAction(verification: OtpVerification, isRepeated?: boolean): Promise<Result>
}

/** An action that the server carries out only with a one-time code. Its screen makes one for each press. */
export interface MoneyAction<Data extends object> extends Pick<Thing, 'find' | 'look'> {
  data: Data
  summary?: string
  /** The summary as the phone may keep it, where it names a whole account. */
  text?: string
  /** Where other screens do the same, as for the payment of an order. */
  thing?: string
  confirm(verification: OtpVerification<Data>): Promise<Result>
  /** Where the call does not name the sum: what the user has read of it. */
  answers?: Read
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

/** Where most money actions can be seen. */
const showAccount = () => NavigationService.navigate('CreditSystemScreen', { type: PAYMENT_TYPE.cashAccount })

const screenInFront = () => NavigationService.getCurrentRoute()?.key

/** Also where it has become known later. */
function follow<Data extends object>({ isPayment, finish }: MoneyAction<Data>) {
  if (isPayment) DeviceEvents.publish(PAYMENT_SUCCESS)
  finish?.()
}

function tell<Data extends object>(
  action: MoneyAction<Data>,
  thing: string,
  answer: Result,
  codeScreen?: string,
  isRepeated?: boolean,
) {
  if (answer.errorCode === ErrorCode.OUTDATED) {
    // A message says so, and the form shows what holds now. What could not be read can be tried again from here.
    if (!answer.errorMessage && screenInFront() === codeScreen) NavigationService.goBack()
    return
  }
  Toast.hide()
  if (isDone(answer)) {
    // Whoever has left may be asked for the code of something else by now.
    const isHere = screenInFront() === codeScreen
    if (isHere) action.open()
    // The form that leads on has gone with a session that was over.
    const isStuck = isHere && screenInFront() === codeScreen
    if (isStuck) NavigationService.goBack()
    if (isStuck || !isHere) Toast.success(action.title, Toast.LONG)
    follow(action)
  }
  // A used code is refused though it has done its work.
  else if (isRefused(answer) && isUnanswered(thing)) SingleAlert.show({ msg: translate('finance_unclear') })
  else if (isRepeated && isRefused(answer)) SingleAlert.show({ msg: translate('finance_not_done') })
  // The code screen itself says that an answer is missing, and whoever has left the sign-in knows.
  else if (!action.hasToast && isRefused(answer))
    SingleAlert.show({ msg: translateServerKeyWithDot(answer.errorMessage), title: action.alertTitle })
}

/**
 * Has a code sent, and asks for it. Where the answer to the last one is missing, it finds out about that, and does
 * nothing else unless the way is free. Whoever leaves the form while that takes its time is not asked.
 */
export async function startMoneyAction<Data extends object>(
  navigation: ScreenNavigation,
  action: MoneyAction<Data>,
) {
  const { summary, title, text = summary, thing = thingInFront(), find, look = showAccount, answers } = action
  // What has been typed since is another one.
  const onDone = (done?: string) => follow(done === text ? action : { ...action, finish: undefined })
  const sent = { thing, title, text, find, look }
  const last = await askForLast(sent)
  if (last?.became === 'arrived') {
    onDone(last.text)
    return tellLast(last)
  }
  if (last && isLost(last.answer)) Toast.fail(translate('finance_unclear'), Toast.LONG)
  if (last?.became === 'unknown') return

  const { data: challenge } = await FinanceApi.sendOTP()
  if (!challenge || !navigation.isFocused()) return
  const form = screenInFront()
  const { user, email, reference, timing } = challenge
  navigation.navigate('verifyOTPCodeScreen', {
    parameters: { user, email, reference, timing, ...action.data },
    summary,
    thing,
    find: () => tellWhatBecame(sent, onDone),
    async verifyAction(verification, isRepeated) {
      const confirm = () => action.confirm(verification as OtpVerification<Data>)
      const answer = await sendOwn(confirm, { ...sent, answers })
      tell(action, thing, answer, codeScreen, isRepeated)
      if (isDone(answer)) noteSent(form)
      return answer
    },
  })
  const codeScreen = screenInFront()
}
