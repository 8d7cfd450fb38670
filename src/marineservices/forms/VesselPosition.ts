import { makeAutoObservable } from 'mobx'
import type { CallInfo } from '../orders/records'

type PositionRecord = NonNullable<CallInfo['debunkering']>

/**
 * "1.29-103.85" is a whole position. The minus before a number is that of the south or the west. "01-15.5N" is one half, and so
 * is "01-15.5": whole degrees, and then minutes.
 */
const WHOLE = /^(?!\s*-?\d+\s*-\s*[0-5]?\d(?!\d))\s*(-?[\d.,]+)\s*-\s*(-?[\d.,]+)[-\d.,\s]*$/

/** Where the vessel lies, as it is typed: in degrees, or however else the bridge writes it. */
export class VesselPosition {
  lat = ''
  long = ''
  /** As they came with a request. */
  private came = { lat: '', long: '' }

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** What was typed since stays, both halves: one of each would be another place. */
  fill({ latitude = '', longitude = '' }: PositionRecord = {}) {
    if (this.lat !== this.came.lat || this.long !== this.came.long) return
    // Some servers make numbers of them.
    this.came = { lat: String(latitude), long: String(longitude) }
    Object.assign(this, this.came)
  }

  /** For a form that outlives the application. */
  get written() {
    const { lat, long } = this
    return { lat, long }
  }

  setLat(text: string) {
    this.lat = text
  }

  setLong(text: string) {
    this.long = text
  }

  /** Either box takes a whole position. */
  get record(): PositionRecord {
    const [, latitude = this.lat, longitude = this.long] = WHOLE.exec(this.lat) ?? WHOLE.exec(this.long) ?? []
    return { latitude: latitude.trim(), longitude: longitude.trim() }
  }

  /** Its halves go to their boxes once the user has left the one that was typed into. */
  part() {
    const { latitude = '', longitude = '' } = this.record
    this.lat = latitude
    this.long = longitude
  }
}
