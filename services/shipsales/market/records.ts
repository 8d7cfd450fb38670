import type { EnquiryStatus } from '@/shipsales/enquiries/records'
import type { PostingForm, PostingState, SentEnquiry, VesselPhoto } from '@/shipsales/records'
import type { VesselFile } from '@/shipsales/vessel/records'
import { type Deal, findDeal, type Party } from '../../market/deals'
import { countryOf } from '../../records/countries'
import { vessels } from '../../records/vessels'
import { photosOf, type Ship, ships } from './ships'

/** A vessel that somebody sells. The buyers' listing is the same record. */
export interface Posted extends Partial<PostingForm> {
  imo: string
  /** Since it was sold. */
  soldPrice?: number
  views: number
  /** Where its seller has written more of her: in which record, and what. */
  saleId?: string
  written?: Partial<Ship>
  papers?: VesselFile[]
}

export interface Wanted extends SentEnquiry {
  /** The vessel that the desk has found for it. */
  matchedId?: string
}

export type Posting = Deal<Posted>
export type Enquiry = Deal<Wanted>

const STATES: Record<string, PostingState | undefined> = {
  P: 'pending',
  O: 'onsale',
  Z: 'sold',
  C: 'withdrawn',
}
export const stateOf = ({ status }: Posting): PostingState => STATES[status] ?? 'pending'

/** 0 new, 1 processing, 2 under negotiation, 3 completed. */
const ORDER_STATUS: Record<string, EnquiryStatus | undefined> = { O: 0, D: 1, Q: 2, Z: 3 }
export const orderStatusOf = ({ status }: Enquiry) => ORDER_STATUS[status] ?? 0

export function findPosting(id?: string) {
  const posting = findDeal<Posted>(id)
  return posting?.kind === 'shipsales.posting' ? posting : undefined
}

/** The vessel that it is about, or that the desk has found for it. One that was found, and has gone since, leaves it open. */
export function postingFor({ status, details: { vesselFormId, matchedId } }: Enquiry) {
  const posting = findPosting(vesselFormId ?? matchedId)
  const isOpenAgain = !vesselFormId && status === 'D' && posting?.status !== 'O'
  return isOpenAgain ? undefined : posting
}

/** By the id of a user, or of a guest's phone. */
export const isParty = (party: Party | undefined, id: string) =>
  id !== '' && (party?.userId ?? party?.deviceId) === id

const given = (record: object = {}) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value || value === false))

/** The seller names a vessel by its number alone: the rest is known of her, or not. One that is still to be built is described. */
export function shipOf({ details }: Posting): Ship {
  const { imo, minPrice, maxPrice, builtCountry = '', written, ...form } = details
  const known = ships.find((ship) => ship.imo === imo)
  const vessel = vessels.find((one) => one.imo === imo)
  const lowest = Number(minPrice) || Number(maxPrice) || 0
  // What her seller has ticked is a label to buyers.
  const ticked = [form.newBuildingFlag && 'resale', written?.demolition && 'demolition']
  const labels = [...(known?.vesselLabels ?? []), ...ticked.flatMap((label) => label || [])]
  const own = {
    // One price is enough.
    minPrice: lowest,
    maxPrice: Number(maxPrice) || lowest,
    // She was reduced to that price, and to no other.
    linePrice: lowest === known?.minPrice ? known.linePrice : undefined,
    capacity: form.dwt,
    vesselLabels: [...new Set(labels)],
    ...given({ builtCountry: countryOf(builtCountry)?.iso ?? builtCountry }),
    ...given(written),
  }
  // What another seller has said of her goes with the price.
  const { remarks = '' } = form
  const said = remarks === known?.remarks ? {} : { remarks, remarksZh: remarks }
  if (known) return { ...known, ...said, ...own }
  return {
    imo,
    name: vessel?.name_of_ship ?? form.name ?? `IMO ${imo}`,
    type: '',
    flag: vessel?.country_code ?? '',
    builtYear: Number(vessel?.year) || 0,
    builtCountry: '',
    dwt: vessel?.deadweight,
    loa: vessel?.length,
    vesselType: form.vesselType ?? vessel?.sector,
    engineModel: form.engineModel,
    extraCapacityUnit: form.extraCapacityUnit,
    [form.extraCapacityUnit === 'TEU' ? 'teu' : 'extraCapacity']: Number(form.extraCapacity) || undefined,
    deliveryStart: 0,
    deliveryEnd: 0,
    demolition: false,
    photos: [],
    deliveryArea: form.deliveryArea ?? '',
    deliveryAreaZh: form.deliveryArea ?? '',
    remarks: form.remarks ?? '',
    remarksZh: form.remarks ?? '',
    ...own,
  }
}

/** The files that her seller has sent. The samples have drawn ones. */
export function photosFor(posting: Posting): PostingForm['vesselImages'] {
  const { vesselImages = [] } = posting.details
  if (vesselImages.length > 0) return vesselImages
  return photosOf(shipOf(posting)).map(({ imagePath, labelKey }, index) => ({
    fileName: `${labelKey} ${index + 1}.svg`,
    fileType: 'image/svg+xml',
    filePath: imagePath,
    labelKey,
  }))
}

/** The same as buyers see them. */
export const picturesOf = (posting: Posting): VesselPhoto[] =>
  photosFor(posting).map(({ filePath, labelKey }) => ({ imagePath: filePath, labelKey }))

/** New buildings may come from several countries. */
export const buildersOf = (ship: Ship) => ship.builtCountry.split(',')
