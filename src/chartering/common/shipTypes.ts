import { getVesselTypeNameByCode, VesselType } from '@/common/VesselTypes'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import type { CargoTerms } from '../records'
import type { Unit } from './units'

const ANY = 'Any'

/** They travel in English. Those that are not here have the same name in Chinese. */
const CHINESE: Record<string, string | undefined> = {
  [ANY]: '不限',
  'General Cargo Ship': '杂货船',
  'Bulk Carrier': '散装船',
  'Wood Chips Carrier': '木屑运输船',
  'Heavy Load Carrier': '重载船',
  'Crude Oil Tanker': '原油船',
  'Products Tanker': '成品油船',
  'Asphalt/Bitumen': '沥青船',
  LNG: '液化天然气船',
  LPG: '液化石油气船',
  'Ocean Going': '海运',
  Inland: '内河',
  Motor: '动力',
  Sailing: '非动力',
}

const inEnglish = (...types: string[]): readonly Unit[] =>
  [ANY, ...types].map((type) => ({ value: type, label: type }))
const inChinese = (types: readonly Unit[]) =>
  types.map(({ value }): Unit => ({ value, label: CHINESE[value] ?? value }))

export const DRY_BULK_EN = inEnglish(
  'General Cargo Ship',
  'Bulk Carrier',
  'Wood Chips Carrier',
  'Heavy Load Carrier',
)
export const TANKER_EN = inEnglish('Crude Oil Tanker', 'Products Tanker', 'Asphalt/Bitumen')
export const CHEMICAL_EN = inEnglish('IMO1', 'IMO2', 'IMO3')
export const GAS_EN = inEnglish('LNG', 'LPG')
export const CONTAINER_EN = inEnglish('Ocean Going', 'Inland')
export const YACHT_EN = inEnglish('Motor', 'Sailing')

export const SHIP_TYPES_EN = [DRY_BULK_EN, TANKER_EN, CHEMICAL_EN, GAS_EN, CONTAINER_EN, YACHT_EN]
export const SHIP_TYPES_ZH = SHIP_TYPES_EN.map(inChinese)
export const SHIP_TYPE_ARR_ZH = SHIP_TYPES_ZH.flat()

const SECTORS: Record<string, readonly Unit[] | undefined> = {
  [VesselType.DRY_BULK]: DRY_BULK_EN,
  [VesselType.TANKER]: TANKER_EN,
  [VesselType.CHEMICAL]: CHEMICAL_EN,
  [VesselType.GAS]: GAS_EN,
  [VesselType.LNG]: GAS_EN,
  [VesselType.CONTAINER]: CONTAINER_EN,
  [VesselType.YACHT]: YACHT_EN,
}

/** "Any" comes first. */
export function getShipTypesByVesselType(sector = '') {
  const types = SECTORS[sector] ?? []
  return isChinese() ? inChinese(types) : types
}

export const isAnyShip = (type?: string) => !type || type === ANY

export function getShipType(code = '') {
  if (code === ANY) return translate('CH_co_any')
  return isChinese() ? (CHINESE[code] ?? code) : code
}

/** What a vessel for hire goes by: its type, or its sector where any type will do. Some lists leave that out. */
export const wantedShip = ({
  shipType = ANY,
  vesselType,
}: Partial<Pick<CargoTerms, 'shipType' | 'vesselType'>>) =>
  shipType === ANY && vesselType ? getVesselTypeNameByCode(vesselType) : getShipType(shipType)
