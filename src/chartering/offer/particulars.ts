import { getYear } from '@/common/dates'
import type { FleetVesselRow } from '@/core/api/vessels'
import { serverTime } from '@/core/session/serverTime'
import { ageOf } from '../common/units'
import type { CharterOffer } from '../records'

/** What a charterer may want to know besides the terms. An offer that is sent has no fields for it. */
export interface Particulars {
  // Of a vessel for hire
  capacity: string
  capacityUnit: string
  /** Where the vessel was built: two letters. */
  country: string
  /** A range of years. */
  age: string

  /** Of a voyage as a whole, in hours. */
  layTime: string
}

const ofOffer = (offer?: CharterOffer): Particulars => ({
  capacity: String(offer?.capacity ?? ''),
  capacityUnit: offer?.capacityUnit || 'DWT',
  country: offer?.vesselCountryCode2d ?? '',
  age: offer?.vesselAge ?? '',
  layTime: String(offer?.layTime ?? ''),
})

const ofVessel = ({ dwt, volume, buildYear }: FleetVesselRow) => ({
  capacity: String(dwt ?? volume ?? ''),
  capacityUnit: 'DWT',
  country: '',
  age: buildYear ? ageOf(getYear(serverTime()) - buildYear) : '',
})

/** Until they are typed: those of the chosen vessel, or else of the earlier offer. */
export const particularsOf = (vessel?: FleetVesselRow, offer?: CharterOffer): Particulars => ({
  ...ofOffer(offer),
  ...(vessel && ofVessel(vessel)),
})
