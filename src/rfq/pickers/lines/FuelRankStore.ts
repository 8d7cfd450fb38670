import { makeAutoObservable } from 'mobx'
import { MyParseInt } from '@/common/numbers'
import { Check } from '@/components/forms/Check'
import { SingleAlert } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'

/** A fuel with its least and greatest quantity, or a crew rank with its vacancies and the months of the contract. */
export interface FuelRankLine {
  grade: string
  min: number
  max: number
}

const LEAST_FUEL = 10
const MOST_PERSONS = 1_000_000
const MOST_MONTHS = 12

type FuelRankKey = keyof FuelRankLine

/** A line of fuel, or of crew, that is being written. */
export class FuelRankStore {
  grade: string
  min: string
  max: string
  readonly check = new Check(
    () => this.findFault(),
    (msg) => SingleAlert.show({ msg }),
  )

  constructor(
    readonly isFuel: boolean,
    line: Partial<FuelRankLine> | null = {},
  ) {
    this.grade = line?.grade ?? ''
    this.min = String(line?.min ?? '')
    // Where one quantity was typed, a new one takes the place of both.
    const isOneQuantity = isFuel && line?.max === line?.min
    this.max = isOneQuantity ? '' : String(line?.max ?? '')
    makeAutoObservable(this, {}, { autoBind: true })
  }

  set(key: FuelRankKey, text: string) {
    this[key] = text
  }

  get line(): FuelRankLine {
    // Of a fuel one quantity is enough.
    return { min: MyParseInt(this.min), max: MyParseInt(this.max || this.min), grade: this.grade }
  }

  private findFault() {
    const needed: FuelRankKey[] = this.isFuel ? ['grade', 'min'] : ['grade', 'min', 'max']
    const missing = needed.find((key) => !this[key])
    if (missing) return { at: missing, message: translate('createrfq_common_input_failed') }
    return this.isFuel ? this.fuelFault() : this.crewFault()
  }

  private fuelFault() {
    const { min, max } = this.line
    const at = min < LEAST_FUEL ? 'min' : max < LEAST_FUEL ? 'max' : undefined
    return at && { at, message: translate('createrfq_common_no_10') }
  }

  private crewFault() {
    const { min, max } = this.line
    if (min > MOST_PERSONS) return { at: 'min', message: translate('createrfq_common_no_correct') }
    if (max < 1 || max > MOST_MONTHS)
      return { at: 'max', message: translate('createrfq_common_no_correct_len') }
  }
}
