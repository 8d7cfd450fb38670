import { makeAutoObservable, observable } from 'mobx'
import { translate } from '@/i18n/translate'
import { inCents, product, sum } from '@/kit/prices/money'
import { isCalled, namedIn } from '../../details/groups'
import type { DetailEntry, DetailGroup } from '../../details/readDetails'
import { partOf, quantityOf } from '../../details/titles'
import type { QuotationSums } from '../../trade/Trade'
import { fieldsIn, fieldsNamed } from '../groups/records'
import {
  type Assembled,
  assemble,
  pricesIn,
  type QuotationForm,
  type QuotationParams,
  shownText,
  takeField,
  takePrice,
} from './assembly'

/** As the server names it. */
interface NamedLine {
  /** The field of its unit price. */
  destKey: string
  quantity?: number
  /** Of bunkers: the most that was asked for. */
  maxQty?: number
}

interface PricedLine {
  destKey: string
  /** Missing where nobody says how much is wanted. */
  quantity?: number
}

const entriesIn = (groups: readonly DetailGroup[]) => groups.flatMap(({ entries }) => entries)

/** Bunkers go by their grade, which is the first that is said of them. */
const gradeOf = ({ name, items }: DetailEntry) =>
  String(partOf(items, 'grade') ?? name ?? items[0]?.content ?? '')

/** Each line of the request gets a unit price. */
export class PricedLines implements QuotationSums {
  lines: PricedLine[] = []

  constructor(
    private form: QuotationForm,
    /** They have a quantity and come with papers, while a service is one thing. */
    private areGoods: boolean,
  ) {
    makeAutoObservable(this, { lines: observable.ref }, { autoBind: true })
  }

  fill(
    { productList = [] }: QuotationParams,
    details: readonly DetailGroup[],
    request: readonly DetailGroup[],
  ) {
    const offered = entriesIn(details)
    const fields = fieldsIn(details)
    const wanted = entriesIn(request)
    const grades = wanted.map(gradeOf)
    const found = (destKey: string) => {
      const line = offered.find(({ offer }) => fieldsNamed(fieldsIn(offer), destKey).length)
      // Where nothing else does, the title of a price says what it is for.
      const titles = [line && gradeOf(line), fieldsNamed(fields, destKey)[0]?.label]
      const meant = titles.map(
        (title) => grades.find((one) => isCalled(title, one)) ?? namedIn(title, grades),
      )
      const grade = meant.find(Boolean)
      const same = grade ? wanted[grades.indexOf(grade)] : undefined
      const asked = same ?? (wanted.length === 1 ? wanted[0] : undefined)
      return (line && quantityOf(line)) ?? (asked && quantityOf(asked))
    }
    this.lines = (pricesIn(productList) as NamedLine[]).map(({ destKey, maxQty, quantity = maxQty }) => ({
      destKey,
      quantity: quantity ?? (this.areGoods ? found(destKey) : 1),
    }))
  }

  get total() {
    return sum(
      this.lines.map(({ destKey, quantity = 0 }) =>
        inCents(product(quantity, shownText(this.form, destKey))),
      ),
    )
  }

  get assembled(): Assembled {
    const { form, areGoods, lines } = this
    const answer = assemble(form.paramsObj, (part, named, body) => {
      if (!Array.isArray(named)) return takeField(form, part, named, body, areGoods)
      const prices: (number | '')[] = []
      body.productList = prices
      for (const { destKey, quantity } of lines) {
        const fault = takePrice(form, destKey, true, (price) => prices.push(price))
        if (fault) return fault
        if (!quantity) return { at: destKey, message: translate('rfq_no_quantity') }
      }
    })
    if (answer.body) answer.body.totalQuotationAmount = this.total
    return answer
  }
}
