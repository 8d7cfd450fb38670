import type { CargoTerms, PlaceOfCall } from '@/chartering/records'
import type { Quotation, Request } from '../../market/request/terms'
import { DAY, readTime, writeTime } from '../../market/times'
import { portNamed } from '../../records/portsIn'
import { isOffered } from '../deals/enquiries'
import type { Cargo, CargoDetails, Offer, OfferDetails } from '../records'
import { priceOf } from './prices'

// The form that all lines share asks for cargoes and offers in words of its own: both ways are here.

const SECTORS: Record<string, string | undefined> = { DRY: 'DRY BULK', TANKER: 'TANKER' }

const textOf = (value: unknown) => (value === undefined || value === null ? undefined : String(value))

/** It takes ports as a text. */
function placeIn(value: unknown): PlaceOfCall | undefined {
  const portName = textOf(value)
  const port = portNamed(portName)
  return port ? { portId: port.id, portName: port.name, countryCode2d: port.countryCode } : { portName }
}

export function cargoIn(form: Request): CargoDetails {
  const isTC = form.subCategory === 'CHCTC'
  const charter: Partial<CargoTerms> = isTC
    ? {
        ...{ shipType: textOf(form.vesselType), deliveryPort: placeIn(form.deliveryRegion) },
        ...{ volumeFrom: textOf(form.vesselDwtFrom), volumeTo: textOf(form.vesselDwtTo) },
        ...{ duration: textOf(form.duration), durationUnit: textOf(form.durationSuffix) },
      }
    : {
        ...{ cargoName: textOf(form.cargoName), volume: textOf(form.quantity) },
        volumeUnit: textOf(form.quantitySuffix),
        ...{ loadingPort: placeIn(form.loadingPort), dischargingPort: placeIn(form.dischargingPort) },
      }
  return {
    ...charter,
    charteringType: isTC ? 'TC' : 'VC',
    vesselType: SECTORS[String(form.sector)] ?? 'DRY BULK',
    laycanFrom: readTime(textOf(form.laycan)) || undefined,
    laycanTo: readTime(textOf(form.laycanEnd)) || undefined,
    validUntil: readTime(form.ovDateWithTz) || undefined,
    remark: textOf(form.remarks),
    cargoStatus: form.sentToPublic ? 'MARKET_ORDER' : 'PRIVATE_ORDER',
    anonymous: Boolean(form.hideOwner),
    businessType: 'No-Comm',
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
    ...{ cargoName: details.cargoName, quantity: volume, quantitySuffix: details.volumeUnit },
    ...{ loadingPort: details.loadingPort?.portName, dischargingPort: details.dischargingPort?.portName },
    ...(isTC && {
      vesselType: shipType || details.vesselType,
      vesselDwtFrom: volumeFrom,
      vesselDwtTo: volumeTo,
    }),
    ...{ duration: details.duration, durationSuffix: details.durationUnit },
    ...{ laycan: dayOf(laycanFrom), laycanEnd: dayOf(laycanTo), remarks: details.remark },
    ovDateWithTz: dayOf(validUntil ?? (laycanTo && laycanTo + DAY)),
    sentToPublic: details.cargoStatus === 'MARKET_ORDER',
    ...{ companyName: details.companyName, contactName: details.contactPerson },
    ...{ contactEmail: details.email, contactNo: details.contactNumber },
    ...details.shared,
    hideOwner: details.anonymous,
  }
}

const isAmount = (text = '') => /^\d[\d,]*(\.\d+)?$/.test(text)

/** An owner names the price in words there: what is no amount is a note to a daily hire. */
export function offerIn(form: Quotation, { charteringType }: CargoTerms): OfferDetails {
  const price = textOf(form.priceIndicationFreeText)
  const isTC = charteringType === 'TC'
  const isHire = isTC && isAmount(price)
  return {
    ...{ vesselId: textOf(form.vesselId), vesselName: textOf(form.vesselName) },
    ...(isTC
      ? { dailyHire: isHire ? price : undefined, dailyHireUnit: 'USD_DAY' }
      : { freight: price, freightType: isAmount(price) ? 'PER_MT' : 'FORMULA' }),
    ...{ demurrage: textOf(form.demurrage), layTimeOption: textOf(form.laytime) },
    laycanFrom: readTime(textOf(form.laycan)) || undefined,
    laycanTo: readTime(textOf(form.laycanEnd)) || undefined,
    remarks: [isTC && !isHire && price, form.remarks].filter(Boolean).join('\n'),
    expiredTime: readTime(form.ovDateWithTz) || '',
    documents: [],
    shared: form,
  }
}

export function asQuotation(offer: Offer): Quotation {
  if (!isOffered(offer)) return {}
  const { vesselId, vesselName, demurrage, layTimeOption, loadLayTime, loadLayTimeUnit, ...terms } =
    offer.details
  return {
    priceIndicationFreeText: priceOf(terms),
    ...{ demurrage, vesselId, vesselName },
    laytime: layTimeOption || [loadLayTime, loadLayTimeUnit].filter(Boolean).join(' '),
    ...{ laycan: dayOf(terms.laycanFrom), laycanEnd: dayOf(terms.laycanTo) },
    remarks: terms.remarks ?? undefined,
    ovDateWithTz: terms.expiredTime ? writeTime(terms.expiredTime) : undefined,
    ...terms.shared,
  }
}
