import { makeAutoObservable, observable } from 'mobx'
import { inCents, product, sum } from '@/kit/prices/money'
import type { QuotationSums } from '../../trade/Trade'
import {
  type Assembled,
  assemble,
  type QuotationForm,
  type QuotationParams,
  shownText,
  takeField,
  takePrice,
} from './assembly'

interface PricedLine {
  /** The field of its unit price. */
  destKey: string
  /** 1 if not given, as for a service. */
  quantity?: number
  /** Of bunkers: the most that was asked for. */
  maxQty?: number
}

/** Each line of the request gets a unit price. */
export class PricedLines implements QuotationSums {
  lines: PricedLine[] = []

  constructor(
    private form: QuotationForm,
    private needsFiles: boolean,
  ) {
    makeAutoObservable(this, { lines: observable.ref }, { autoBind: true })
  }

  fill({ productList = [] }: QuotationParams) {
    this.lines = productList as PricedLine[]
  }

  get total() {
    return sum(
      this.lines.map(({ destKey, maxQty = 1, quantity = maxQty }) =>
        inCents(product(quantity, shownText(this.form, destKey))),
      ),
    )
  }

  get assembled(): Assembled {
    const { form, needsFiles } = this
    const answer = assemble(form.paramsObj, (part, named, body) => {
      if (typeof named === 'string') return takeField(form, part, named, body, needsFiles)
      if (!Array.isArray(named)) return
      const prices: (number | '')[] = []
      body.productList = prices
      for (const { destKey } of named as PricedLine[]) {
        const fault = takePrice(form, destKey, true, (price) => prices.push(price))
        if (fault) return fault
      }
    })
    if (answer.body) answer.body.totalQuotationAmount = this.total
    return answer
  }
}
