import { observable, runInAction } from 'mobx'
import { DeviceEvents } from '@/core/events/Emitter'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import { saveValue } from '@/core/storage/stored'

export interface Currency {
  /** Two-letter country code. */
  code: string
  /** Three-letter currency code. */
  currency: string
  symbol: string
}

export const CURRENCY_KEY = 'currency'

const currencies = {
  USD: { code: 'US', currency: 'USD', symbol: '$' },
  CNY: { code: 'CN', currency: 'CNY', symbol: '￥' },
  SGD: { code: 'SG', currency: 'SGD', symbol: 'S$' },
}

export const getCountryCurrencyMap = (): Record<string, Currency> => ({ ...currencies })

/** The currency in which prices are shown and servers answer. */
export const NewCurrencyObservable = observable.box<Currency>(currencies.USD, { deep: false })

export function setCurrencyData(record?: Currency) {
  if (!record) return
  runInAction(() => NewCurrencyObservable.set(record))
  void saveValue(CURRENCY_KEY, record)
  DeviceEvents.publish(LANGUAGE_CHANGE)
}

export const setCurrency = (code?: string) =>
  setCurrencyData(code ? getCountryCurrencyMap()[code] : undefined)
export const getSelectedCurrencyData = () => NewCurrencyObservable.get()
export const getCurrency = () => getSelectedCurrencyData().currency
export const getCurrencySymbol = (code?: string) =>
  code ? getCountryCurrencyMap()[code]?.symbol : getSelectedCurrencyData().symbol
