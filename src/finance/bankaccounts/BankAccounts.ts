import { makeAutoObservable } from 'mobx'
import { valuesOf } from '@/common/said'
import { Loaded } from '@/components/page/Loaded'
import { SingleAlert } from '@/core/feedback/alerts'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { tellFailure } from '../accounts/PaymentStore'
import { startMoneyAction } from '../code/moneyAction'
import { FinanceApi, type PayoutAccount } from '../FinanceApi'

export type Field = Exclude<keyof PayoutAccount, 'id' | 'localCurrency'>

/** Two of the labels are the same text. */
export const FIELDS: [field: Field, labelKey: string][] = [
  ['currency', 'payment_cash_bank_details_currency'],
  ['accountName', 'payment_cash_bank_details_name'],
  ['bankName', 'payment_cash_bank_details_bankName'],
  ['swift', 'payment_cash_bank_details_swift'],
  ['accountNumber', 'payment_cash_bank_details_accountNo'],
  ['bankAddress1', 'payment_cash_bank_details_address1'],
  ['bankAddress2', 'payment_cash_bank_details_address2'],
  ['bankAddress3', 'payment_cash_bank_details_address3'],
  ['interBankName', 'payment_cash_bank_details_intermediaryBank'],
  ['interSwift', 'payment_cash_bank_details_swift'],
]

/** Without them no bank can pay. */
export const NEEDED: readonly Field[] = ['currency', 'accountName', 'bankName', 'accountNumber']

const MOST = 2

const empty = (): PayoutAccount => ({
  id: '',
  localCurrency: false,
  ...(Object.fromEntries(FIELDS.map(([field]) => [field, ''])) as Record<Field, string>),
})

const NAMES = Object.keys(empty()) as (keyof PayoutAccount)[]

/** A server's record may have more, and what is pasted has blanks. */
const known = (account: PayoutAccount) => {
  const { id, localCurrency } = account
  const typed = FIELDS.map(([field]) => [field, String(account[field]).trim()])
  return { id, localCurrency, ...Object.fromEntries(typed) } as PayoutAccount
}

const keyOf = ({ id }: PayoutAccount, field: Field) => `${id} ${field}`

/** What was saved, for the phone to keep: of the number only its end. */
const writtenIn = (account: PayoutAccount) =>
  FIELDS.map(([field]) => (field === 'accountNumber' ? account[field].slice(-4) : account[field]))
    .filter(Boolean)
    .join(' · ')

/** The bank accounts that the company's cash is paid out to. */
export class BankAccounts {
  /** As they are being written; a place without an id is a new account. */
  accounts: PayoutAccount[] = []
  /** The fields that the user has written, by the id of the account. */
  private changed = new Set<string>()
  /** That an account can have. */
  readonly currencies = new Loaded(FinanceApi.getBankAccountCurrencies)
  readonly loaded = new Loaded(FinanceApi.getBankAccount, (list) => this.take(list))

  constructor() {
    makeAutoObservable<this, 'changed'>(this, { changed: false }, { autoBind: true })
  }

  async load() {
    await Promise.all([this.loadCurrencies(), this.loaded.load()])
    tellFailure(this.loaded)
  }

  async loadCurrencies() {
    const list = await this.currencies.load()
    tellFailure(this.currencies)
    return list
  }

  change(account: PayoutAccount, field: Field, text: string) {
    account[field] = text
    this.changed.add(keyOf(account, field))
  }

  async save(navigation: ScreenNavigation, account: PayoutAccount) {
    const missing = FIELDS.find(([field]) => NEEDED.includes(field) && !account[field].trim())
    if (missing)
      return SingleAlert.show({ msg: translate('payment_common_please_input') + translate(missing[1]) })
    const body = known(account)
    const text = writtenIn(body)
    await startMoneyAction(navigation, {
      data: { body },
      summary: `${body.bankName} ${body.accountNumber}`,
      text,
      async find(last) {
        const { data } = await FinanceApi.getBankAccount()
        // A new one has no id before it is there.
        const isSaved = (listed: PayoutAccount) => {
          const saved = known({ ...empty(), ...listed })
          return NAMES.every((name) => (name === 'id' && !body.id) || saved[name] === body[name])
        }
        return last.text === text && Array.isArray(data) && data.some(isSaved)
      },
      look: () => {
        NavigationService.navigate('PaymentBankDetailScreen')
        void this.load()
      },
      // A colleague may have changed another field of it.
      answers: asRead(this.loaded, (list) =>
        valuesOf(
          list.find(({ id }) => id === account.id),
          NAMES,
        ),
      ),
      title: translate('finance_bank_updated'),
      confirm: ({ body, otpCode, otpRef }) => FinanceApi.applyBankAccountModify({ ...body, otpCode, otpRef }),
      open: () => NavigationService.navigate('PaymentBankDetailScreen'),
      finish: () => {
        for (const [field] of FIELDS) this.changed.delete(keyOf(account, field))
        void this.load()
        SingleAlert.show({
          title: translate('finance_bank_updated'),
          msg: translate('finance_bank_updated_info'),
        })
      },
    })
    // An earlier one may have arrived meanwhile, and a new account has its id then.
    if (navigation.isFocused()) await this.loaded.load()
  }

  /** The server's last account is the first here. What is being written stays. */
  private take(list: PayoutAccount[]) {
    const saved = list.map((account) => ({ ...empty(), ...account })).reverse()
    const shown = saved.length < MOST ? [...saved, empty()] : saved
    this.accounts = shown.map((account) => {
      const written = this.accounts.find(({ id }) => id === account.id)
      const fields = FIELDS.filter(([field]) => this.changed.has(keyOf(account, field)))
      return { ...account, ...Object.fromEntries(fields.map(([field]) => [field, written?.[field] ?? ''])) }
    })
  }
}
