import { makeAutoObservable } from 'mobx'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { Offer } from './Offer'
import type { PostingRecord } from './records'
import { VesselPhotos } from './VesselPhotos'

/** Seven digits, the last of which follows from the others. */
export function isImo(number: string) {
  const digits = [...number].map(Number)
  const sum = digits.slice(0, 6).reduce((total, digit, place) => total + digit * (7 - place), 0)
  return /^\d{7}$/.test(number) && sum % 10 === digits[6]
}

/** A vessel that her owner offers for sale. The register knows the rest by her number. */
export class VesselSale {
  /** 1: she is still being built, and sold on. */
  newBuildingFlag = 0
  imo = ''
  /** Two letters. */
  builtCountry = ''
  readonly photos = new VesselPhotos()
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

  private fill({ newBuildingFlag, imo, builtCountry, vesselImages }: PostingRecord) {
    Object.assign(this, { newBuildingFlag, imo, builtCountry })
    this.photos.fill(vesselImages)
  }

  private findFault(): Fault | undefined {
    const enter = translate('lang_Please_enter')
    if (!this.imo) return { at: 'imo', message: `${enter} ${translate('lang_IMO')}` }
    if (!isImo(this.imo)) return { at: 'imo', message: translate('SP_invalid_imo') }
    const select = translate('lang_please_select').trim()
    if (!this.builtCountry)
      return { at: 'builtCountry', message: `${select} ${translate('SP_ship_builder')}` }
    if (this.offer.price.isEmpty)
      return { at: 'price', message: `${enter} ${translate('SP_expected_price')}` }
  }

  private get body() {
    const { newBuildingFlag, imo, builtCountry, photos } = this
    return { newBuildingFlag, imo, builtCountry, vesselImages: photos.all }
  }
}
