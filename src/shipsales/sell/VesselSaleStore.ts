import { makeAutoObservable } from 'mobx'
import type { TermsStore } from '@/account'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { VesselToSell } from '@/core/api/vessels'
import { translate } from '@/i18n/translate'
import type { PostingForm } from '../records'
import { SNPApi } from '../SNPApi'
import { Offer } from './Offer'
import { follow, followAgain, type PostingStore, readOf, sendPosting } from './postingForm'
import type { PostingRecord } from './records'
import { SectionImageDocumentListStore } from './SectionImageDocumentListStore'
import { type KnownVessel, VesselChoice } from './VesselChoice'

/** Seven digits, the last of which follows from the others. */
export function isImo(number: string) {
  const digits = [...number].map(Number)
  const sum = digits.slice(0, 6).reduce((total, digit, place) => total + digit * (7 - place), 0)
  return /^\d{7}$/.test(number) && sum % 10 === digits[6]
}

const enter = (label: string) => translate('createrfq_common_enter') + translate(label)

/** A vessel that her owner offers for sale. The register knows the rest by her number. */
export class VesselSaleStore implements PostingStore {
  readonly route = 'VesselSaleForm'
  /** 1: she is still being built, and sold on. */
  newBuildingFlag = 0
  imo = ''
  private found: KnownVessel = { name: '' }
  /** Two letters. */
  builtCountry = ''
  readonly photos = new SectionImageDocumentListStore()
  readonly offer = new Offer()
  readonly check = new Check(() => this.fault)
  readonly record = new Loaded(SNPApi.vesselDetailNew, (record) => follow(this, record))
  came?: PostingForm = undefined
  send = once((terms: TermsStore) => sendPosting(this, terms))

  constructor(
    readonly id?: string,
    own?: VesselToSell,
  ) {
    if (!id) this.offer.contact.fillFromUser()
    makeAutoObservable(this, { came: false }, { autoBind: true })
    if (own) void this.begin({ name: own.vesselName, imo: own.imo })
  }

  private async begin(vessel: KnownVessel) {
    this.setVessel(vessel)
    const known = vessel.imo ? undefined : await new VesselChoice().take(vessel)
    // The user may have typed it meanwhile.
    if (known && !this.imo) this.setVessel(known)
  }

  load() {
    void this.photos.labels.load()
    if (this.id) void this.record.load(this.id)
  }

  setNewBuildingFlag(flag: string) {
    this.newBuildingFlag = Number(flag)
  }

  /** Beside the number, where she was found by it. */
  get vesselName() {
    const { imo = '', name } = this.found
    return imo === this.imo ? name : ''
  }

  setImo(text: string) {
    this.imo = text
  }

  setVessel(vessel: KnownVessel) {
    this.found = vessel
    this.imo = vessel.imo ?? ''
  }

  setBuiltCountry(code: string) {
    this.builtCountry = code
  }

  fill(record: PostingRecord) {
    const { newBuildingFlag = 0, imo = '', builtCountry = '', vesselImages = [] } = record
    Object.assign(this, { newBuildingFlag, imo, builtCountry })
    this.offer.fill(record)
    this.photos.fill(vesselImages)
  }

  get read() {
    return this.id ? readOf(this) : undefined
  }

  get written() {
    const { record, newBuildingFlag, imo, found, builtCountry, photos, offer } = this
    const own = { newBuildingFlag, imo, found, builtCountry }
    return { record: record.data, own, photos: photos.written, offer: offer.written }
  }

  takeBack({ record, own, photos, offer }: VesselSaleStore['written']) {
    followAgain(this, record, () => {
      Object.assign(this, own)
      this.photos.takeBack(photos)
      this.offer.takeBack(offer)
    })
  }

  private get vesselFault(): Fault | undefined {
    if (!this.imo) return { at: 'imo', message: enter('lang_IMO') }
    if (!isImo(this.imo)) return { at: 'imo', message: translate('SP_invalid_imo') }
    if (!this.builtCountry)
      return { at: 'builtCountry', message: translate('lang_please_select') + translate('SP_ship_builder') }
    return this.offer.price.isEmpty ? { at: 'price', message: enter('SP_expected_price') } : undefined
  }

  private get fault() {
    const { vesselFault, offer, photos } = this
    return vesselFault ?? offer.termsFault ?? photos.faultAt('photos') ?? offer.contactFault
  }

  get body(): PostingForm {
    const { id, newBuildingFlag, imo, builtCountry, photos, offer } = this
    return { id, newBuildingFlag, imo, builtCountry, ...offer.body, vesselImages: photos.all }
  }
}
