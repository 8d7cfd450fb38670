import { makeAutoObservable, observable } from 'mobx'
import { MyParseInt } from '@/common/numbers'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { Offer } from './Offer'
import type { PostingRecord } from './records'

/** By what some types are measured, in place of their deadweight. */
const UNITS: Record<string, string | undefined> = {
  CONTAINER: 'TEU',
  GAS: 'CBM',
  CHEMICAL: 'CBM',
  OFFSHORE: 'BHP',
}

/** Vessels that a yard, or whoever has ordered them, sells before they are built. They have no numbers yet. */
export class NewBuidingStore {
  name = ''
  vesselType = ''
  /** Code of the band. */
  dwt = ''
  extraCapacity = ''
  engineModel = ''
  /** Two letters each. */
  builders: readonly string[] = []
  count = ''
  readonly offer: Offer

  constructor(id?: string) {
    this.offer = new Offer(
      {
        form: 'NewBuilding',
        fault: () => this.fault,
        fill: (record) => this.fill(record),
        body: () => this.body,
      },
      id,
    )
    makeAutoObservable(this, { offer: false, builders: observable.ref }, { autoBind: true })
  }

  get extraCapacityUnit() {
    return UNITS[this.vesselType]
  }

  setName(text: string) {
    this.name = text
  }

  setVesselType(code: string) {
    this.vesselType = code
  }

  setDwt(code: string) {
    this.dwt = code
  }

  setExtraCapacity(text: string) {
    this.extraCapacity = text
  }

  setEngineModel(text: string) {
    this.engineModel = text
  }

  setBuilders(codes: readonly string[]) {
    this.builders = codes
  }

  setCount(text: string) {
    this.count = text
  }

  /** Nothing that every offer needs is missing. */
  get isComplete() {
    const { price, contact, from, to } = this.offer
    const size = this.extraCapacityUnit ? this.extraCapacity : this.dwt
    const isPriced = price.isNegotiable || Boolean(price.min && price.max)
    const isNamed = [this.name, this.vesselType, size, this.engineModel, this.count].every(Boolean)
    return isNamed && isPriced && Boolean(from && to) && contact.isReachable
  }

  private get fault(): Fault | undefined {
    return MyParseInt(this.count) > 0 ? undefined : { at: 'count', message: translate('snp_enter_a_number') }
  }

  private fill(record: PostingRecord) {
    this.name = record.name ?? ''
    this.vesselType = record.vesselType ?? ''
    this.dwt = record.dwt ?? ''
    this.extraCapacity = record.extraCapacity ?? ''
    this.engineModel = record.engineModel ?? ''
    this.builders = record.builtCountry?.split(',').filter(Boolean) ?? []
    this.count = String(record.newBuildingNum ?? '')
  }

  private get body() {
    const { name, vesselType, dwt, extraCapacity, extraCapacityUnit, engineModel, builders, count } = this
    return {
      ...{ name, vesselType, dwt, engineModel, newBuildingFlag: 1, newBuildingNum: MyParseInt(count) },
      // What was typed for another type stays in the form alone.
      ...(extraCapacityUnit && { extraCapacity, extraCapacityUnit }),
      builtCountry: builders.join(','),
      negotiationFlag: this.offer.price.isNegotiable ? (1 as const) : (0 as const),
    }
  }
}
