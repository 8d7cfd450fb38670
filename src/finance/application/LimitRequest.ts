/*
 * Holds what differs between asking for a fixed and for a temporary limit, and sends either
 * request along the same path. A `LimitKind` gives the page its texts and figures and gives
 * `LimitRequest` the call to make. The typed amount stays in `LimitRequest` until `apply` hands it
 * to `startMoneyAction`, which gets the call and the steps that follow as callbacks.
 */
import { makeAutoObservable } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { PAYMENT_TYPE } from '../accounts/menus'
import { startMoneyAction } from '../code/moneyAction'
import { type CreditAccount, FinanceApi } from '../FinanceApi'

/**
 * Texts are translation keys and are translated when shown, so a kind can be a constant made
 * before a language is known.
 */
interface LimitKind {
  /**
   * Marks the current screen in the account menu, and is passed on to the result page.
   */
  route: 'CreditApplicationScreen' | 'TemporaryCreditIncreaseScreen'
  title: string
  description: string
  /**
   * Rows in the order shown. The page uses `field` as the React key, so a field may stand just
   * once in a kind.
   */
  figures: [labelKey: string, field: keyof CreditAccount][]
  amount: string
  placeholder: string
  /** Leads to the page that tells what a company needs. */
  requirements: string
  resultTitle: string
  /** Whoever shows balances loads them again. */
  isPayment: boolean
  /**
   * Both kinds share this signature, so a call put here must accept the same data.
   */
  apply: typeof FinanceApi.applyCreditApplication
}

/** For good. */
export const FIXED_LIMIT: LimitKind = {
  route: 'CreditApplicationScreen',
  title: 'ME_mybusiness_account_AboutConfig_CreditApplication_title',
  description: 'CD_application_description',
  figures: [['payment_creditApp_limit', 'creditLimit']],
  amount: 'payment_creditApp_text',
  placeholder: 'payment_common_amount_cap',
  requirements: 'CD_increase_link_Requirement',
  resultTitle: 'payment_creditApp_title',
  isPayment: true,
  apply: FinanceApi.applyCreditApplication,
}

/** On top of the fixed limit, for a while. */
export const TEMPORARY_LIMIT: LimitKind = {
  route: 'TemporaryCreditIncreaseScreen',
  title: 'lang_temporarycredit',
  description: 'CD_increase_breadcrumb_des',
  figures: [
    ['CD_increase_detail1_fixedc', 'creditLimit'],
    ['CD_increase_detail2_credit', 'availableBalance'],
  ],
  amount: 'CD_increase_detail2_tempor',
  placeholder: 'CD_increase_detail2_tempor',
  requirements: 'CD_increase_link_creditAppilcation',
  resultTitle: 'lang_temporarycredit',
  isPayment: false,
  apply: FinanceApi.applyTempCredit,
}

/** Asks the credit desk for more. */
export class LimitRequest {
  /** As it was typed. */
  creditLimit = ''

  constructor(readonly kind: LimitKind) {
    // `autoBind` lets the page pass `setCreditLimit` as a bare handler. `kind` is left out of the
    // observables, as it does not change.
    makeAutoObservable(this, { kind: false }, { autoBind: true })
  }

  setCreditLimit(amount: string) {
    this.creditLimit = amount
  }

  /**
   * Takes the amount as it stands at the press. What is typed later does not change the request
   * under way.
   */
  async apply(navigation: ScreenNavigation) {
    const { creditLimit, kind } = this
    if (!creditLimit) return Toast.fail(translate('CD_payment_credit_info'))
    const title = translate(kind.resultTitle)
    await startMoneyAction(navigation, {
      data: { creditLimit },
      summary: money(creditLimit),
      look: () => NavigationService.navigate('CreditSystemScreen', { type: PAYMENT_TYPE.creditAccount }),
      title,
      isPayment: kind.isPayment,
      confirm: kind.apply,
      open: () => NavigationService.navigate('CreditLimitResultScreen', { title, route: kind.route }),
      // Empties the field, so that the same amount is not sent again by another press.
      finish: () => this.setCreditLimit(''),
    })
  }
}
