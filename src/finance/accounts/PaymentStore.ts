import { makeAutoObservable } from 'mobx'
import { formatCurrency } from '@/common/numbers'
import { Loaded } from '@/components/page/Loaded'
import { SingleAlert } from '@/core/feedback/alerts'
import { isQuietNow } from '@/core/request/quietly'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { type CreditAccount, FinanceApi } from '../FinanceApi'

/** A figure of an account, as it is shown. */
export interface Figure {
  Balances: string
  titleKey?: string
  /** In English, where there is no text for it. */
  title?: string
  /** Below the title; of a cash balance its code. */
  currency: string
}

type Row = [titleKey: string, field: keyof CreditAccount, isCount?: boolean]

const CREDIT_ROWS: Row[] = [
  ['cash_account_withdrawal_field3', 'availableBalance'],
  ['CD_repayment_row2_totaluse', 'totalUsedCredit'],
  ['CD_overview_overduecredit2', 'overDueCredit'],
  ['CD_overview_overduedays', 'overDueDays', true],
  ['CD_increase_detail1_fixedc', 'creditLimit'],
  ['CD_increase_detail2_tempor', 'tempCreditLimit'],
  ['CD_overview_temporarycredit', 'tempCreditDaysRemaining', true],
  ['lang_cash_account', 'cashAccount'],
]

export const creditFigures = (record: Partial<CreditAccount>): Figure[] =>
  CREDIT_ROWS.map(([titleKey, field, isCount]) => ({
    titleKey,
    Balances: isCount ? String(record[field] ?? '') : formatCurrency(record[field]),
    currency: isCount ? '' : translate('lang_USD2'),
  }))

/** What the company owns, owes and may spend. */
class PaymentStore {
  readonly credit = new Loaded(FinanceApi.getMyCredit)
  readonly cash = new Loaded(FinanceApi.getCashBalance)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get cashAccount(): Figure[] {
    const { data } = this.cash
    return Array.isArray(data)
      ? data.map(({ currency, balance }) => ({ Balances: formatCurrency(balance), currency }))
      : []
  }

  getCreditData() {
    return loadAloud(this.credit)
  }

  getCashAccountData() {
    return loadAloud(this.cash)
  }

  clear() {
    this.credit.clear()
    this.cash.clear()
  }
}

/** The page keeps the earlier figures, and cannot say by itself that they are old. Guests are asked to sign in. */
export function tellFailure(store: Pick<Loaded<[], unknown>, 'status' | 'errorMessage' | 'needsSignIn'>) {
  const { status, errorMessage, needsSignIn } = store
  if (status === 'failed' && errorMessage && !needsSignIn)
    SingleAlert.show({ msg: translateServerKeyWithDot(errorMessage) })
}

/** Whoever has asked for it reads why it failed; what renews itself says nothing. */
export async function loadAloud(
  store: Parameters<typeof tellFailure>[0] & { load(): Promise<unknown> },
  load = store.load,
) {
  const tells = !isQuietNow()
  await load()
  if (tells) tellFailure(store)
}

export const paymentStore = new PaymentStore()

// The next user of the phone belongs to another company.
forgetAtSignOut(paymentStore.clear)
