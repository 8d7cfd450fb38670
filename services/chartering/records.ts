import type { CargoForm } from '@/chartering/api/CargoApi'
import type {
  CharteringType,
  DeliveryForm,
  LiftForm,
  OfferForm,
  PlaceOfCall,
  RecapForm,
} from '@/chartering/records'
import type { Deal } from '../market/deals'
import type { Quotation, Request } from '../market/request/terms'

/** What a charterer has posted. */
export interface CargoDetails
  extends Omit<CargoForm, 'loadingPortId' | 'dischargingPortId' | 'deliveryPortId' | 'phoneNumber'> {
  charteringType: CharteringType
  vesselType: string
  contactNumber?: string
  loadingPort?: PlaceOfCall
  dischargingPort?: PlaceOfCall
  deliveryPort?: PlaceOfCall
  /** An earlier end than the last day of its laycan. */
  validUntil?: number
  /** What the shared form has sent, where it was written there. */
  shared?: Request
  /** None of it is sent. */
  known?: KnownOfCargo
}

/** What the service knows of a cargo besides what its charterer has written. */
export interface KnownOfCargo {
  views?: number
  isRecommended?: boolean
  /** As brokers call the ships that could carry it. */
  types?: string[]
  /** By how many per cent the quantity may differ. */
  tolerance?: number
}

/** What an owner has said so far: nothing before it has offered. */
export interface OfferDetails extends Partial<Omit<OfferForm, 'enquiryId' | 'offerId'>> {
  /** For which the owner was asked. */
  vesselId?: string
  vesselName?: string
  recap?: RecapForm
  lift?: LiftForm
  delivery?: DeliveryForm
  /** What the shared form has sent, where the owner has written there. */
  shared?: Quotation
}

export type Cargo = Deal<CargoDetails>
export type Offer = Deal<OfferDetails>
