import { makeAutoObservable, observable } from 'mobx'
import { MyParseFloat, roundToTwo } from '@/common/numbers'
import { deepCopy } from '@/common/records'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { createFields } from '@/components/forms/FormWidgets'
import { keyOf } from '@/components/forms/Widget'
import { loadDictionary } from '@/core/api/dictionaries'
import { portExpenses } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { product, sum } from '@/kit/prices/money'
import { typedAgain } from '@/kit/prices/typedAgain'
import {
  type Assembled,
  assemble,
  type DetailGroup,
  type Expense,
  fieldsIn,
  fieldsNamed,
  type QuotationForm,
  type QuotationParams,
  type QuotationSums,
  takeField,
} from '@/rfq/trade'
import { toDollars } from '../costs'

/** An expense in both currencies, as typed. */
export interface ExpenseItem extends Expense {
  /** Typed in dollars, which then stay whatever the rate. */
  isInUsd?: boolean
  /** Typed here: it stays when the quotation comes again. */
  isTyped?: boolean
}

export interface ExpenseGroup {
  name: string
  items: ExpenseItem[]
}

const CURRENCY = 'currency'
const RATE = 'rate'

const expenseKind = {
  isCalled: (one: Expense, other: Expense) => one.title === other.title,
  isWorth: (one: Expense, other: Expense) => MyParseFloat(one.pdaLocal) === MyParseFloat(other.pdaLocal),
  cameAs: ({ asCame }: Expense) => asCame,
  follow: (now: Expense, own: ExpenseItem) => (own.isTyped ? own : Object.assign(own, now)),
}

const shownNumber = (amount: number) => (amount ? String(roundToTwo(amount)) : '')

const currencies = async () =>
  ((await loadDictionary('CURRENCY')) ?? []).map(({ dicKey }) => ({ currency: dicKey }))

/** Whether the port agency pays in advance. */
const prefunding = (destKey: string): FieldConfig => ({
  component: 'CheckItem',
  destKey,
  text: 'PA_Pre_funding',
  checked: false,
})

/** What a call at a port costs, in US dollars and in the port's own currency. */
export class PortExpenses implements QuotationSums {
  groups: ExpenseGroup[] = []
  fields: FieldConfig[] = [
    {
      component: 'SelectorItem',
      destKey: CURRENCY,
      label: 'lang_Currency',
      holder: 'lang_Select_Currency',
      naviName: 'MySelectionList',
      naviInitFun: currencies,
      srcKey: CURRENCY,
      must: true,
      onSelected: ({ currency }) => this.setCurrency(String(currency), currency === 'USD' ? '1' : ''),
    },
    {
      component: 'TextInputItem',
      destKey: RATE,
      label: 'lang_Exchange_Rate',
      valueCheck: 'float',
      // Of some currencies a thousand make a dollar, and of others less than one.
      decimals: 6,
      must: true,
      onTextChange: () => this.followRate(),
    },
  ]

  /** As they came last. */
  private came = { currency: '', rate: '' }

  constructor(private form: QuotationForm) {
    makeAutoObservable<this, 'came'>(this, { fields: observable.ref, came: false }, { autoBind: true })
  }

  fill({ expense, prefund }: QuotationParams, details: readonly DetailGroup[]) {
    const { expenses = {}, ...facts }: Partial<DetailGroup> = Object.assign({}, ...details)
    const described = (part: string) => fieldsIn(details).find((field) => this.isFor(part, field))?.defValue
    const currency = String((facts.currency || described(CURRENCY)) ?? '')
    const told = facts.rate || described(RATE)
    // Without a currency, 0 stands for none.
    const rate = String(told || '')
    this.addPrefunding(prefund, details)
    createFields(this.form, this.fields)
    const { groups: before, came } = this
    this.came = { currency, rate }
    const names = Array.isArray(expense) ? expense.map(String) : []
    this.groups = names.map((name) => ({
      name,
      items: typedAgain<ExpenseItem>(
        deepCopy(expenses[name] ?? []),
        before.find((group) => group.name === name)?.items ?? [],
        expenseKind,
      ),
    }))
    if (currency && this.isAt(came)) {
      // Of what was typed in another currency, the dollars stay.
      for (const item of this.items) if (item.isTyped && currency !== came.currency) item.isInUsd = true
      this.showRate(currency, rate)
    }
    // What was offered in both currencies stays to the cent, until the rate changes.
    const isKept = this.isAt(this.came)
    for (const item of this.items) if (!isKept || item.isTyped || !item.pdaUsd) this.fillOther(item)
  }

  offeredIn(_: QuotationParams, details: readonly DetailGroup[]) {
    const expenses = details.flatMap((group) => Object.values(group.expenses ?? {}).flat())
    return expenses.filter(({ pdaUsd, pdaLocal }) => MyParseFloat(pdaUsd) || MyParseFloat(pdaLocal))
  }

  get written() {
    return { groups: this.groups }
  }

  takeBack(written: PortExpenses['written']) {
    Object.assign(this, written)
  }

  /** Where the server names it, and has no field for it. */
  private addPrefunding(named: unknown, details: readonly DetailGroup[]) {
    if (typeof named !== 'string') return
    const isThere = fieldsNamed([...fieldsIn(details), ...this.fields], named).length > 0
    if (!isThere) this.fields = [...this.fields, prefunding(named)]
  }

  private isFor(part: string, field: FieldConfig) {
    return [part, this.form.paramsObj[part]].includes(keyOf(field))
  }

  /** The server may describe the currency and its rate too, which have fields here. */
  isOther(field: FieldConfig) {
    return !this.isFor(CURRENCY, field) && !this.isFor(RATE, field)
  }

  private isAt({ currency, rate }: typeof this.came) {
    return this.currency === currency && (this.form.get<string>(RATE) ?? '') === rate
  }

  private get items() {
    return this.groups.flatMap(({ items }) => items)
  }

  add(group: ExpenseGroup, title: string, amount: number) {
    const item = { title, pdaUsd: String(amount), pdaLocal: '', isInUsd: true, isTyped: true }
    this.fillOther(item)
    group.items.push(item)
  }

  get currency() {
    return this.form.get<string>(CURRENCY) ?? ''
  }

  /** How much of the port's currency a US dollar is. */
  get rate() {
    return MyParseFloat(this.form.get<string>(RATE))
  }

  setCurrency(currency: string, rate: string) {
    this.showRate(currency, rate)
    this.followRate()
  }

  private showRate(currency: string, rate: string) {
    for (const [key, text] of Object.entries({ [CURRENCY]: currency, [RATE]: rate })) {
      this.form.set(key, text)
      this.form.set(`${key}_display`, text)
    }
  }

  followRate() {
    for (const item of this.items) this.fillOther(item)
  }

  typeLocal(item: ExpenseItem, pdaLocal: string) {
    Object.assign(item, { pdaLocal, isInUsd: false, isTyped: true })
    this.fillOther(item)
  }

  typeUsd(item: ExpenseItem, pdaUsd: string) {
    Object.assign(item, { pdaUsd, isInUsd: true, isTyped: true })
    this.fillOther(item)
  }

  private fillOther(item: ExpenseItem) {
    if (!this.rate) return
    if (item.isInUsd) item.pdaLocal = shownNumber(product(item.pdaUsd, this.rate))
    else item.pdaUsd = shownNumber(toDollars(MyParseFloat(item.pdaLocal), this.rate))
  }

  subTotalOf({ items }: ExpenseGroup) {
    return {
      localSubTotal: sum(items.map(({ pdaLocal }) => pdaLocal)),
      usdSubTotal: sum(items.map(({ pdaUsd }) => pdaUsd)),
    }
  }

  get total() {
    const subTotals = this.groups.map((group) => {
      const { localSubTotal, usdSubTotal } = this.subTotalOf(group)
      const sign = group.name === portExpenses.discount ? -1 : 1
      return { local: sign * localSubTotal, usd: sign * usdSubTotal }
    })
    const shown = (amounts: number[]) => Math.max(0, roundToTwo(sum(amounts)))
    return {
      localTotal: shown(subTotals.map(({ local }) => local)),
      usdTotal: shown(subTotals.map(({ usd }) => usd)),
    }
  }

  get assembled(): Assembled {
    const answer = assemble(this.form.paramsObj, (part, named, body) => {
      if (Array.isArray(named)) return this.takeExpenses(named, body)
      if (typeof named !== 'string') return
      const isGiven = part === RATE ? this.rate > 0 : part !== CURRENCY || this.currency
      if (!isGiven) return { at: named, message: translate('lang_Quotation_Edit_currency_label') }
      if (part === RATE) body[named] = this.rate
      else if (part === CURRENCY) body[named] = this.currency
      else return takeField(this.form, part, named, body)
    })
    if (answer.body) Object.assign(answer.body, this.total)
    return answer
  }

  /** Lines without an amount are not part of the quotation. */
  private takeExpenses(names: string[], body: Record<string, unknown>) {
    let count = 0
    for (const { name, items } of this.groups.filter((group) => names.includes(group.name))) {
      const typed = items.map(({ title, pdaUsd, pdaLocal, asCame = { title } }) => ({
        ...asCame,
        pdaUsd: MyParseFloat(pdaUsd),
        pdaLocal: MyParseFloat(pdaLocal),
      }))
      const kept = typed.filter(({ pdaUsd, pdaLocal }) => pdaUsd || pdaLocal)
      body[name] = kept
      count += kept.length
    }
    return count ? undefined : { at: 'expense', message: translate('lang_Quotation_Edit_expense_label') }
  }
}
