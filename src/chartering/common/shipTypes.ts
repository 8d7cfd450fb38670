import { getVesselTypeNameByCode } from '@/common/VesselTypes'
import { isChinese } from '@/core/language/language'
import type { CargoTerms } from '../records'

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

export const getShipType = (code = '') => (isChinese() ? (CHINESE[code] ?? code) : code)

/** What a vessel for hire goes by: its type, or its sector where any type will do. Some lists leave that out. */
export const wantedShip = ({
  shipType = ANY,
  vesselType,
}: Partial<Pick<CargoTerms, 'shipType' | 'vesselType'>>) =>
  shipType === ANY && vesselType ? getVesselTypeNameByCode(vesselType) : getShipType(shipType)
