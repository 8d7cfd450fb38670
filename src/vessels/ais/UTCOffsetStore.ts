import { makeAutoObservable } from 'mobx'
import { type DateValue, longFormatUTC, newDate } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'

/** The time zone in which all screens of vessels show their times. */
class OffsetStore {
  utcType = 'UTC'
  /** In hours, with its sign. */
  utcValue = '+8'

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** In minutes. */
  get utcOffset() {
    return 60 * Number(this.utcValue)
  }

  get name() {
    return `${this.utcType} ${this.utcValue}`
  }

  setUTC([type, value]: readonly [type: string, value: string]) {
    this.utcType = type
    this.utcValue = value
  }

  getUTCTime(time?: DateValue) {
    if (!time) return EMPTY_PLACEHOLDER
    // Written as UTC, the shifted time reads as clocks in that zone show it.
    const shifted = newDate(time, true).getTime() + this.utcOffset * 60_000
    return Number.isNaN(shifted) ? EMPTY_PLACEHOLDER : `${longFormatUTC(shifted)} (${this.name})`
  }
}

export const UTCOffsetStore = new OffsetStore()
