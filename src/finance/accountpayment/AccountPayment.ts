import { makeAutoObservable, runInAction } from 'mobx'
import { isEmpty } from '@/common/emptiness'
import { MyParseFloat } from '@/common/numbers'
import { Loaded } from '@/components/page/Loaded'
import { PAYMENT_PAGE_TYPE } from '@/core/api/rfqCodes'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { getIdentity } from '@/core/session/loginInformation'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { asRead } from '@/kit/sending/asRead'
import { startMoneyAction } from '../code/moneyAction'
import { FinanceApi, type PaymentInfo } from '../FinanceApi'
import { isPaid, markupIn, totalIn } from '../payment/paymentRecord'
import { paymentOf } from '../payment/requests'

/** Pays one accepted quotation or order from the account that the server has chosen for it. */
export class AccountPayment {
  readonly record: Loaded<[], PaymentInfo>
  /** Of the paying account, in US dollars; nothing until it has come. */
  balance?: number = undefined
  /** Confirmed here, and the server's record may not say so yet. */
  private isConfirmed = false

  constructor(
    private id: string,
    private type: number,
  ) {
    this.record = new Loaded(
      () => FinanceApi.getRFQPaymentInfo(id, type),
      () => void this.takeRecord(),
    )
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get list() {
    return this.record.data?.details ?? []
  }

  private get totalRow() {
    return this.record.data && totalIn(this.record.data)
  }

  get isCash() {
    return this.record.data?.paymentMethod === 'CASH'
  }

  get total() {
    return MyParseFloat(this.totalRow?.amount)
  }

  /** Of a total in another currency only the server knows. */
  get balanceEnough() {
    const isForeign = (this.totalRow?.currency || 'USD') !== 'USD'
    return isForeign || this.balance === undefined || this.total <= this.balance
  }

  get markupRate() {
    return markupIn(this.record.data)
  }

  get paySuccess() {
    return this.isConfirmed || isPaid(this.record.data)
  }

  async pay(navigation: ScreenNavigation) {
    // Nobody confirms a sum that has not come.
    if (!this.record.data && !(await this.record.load())) return
    if (!navigation.isFocused()) return
    if (this.balanceEnough) return this.askForCode(navigation)
    navigation.navigate(this.isCash ? 'TopUpScreen' : 'TemporaryCreditIncreaseScreen')
  }

  private async takeRecord() {
    const { data } = this.record
    const answer = this.isCash ? await FinanceApi.getUSDCashBalance() : await FinanceApi.getCreditBalance()
    if (!isDone(answer) || data !== this.record.data) return
    const balance = typeof answer.data === 'object' ? answer.data.balance : answer.data
    runInAction(() => {
      this.balance = isEmpty(balance) ? undefined : MyParseFloat(balance)
    })
  }

  private askForCode(navigation: ScreenNavigation) {
    const { id } = this
    const isRfq = this.type === PAYMENT_PAGE_TYPE.RFQ
    const title = translate('lang_payment_success_Payment_title')
    const text = money(this.total, this.totalRow?.currency)
    const action = {
      thing: paymentOf(id),
      isOne: true,
      answers: asRead(this.record, ({ paymentMethod, details }) => [
        paymentMethod,
        details?.map(({ amount, currency, status, markupRate }) => [amount, currency, status, markupRate]),
      ]),
      find: async () => isPaid((await this.record.peek())?.data),
      look: () => {
        NavigationService.navigate('TransactionRFQDetailScreen', { id, type: this.type })
        void this.record.load()
      },
      summary: text,
      // Told later, the amount alone does not say which order it was.
      text: [...this.list.slice(0, -1).map(({ name }) => name), text].filter(Boolean).join(' · '),
      title,
      alertTitle: translate('lang_error'),
      isPayment: true,
      open: () =>
        NavigationService.navigate('FinanceOperationResultScreen', {
          title,
          text,
          route: 'TransactionRFQDetailScreen',
          type: isRfq ? 'rfqPay' : 'orderPay',
        }),
      finish: () =>
        runInAction(() => {
          this.isConfirmed = true
        }),
    }
    if (isRfq)
      return startMoneyAction(navigation, {
        ...action,
        data: { body: { quotationId: id } },
        confirm: ({ body, otpCode, otpRef }) => FinanceApi.applyRFQPay({ ...body, otpCode, otpRef }),
      })
    return startMoneyAction(navigation, {
      ...action,
      data: { body: { orderId: id, userId: getIdentity()?.sub ?? '' } },
      confirm: ({ body, otpCode, otpRef }) => FinanceApi.applyOrderPay({ ...body, otpCode, otpRef }),
    })
  }
}
