import { makeAutoObservable, observable } from 'mobx'
import { isPlainRecord } from '@/common/emptiness'
import { inCents, product, sum } from '@/kit/prices/money'
import {
  type Assembled,
  assemble,
  namedIn,
  type QuotationForm,
  type QuotationParams,
  type QuotationSums,
  shownText,
  takeField,
  takePrice,
} from '@/rfq/trade'

/** In the order in which they are checked, and whether they are needed. */
const WAGES = {
  monthlyCrewWage: true,
  manningFee: true,
  socialSecurity: false,
  unionFee: false,
  daily: false,
} as const

type Wage = keyof typeof WAGES
const wages = Object.keys(WAGES) as Wage[]

/** A rank of the request: how many for how long, and the field of each of its costs. */
export interface WageRow extends Partial<Record<Wage, string>> {
  vacancy?: number
  /** The length of the contract, in months. */
  contractMths?: number
}

export interface Cost {
  monthly: number
  yearly: number
}

const DAYS = 30
const MONTHS = 12

/** What a crew costs: wages by rank, and what hiring it costs besides. */
export class CrewCosts implements QuotationSums {
  rows: WageRow[] = []
  /** Costs that are no wages, each with its field. */
  otherCost: Record<string, string> = {}
  /** What the server calls each sum, and perhaps of what it is. */
  private sumCost: Record<string, unknown> = {}

  constructor(private form: QuotationForm) {
    makeAutoObservable<this, 'sumCost'>(
      this,
      { rows: observable.ref, otherCost: observable.ref, sumCost: observable.ref },
      { autoBind: true },
    )
  }

  fill({ productList, otherCost, sumCost }: QuotationParams) {
    this.rows = Array.isArray(productList) ? productList : []
    this.otherCost = isPlainRecord(otherCost) ? (otherCost as Record<string, string>) : {}
    this.sumCost = isPlainRecord(sumCost) ? sumCost : {}
  }

  /** All kinds of cost that can be typed. */
  private get kinds() {
    return [...wages.filter((wage) => this.rows[0]?.[wage]), ...Object.keys(this.otherCost)]
  }

  /** Sums may have names of their own: "totalManningFee" is that of "manningFee". */
  private kindOf(name: string) {
    const names = [name, this.sumCost[name]]
    const same = this.kinds.find((kind) => names.includes(kind))
    return same ?? names.map((one) => namedIn(one, this.kinds)).find(Boolean) ?? name
  }

  /** Of one kind of cost. */
  sumOf(name: string): Cost {
    const kind = this.kindOf(name)
    const fields = this.rows.map((row) => row[kind as Wage])
    if (fields[0]) return this.wageSum(kind, fields)
    return this.hiringSum(shownText(this.form, this.otherCost[kind] ?? ''))
  }

  get total(): Cost {
    const costs = this.kinds.map(this.sumOf)
    return { monthly: sum(costs.map((cost) => cost.monthly)), yearly: sum(costs.map((cost) => cost.yearly)) }
  }

  private wageSum(name: string, fields: (string | undefined)[]) {
    const days = name === 'daily' ? DAYS : 1
    const monthly = sum(
      fields.map((field, index) =>
        product(field && shownText(this.form, field), this.rows[index]?.vacancy, days),
      ),
    )
    return { monthly, yearly: product(monthly, MONTHS) }
  }

  /** Paid once for each contract, so that shorter contracts cost more in a year. */
  private hiringSum(cost?: string) {
    const yearly = sum(
      this.rows.map(({ vacancy, contractMths }) =>
        contractMths ? product(cost, vacancy, MONTHS) / contractMths : 0,
      ),
    )
    return { monthly: inCents(yearly / MONTHS), yearly: inCents(yearly) }
  }

  get assembled(): Assembled {
    const answer = assemble(this.form.paramsObj, (part, named, body) => {
      if (part === 'productList') return this.takeWages(body)
      if (part === 'otherCost') return this.takeHiring(body)
      if (part === 'sumCost') body.sumCost = this.wageSums
      else return takeField(this.form, part, named, body)
    })
    if (!answer.body) return answer
    const { monthly, yearly } = this.total
    Object.assign(answer.body, { totalMonthlyCost: monthly, totalYearlyCost: yearly })
    return answer
  }

  private takeWages(body: Record<string, unknown>) {
    const taken: Partial<Record<Wage, number | ''>>[] = []
    body.productList = taken
    for (const row of this.rows) {
      const prices: Partial<Record<Wage, number | ''>> = {}
      for (const wage of wages) {
        const fault = takePrice(this.form, row[wage] ?? '', WAGES[wage], (price) => {
          prices[wage] = price
        })
        if (fault) return fault
      }
      taken.push(prices)
    }
  }

  private takeHiring(body: Record<string, unknown>) {
    const taken: Record<string, object> = {}
    body.otherCost = taken
    for (const [cost, field] of Object.entries(this.otherCost)) {
      const { monthly, yearly } = this.sumOf(cost)
      const fault = takePrice(this.form, field, false, (inputCost) => {
        taken[field] = { inputCost, monthlyCost: monthly, yearlyCost: yearly }
      })
      if (fault) return fault
    }
  }

  private get wageSums() {
    const known = Object.keys(this.sumCost).filter((name) => this.rows[0]?.[this.kindOf(name) as Wage])
    return Object.fromEntries(known.map((name) => [name, this.sumOf(name)]))
  }
}
