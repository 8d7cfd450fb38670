import type { PickedVessel } from '@/components/named/VesselNameField'
import { OwnDraft } from '@/core/user/ownDraft'
import type { ContactRecord } from '@/kit/form/Contact'
import type { CargoOperation, HusbandryService } from '../records'
import type { TypedBunker } from './BunkeringOperationsForm'

/** A request that was left before it was sent. Where the vessel calls and what for is chosen anew each time. */
export interface CallDraft {
  vessel?: PickedVessel
  eta?: number
  portStay: string
  remarks: string
  cargoes: CargoOperation[]
  bunkering: { bunkers: TypedBunker[]; bunkerSupplier: string; bunkerSurveyor: string }
  services: HusbandryService[]
}

export const callDraft = new OwnDraft<CallDraft>('PDAREQUESTDATA')

/** Guests say it once. */
export const guestContact = new OwnDraft<ContactRecord>('PortCallContact')

export function forgetGuests() {
  void callDraft.forgetGuests()
  void guestContact.forgetGuests()
}
