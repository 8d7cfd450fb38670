import { makeAutoObservable } from 'mobx'
import { MyParseFloat, roundToTwo } from '@/common/numbers'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { createFields } from '@/components/forms/FormWidgets'
import { getDictData } from '@/core/api/dictionaries'
import { getLanguage } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import { product, sum } from '@/kit/prices/money'
import { type Assembled, assemble, type QuotationForm, takeField } from './assembly'

/** The group of expenses that is subtracted. */
export const ExpenseItemKey = { optDiscountItem: 'optDiscountItem' } as const

/** An expense in both currencies, as typed. */
export interface ExpenseItem {
  title: string
  pdaUsd: string
  pdaLocal: string
  /** Typed in dollars, which then stay whatever the rate. */
  isInUsd?: boolean
}

export interface ExpenseGroup {
  name: string
  title: string
  items: ExpenseItem[]
}

export interface PortGroup {
  currency?: string
  rate?: number | string
  children: ExpenseGroup[]
}

const CURRENCY = 'currency'
const RATE = 'rate'
const shownNumber = (amount: number) => (amount ? String(roundToTwo(amount)) : '')

/** What a call at a port costs, in US dollars and in the port's own currency. */
export class PortExpenses {
  groups: ExpenseGroup[] = []
  readonly fields: FieldConfig[] = [
    {
      component: 'SelectorItem',
      destKey: CURRENCY,
      label: 'lang_Currency',
      holder: 'lang_Select_Currency',
      naviName: 'MySelectionList',
      naviInitFun: () => this.getCurrencies(),
      srcKey: CURRENCY,
      must: true,
      onSelected: ({ currency }) =>
        this.setCurrencyPortAgency(String(currency), currency === 'USD' ? '1' : ''),
    },
    {
      component: 'TextInputItem',
      destKey: RATE,
      label: 'lang_Exchange_Rate',
      valueCheck: 'float',
      // Of some currencies a thousand make a dollar, and of others less than one.
      decimals: 6,
      must: true,
      onTextChange: () => this.changeExpenseRate(),
    },
  ]
  private currencies: { currency: string }[] = []

  constructor(private form: QuotationForm) {
    makeAutoObservable<this, 'form' | 'currencies'>(
      this,
      { form: false, fields: false, currencies: false },
      { autoBind: true },
    )
  }

  fill({ currency = '', rate = '', children }: PortGroup) {
    createFields(this.form, this.fields)
    // The request has changed meanwhile: what was typed stays.
    if (this.groups.length) return
    this.groups = children
    if (currency) this.showRate(currency, String(rate))
    // What was offered in both currencies stays to the cent, until the rate changes.
    for (const item of this.items) if (!item.pdaUsd) this.fillOther(item)
  }

  private get items() {
    return this.groups.flatMap(({ items }) => items)
  }

  /** A list that did not come is asked for again the next time. */
  async getCurrencies() {
    if (this.currencies.length) return this.currencies
    const { data = [] } = await getDictData({ dicType: 'CURRENCY', language: getLanguage(), magicShow: 2 })
    this.currencies = data.map(({ dicKey }) => ({ currency: dicKey }))
    return this.currencies
  }

  add(group: ExpenseGroup, title: string, amount: number) {
    const item: ExpenseItem = { title, pdaUsd: String(amount), pdaLocal: '', isInUsd: true }
    this.fillOther(item)
    group.items.push(item)
  }

  get getCurrencyPortAgency() {
    return this.form.get<string>(CURRENCY) ?? ''
  }

  /** How much of the port's currency a US dollar is. */
  get rate() {
    return MyParseFloat(this.form.get<string>(RATE))
  }

  setCurrencyPortAgency(currency: string, rate: string) {
    this.showRate(currency, rate)
    this.changeExpenseRate()
  }

  private showRate(currency: string, rate: string) {
    for (const [key, text] of Object.entries({ [CURRENCY]: currency, [RATE]: rate })) {
      this.form.set(key, text)
      this.form.set(`${key}_display`, text)
    }
  }

  changeExpenseRate() {
    for (const item of this.items) this.fillOther(item)
  }

  typeLocal(item: ExpenseItem, text: string) {
    Object.assign(item, { pdaLocal: text, isInUsd: false })
    if (this.rate) item.pdaUsd = shownNumber(MyParseFloat(text) / this.rate)
  }

  typeUsd(item: ExpenseItem, text: string) {
    Object.assign(item, { pdaUsd: text, isInUsd: true })
    if (this.rate) item.pdaLocal = shownNumber(product(text, this.rate))
  }

  private fillOther(item: ExpenseItem) {
    if (item.isInUsd) this.typeUsd(item, item.pdaUsd)
    else this.typeLocal(item, item.pdaLocal)
  }

  calculatePortAgencySubTotal({ items }: ExpenseGroup) {
    return {
      localSubTotal: sum(items.map(({ pdaLocal }) => pdaLocal)),
      usdSubTotal: sum(items.map(({ pdaUsd }) => pdaUsd)),
    }
  }

  get calculatePortAgencyAmount() {
    const subTotals = this.groups.map((group) => {
      const { localSubTotal, usdSubTotal } = this.calculatePortAgencySubTotal(group)
      const sign = group.name === ExpenseItemKey.optDiscountItem ? -1 : 1
      return { local: sign * localSubTotal, usd: sign * usdSubTotal }
    })
    const total = (amounts: number[]) => Math.max(0, roundToTwo(sum(amounts)))
    return {
      localTotal: total(subTotals.map(({ local }) => local)),
      usdTotal: total(subTotals.map(({ usd }) => usd)),
    }
  }

  verifyAndAssemblyPortAgency(): Assembled {
    const answer = assemble(this.form.paramsObj, (part, named, body) => {
      if (Array.isArray(named)) return this.takeExpenses(named, body)
      if (typeof named !== 'string') return
      const isGiven = part === RATE ? this.rate > 0 : part !== CURRENCY || this.getCurrencyPortAgency
      if (!isGiven) return { at: named, message: translate('lang_Quotation_Edit_currency_label') }
      if (part === RATE) body[named] = this.rate
      else return takeField(this.form, part, named, body)
    })
    if (answer.body) Object.assign(answer.body, this.calculatePortAgencyAmount)
    return answer
  }

  /** Lines without an amount are not part of the quotation. */
  private takeExpenses(names: string[], body: Record<string, unknown>) {
    let count = 0
    for (const { name, items } of this.groups.filter((group) => names.includes(group.name))) {
      const typed = items.map(({ title, pdaUsd, pdaLocal }) => ({
        title,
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
