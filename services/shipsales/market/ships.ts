import type { VesselLabel, VesselPhoto } from '@/shipsales/records'
import { sceneOf } from '../../pictures'
import { countryOf } from '../../records/countries'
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

export const typeOf = ({ type }: Pick<Ship, 'type'>) => types[type]

export const photoLabels = data.photoLabels

export const photosOf = ({ name, photos }: Ship): VesselPhoto[] =>
  photos.map((labelKey, index) => {
    const label = photoLabels.find((one) => one.labelKey === labelKey)?.display ?? ''
    return { labelKey, imagePath: sceneOf(`${name}, ${label} ${index + 1}`, 750, 500) }
  })

const labels = data.labels as Record<string, { display: string; displayZh: string } | undefined>

export const labelsOf = ({ vesselLabels }: Ship, isChinese: boolean): VesselLabel[] =>
  vesselLabels.flatMap((labelKey) => {
    const label = labels[labelKey]
    return label ? { labelKey, display: isChinese ? label.displayZh : label.display } : []
  })

/** "Capesize, built 2012 in South Korea". */
export const titleOf = ({ type, dwt, builtYear, builtCountry }: Ship, isChinese: boolean) => {
  const { name = '', nameZh = name } = types[type] ?? {}
  const size = dwt ? `${dwt.toLocaleString('en')} DWT` : ''
  const country = countryOf(builtCountry)
  return isChinese
    ? [nameZh, size, `${builtYear}年${country?.nameZh ?? ''}建造`].filter(Boolean).join(' · ')
    : [name, size, `built ${builtYear}, ${country?.name ?? ''}`].filter(Boolean).join(' · ')
}

const DWT_BANDS: [string, number, number][] = [
  ['1', 0, 9999],
  ['2', 10_000, 30_000],
  ['3', 30_001, 60_000],
  ['6', 60_001, 80_000],
  ['7', 80_001, 100_000],
  ['5', 100_001, Number.POSITIVE_INFINITY],
]
/** Under which capacity the filters find it. */
export const bandOf = (dwt = 0) => DWT_BANDS.find(([, from, to]) => dwt >= from && dwt <= to)?.[0]

const AGE_BANDS: [string, number][] = [
  ['1', 5],
  ['2', 10],
  ['3', 15],
  ['6', Number.POSITIVE_INFINITY],
]
export const ageOf = (builtYear: number) =>
  AGE_BANDS.find(([, upTo]) => new Date().getFullYear() - builtYear <= upTo)?.[0]
