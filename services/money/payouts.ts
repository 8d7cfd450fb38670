/*
 * Keeps up to two bank accounts for a company and serves them to the phone. The account lists are
 * narrowed to the caller's company by accountsOf. A change goes through saveAccount behind
 * actWithCode, which makes its checks before it touches the list and then tells the company's
 * users.
 */
import { Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import { newId, sampleList } from '../records/lists'
import { route } from '../reply'
import { CURRENCIES, currencyOf } from './amounts'
import { actWithCode, type Form, read } from './codes'
import { refuse } from './refusal'
import { tell } from './tell'

/**
 * The texts taken from a form. PayoutAccount gets its keys from here too, so a name added here is
 * both typed and saved.
 */
const FIELDS = [
  'accountName',
  'bankName',
  'swift',
  'accountNumber',
  'bankAddress1',
  'bankAddress2',
  'bankAddress3',
  'interBankName',
  'interSwift',
] as const

/** A company's own bank account, to which its cash goes. */
export type PayoutAccount = Record<(typeof FIELDS)[number] | 'id' | 'companyId' | 'currency', string> & {
  localCurrency: boolean
}

export const payoutAccounts = sampleList<PayoutAccount>(() => [])

const accountsOf = (companyId: string) => payoutAccounts.filter((account) => account.companyId === companyId)

/** Holders repeat, so a withdrawal names the bank and the last digits. */
export const nameOf = ({ bankName, accountNumber }: PayoutAccount) => `${bankName} ${accountNumber.slice(-4)}`

export function saveAccount(companyId: string, { id, currency: code, localCurrency, ...form }: Form) {
  const currency = currencyOf(code)
  // A missing field becomes '' and spaces at the ends go, so a holder made of blanks fails the
  // check below.
  const texts = Object.fromEntries(FIELDS.map((field) => [field, String(form[field] ?? '').trim()]))
  if (!texts.accountName || !texts.bankName || !texts.accountNumber)
    refuse('Please enter the holder, the bank and the account number')
  const own = accountsOf(companyId)
  const known = own.find((account) => account.id === id)
  // An unknown id is refused rather than added. Without an id a third account is refused, while
  // either of two can still be changed.
  if (!known && (id || own.length === 2)) refuse('Your company has no such bank account')
  const account = {
    id: known?.id ?? newId(),
    companyId,
    currency,
    localCurrency: localCurrency === true,
    ...texts,
  }
  // Changing the stored object keeps its id and its place in the list.
  if (known) Object.assign(known, account)
  else payoutAccounts.push(account as PayoutAccount)
  tell(companyId, 'finance_bank_updated_info', nameOf(account as PayoutAccount))
}

export const payouts = new Hono()

payouts.on(
  ...route(paths.getBankAccount),
  read((companyId) => accountsOf(companyId).map(({ companyId: _, ...account }) => account)),
)
payouts.on(
  ...route(paths.getBankAccountCurrencies),
  read(() => CURRENCIES),
)
payouts.on(...route(paths.applyBankAccountModify), actWithCode(saveAccount))

payouts.on(
  ...route(paths.getWithdrawalCurrencies),
  read(() => CURRENCIES),
)
payouts.on(
  ...route(paths.getWithdrawalBankAccount),
  read((companyId, { currency }) =>
    accountsOf(companyId)
      .filter((account) => account.currency === currency)
      .map(nameOf),
  ),
)
