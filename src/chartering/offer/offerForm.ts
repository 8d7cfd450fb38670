import { isEmpty } from '@/common/emptiness'
import { commissionTypes, toleranceOptions } from '@/core/settings/codes'
import { isTimeCharter } from '../common/dealRows'
import { getRateUnitByValue, RateUnit } from '../common/units'
import type { CargoEnquiry, CharterOffer, OfferForm, PlaceOfCall } from '../records'

/** Texts and codes that have the same name in a form, on the way to the server and back. Most amounts are typed. */
const EMPTY = {
  vesselId: '',
  vesselName: '',
  lastCargo: '',
  commission: '',
  commissionType: commissionTypes.percent as string,
  ownerOption: '',

  // Of a voyage
  freight: '',
  freightType: 'PER_MT',
  demurrage: '',
  cargoQuantity: '',
  cargoQuantityUnit: 'MT',
  cargoQuantityRate: '',
  cargoQuantityRateType: toleranceOptions.MOLOO as string,
  layTimeOption: '',
  loadRateType: 'loadRate',
  loadRate: '',
  loadRateUnit: 'MT/Day',
  dischargeRate: '',
  dischargeRateUnit: 'MT/Day',
  loadLayTime: '',
  loadLayTimeUnit: 'Hours',
  dischargeLayTime: '',
  dischargeLayTimeUnit: 'Hours',

  // Of a hire
  dailyHire: '',
  dailyHireUnit: 'USD_DAY',
  redeliveryPortRegion: '',
}

type Texts = typeof EMPTY

/** What an owner offers, while it is typed. */
export interface OfferDraft extends Texts {
  laycanFrom?: number
  laycanTo?: number
  deliveryLaycan?: number
  /** Of delivery. */
  port?: PlaceOfCall
  subjectDueTime?: number
  expiredTime?: number
  remarks: string
}

export const emptyDraft = (): OfferDraft => ({ ...EMPTY, remarks: '' })

const textsOf = (record: { [Name in keyof Texts]?: string | number }): Texts =>
  Object.assign(
    { ...EMPTY },
    ...Object.keys(EMPTY).map((name) => {
      const value = record[name as keyof Texts]
      return isEmpty(value) ? undefined : { [name]: String(value) }
    }),
  )

/** An offer that was made before. */
export const draftOf = (offer: CharterOffer): OfferDraft => ({
  // One unit serves both ends, and some servers name it once.
  ...textsOf({ ...offer, dischargeLayTimeUnit: offer.dischargeLayTimeUnit || offer.loadLayTimeUnit }),
  laycanFrom: offer.offerLaycanFrom,
  laycanTo: offer.offerLaycanTo,
  deliveryLaycan: offer.deliveryLaycan,
  port: offer.tcPort,
  subjectDueTime: offer.subjectDueTime || undefined,
  expiredTime: offer.expiredTime,
  remarks: offer.offerRemarks ?? '',
})

const rateUnit = (unit?: string) => getRateUnitByValue(unit) || RateUnit[1]?.label

/** The first offer says what was asked for, until its owner changes that. */
export const draftFor = (enquiry: CargoEnquiry): OfferDraft => ({
  ...textsOf({
    cargoQuantity: enquiry.volume,
    cargoQuantityUnit: enquiry.volumeUnit,
    loadRate: enquiry.loadRate,
    loadRateUnit: rateUnit(enquiry.loadRateUnit),
    dischargeRate: enquiry.dischargeRate,
    dischargeRateUnit: rateUnit(enquiry.dischargeRateUnit),
  }),
  laycanFrom: enquiry.laycanFrom,
  laycanTo: enquiry.laycanTo,
  deliveryLaycan: enquiry.laycanFrom,
  port: isTimeCharter(enquiry) ? enquiry.deliveryPort : undefined,
  remarks: '',
})

/** Voyages are loaded and discharged at some rate, or within some time. */
const loadingOf = (draft: OfferDraft) =>
  draft.loadRateType === 'loadLayTime'
    ? {
        loadLayTime: draft.loadLayTime,
        loadLayTimeUnit: draft.loadLayTimeUnit,
        dischargeLayTime: draft.dischargeLayTime,
        dischargeLayTimeUnit: draft.dischargeLayTimeUnit,
      }
    : {
        loadRate: draft.loadRate,
        loadRateUnit: draft.loadRateUnit,
        dischargeRate: draft.dischargeRate,
        dischargeRateUnit: draft.dischargeRateUnit,
      }

const voyageOf = (draft: OfferDraft) => ({
  freight: draft.freight,
  freightType: draft.freightType,
  demurrage: draft.demurrage,
  laycanFrom: draft.laycanFrom,
  laycanTo: draft.laycanTo,
  cargoQuantity: draft.cargoQuantity,
  cargoQuantityUnit: draft.cargoQuantityUnit,
  cargoQuantityRate: draft.cargoQuantityRate,
  cargoQuantityRateType: draft.cargoQuantityRateType,
  layTimeOption: draft.layTimeOption,
  loadRateType: draft.loadRateType,
  ...loadingOf(draft),
})

const hireOf = ({ port, ...draft }: OfferDraft) => ({
  dailyHire: draft.dailyHire,
  dailyHireUnit: draft.dailyHireUnit,
  redeliveryPortRegion: draft.redeliveryPortRegion,
  portId: port?.portId,
  portName: port?.portName,
  deliveryLaycan: draft.deliveryLaycan,
})

/** As the server takes it: nothing of the other charter type, and the names that it reads. */
export const termsOf = (
  draft: OfferDraft,
  isTC: boolean,
): Omit<OfferForm, 'enquiryId' | 'offerId' | 'documents'> => ({
  vesselId: draft.vesselId,
  vesselName: draft.vesselName,
  lastCargo: draft.lastCargo,
  ownerOption: draft.ownerOption,
  commission: draft.commission,
  commissionType: draft.commissionType,
  subjectDueTime: draft.subjectDueTime ?? '',
  expiredTime: draft.expiredTime ?? '',
  remarks: draft.remarks || null,
  ...(isTC ? hireOf(draft) : voyageOf(draft)),
})
