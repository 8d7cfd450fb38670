/*
 * Holds the state and the steps for repaying one financing. `load` reads the list, the cash
 * balance and the credit; `choose` marks a row and asks what is due for it; `confirm` checks both
 * and hands over to `startMoneyAction`. The chosen financing is not stored but looked up by its id
 * in the list, so it disappears by itself when a new list no longer has it.
 */
import { makeAutoObservable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { Loaded } from '@/components/page/Loaded'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { after } from '@/core/request/quietly'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { asRead } from '@/kit/sending/asRead'
import { paymentStore } from '../accounts/PaymentStore'
import { startMoneyAction } from '../code/moneyAction'
import { FinanceApi } from '../FinanceApi'
import { orNothing } from './orNothing'

/** As a record: an amount of 0 is an answer too. */
async function amountDue(financeId: string) {
  // An amount of 0 becomes `{ amount: 0 }`, which is truthy, while a missing one leaves `data`
  // undefined. `confirm` tells the two apart.
  const { data: amount, ...answer } = await FinanceApi.getFinanceRepaymentAmount(financeId)
  return { ...answer, data: amount === undefined ? undefined : { amount } }
}

/** Repays one financing, always whole, from the cash account. */
export class FinanceRepayment {
  /**
   * `choose` sets it and `load` leaves it alone, so a choice outlasts a refresh.
   */
  financeId = ''
  /** What is still owed. */
  readonly financings = new Loaded(() => orNothing(FinanceApi.getFinanceRepaymentInfo(), (list) => list))
  readonly cash = new Loaded(FinanceApi.getUSDCashBalance)
  /** Of the chosen one. */
  readonly due = new Loaded(amountDue)

  /**
   * `load` is passed around without its object, as in `renew: this.load`, which needs `autoBind`.
   */
  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Nothing once it has been repaid. */
  get chosen() {
    return this.financings.data?.find(({ financeId }) => financeId === this.financeId)
  }

  async load() {
    // Neither balance is awaited, so a slow one does not hold up the list.
    void this.cash.load()
    void paymentStore.credit.load()
    await after(this.financings.load, () => {
      // The amount is asked for again only if the chosen financing is still listed. Otherwise it
      // is cleared, or the amount of a repaid one would stay on the page.
      if (this.chosen) void this.due.load(this.financeId)
      else this.due.clear()
    })
  }

  choose(financeId: string) {
    this.financeId = financeId
    void this.due.load(financeId)
  }

  async confirm(navigation: ScreenNavigation) {
    const { chosen, due, cash } = this
    if (!chosen) return Toast.fail(translate('lang_Finance_Repayment_errorInfo'))
    // This comes before the test of the amount, or one that is still on its way would be reported
    // as a failed request.
    if (due.isLoading || cash.isLoading) return SingleAlert.show({ msg: translate('lang_still_loading') })
    const amount = due.data?.amount
    if (amount === undefined) return SingleAlert.show({ msg: translate('lang_Request_error_please_retry') })
    // An amount equal to the balance passes: 3,000 from 3,000 goes on, 52,000 from 3,000 stops
    // here.
    if (cash.data && MyParseFloat(amount) > MyParseFloat(cash.data.balance))
      return SingleAlert.show({ msg: translate('payment_withdrawal_less_balnace') })
    // Without an `rfqNo` the text names the financing by its own id.
    const { financeId, rfqNo = financeId } = chosen
    const title = translate('finance_repayment_title')
    const text = `${money(amount)} → ${rfqNo}`
    await startMoneyAction(navigation, {
      data: { body: { financeId } },
      summary: text,
      title,
      async find(last) {
        // An earlier attempt counts as found if its text is the same and the financing is gone
        // from the list. The array check matters: without data, `isListed()` is undefined, and a
        // failed read would look like a repaid financing.
        const { data } = await FinanceApi.getFinanceRepaymentInfo()
        const isListed = () => data?.some((financing) => financing.financeId === financeId)
        return last.text === text && Array.isArray(data) && !isListed()
      },
      look: () => NavigationService.navigate('FinanceOverviewScreen'),
      answers: asRead(due, (now) => now.amount, { renew: this.load }),
      confirm: ({ body, otpCode, otpRef }) =>
        FinanceApi.applyFinanceApplication({ ...body, otpCode, otpRef }),
      open: () =>
        NavigationService.navigate('FinanceOperationResultScreen', {
          title,
          text,
          route: 'FinanceOverviewScreen',
        }),
      finish: () => void this.load(),
    })
  }
}
