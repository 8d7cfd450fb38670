import { DISPLAY_TIME_V1, format, longFormatUTC } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { getVesselTypeNameByCode } from '@/common/VesselTypes'
import { translate } from '@/i18n/translate'
import { type DetailRow, phoneRow } from '@/kit/record/InfoRows'
import type { CargoEnquiry, CargoTerms, CharterDeal, CharterOffer, Poster } from '../records'
import {
  getCapacity,
  getCargoQuantity,
  getCargoQuantityRate,
  getCargoQuantityRateType,
  getCommission,
  getDailyHire,
  getDeliveryLaycan,
  getDemurrage,
  getDuration,
  getFreight,
  getLayTimeType,
  getLoadDischargeRate,
  getLoadLayTime,
  getSubjectDueTime,
  getUndisClosedStr,
  getVolume,
  isHidden,
  wasAccepted,
} from './terms'
import { ageRange, getNewDurationUnit, layTimeUnit } from './units'

const row = (key: string, rightText?: string): DetailRow => ({ leftText: translate(key), rightText })

/** Of a cargo or of an offer for it. */
export type Laycan = Parameters<typeof wasAccepted>[0] &
  Pick<Partial<CharterOffer>, 'laycanFrom' | 'laycanTo' | 'offerLaycanFrom' | 'offerLaycanTo' | 'cargoStatus'>

export const isTimeCharter = ({ charteringType }: Pick<CargoTerms, 'charteringType'>) =>
  charteringType === 'TC'

/** The one that is asked for, until an offer with another one is accepted. */
export function laycanOf(deal: Laycan) {
  const { offerStatus = deal.cargoStatus, preStatus, offerLaycanFrom, offerLaycanTo } = deal
  const isAgreed = offerLaycanFrom && wasAccepted({ offerStatus, preStatus })
  const [from, to] = isAgreed ? [offerLaycanFrom, offerLaycanTo] : [deal.laycanFrom, deal.laycanTo]
  return from || to ? `${format(from)} - ${format(to)}` : EMPTY_PLACEHOLDER
}

/** What is asked for: the same wherever an enquiry stands above a deal. */
export const enquiryRows = (enquiry: CargoTerms & Laycan & Parameters<typeof isHidden>[0]): DetailRow[] => {
  const isTC = isTimeCharter(enquiry)
  return [
    row(isTC ? 'CH_deliveryLaycan_tc' : 'CH_Laycan', laycanOf(enquiry)),
    row('lang_Vessel_Type', getVesselTypeNameByCode(enquiry.vesselType)),
    row('CH_volume', getVolume(enquiry)),
    row('CH_detail_capacity', getCapacity(enquiry)),
    ...(isTC ? [row('CH_duration', getUndisClosedStr(isHidden(enquiry), getDuration(enquiry)))] : []),
  ]
}

/** The same with its number and its day, as far as they are known: by them it is found again. */
export function numberedRows(enquiry: CargoEnquiry): DetailRow[] {
  const { enquiryNo, enquiryDate } = enquiry
  const [laycan, ...more] = enquiryRows(enquiry)
  return [
    ...(laycan ? [laycan] : []),
    ...(enquiryNo ? [row('CH_Enquiry_id', enquiryNo)] : []),
    ...(enquiryDate ? [row('CH_enquiryDate', format(enquiryDate, DISPLAY_TIME_V1))] : []),
    ...more,
  ]
}

/** Whoever stays without a name keeps back all of it. Not every answer names the company. */
export function contactRows(poster: Poster & Parameters<typeof isHidden>[0]): DetailRow[] {
  const hides = isHidden(poster)
  const said = (value?: string) => getUndisClosedStr(hides, value)
  const phone = translate('company_profile_contact_number')
  return [
    row('lang_Email', said(poster.email)),
    hides
      ? { leftText: phone, rightText: said() }
      : { ...phoneRow(phone, poster.contactNumber, poster.contactNoCountry), code: poster.countryCode },
    row('common_contact_person', said(poster.contactPerson)),
    ...(hides || poster.companyName ? [row('lang_CompanyName', said(poster.companyName))] : []),
  ]
}

const withNote = (value: string, note?: string) => (note ? `${value} (${note})` : value)
const timeOf = (time?: number | '') => (time ? longFormatUTC(time) : EMPTY_PLACEHOLDER)

/** By how much the quantity may differ, and who decides it. */
function toleranceOf(offer: CharterOffer) {
  const rate = getCargoQuantityRate(offer)
  return rate && [rate, getCargoQuantityRateType(offer)].filter(Boolean).join(' ')
}

/** How old the vessel is. */
export const yearsOf = ({ vesselYears, vesselAge }: CharterOffer) =>
  vesselYears ? `${vesselYears} ${getNewDurationUnit(vesselYears, 'Years')}` : ageRange(vesselAge)

/** What is known of the vessel that is offered. Who offers it for a hire also reads what the charterer is not told. */
export function vesselRows(offer: CharterDeal) {
  const { vesselCapacity: capacity, vesselCapacityUnit: capacityUnit, vesselCountryBuilt, eta } = offer
  const particulars = [
    row('CH_detail_capacity', capacity && getCapacity({ capacity, capacityUnit })),
    row('CH_countryBuilt', vesselCountryBuilt),
    row('CH_tc_age', yearsOf(offer)),
  ]
  const arrival = row('CH_ETA', eta ? format(eta) : undefined)
  const isKnown = ({ rightText }: DetailRow) => rightText
  if (!offer.isOrder) return [...particulars, arrival].filter(isKnown)
  return [...(isTimeCharter(offer) ? particulars : particulars.filter(isKnown)), arrival]
}

/** All that an owner has offered. */
export const offerRows = (offer: CharterOffer): DetailRow[] => [
  row('lang_VesselName', offer.vesselName),
  ...(isTimeCharter(offer)
    ? [
        row('CH_delivery_laycan_new', getDeliveryLaycan(offer)),
        { ...row('CH_deliveryPort', offer.tcPort?.portName), code: offer.tcPort?.countryCode2d },
        row('CH_re_delivery_port', offer.redeliveryPortRegion),
        { ...row('CH_dailyHire', getDailyHire(offer)), rightTextStyle: { fontWeight: '600' as const } },
      ]
    : [
        row('CH_Laycan', laycanOf({ laycanFrom: offer.offerLaycanFrom, laycanTo: offer.offerLaycanTo })),
        row('CH_cargo_quantity', withNote(getCargoQuantity(offer), toleranceOf(offer))),
        ...(offer.layTime ? [row('CH_Laytime', `${offer.layTime} ${layTimeUnit('Hours')}`)] : []),
        row('CH_port_laytime', withNote(getLoadLayTime(offer), getLayTimeType(offer))),
        row('CH_load_discharge_rate', getLoadDischargeRate(offer)),
        { ...row('CH_freight', getFreight(offer)), rightTextStyle: { fontWeight: '600' as const } },
        row('CH_rfq_send_offer_demurrage', getDemurrage(offer)),
      ]),
  row('CH_last_cargo', offer.lastCargo),
  row('CH_commission', getCommission(offer)),
  { leftText: `${translate('CH_subject_due')} (GMT)`, rightText: getSubjectDueTime(offer) },
  { leftText: `${translate('CH_expireOn')} (GMT)`, rightText: timeOf(offer.expiredTime) },
  row('lang_remarks', offer.offerRemarks),
]
