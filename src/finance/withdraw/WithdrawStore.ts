import { makeAutoObservable, runInAction, when } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { Loaded } from '@/components/page/Loaded'
import { notThere } from '@/components/page/notThere'
import { alerts, SingleAlert } from '@/core/feedback/alerts'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isQuietNow } from '@/core/request/quietly'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { money, sum } from '@/kit/prices/money'
import { asRead } from '@/kit/sending/asRead'
import { formInFront } from '@/kit/sending/sent'
import { pressOver } from '@/platform/press'
import { balanceBefore, startMoneyAction } from '../code/moneyAction'
import { FinanceApi } from '../FinanceApi'

const say = (...keys: string[]) => keys.map(translate).join('')

/** Pays an amount out to one of the company's bank accounts. */
export class WithdrawStore {
  currency = ''
  accountName = ''
  amount = ''
  readonly currencies = new Loaded(FinanceApi.getWithdrawalCurrencies)
  /** What the chosen currency has. Each forgets the former one's as soon as it is asked. */
  readonly accounts = new Loaded(FinanceApi.getWithdrawalBankAccount)
  readonly cash = new Loaded(FinanceApi.getCashBanlanceByCurrency)
  readonly charge = new Loaded(FinanceApi.getWithdrawalFee)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get balance() {
    return this.cash.data?.balance ?? '0.00'
  }

  /** As the server writes it: the currency's three letters and the amount. */
  get fee() {
    const { data, isEmpty } = this.charge
    if (typeof data === 'string') return data
    return this.currency && isEmpty ? '' : '0.00'
  }

  get feeValue() {
    return MyParseFloat(this.fee.slice(3))
  }

  get final() {
    return this.amount ? sum([this.amount, this.feeValue]) : 0
  }

  /** The company has named no bank account that its money could go to. */
  get hasNoAccount() {
    return this.currencies.data?.length === 0
  }

  /** The chosen currency can be withdrawn, and there is no account for it. */
  get needsAccount() {
    return this.accounts.data?.length === 0
  }

  /** Without its balance and fee nobody can say what a withdrawal comes to. */
  get isUnknown() {
    return this.accounts.isError || this.cash.isError || this.charge.isError
  }

  /** The bank accounts may be others since the page was last in sight, and so may the balance. */
  load() {
    return Promise.all([this.currencies.load(), this.loadFigures()])
  }

  chooseCurrency(currency: string) {
    Object.assign(this, { currency, accountName: '', amount: '' })
    return this.loadFigures()
  }

  chooseAccount(accountName: string) {
    this.accountName = accountName
  }

  setAmount(amount: string) {
    this.amount = amount
  }

  async loadFigures() {
    const { currency, accounts } = this
    if (!currency) return
    const tells = !isQuietNow()
    const page = formInFront()
    void this.cash.load(currency)
    void this.charge.load(currency)
    const names = await accounts.load(currency)
    if (names && !names.includes(this.accountName)) this.chooseAccount('')
    if (tells && page.isInFront() && currency === this.currency && accounts.isError)
      SingleAlert.show({ msg: translateServerKeyWithDot(accounts.errorMessage) })
  }

  /** The user has left the amount, and maybe the page. Who is asked about that, and stays, is told afterwards. */
  async leaveAmount(navigation: ScreenNavigation) {
    await pressOver()
    await when(() => alerts.open.length === 0)
    if (navigation.isFocused()) this.checkAmount()
  }

  private checkAmount() {
    if (!this.amount) return
    const problem = !this.currency
      ? 'payment_common_select_must_currency'
      : this.cash.data &&
        Number(this.amount) > MyParseFloat(this.balance) &&
        'payment_withdrawal_less_balnace'
    // While "Confirm" tells something else, it would be gone without a word.
    if (!problem || (this.currency && SingleAlert.timer)) return
    this.amount = ''
    SingleAlert.show({ msg: translate(problem) })
  }

  private get problem() {
    const { currency, accounts, cash, charge } = this
    if (!currency) return say('payment_common_please_select', 'cash_account_withdrawal_field1')
    const awaited = [accounts, cash, charge].map(notThere).find(Boolean)
    if (awaited) return awaited
    if (this.needsAccount) return say('finance_no_account')
    if (!this.accountName) return say('payment_common_please_select', 'cash_account_withdrawal_field2')
    if (!(Number(this.amount) > 0))
      return say('payment_common_please_input', 'cash_account_withdrawal_field4')
    if (Number(this.amount) < this.feeValue) return say('payment_withdrawal_less')
    return this.final > MyParseFloat(this.balance) ? say('payment_withdrawal_total') : undefined
  }

  async confirm(navigation: ScreenNavigation) {
    const { problem, accountName, amount, currency } = this
    if (problem) return SingleAlert.show({ msg: problem })
    const text = `${money(amount, currency)} → ${accountName}`
    const title = translate('lang_payment_success_Withdrawal_title')
    await startMoneyAction(navigation, {
      data: { body: { accountName, amount, currency } },
      summary: text,
      note: balanceBefore(this.balance, currency),
      title,
      answers: asRead(this.charge, (fee) => fee),
      isPayment: true,
      confirm: ({ body, otpCode, otpRef }) => FinanceApi.applyWithdrawal({ ...body, otpCode, otpRef }),
      open: () =>
        NavigationService.navigate('FinanceOperationResultScreen', {
          title,
          text,
          route: 'CreditSystemScreen',
          type: 'withdrawal',
        }),
      finish: this.startAnew,
    })
  }

  /** The same once more would be another withdrawal. */
  private startAnew() {
    runInAction(() => {
      this.amount = ''
    })
    void this.loadFigures()
  }
}
