import { makeAutoObservable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { Loaded } from '@/components/page/Loaded'
import { SingleAlert } from '@/core/feedback/alerts'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { balanceBefore, startMoneyAction } from '../code/moneyAction'
import { FinanceApi } from '../FinanceApi'

/** Something else in the place of the list is no answer. */
async function cashBalances() {
  const answer = await FinanceApi.getCashBalance()
  return Array.isArray(answer.data) || !isDone(answer) ? answer : failure()
}

/** Sends cash to another company of the platform. */
export class TransferStore {
  currency = ''
  companyName = ''
  amount = ''
  readonly cash = new Loaded(cashBalances)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get currencies() {
    return this.cash.data?.map(({ currency }) => currency)
  }

  get balance() {
    return MyParseFloat(this.cash.data?.find(({ currency }) => currency === this.currency)?.balance)
  }

  chooseCurrency(currency: string) {
    this.currency = currency
  }

  setCompanyName(name: string) {
    this.companyName = name
  }

  setAmount(amount: string) {
    this.amount = amount
  }

  private get problem() {
    if (!this.currency) return ['payment_common_please_select', 'cash_account_withdrawal_field1']
    if (!this.companyName.trim()) return ['payment_common_please_input', 'lang_Beneficiary']
    if (!(Number(this.amount) > 0)) return ['payment_common_please_input', 'cash_account_withdrawal_field4']
    return Number(this.amount) > this.balance ? ['payment_withdrawal_less_balnace'] : undefined
  }

  async confirm(navigation: ScreenNavigation) {
    if (this.problem) return SingleAlert.show({ msg: this.problem.map(translate).join('') })
    const { currency, amount } = this
    const companyName = this.companyName.trim()
    const text = `${money(amount, currency)} → ${companyName}`
    const title = translate('finance_transferred')
    await startMoneyAction(navigation, {
      data: { body: { companyName, currency, amount } },
      summary: text,
      note: balanceBefore(this.balance, currency),
      title,
      isPayment: true,
      confirm: ({ body, otpCode, otpRef }) => FinanceApi.applyTransfer({ ...body, otpCode, otpRef }),
      open: () =>
        NavigationService.navigate('FinanceOperationResultScreen', {
          title,
          text,
          route: 'CreditSystemScreen',
        }),
      finish: this.startAnew,
    })
  }

  /** The same once more would be another transfer. */
  private startAnew() {
    this.amount = ''
    void this.cash.load()
  }
}
