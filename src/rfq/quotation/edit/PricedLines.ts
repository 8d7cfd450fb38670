import { makeAutoObservable, observable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { missing } from '@/components/forms/Check'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { keyOf } from '@/components/forms/Widget'
import { inCents, product, sum } from '@/kit/prices/money'
import { amountIn } from '../../details/amounts'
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
  quantityField,
  shownText,
  takeField,
  takePrice,
} from './assembly'
import { moveTyped } from './lineFields'

/** As the server names it. */
interface NamedLine {
  /** The field of its unit price. */
  destKey: string
  quantity?: number | string
  /** Of bunkers: the most that was asked for. */
  maxQty?: number | string
}

interface PricedLine {
  destKey: string
  /** What it is for. */
  name: string
  /** Missing where nobody says how much is wanted: its seller does, in a field of its own. */
  quantity?: number
}

const quantityKey = ({ destKey }: PricedLine) => `${destKey}_quantity`

const asLineFields = (lines: readonly PricedLine[]) =>
  lines.map((line) => ({ name: line.name, keys: [quantityKey(line)] }))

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
    const taken = new Set<DetailEntry>()
    const found = (destKey: string) => {
      const line = offered.find(({ offer }) => fieldsNamed(fieldsIn(offer), destKey).length)
      // Where nothing else does, the title of a price says what it is for.
      const titles = [line && gradeOf(line), fieldsNamed(fields, destKey)[0]?.label]
      const meant = titles.map(
        (title) => grades.find((one) => isCalled(title, one)) ?? namedIn(title, grades),
      )
      const grade = meant.find(Boolean)
      // One grade may be wanted in several lines, which are priced in their order.
      const ofGrade = wanted.filter((_, index) => grades[index] === grade)
      const same = ofGrade.find((entry) => !taken.has(entry)) ?? ofGrade[0]
      if (same) taken.add(same)
      const asked = same ?? (wanted.length === 1 ? wanted[0] : undefined)
      return {
        name: grade ?? titles.find(Boolean) ?? destKey,
        quantity: (line && quantityOf(line)) ?? (asked && quantityOf(asked)),
      }
    }
    const lines = (pricesIn(productList) as NamedLine[]).map(({ destKey, maxQty, quantity = maxQty }) => {
      const told = found(destKey)
      const wanted = this.areGoods ? told.quantity : 1
      return { destKey, name: told.name, quantity: amountIn(String(quantity ?? ''))?.most ?? wanted }
    })
    moveTyped(this.form, asLineFields(this.lines), asLineFields(lines))
    this.lines = lines
  }

  /** With one for the quantity before each price whose line has none. */
  withQuantities(fields: readonly FieldConfig[]) {
    return fields.flatMap((field) => {
      const line = this.lines.find(({ destKey, quantity }) => !quantity && destKey === keyOf(field))
      return line ? [quantityField(quantityKey(line)), field] : [field]
    })
  }

  private quantityOf(line: PricedLine) {
    return line.quantity || MyParseFloat(shownText(this.form, quantityKey(line)))
  }

  get total() {
    return sum(
      this.lines.map((line) => inCents(product(this.quantityOf(line), shownText(this.form, line.destKey)))),
    )
  }

  get assembled(): Assembled {
    const { form, areGoods, lines } = this
    const answer = assemble(form.paramsObj, (part, named, body) => {
      if (!Array.isArray(named)) return takeField(form, part, named, body, areGoods)
      const prices: (number | '')[] = []
      body.productList = prices
      for (const line of lines) {
        if (!this.quantityOf(line)) return missing(quantityKey(line), 'lang_quantity')
        const fault = takePrice(form, line.destKey, true, (price) => prices.push(price))
        if (fault) return fault
      }
    })
    if (answer.body) answer.body.totalQuotationAmount = this.total
    return answer
  }
}
