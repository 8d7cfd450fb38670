import type { PickedVessel } from '@/components/named/VesselNameField'
import { OwnDraft } from '@/core/user/ownDraft'
import type { ContactRecord } from '@/kit/form/Contact'
import type { CargoOperation, HusbandryService, Purpose } from '../records'
import type { PortCallParams } from '../routes'
import type { TypedBunker } from './BunkeringOperationsForm'

/** A request that was left before it was sent. */
export interface CallDraft {
  /** Chosen anew each time, but by those who go on with this one in place of another. */
  port?: PortCallParams['port']
  purposes?: Purpose[]
  companyIds?: readonly string[]
  vessel?: PickedVessel
  eta?: number
  portStay: string
  remarks: string
  cargoes: CargoOperation[]
  bunkering: { bunkers: TypedBunker[]; bunkerSupplier: string; bunkerSurveyor: string }
  services: HusbandryService[]
  /** What the user's profile says otherwise. */
  contact?: Partial<ContactRecord>
}

export const callDraft = new OwnDraft<CallDraft>('PDAREQUESTDATA')

/** Guests say it once. */
export const guestContact = new OwnDraft<ContactRecord>('PortCallContact')

export function forgetGuests() {
  void callDraft.forgetGuests()
  void guestContact.forgetGuests()
}
