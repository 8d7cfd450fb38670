import { Big } from 'big.js'
import { makeAutoObservable } from 'mobx'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { Loaded } from '@/components/page/Loaded'
import { SingleAlert } from '@/core/feedback/alerts'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money, sum } from '@/kit/prices/money'
import { paymentStore } from '../accounts/PaymentStore'
import { balanceBefore, startMoneyAction } from '../code/moneyAction'
import { FinanceApi } from '../FinanceApi'
import { cut } from './cut'

/** Changes money of the cash account into another currency, at the rate that the server has quoted. */
export class ExchangeStore {
  fromCurrency = ''
  toCurrency = ''
  /** As it was typed. */
  amount = ''
  readonly quote = new Loaded(FinanceApi.getExchangeRate)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get fromCurrencies() {
    return paymentStore.cashAccount.map(({ currency }) => currency)
  }

  get toCurrencies() {
    return this.fromCurrencies.filter((currency) => currency !== this.fromCurrency)
  }

  private priceAt(rate: number) {
    return rate ? `1 ${this.fromCurrency} = ${rate} ${this.toCurrency}` : ''
  }

  private converted(rate: number) {
    const amount = Number(this.amount)
    return rate && amount ? cut(new Big(amount).times(rate)) : '0.00'
  }

  private get balance() {
    return MyParseFloat(
      paymentStore.cash.data?.find(({ currency }) => currency === this.fromCurrency)?.balance,
    )
  }

  get rate() {
    return MyParseFloat(this.quote.data?.rate)
  }

  get price() {
    return this.priceAt(this.rate)
  }

  /** There is no fee, so that this is the final amount too. */
  get convertAmount() {
    return this.converted(this.rate)
  }

  /** What banks give, and how much more the amount brings here. Nothing where it does not. */
  get reference() {
    const rate = MyParseFloat(this.quote.data?.referenceRate)
    const gain = sum([this.convertAmount, `-${this.converted(rate)}`])
    return rate && gain > 0 ? { price: this.priceAt(rate), gain: money(gain, this.toCurrency) } : undefined
  }

  chooseFrom(currency: string) {
    this.fromCurrency = currency
    if (this.toCurrency === currency) this.toCurrency = ''
    this.loadRate()
  }

  chooseTo(currency: string) {
    this.toCurrency = currency
    this.loadRate()
  }

  setAmount(amount: string) {
    this.amount = amount
  }

  loadRate() {
    if (this.fromCurrency && this.toCurrency) void this.quote.load(this.fromCurrency, this.toCurrency)
    else this.quote.clear()
  }

  private get problem() {
    if (!this.fromCurrency) return 'payment_currencyEX_from'
    if (!this.toCurrency) return 'payment_currencyEX_to'
    if (!(Number(this.amount) > 0)) return 'payment_currencyEX_amount'
    if (this.quote.isLoading) return 'lang_still_loading'
    if (!this.rate) return 'payment_currencyEX_rate'
    return Number(this.amount) > this.balance ? 'payment_withdrawal_less_balnace' : undefined
  }

  async exchange(navigation: ScreenNavigation) {
    if (this.problem) return SingleAlert.show({ msg: translate(this.problem) })
    const { fromCurrency, toCurrency, amount, rate } = this
    const text = `${money(amount, fromCurrency)} → ${toCurrency} ${formatCurrency(this.convertAmount)}`
    const title = translate('finance_exchanged')
    await startMoneyAction(navigation, {
      data: { body: { fromCurrency, toCurrency, amount, rate } },
      summary: text,
      note: balanceBefore(this.balance, fromCurrency),
      title,
      isPayment: true,
      confirm: ({ body, otpCode, otpRef }) => FinanceApi.applyExchange({ ...body, otpCode, otpRef }),
      open: () =>
        NavigationService.navigate('FinanceOperationResultScreen', {
          title,
          text,
          route: 'CreditSystemScreen',
        }),
      finish: this.startAnew,
    })
  }

  /** The same once more would be another exchange. */
  private startAnew() {
    this.amount = ''
  }
}
