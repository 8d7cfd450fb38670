import { makeAutoObservable } from 'mobx'
import type { Fault } from '@/components/forms/Check'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import { Offer } from './Offer'
import type { PostingRecord } from './records'
import { SectionImageDocumentListStore } from './SectionImageDocumentListStore'

/** Seven digits, the last of which follows from the others. */
export function isImo(number: string) {
  const digits = [...number].map(Number)
  const sum = digits.slice(0, 6).reduce((total, digit, place) => total + digit * (7 - place), 0)
  return /^\d{7}$/.test(number) && sum % 10 === digits[6]
}

const enter = (label: string) =>
  [translate('lang_Please_enter'), translate(label)].join(isChinese() ? '' : ' ')

/** A vessel that her owner offers for sale. The register knows the rest by her number. */
export class VesselSaleStore {
  /** 1: she is still being built, and sold on. */
  newBuildingFlag = 0
  imo = ''
  /** Two letters. */
  builtCountry = ''
  readonly photos = new SectionImageDocumentListStore()
  readonly offer: Offer

  constructor(id?: string) {
    this.offer = new Offer(
      {
        form: 'VesselSaleForm',
        photos: this.photos,
        fault: () => this.findFault(),
        fill: (record) => this.fill(record),
        body: () => this.body,
      },
      id,
    )
    makeAutoObservable(this, { offer: false }, { autoBind: true })
  }

  load() {
    void this.photos.labels.load()
    void this.offer.load()
  }

  setNewBuildingFlag(flag: string) {
    this.newBuildingFlag = Number(flag)
  }

  setImo(text: string) {
    this.imo = text
  }

  setBuiltCountry(code: string) {
    this.builtCountry = code
  }

  private fill(record: PostingRecord) {
    const { newBuildingFlag = 0, imo = '', builtCountry = '', vesselImages = [] } = record
    Object.assign(this, { newBuildingFlag, imo, builtCountry })
    this.photos.fill(vesselImages)
  }

  private findFault(): Fault | undefined {
    if (!this.imo) return { at: 'imo', message: enter('lang_IMO') }
    if (!isImo(this.imo)) return { at: 'imo', message: translate('SP_invalid_imo') }
    if (!this.builtCountry)
      return { at: 'builtCountry', message: translate('lang_please_select') + translate('SP_ship_builder') }
    if (this.offer.price.isEmpty) return { at: 'price', message: enter('SP_expected_price') }
  }

  private get body() {
    const { newBuildingFlag, imo, builtCountry, photos } = this
    return { newBuildingFlag, imo, builtCountry, vesselImages: photos.all }
  }
}
