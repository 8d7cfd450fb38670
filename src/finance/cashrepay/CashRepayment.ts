import { makeAutoObservable, runInAction } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { Pages } from '@/components/lists/Pages'
import { SingleAlert } from '@/core/feedback/alerts'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { paymentStore } from '../accounts/PaymentStore'
import { startMoneyAction } from '../code/moneyAction'
import { type CreditBill, FinanceApi } from '../FinanceApi'
import { BillChoice, REPAYMENT, repaymentText } from '../repay/BillChoice'

const PAGE_SIZE = 10

/** Whether none of these bills is to be repaid any more. Nothing where that cannot be read. */
async function haveGone(ids: readonly string[]) {
  const carryOn = carryingOn()
  const listed = new Set<string>()
  for (let pageNum = 1; ; pageNum++) {
    const { data } = await carryOn(() =>
      FinanceApi.getMyCreditRepaymentList({ pageNum, pageSize: PAGE_SIZE }),
    )
    if (!Array.isArray(data)) return undefined
    const known = listed.size
    for (const { id } of data) listed.add(id)
    // Some servers answer every page with the same rows.
    if (data.length < PAGE_SIZE || listed.size === known) return !ids.some((id) => listed.has(id))
  }
}

/** Repays bills of the credit line at once, from the cash account. */
export class CashRepayment {
  readonly pages = new Pages<CreditBill>(
    async ({ page }) => {
      // Whoever loads the bills anew sees the figures that go with them.
      if (page === 1) void paymentStore.credit.load()
      const { data } = await FinanceApi.getMyCreditRepaymentList({ pageNum: page, pageSize: PAGE_SIZE })
      return data && { rows: data, totalPage: data.length < PAGE_SIZE ? page : undefined }
    },
    { idOf: ({ id }) => id },
  )
  readonly choice = new BillChoice(this.pages, ({ totalDueAmt }) => totalDueAmt ?? 0)

  /** The server has not taken a repayment: the bills may have changed since they were loaded. */
  private isOutdated = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Back from elsewhere, as from a top-up. */
  refreshOutdated() {
    if (this.isOutdated) void this.pages.refresh()
    else void paymentStore.credit.load()
    this.isOutdated = false
  }

  private get problem() {
    if (this.choice.bills.length === 0) return 'CD_payment_credit_temp_check_pay'
    const { data, isLoading } = paymentStore.credit
    if (!data) return isLoading ? 'lang_still_loading' : 'lang_Request_error_please_retry'
    return MyParseFloat(data.cashAccount) < this.choice.total
      ? 'BU_payment_credit_temp_check_balance'
      : undefined
  }

  async confirm(navigation: ScreenNavigation) {
    const alertTitle = translate('lang_error')
    const { problem } = this
    const { credit } = paymentStore
    // The balance may have been refused when the bills came.
    if (!credit.data && !credit.isLoading) void credit.load()
    if (problem) return SingleAlert.show({ title: alertTitle, msg: translate(problem) })
    const { bills, total: amount } = this.choice
    const title = translate('CD_payment_credit_temp_msg_ok_tit')
    const repaymentIds = bills.map(({ id }) => id)
    const text = repaymentText(
      bills.map(({ id, name = id }) => name),
      amount,
    )
    await startMoneyAction(navigation, {
      thing: REPAYMENT,
      data: { body: { amount, repaymentIds } },
      summary: money(amount),
      text,
      find: async (last) => (last.text === text ? haveGone(repaymentIds) : undefined),
      look: () => {
        NavigationService.navigate('CreditRepaymentConfirmScreen')
        void this.pages.refresh()
      },
      title,
      alertTitle,
      isPayment: true,
      confirm: async ({ body, otpCode, otpRef }) => {
        const answer = await FinanceApi.applyCreditRepayment({ ...body, otpCode, otpRef })
        runInAction(() => {
          this.isOutdated = !isDone(answer)
        })
        return answer
      },
      open: () => NavigationService.navigate('CreditRepaymentConfirmScreen'),
      finish: () => {
        const thanks = ['payment_cash_bank_con_thk', 'CD_payment_credit_temp_msg_ok_con_other']
        SingleAlert.show({ title, msg: thanks.map(translate).join('\n') })
      },
    })
  }
}
