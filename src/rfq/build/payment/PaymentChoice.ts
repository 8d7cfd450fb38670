import { makeAutoObservable } from 'mobx'
import { MyParseInt } from '@/common/numbers'
import { type PaymentMethod, PaymentMethods } from '@/components/forms/paymentMethods'

/** A term of payment, as a form keeps it. */
export interface ChosenTerm {
  code?: string
  description?: string
  lineDays?: number | string
}

/** How a buyer wants to pay. Some terms take a number of days, or the buyer's own words. */
export class PaymentChoice {
  code?: string
  days: string
  wording: string

  constructor({ code, description, lineDays }: ChosenTerm = {}) {
    this.code = code || undefined
    this.days = String(lineDays || '')
    this.wording = description ?? ''
    makeAutoObservable(this, {}, { autoBind: true })
  }

  choose({ code }: PaymentMethod) {
    this.code = code
  }

  setDays(days: string) {
    this.days = days
  }

  setWording(wording: string) {
    this.wording = wording
  }

  private get method() {
    return PaymentMethods.find(({ code }) => code === this.code)
  }

  get isComplete() {
    if (this.method?.numeric) return MyParseInt(this.days) > 0
    return this.method?.otherInput ? Boolean(this.wording.trim()) : Boolean(this.method)
  }

  /** Only what belongs to the chosen term: the days of another one would be sent along. */
  get term() {
    const { method } = this
    const description = method?.otherInput ? this.wording.trim() : ''
    return {
      ...method,
      description,
      title: description,
      lineDays: method?.numeric ? MyParseInt(this.days) : '',
    }
  }
}
