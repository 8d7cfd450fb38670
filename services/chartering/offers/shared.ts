import type { CargoTerms, DealDocument, PlaceOfCall } from '@/chartering/records'
import { filesOf } from '../../market/request/groups'
import type { Quotation, Request } from '../../market/request/terms'
import { DAY, readTime, writeTime } from '../../market/times'
import { newId } from '../../records/lists'
import { portNamed } from '../../records/portsIn'
import { isOffered } from '../deals/enquiries'
import type { Cargo, CargoDetails, Offer, OfferDetails } from '../records'
import { priceOf } from './prices'

// The form that all lines share asks for cargoes and offers in words of its own: both ways are here.

/** It knows two kinds of ships, each with sectors of its own. */
const SECTORS: Record<string, readonly string[] | undefined> = {
  DRY: ['DRY BULK', 'CONTAINER'],
  TANKER: ['TANKER', 'CHEMICAL', 'GAS', 'LNG'],
}

function sectorIn(kind: unknown, before = 'DRY BULK') {
  const sectors = SECTORS[String(kind)] ?? [before]
  return sectors.includes(before) ? before : (sectors[0] ?? before)
}

const textOf = (value: unknown) => (value === undefined || value === null ? undefined : String(value))

/** It takes ports as a text. */
function placeIn(value: unknown): PlaceOfCall | undefined {
  const portName = textOf(value)
  const port = portNamed(portName)
  return port ? { portId: port.id, portName: port.name, countryCode2d: port.countryCode } : { portName }
}

/** Days have no time there. Kept as the moment that is the same day for readers nearly everywhere. */
const dayIn = (value: unknown) => {
  const text = textOf(value)?.slice(0, 10)
  return (text && readTime(`${text}T10:30:00Z`)) || undefined
}

/** Of a cargo that is changed there, what was known `before` and is not asked for stays. */
export function cargoIn(form: Request, before?: CargoDetails): CargoDetails {
  const isTC = form.subCategory === 'CHCTC'
  const charter: Partial<CargoTerms> = isTC
    ? {
        shipType: textOf(form.vesselType),
        deliveryPort: placeIn(form.deliveryRegion),
        volumeFrom: textOf(form.vesselDwtFrom),
        volumeTo: textOf(form.vesselDwtTo),
        duration: textOf(form.duration),
        durationUnit: textOf(form.durationSuffix),
      }
    : {
        cargoName: textOf(form.cargoName),
        volume: textOf(form.quantity),
        volumeUnit: textOf(form.quantitySuffix),
        loadingPort: placeIn(form.loadingPort),
        dischargingPort: placeIn(form.dischargingPort),
      }
  return {
    ...charter,
    charteringType: isTC ? 'TC' : 'VC',
    vesselType: sectorIn(form.sector, before?.vesselType),
    laycanFrom: dayIn(form.laycan),
    laycanTo: dayIn(form.laycanEnd),
    validUntil: readTime(form.ovDateWithTz) || undefined,
    remark: textOf(form.remarks),
    cargoStatus: form.sentToPublic ? 'MARKET_ORDER' : 'PRIVATE_ORDER',
    anonymous: Boolean(form.hideOwner),
    businessType: before?.businessType ?? 'No-Comm',
    shared: form,
  }
}

const dayOf = (time?: number) => (time ? writeTime(time) : undefined)

export function asRequest({ details }: Cargo): Request {
  const { laycanFrom, laycanTo, volume, volumeFrom, volumeTo, validUntil, shipType } = details
  const isTC = details.charteringType === 'TC'
  return {
    category: 'CH',
    subCategory: isTC ? 'CHCTC' : 'CHCVC',
    cargoName: details.cargoName,
    quantity: volume,
    quantitySuffix: details.volumeUnit,
    loadingPort: details.loadingPort?.portName,
    dischargingPort: details.dischargingPort?.portName,
    ...(isTC && {
      vesselType: shipType || details.vesselType,
      vesselDwtFrom: volumeFrom,
      vesselDwtTo: volumeTo,
    }),
    duration: details.duration,
    durationSuffix: details.durationUnit,
    laycan: dayOf(laycanFrom),
    laycanEnd: dayOf(laycanTo),
    remarks: details.remark,
    ovDateWithTz: dayOf(validUntil ?? (laycanTo && laycanTo + DAY)),
    sentToPublic: details.cargoStatus === 'MARKET_ORDER',
    companyName: details.companyName,
    contactName: details.contactPerson,
    contactEmail: details.email,
    contactNo: details.contactNumber,
    ...details.shared,
    hideOwner: details.anonymous,
  }
}

/** Prices are typed there as a text: "14,250" is one that can be compared. */
const amountIn = (text = '') => (/^\d[\d,]*(\.\d+)?$/.test(text) ? text.replaceAll(',', '') : undefined)

const laytimeOf = ({ layTimeOption, loadLayTime, loadLayTimeUnit }: OfferDetails) =>
  layTimeOption || [loadLayTime, loadLayTimeUnit].filter(Boolean).join(' ')

/** An owner names the price in words there: what is no amount is a note to a daily hire. */
function priceIn(form: Quotation, isTC: boolean, before: OfferDetails): OfferDetails {
  const price = textOf(form.priceIndicationFreeText)
  const remarks = textOf(form.remarks) ?? ''
  if (price && price === priceOf(before)) return { remarks }
  const amount = amountIn(price)
  if (!isTC) return { freight: amount ?? price, freightType: amount ? 'PER_MT' : 'FORMULA', remarks }
  return {
    dailyHire: amount,
    dailyHireUnit: 'USD_DAY',
    remarks: [!amount && price, remarks].filter(Boolean).join('\n'),
  }
}

function laytimeIn(form: Quotation, before: OfferDetails): OfferDetails {
  const laytime = textOf(form.laytime)
  if (laytime === laytimeOf(before)) return {}
  return { layTimeOption: laytime, loadLayTime: undefined, dischargeLayTime: undefined }
}

const documentsIn = ({ attachment }: Quotation, { documents = [] }: OfferDetails): DealDocument[] =>
  filesOf(attachment).map(
    ({ name, path, type }) =>
      documents.find(({ documentUrl }) => documentUrl === path) ?? {
        id: newId(),
        documentName: name,
        documentUrl: path,
        fileType: type,
        deleted: 0,
      },
  )

/** What the shared form does not ask for stays as it was `before`. */
export function offerIn(
  form: Quotation,
  { charteringType }: CargoTerms,
  before: OfferDetails = {},
): OfferDetails {
  const isTC = charteringType === 'TC'
  return {
    ...before,
    vesselId: textOf(form.vesselId),
    vesselName: textOf(form.vesselName),
    ...priceIn(form, isTC, before),
    ...laytimeIn(form, before),
    demurrage: textOf(form.demurrage),
    ...(isTC
      ? { deliveryLaycan: dayIn(form.laycan) }
      : { laycanFrom: dayIn(form.laycan), laycanTo: dayIn(form.laycanEnd) }),
    expiredTime: readTime(form.ovDateWithTz) || '',
    documents: documentsIn(form, before),
    shared: form,
  }
}

export function asQuotation(offer: Offer): Quotation {
  if (!isOffered(offer)) return {}
  const { vesselId, vesselName, demurrage, deliveryLaycan, documents = [], ...terms } = offer.details
  const files = documents.filter(({ deleted }) => deleted !== 1)
  return {
    priceIndicationFreeText: priceOf(terms),
    demurrage,
    vesselId,
    vesselName,
    laytime: laytimeOf(terms),
    laycan: dayOf(terms.laycanFrom ?? deliveryLaycan),
    laycanEnd: dayOf(terms.laycanTo ?? deliveryLaycan),
    remarks: terms.remarks ?? undefined,
    ovDateWithTz: terms.expiredTime ? writeTime(terms.expiredTime) : undefined,
    attachment: files.map(({ documentName: fileName, documentUrl: url, fileType: type }) => ({
      fileName,
      url,
      type,
    })),
    ...terms.shared,
  }
}

/** On the pages that all lines share, with what only the owner's own form asks for: nobody accepts what is not there. */
export const asShown = (offer: Offer): Quotation =>
  // An invitation has no terms yet.
  isOffered(offer) ? { ...asQuotation(offer), more: offer.details } : {}
