/*
 * Holds what a guest filters enquiries by and turns it into values for the request. The shared
 * enquiryFilter belongs to the list, and further instances serve as drafts whose values come over
 * through take. Signing out empties the shared one.
 */
import { makeAutoObservable, observable } from 'mobx'
import { trimHoursMinutesSeconds } from '@/common/dates'
import type { Port } from '@/core/api/ports'
import { forgetAtSignOut } from '@/core/user/userData'

/** What a guest with a vessel looks for. */
export class EnquiryFilterStore {
  vesselType?: string = undefined
  selectedPort?: Port = undefined
  laycanFrom?: Date = undefined
  laycanTo?: Date = undefined

  constructor() {
    // Port and dates are observed by reference: replace them whole, as a change inside them goes
    // unnoticed.
    makeAutoObservable(
      this,
      { selectedPort: observable.ref, laycanFrom: observable.ref, laycanTo: observable.ref },
      { autoBind: true },
    )
  }

  onVesselTypeSelect(sector: string) {
    this.vesselType = sector || undefined
  }
  setSelectedPort(port: Port) {
    this.selectedPort = port
  }
  setLaycanFrom(date: Date) {
    this.laycanFrom = date
  }
  setLaycanTo(date: Date) {
    this.laycanTo = date
  }

  resetFilter() {
    // A new store has every field undefined, and copying it clears all four.
    this.take(new EnquiryFilterStore())
  }

  take({ vesselType, selectedPort, laycanFrom, laycanTo }: EnquiryFilterStore) {
    // Copies undefined as well, so a criterion cleared in a draft is also cleared here.
    Object.assign(this, { vesselType, selectedPort, laycanFrom, laycanTo })
  }

  /** What is not chosen stays away. */
  getFilterData() {
    return {
      vesselType: this.vesselType,
      portId: this.selectedPort?.id,
      laycanFrom: trimHoursMinutesSeconds(this.laycanFrom?.getTime()) ?? undefined,
      laycanTo: trimHoursMinutesSeconds(this.laycanTo?.getTime()) ?? undefined,
    }
  }
}

/** Of the list that guests see. The page that narrows it begins with it. */
export const enquiryFilter = new EnquiryFilterStore()

forgetAtSignOut(enquiryFilter.resetFilter)
