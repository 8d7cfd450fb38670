import { getVesselTypeNameByCode, VesselType } from '@/common/VesselTypes'
import { isChinese } from '@/core/language/language'
import type { CargoTerms } from '../records'
import type { Unit } from './units'

const ANY = ['Any', '不限'] as const
const GAS = [ANY, ['LNG', '液化天然气船'], ['LPG', '液化石油气船']] as const

/** Of each sector, in English, as they travel, and in Chinese. */
const SHIP_TYPES: Record<string, readonly (readonly [string, string])[] | undefined> = {
  [VesselType.DRY_BULK]: [
    ANY,
    ['General Cargo Ship', '杂货船'],
    ['Bulk Carrier', '散装船'],
    ['Wood Chips Carrier', '木屑运输船'],
    ['Heavy Load Carrier', '重载船'],
  ],
  [VesselType.TANKER]: [
    ANY,
    ['Crude Oil Tanker', '原油船'],
    ['Products Tanker', '成品油船'],
    ['Asphalt/Bitumen', '沥青船'],
  ],
  [VesselType.CHEMICAL]: [ANY, ['IMO1', 'IMO1'], ['IMO2', 'IMO2'], ['IMO3', 'IMO3']],
  [VesselType.GAS]: GAS,
  [VesselType.LNG]: GAS,
  [VesselType.CONTAINER]: [ANY, ['Ocean Going', '海运'], ['Inland', '内河']],
  [VesselType.YACHT]: [ANY, ['Motor', '动力'], ['Sailing', '非动力']],
}

export const getShipTypesByVesselType = (sector = ''): Unit[] =>
  (SHIP_TYPES[sector] ?? []).map(([value, zh]) => ({ value, label: isChinese() ? zh : value }))

/** What a vessel for hire goes by: its type, or its sector where any type will do. */
export const wantedShip = ({ shipType = ANY[0], vesselType }: Pick<CargoTerms, 'shipType' | 'vesselType'>) =>
  shipType === ANY[0] ? getVesselTypeNameByCode(vesselType) : getShipType(shipType)

/** As it is shown: whatever has no Chinese name stays as it is. */
export function getShipType(code = '') {
  if (!isChinese()) return code
  const known = Object.values(SHIP_TYPES)
    .flatMap((types) => types ?? [])
    .find(([value]) => value === code)
  return known?.[1] ?? code
}
