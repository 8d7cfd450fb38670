import { makeAutoObservable } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'

/** The side of an exchange that a currency is chosen for. */
export const SelectCurrencyType = { FROM: 'FROM', TO: 'TO' } as const
export type SelectCurrencySide = keyof typeof SelectCurrencyType

export interface SelectableCurrency {
  id: number
  currency: string
  currencyCode: number
}

/** The currencies that were chosen for an exchange on the selection screen. */
class CashExchangeObservable {
  selectedFromCurrency?: SelectableCurrency = undefined
  selectedToCurrency?: SelectableCurrency = undefined

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setSelectedFromCurrency(currency?: SelectableCurrency) {
    this.selectedFromCurrency = currency
  }

  setSelectedToCurrency(currency?: SelectableCurrency) {
    this.selectedToCurrency = currency
  }

  clear() {
    this.setSelectedFromCurrency()
    this.setSelectedToCurrency()
  }
}

export const cashExchangeObservable = new CashExchangeObservable()

forgetAtSignOut(cashExchangeObservable.clear)
