import { makeAutoObservable, observable, runInAction } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isLost, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { payee } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import { askForLast, type LastSent, type Thing, tellLast } from '@/core/user/sends'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { sum } from '@/kit/prices/money'
import { sendOwn } from '@/kit/sending/sent'
import { Sending } from '../code/Sending'
import { FinanceApi, type OtpChallenge } from '../FinanceApi'
import { LedraApi, type UnpaidBill } from '../LedraApi'
import { hasFailed } from '../transactions/repaymentKinds'
import { REPAYMENT, repaymentText } from './BillChoice'
import { RemittanceForm } from './RemittanceForm'

const A_WEEK = 7 * 86_400_000

/** Repays bills from the cash account, by a bank transfer, or both. */
export class Repayment {
  debitAccountIsChecked = false
  bankRemittanceIsChecked = false
  /** Where the code for the debit went, and under which reference. */
  otpInfo?: OtpChallenge = undefined
  otpCode = ''
  readonly cash = new Loaded(LedraApi.getCashCurrenciesV2, () => this.suggestMethods())
  readonly remittance = new RemittanceForm()
  readonly sending = new Sending(REPAYMENT, () => this.findOut())
  /** The server has not taken it: the bills may have changed since they were loaded. */
  isOutdated = false
  /** It goes out again, and needs a new code for that. */
  needsNewCode = false
  private isShort = false
  /** For which balance the methods were suggested. */
  private balance?: number = undefined

  /** `accountNumber`: of the company's credit line. */
  constructor(
    readonly bills: readonly UnpaidBill[],
    readonly accountNumber: string | undefined,
    private onDone: () => void,
  ) {
    makeAutoObservable(this, { bills: false, otpInfo: observable.ref }, { autoBind: true })
  }

  get repayAmount() {
    return sum(this.bills.map(({ totalAmount }) => totalAmount))
  }

  get cashAccountBalance() {
    return MyParseFloat(this.cash.data?.availableBalance)
  }

  get allowCheckingDebitAccount() {
    return this.cashAccountBalance > 0
  }

  /** Nothing is left to remit where the cash account pays all of it, and there may be no account to remit to. */
  get allowCheckingBankRemittance() {
    return payee !== null && !(this.debitAccountIsChecked && this.isCovered)
  }

  /** The least that the bank transfer has to bring. */
  get remittanceAmount() {
    if (!this.debitAccountIsChecked) return this.repayAmount
    return this.isCovered ? 0 : sum([this.repayAmount, -this.cashAccountBalance])
  }

  /** As typed, or what is still needed. */
  get bankRemittanceAmount() {
    return this.remittance.amount ?? this.remittanceAmount.toFixed(2)
  }

  get repaymentMethodIsReady() {
    const isPaid = this.bankRemittanceIsChecked || (this.debitAccountIsChecked && this.isCovered)
    return Boolean(this.accountNumber) && this.repayAmount > 0 && isPaid
  }

  get formIsValid() {
    const hasCode = Boolean(this.otpCode && this.otpInfo?.reference)
    const hasRemittance =
      this.remittance.isComplete &&
      Number(this.bankRemittanceAmount) > 0 &&
      Number(this.bankRemittanceAmount) >= this.remittanceAmount
    return (
      this.repaymentMethodIsReady &&
      (!this.debitAccountIsChecked || hasCode) &&
      (!this.bankRemittanceIsChecked || hasRemittance)
    )
  }

  toggleDebitAccountIsChecked() {
    this.debitAccountIsChecked = !this.debitAccountIsChecked
    if (!this.allowCheckingBankRemittance) this.bankRemittanceIsChecked = false
  }

  toggleBankRemittanceIsChecked() {
    this.bankRemittanceIsChecked = !this.bankRemittanceIsChecked
  }

  onOtpCodeChange(code: string) {
    this.otpCode = code
  }

  resetOtpInfo() {
    this.otpInfo = undefined
    this.otpCode = ''
  }

  /** Answers whether a code went out. */
  sendOTP = once(async () => {
    this.needsNewCode = false
    const { data } = await FinanceApi.sendOTP()
    if (!data) return false
    runInAction(() => {
      this.otpInfo = data
    })
    return true
  })

  submit() {
    return this.send(false)
  }

  /** For servers that want no code, and of a bank transfer only its slips. */
  submitRepayment() {
    return this.send(true)
  }

  private async send(isShort: boolean) {
    this.isShort = isShort
    const { bankSlips } = this.remittance
    if (this.bankRemittanceIsChecked && !bankSlips.checkDocumentIsValid())
      return Toast.info(translate('lang_upload_document_first'))
    // What was said of the last try no longer holds.
    Toast.clear()
    const call = this.call()
    const { sent } = this
    const hasCode = this.debitAccountIsChecked && !isShort
    await this.sending.send(async (isRepeated) => {
      const code = isRepeated ? 'same' : 'new'
      const answer = await sendOwn(call, { ...sent, adds: true, code: hasCode ? code : undefined })
      // The last one has arrived after all, and its user wants no other: that one is told.
      if (answer.errorCode === ErrorCode.REPEATED) void this.findOut()
      else this.conclude(answer, isRepeated)
      return answer
    }, hasCode)
  }

  /** The last one may have been made on another day, for other bills. */
  private async findOut() {
    const last = await askForLast(this.sent)
    if (!last) return undefined
    if (last.became === 'again') return this.goOn()
    if (isLost(last.answer)) Toast.info(translate('finance_unclear'), Toast.LONG)
    if (last.became === 'unknown') return undefined
    runInAction(() => {
      this.isOutdated = true
    })
    if (last.text === this.text && last.became === 'arrived') this.onDone()
    else tellLast(last)
    return undefined
  }

  /** Its user goes on: a transfer that is complete goes out at once, and a debit needs a new code. */
  private goOn() {
    if (this.bills.length === 0) return NavigationService.navigate('RepaymentListScreen')
    if (this.isShort && this.repaymentMethodIsReady) return this.submitRepayment()
    if (!this.debitAccountIsChecked && this.formIsValid) return this.submit()
    this.needsNewCode = this.debitAccountIsChecked
    return NavigationService.navigate('RepaymentDetailsScreen')
  }

  private get sent(): Thing {
    return {
      thing: REPAYMENT,
      title: translate('CD_submission_successful'),
      text: this.text,
      find: (last) => this.find(last),
      look: () => NavigationService.navigate('TransactionsScreen'),
    }
  }

  /** A repayment of that amount has been listed since. One that has failed is none. */
  private async find({ text, time }: LastSent) {
    if (text !== this.text) return undefined
    const { companyId } = currentUser.userInformation
    const query = { companyId, startDate: time, endDate: time + A_WEEK, pageNumber: 1, size: 10 }
    const { data } = await LedraApi.requestTransactions(query)
    const amounts = [this.repayAmount, Number(this.bankRemittanceAmount)]
    return data?.list?.some(
      (row) =>
        (row.createTime ?? 0) > time && amounts.includes(MyParseFloat(row.repayAmount)) && !hasFailed(row),
    )
  }

  private get text() {
    if (this.bills.length === 0) return ''
    const names = this.bills.map(({ paymentId, name = paymentId }) => name)
    return repaymentText(names, this.repayAmount)
  }

  private get isCovered() {
    return this.cashAccountBalance >= this.repayAmount
  }

  /** What the user has chosen stays: all of it with the same balance, and with another one as long as it will do. */
  private suggestMethods() {
    if (this.balance === this.cashAccountBalance) return
    this.balance = this.cashAccountBalance
    const isPossible =
      (this.allowCheckingDebitAccount || !this.debitAccountIsChecked) &&
      (this.allowCheckingBankRemittance || !this.bankRemittanceIsChecked)
    if (isPossible && this.repaymentMethodIsReady) return
    this.debitAccountIsChecked = this.allowCheckingDebitAccount
    this.bankRemittanceIsChecked = payee !== null && !this.isCovered
  }

  /** With everything as it is now: the same goes out again when the answer is lost. */
  private call() {
    const { companyId, companyName: payer } = currentUser.userInformation
    const { repayAmount, otpCode, bills, isShort } = this
    const paymentIds = bills.map(({ paymentId }) => paymentId)
    const form = { paymentIds, payer, companyId, accountNumber: this.accountNumber, repayAmount }
    const code = isShort ? {} : { otpCode, otpRef: this.otpInfo?.reference ?? '' }
    if (!this.bankRemittanceIsChecked) return () => LedraApi.repayByBalance({ ...form, ...code })

    const { attachments, ...said } = this.remittance.details
    const details = isShort ? { attachments } : { ...said, attachments }
    const remittanceAmount = Number(this.bankRemittanceAmount)
    if (!this.debitAccountIsChecked)
      return () => LedraApi.repayByRemittance({ ...form, ...details, repayAmount: remittanceAmount })
    const balanceAmount = this.cashAccountBalance
    return () =>
      LedraApi.repayByBalanceAndRemittance({
        ...form,
        ...code,
        ...details,
        balanceAmount,
        remittanceAmount,
      })
  }

  private conclude(answer: Result, isRepeated: boolean) {
    this.isOutdated = !isDone(answer)
    if (isDone(answer)) return this.onDone()
    // The page itself says that an answer is missing, and whoever has left the sign-in knows.
    if (isRepeated || isLost(answer) || isSessionOver(answer)) return
    Toast.fail(translateServerKeyWithDot(answer.errMsg || answer.errorMessage), Toast.LONG)
  }
}
