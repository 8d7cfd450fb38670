import { DeviceEvents } from '@/core/events/Emitter'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isLost, isRefused, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { askForLast, isUnanswered, type Thing, tellLast, thingInFront } from '@/core/user/sends'
import { noteSent } from '@/core/user/useWritten'
import { labelled } from '@/i18n/phrase'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { Read } from '@/kit/sending/asRead'
import { sendOwn } from '@/kit/sending/sent'
import { PAYMENT_TYPE } from '../accounts/menus'
import { FinanceApi, type OtpChallenge, type OtpCode } from '../FinanceApi'

/** Something was paid, withdrawn or repaid: whoever shows balances loads them again. */
export const PAYMENT_SUCCESS = 'PaymentSuccess'

/** What the code screen gives back: all that it was given, with the code. */
export type OtpVerification<Data = object> = Data & OtpChallenge & OtpCode

export interface CodeParams {
  parameters: OtpChallenge
  /** What the user is about to confirm, such as the amount. */
  summary?: string
  /** What is sent. */
  thing: string
  /** The server takes the call only once by its code, so that the same may go out again. */
  countsOnce: boolean
  sendCode(): Promise<Result<OtpChallenge>>
  /** Asks what became of it. Whoever sends it again then is led to a new code. */
  findOut(): Promise<void>
  /** `isRepeated`: the same call once more, whose answer was lost. */
  verifyAction(verification: OtpVerification, isRepeated?: boolean): Promise<Result>
}

/** An action that the server carries out only with a one-time code. Its screen makes one for each press. */
export interface MoneyAction<Data extends object> extends Omit<Thing, 'thing'> {
  data: Data
  summary?: string
  /** The summary as the phone may keep it, where it names a whole account. */
  text?: string
  /** Where other screens do the same, as for the payment of an order. */
  thing?: string
  /** Where another service than that of the accounts has codes of its own. */
  sendCode?(): Promise<Result<OtpChallenge>>
  /** With other content it is still the same, as an order that is paid in another way. */
  isOne?: boolean
  /** The code has been used up before the call that moves the money: that one never goes out again by itself. */
  isCodeSpent?: boolean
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
  /** Tells each refusal, in place of the server's words. */
  refusal?: string
}

/** Where most money actions can be seen. */
const showAccount = () => NavigationService.navigate('CreditSystemScreen', { type: PAYMENT_TYPE.cashAccount })

/** Where no list shows an action, its user can tell by the balance from before. */
export const balanceBefore = (balance: number | string, currency: string) =>
  labelled(translate('finance_balance_before'), money(balance, currency))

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
    return follow(action)
  }
  // A used code is refused though it has done its work. The code screen itself says that an answer is missing.
  if (isRepeated || isUnanswered(thing)) return
  // Whoever has left the sign-in, or has pressed twice, knows.
  if (isSessionOver(answer) || !(isRefused(answer) || isLost(answer))) return
  if (action.refusal) Toast.fail(translate(action.refusal), Toast.LONG)
  else SingleAlert.show({ msg: translateServerKeyWithDot(answer.errorMessage), title: action.alertTitle })
}

/** One money action, with all that finds out about it: its first call, the code screen and the next press use the same. */
class MoneySend<Data extends object> {
  private sent: Thing
  private form = screenInFront()
  private answers?: Read
  private codeScreen?: string

  constructor(private action: MoneyAction<Data>) {
    const { summary, title, text = summary, thing = thingInFront(), find, look = showAccount, note } = action
    this.sent = { thing, title, text, find, look, note }
    this.answers = action.answers?.held?.() ?? action.answers
  }

  /** Asks for the last one, where its answer is missing. Answers what became of it, and nothing where none is open. */
  async findOut() {
    const last = await askForLast(this.sent)
    if (last?.became === 'arrived') {
      // What has been typed since is another one.
      const isTyped = last.text === this.sent.text
      follow(isTyped ? this.action : { ...this.action, finish: undefined })
      if (isTyped) noteSent(this.form)
      tellLast(last)
    }
    if (last && isLost(last.answer)) Toast.fail(translate('finance_unclear'), Toast.LONG)
    return last?.became
  }

  /** Has a code sent, and asks for it. `isWanted`: its user still waits for that. */
  async askForCode(isWanted = () => true) {
    const { action, sent } = this
    const { data, summary, isCodeSpent = false, sendCode = FinanceApi.sendOTP } = action
    const { data: challenge } = await sendCode()
    // The code that was typed there is spent.
    if (!challenge && this.isAtCode) return NavigationService.goBack()
    if (!challenge || !isWanted()) return
    const { user, email, reference, timing } = challenge
    const page: CodeParams = {
      parameters: { user, email, reference, timing, ...data },
      summary,
      thing: sent.thing,
      countsOnce: !isCodeSpent,
      sendCode,
      findOut: () => this.findOutThere(),
      verifyAction: (verification, isRepeated) =>
        this.confirm(verification as OtpVerification<Data>, isRepeated),
    }
    if (this.codeScreen && this.isAtCode)
      NavigationService.replaceRoute(this.codeScreen, 'verifyOTPCodeScreen', page)
    // Another action's code screen may be in front: it would keep that action, and show the name of this one.
    else NavigationService.push('verifyOTPCodeScreen', page)
    this.codeScreen = screenInFront()
  }

  private get isAtCode() {
    return this.codeScreen !== undefined && screenInFront() === this.codeScreen
  }

  /** From the code screen, or after leaving it. */
  private async findOutThere() {
    const became = await this.findOut()
    if (became === 'again') return this.askForCode()
    // It is known now, and the form goes on from there.
    if (became !== 'unknown' && this.isAtCode) NavigationService.goBack()
    if (became === 'notArrived') Toast.info(translate('lang_not_carried_out'), Toast.LONG)
  }

  private async confirm(verification: OtpVerification<Data>, isRepeated?: boolean) {
    const { action, sent, codeScreen } = this
    // What was said of the last try no longer holds.
    Toast.clear()
    const answer = await sendOwn(() => action.confirm(verification), {
      ...sent,
      code: isRepeated ? 'same' : 'new',
      answers: this.answers,
      isOne: action.isOne,
      adds: !action.isOne,
    })
    tell(action, sent.thing, answer, codeScreen, isRepeated)
    // The last one has arrived after all, and its user wants no other: that one is told.
    if (answer.errorCode === ErrorCode.REPEATED && isUnanswered(sent.thing)) await this.findOutThere()
    if (isDone(answer)) noteSent(this.form)
    return answer
  }
}

/**
 * Has a code sent, and asks for it. Where the answer to the last one is missing, it finds out about that, and does
 * nothing else unless the way is free. Whoever leaves the form while that takes its time is not asked.
 */
export async function startMoneyAction<Data extends object>(
  navigation: ScreenNavigation,
  action: MoneyAction<Data>,
) {
  const send = new MoneySend(action)
  const became = await send.findOut()
  if (became !== 'arrived' && became !== 'unknown') await send.askForCode(navigation.isFocused)
}

/** The same where its caller has asked for the last one. */
export const askForCode = <Data extends object>(navigation: ScreenNavigation, action: MoneyAction<Data>) =>
  new MoneySend(action).askForCode(navigation.isFocused)
