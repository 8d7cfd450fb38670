/*
 * Supplies the entries and figures that `Ledras` shows when no other menu is handed in. The
 * figures are computed from the shared `paymentStore`, so they follow each balance that is loaded
 * there, whoever asked for it.
 */
import { makeAutoObservable } from 'mobx'
import { images } from '@/components/look/images'
import { money } from '@/kit/prices/money'
import { PAYMENT_TYPE } from '../accounts/menus'
import { paymentStore } from '../accounts/PaymentStore'
import type { Fund } from './Ledras'

const { payment } = images

/** The company's accounts with what is in them, for the page `Ledras`. */
class FundMenu {
  /**
   * A `valKey` must be the name of a member below, since `Ledras` looks the figure up by it.
   */
  readonly myFundBar: Fund[] = [
    {
      title: 'lang_cash_account',
      imgPath: payment.accountOverviewCreditOverview,
      valKey: 'cashAccount',
      router: 'CreditSystemScreen',
      params: { type: PAYMENT_TYPE.cashAccount },
    },
    {
      title: 'lang_credit_account',
      imgPath: payment.bankDetails,
      valKey: 'creditAccount',
      router: 'CreditSystemScreen',
      params: { type: PAYMENT_TYPE.creditAccount },
    },
    {
      title: 'ME_mybusiness_account_FinanceAccount_title',
      imgPath: payment.creditApplication,
      valKey: 'financeAccount',
      router: 'FinanceOverviewScreen',
    },
  ]
  /** Its financings have no sum. */
  readonly financeAccount = ''

  constructor() {
    // The entries never change and need no observing. `autoBind` lets `Ledras` pass `load` on as a
    // bare function.
    makeAutoObservable(this, { myFundBar: false }, { autoBind: true })
  }

  get cashAccount() {
    const { data } = paymentStore.cash
    // Nothing shows before the answer; after it, an account without USD shows as 0.
    return data ? money(data.find(({ currency }) => currency === 'USD')?.balance ?? 0) : ''
  }

  get creditAccount() {
    const { data } = paymentStore.credit
    return data ? money(data.availableBalance ?? 0) : ''
  }

  load() {
    // Both requests start at once, and the promise waits for the two.
    return Promise.all([paymentStore.getCashAccountData(), paymentStore.getCreditData()])
  }
}

export const fundMenu = new FundMenu()
