import { makeAutoObservable, observable } from 'mobx'
import { product, sum } from '@/kit/prices/money'
import { type Assembled, assemble, type QuotationForm, shownText, takeField, takePrice } from './assembly'

export interface PricedLine {
  /** The field of its unit price. */
  destKey: string
  /** 1 if not given, as for a service. */
  quantity?: number
}

/** Bunkers, and services: each line of the request gets a unit price. */
export class PricedLines {
  lines: PricedLine[] = []

  constructor(private form: QuotationForm) {
    makeAutoObservable<this, 'form'>(this, { form: false, lines: observable.ref }, { autoBind: true })
  }

  fill(lines: PricedLine[]) {
    this.lines = lines
  }

  get calculateBunkeirngAmount() {
    return sum(
      this.lines.map(({ destKey, quantity = 1 }) => product(quantity, shownText(this.form, destKey))),
    )
  }

  /** Bunkers come with their papers; for services files are optional. */
  verifyAndAssemblyBunkering(needsFiles = true): Assembled {
    const { form } = this
    const answer = assemble(this.form.paramsObj, (part, named, body) => {
      if (typeof named === 'string') return takeField(form, part, named, body, needsFiles)
      if (!Array.isArray(named)) return
      const prices: (number | '')[] = []
      body.productList = prices
      for (const { destKey } of named as PricedLine[]) {
        const fault = takePrice(form, destKey, true, (price) => prices.push(price))
        if (fault) return fault
      }
    })
    if (answer.body) answer.body.totalQuotationAmount = this.calculateBunkeirngAmount
    return answer
  }
}
