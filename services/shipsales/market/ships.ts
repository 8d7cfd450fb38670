import type { VesselLabel, VesselPhoto } from '@/shipsales/records'
import { countryOf } from '../../records/countries'
import { photoOf } from './photos'
import data from './ships.json'

// Ships for sale and what others have been sold for, in English and Chinese.

interface Design {
  type: string
  loa?: number
  breadth?: number
  depth?: number
  draft?: number
  gt1?: number
  nt?: number
  speed?: number
  [particular: string]: unknown
}

/** With what sister ships share. */
export interface Ship extends Design {
  imo: string
  name: string
  flag: string
  builtYear: number
  builtCountry: string
  dwt?: number
  minPrice: number
  maxPrice: number
  linePrice?: number
  valuation?: [number, number]
  deliveryStart: number
  deliveryEnd: number
  deliveryArea: string
  deliveryAreaZh: string
  /** The waters, where her port is not known. */
  liesIn?: string
  /** Code of her classification society. */
  vesselClass?: string
  /** The same in the words of her owner. */
  classedBy?: string
  class_notation?: string
  /** Days until each survey was passed, and until it is due. */
  surveys?: Record<string, [passed: number, due: number] | undefined>
  /** Code of the band, where her deadweight is not known. */
  capacity?: string
  demolition: boolean
  vesselLabels: string[]
  photos: string[]
  remarks: string
  remarksZh: string
}

interface ShipType {
  name: string
  nameZh: string
  /** As the filters name it. */
  vesselType: string
  shipType: string
  shipSubType: string
}

interface PastSale {
  name: string
  design?: string
  type?: string
  dwt?: number
  builtYear: number
  builtCountry: string
  price: number
  daysAgo: number
  buyer: string
  note?: string
}

const designs = data.designs as unknown as Record<string, Design | undefined>
const types = data.types as Record<string, ShipType | undefined>

const whole = <One extends { design?: string }>({ design = '', ...one }: One) => ({
  ...designs[design],
  ...one,
})

export const ships = (data.forSale as unknown as { design?: string }[]).map(
  (ship) => whole(ship) as unknown as Ship,
)
export const pastSales = (data.pastSales as PastSale[]).map((sale) => ({
  ...whole(sale),
  type: types[designs[sale.design ?? '']?.type ?? sale.type ?? ''],
}))

export const shipTypes = Object.values(data.types) as ShipType[]
/** Its code, by its name in either language. */
export const typeNamed = (name = '') =>
  Object.entries(types).find(([, type]) => type?.name === name || type?.nameZh === name)?.[0]
export const typeOf = ({ type }: Pick<Ship, 'type'>) => types[type]

export const photoLabels = data.photoLabels
export const classes = data.classes as Record<string, { name: string; nameZh: string } | undefined>
export const certificates: { certificate: string; certificateZh: string; only?: string[] }[] =
  data.certificates

export const buyers = data.buyers as Record<string, { name: string; nameZh: string } | undefined>

export const photosOf = (ship: Ship): Required<VesselPhoto>[] =>
  ship.photos.map((labelKey, index) => ({
    labelKey,
    imagePath: photoOf(ship.imo, typeOf(ship)?.vesselType, labelKey, index),
  }))

const labels = data.labels as Record<string, { display: string; displayZh: string } | undefined>

export const labelsOf = ({ vesselLabels }: Ship, isChinese: boolean): VesselLabel[] =>
  vesselLabels.flatMap((labelKey) => {
    const label = labels[labelKey]
    return label ? { display: isChinese ? label.displayZh : label.display } : []
  })

/** "Capesize · 180,000 DWT · built 2012, South Korea". */
export const titleOf = (ship: Ship, isChinese: boolean) => titleFor(typeOf(ship), ship, isChinese)

/** One of which only her owner knows the type goes by her name. */
export function titleFor(
  type: ShipType | undefined,
  { name: ownName, dwt, builtYear, builtCountry }: Pick<Ship, 'name' | 'dwt' | 'builtYear' | 'builtCountry'>,
  isChinese: boolean,
) {
  if (!builtYear) return ownName
  const { name = ownName, nameZh = name } = type ?? {}
  // The names of some types say it already.
  const size = dwt && !name.includes('DWT') ? `${dwt.toLocaleString('en')} DWT` : ''
  const country = countryOf(builtCountry)
  return isChinese
    ? [nameZh, size, `${builtYear}年${country?.nameZh ?? ''}建造`].filter(Boolean).join(' · ')
    : [name, size, `built ${builtYear}, ${country?.name ?? ''}`].filter(Boolean).join(' · ')
}

type Bands = readonly (readonly [highest: number, code: string])[]
const CAPACITIES: Bands = [
  [9999, '1'],
  [30_000, '2'],
  [60_000, '3'],
  [80_000, '6'],
  [100_000, '7'],
  [Infinity, '5'],
]
const AGES: Bands = [
  [5, '1'],
  [10, '2'],
  [15, '3'],
  [Infinity, '6'],
]
const within = (bands: Bands, figure: number) => bands.find(([highest]) => figure <= highest)?.[1]

/** Under which capacity and which age buyers find it. */
export const bandOf = (dwt = 0) => within(CAPACITIES, dwt)
export const capacityOfShip = ({ dwt, capacity }: Ship) => (dwt ? bandOf(dwt) : capacity)
export const ageOf = (builtYear: number) => within(AGES, new Date().getFullYear() - builtYear)
