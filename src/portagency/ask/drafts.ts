import type { PickedVessel } from '@/components/named/VesselNameField'
import { OwnDraft } from '@/core/user/ownDraft'
import type { ContactRecord } from '@/kit/form/Contact'
import type { CargoOperation, HusbandryService, Purpose } from '../records'
import type { PortCallParams } from '../routes'
import type { TypedBunker } from './BunkeringOperationsForm'

/** A request that was left before it was sent. */
export interface CallDraft {
  port?: PortCallParams['port']
  purposes?: Purpose[]
  /** Those that were chosen on the way to the form. */
  purposesBefore?: readonly Purpose[]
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
