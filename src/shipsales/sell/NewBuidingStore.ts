import { makeAutoObservable, observable } from 'mobx'
import { MyParseInt } from '@/common/numbers'
import { once } from '@/common/once'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import type { PostingForm } from '../records'
import { SNPApi } from '../SNPApi'
import { Offer } from './Offer'
import { follow, followAgain, type PostingStore, readOf, sendPosting } from './postingForm'
import type { PostingRecord } from './records'

/** By what some types are measured, in place of their deadweight. */
const UNITS: Record<string, string | undefined> = {
  CONTAINER: 'TEU',
  GAS: 'CBM',
  CHEMICAL: 'CBM',
  OFFSHORE: 'BHP',
}

/** Vessels that a yard, or whoever has ordered them, sells before they are built. They have no numbers yet. */
export class NewBuidingStore implements PostingStore {
  readonly route = 'NewBuilding'
  name = ''
  vesselType = ''
  /** Code of the band. */
  dwt = ''
  extraCapacity = ''
  engineModel = ''
  /** Two letters each. */
  builders: readonly string[] = []
  count = ''
  readonly offer = new Offer()
  readonly check = new Check(() => this.fault)
  readonly record = new Loaded(SNPApi.vesselDetailNew, (record) => follow(this, record))
  came?: PostingForm = undefined
  send = once(() => sendPosting(this))

  constructor(readonly id?: string) {
    if (!id) this.offer.contact.fillFromUser()
    makeAutoObservable(this, { came: false, builders: observable.ref }, { autoBind: true })
  }

  load() {
    return this.id ? this.record.load(this.id) : undefined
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

  /** What every offer needs, and this one lacks. */
  private get gap(): Fault | undefined {
    const { price, contact, from, to } = this.offer
    if (!this.name.trim()) return missing('name', 'lang_VesselName')
    if (!this.vesselType) return missing('vesselType', 'lang_Vessel_Type')
    if (this.extraCapacityUnit && !this.extraCapacity) return missing('extraCapacity', 'SP_capacity')
    if (!this.extraCapacityUnit && !this.dwt) return missing('dwt', 'SP_capacityDWT')
    if (!this.engineModel.trim()) return missing('engineModel', 'SP_engine_model')
    if (!MyParseInt(this.count)) return { at: 'count', message: translate('snp_enter_a_number') }
    if (!price.isNegotiable && !(price.min && price.max)) return missing('price', 'SP_expected_selling')
    if (!from || !to) return missing('delivery', 'SP_estimated_delivery_date')
    return contact.isReachable ? undefined : this.offer.contactFault
  }

  get isComplete() {
    return !this.gap
  }

  private get fault() {
    return this.gap ?? this.offer.termsFault ?? this.offer.contactFault
  }

  fill(record: PostingRecord) {
    this.offer.fill(record)
    this.name = record.name ?? ''
    this.vesselType = record.vesselType ?? ''
    this.dwt = record.dwt ?? ''
    this.extraCapacity = record.extraCapacity ?? ''
    this.engineModel = record.engineModel ?? ''
    this.builders = record.builtCountry?.split(',').filter(Boolean) ?? []
    this.count = String(record.newBuildingNum ?? '')
  }

  get read() {
    return this.id ? readOf(this) : undefined
  }

  get written() {
    const { record, name, vesselType, dwt, extraCapacity, engineModel, builders, count, offer } = this
    const own = { name, vesselType, dwt, extraCapacity, engineModel, builders, count }
    return { record: record.data, own, offer: offer.written }
  }

  takeBack({ record, own, offer }: NewBuidingStore['written']) {
    followAgain(this, record, () => {
      Object.assign(this, own)
      this.offer.takeBack(offer)
    })
  }

  get body(): PostingForm {
    const { id, name, vesselType, dwt, extraCapacity, extraCapacityUnit, engineModel, builders } = this
    return {
      id,
      newBuildingFlag: 1,
      newBuildingNum: MyParseInt(this.count),
      imo: '',
      name,
      vesselType,
      dwt,
      engineModel,
      builtCountry: builders.join(','),
      // What was typed for another type stays in the form alone.
      ...(extraCapacityUnit && { extraCapacity, extraCapacityUnit }),
      ...this.offer.body,
      negotiationFlag: this.offer.price.isNegotiable ? 1 : 0,
      // The form asks for none: those that the platform has added stay.
      vesselImages: this.record.data?.vesselImages ?? [],
    }
  }
}
