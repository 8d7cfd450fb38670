import { makeAutoObservable } from 'mobx'
import { FixedMillionFormat, FORMAT_M_THRESHOLD, MyParseFloat } from '@/common/numbers'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { currencies } from '../market/filters'
import { priceText } from '../priceText'

interface PriceRecord {
  minPrice?: string
  maxPrice?: string
  currency?: string
  negotiationFlag?: number
}

/** What a seller expects, or what a buyer can pay. How much of it is needed says the form. */
export class PriceRange {
  min = ''
  max = ''
  currency: string = currencies[0]
  isNegotiable = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  fill({ minPrice, maxPrice, currency, negotiationFlag }: PriceRecord) {
    this.min = minPrice ?? ''
    this.max = maxPrice ?? ''
    this.currency = currency || this.currency
    this.isNegotiable = negotiationFlag === 1
  }

  setMin(price: string) {
    this.min = price
    this.isNegotiable = this.isEmpty
  }

  setMax(price: string) {
    this.max = price
    this.isNegotiable = this.isEmpty
  }

  setCurrency(currency: string) {
    this.currency = currency
  }

  /** Either there are prices, or they are left to negotiation. */
  turnNegotiation() {
    this.min = ''
    this.max = ''
    this.isNegotiable = !this.isNegotiable
  }

  get isEmpty() {
    return !this.min && !this.max
  }

  /** "USD 0.80M - 1.20M": in millions as soon as one of the two is. */
  get preview() {
    const ends = [this.min, this.max]
    const inMillions = ends.some((price) => MyParseFloat(price) >= FORMAT_M_THRESHOLD)
    const write = (price: Parameters<typeof FixedMillionFormat>[0]) =>
      FixedMillionFormat(price, 2, inMillions)
    return priceText(ends, { currency: this.currency, write })
  }

  orderFault(at: string): Fault | undefined {
    const isOrdered = !this.min || !this.max || MyParseFloat(this.min) < MyParseFloat(this.max)
    return isOrdered
      ? undefined
      : { at, message: translate('SP_maximum_budget_must_be_higher_than_Minimum_budget') }
  }
}
