import type { CargoForm } from '@/chartering/api/CargoApi'
import type { DeliveryForm, LiftForm, OfferForm, PlaceOfCall, RecapForm } from '@/chartering/records'
import type { Deal } from '../market/deals'

/** What a charterer has posted. */
export interface CargoDetails
  extends Omit<CargoForm, 'loadingPortId' | 'dischargingPortId' | 'deliveryPortId'> {
  loadingPort?: PlaceOfCall
  dischargingPort?: PlaceOfCall
  deliveryPort?: PlaceOfCall
}

/** What an owner has said so far: nothing before it has offered. */
export interface OfferDetails extends Partial<Omit<OfferForm, 'enquiryId' | 'offerId'>> {
  /** For which the owner was asked. */
  vesselId?: string
  vesselName?: string
  recap?: RecapForm
  lift?: LiftForm
  delivery?: DeliveryForm
}

export type Cargo = Deal<CargoDetails>
export type Offer = Deal<OfferDetails>
