import { find2dCountryCode, find2dCountryCodeFromName } from '@/components/select/countries'
import type { OwnEntry, OwnFile, OwnStatus, PurchaseForm, SaleForm } from '@/shipsales/own/records'
import type { Deal } from '../../market/deals'
import type { Posted } from '../market/records'
import { typeNamed } from '../market/ships'

// What a user has written of a vessel to sell or to buy, in the words of the general request.

export interface Change {
  label: string
  from?: unknown
  to?: unknown
}

export interface Kept {
  category: string
  subCategory: string
  /** What each change of the record was about, the oldest first. */
  changes?: Change[][]
  /** What the desk has written. */
  letters?: OwnEntry[]
  /** The desk is at it. */
  wip?: boolean
}

interface StoredFile {
  fileName?: string
  name?: string
  url?: string
}

export interface Sale extends SaleForm, Kept {
  imo?: string
  vesselImages?: StoredFile[]
  vesselAttachment?: StoredFile[]
  /** What buyers find. */
  listingId?: string
  soldPrice?: number
  soldTo?: string
}

export interface Wish extends PurchaseForm, Kept {}

const STATUS: Record<string, OwnStatus | undefined> = { O: 0, D: 1, Q: 2, Z: 3, C: 4 }
export const ownStatusOf = (status: string): OwnStatus => STATUS[status] ?? 0

export const filesOf = (files: StoredFile[] = []): OwnFile[] =>
  files.map(({ fileName, name = fileName, url = '' }) => ({ name: name ?? url, url }))

/** The market sorts by types of its own. */
const SECTORS: Record<string, string | undefined> = { OSV: 'OFFSHORE', OTHERS: '' }

const number = (figure?: string | number) => Number(figure) || undefined
/** "31,256/18,000": the form has one field for several. */
const numbersIn = (figures = '') => figures.split('/').map((figure) => number(figure.replaceAll(',', '')))

/** The same vessel as buyers find her among the others. */
export function listingFor({ id, details }: Deal<Sale>): Posted {
  const { name, minPrice, maxPrice, vesselType, vesselSubType, flag } = details
  const builtCountry = find2dCountryCode(details.builtCountry)
  const [gt1, nt] = numbersIn(details.grt)
  const [loa, breadth] = numbersIn(details.loa)
  return {
    saleId: id,
    imo: details.imo ?? '',
    name,
    newBuildingFlag: 0,
    exepectedCurrency: 'USD',
    views: 0,
    minPrice: String(minPrice || ''),
    maxPrice: String(maxPrice || ''),
    builtCountry,
    vesselImages: filesOf(details.vesselImages).map((file) => ({
      fileName: file.name,
      fileType: 'image',
      filePath: file.url,
      labelKey: '',
    })),
    papers: filesOf(details.vesselAttachment).map((file) => ({
      ...file,
      file_type: file.name.split('.').at(-1) ?? '',
    })),
    written: {
      name,
      builtCountry,
      flag: find2dCountryCodeFromName(flag),
      demolition: Boolean(details.demolition),
      type: typeNamed(vesselSubType) ?? '',
      vesselType: SECTORS[vesselType] ?? vesselType,
      dwt: number(details.dwt),
      builtYear: number(details.builtYear) ?? 0,
      ldt: number(details.ldt),
      speed: number(details.speed),
      draft: number(details.draft),
      gt1,
      nt,
      loa,
      breadth,
      engineModel: details.engineType,
      power: details.power && String(details.power),
      classedBy: details.class,
      liesIn: details.geographicLocation,
    },
  }
}
