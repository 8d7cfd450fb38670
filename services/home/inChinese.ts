/*
 * Swaps English values of a row for Chinese ones through one map, built at load from ship types,
 * countries and ports. The copy is shallow, so `localised` in lists.ts calls it again for a row's
 * `details`.
 */
import { countries } from '../records/countries'
import { ports } from '../records/ports'

const SHIP_TYPES = {
  'Bulk Carrier': '散货船',
  VLCC: '超大型油轮',
  'Crude Oil Tanker': '原油轮',
  'Product Tanker': '成品油轮',
  'Oil Tanker': '油轮',
  'Oil / Chemical Tanker': '油化两用船',
  'Chemical Tanker': '化学品船',
  LNG: '液化天然气船',
  VLGC: '超大型液化气船',
  'LPG - Fully Pressurized': '全压式液化气船',
  'LPG - Fully Refrigerated': '全冷式液化气船',
  'LPG - Ethylene Gas Carrier': '乙烯船',
  Container: '集装箱船',
  'General Cargo': '杂货船',
  'Heavy - Lift': '重吊船',
  'Multi - Purpose': '多用途船',
  'PCC(Pure Car Carrier)': '汽车运输船',
  Reefer: '冷藏船',
  Livestock: '牲畜运输船',
  'Platform Supply Vessel(PSV)': '平台供应船',
  AHTS: '三用工作船',
  Tug: '拖轮',
  'Crew Boat': '交通船',
  Cruise: '邮轮',
  Ferry: '渡轮',
  Yacht: '游艇',
  Research: '科考船',
}

/**
 * A later entry with the same key wins: a port that shares its name with a country gives its own
 * Chinese name to both.
 */
const names = new Map([
  ...Object.entries(SHIP_TYPES),
  ...[...countries, ...ports].flatMap(({ name, nameZh }): [string, string][] =>
    nameZh ? [[name, nameZh]] : [],
  ),
])

/**
 * Only under these keys is a value looked up. One that the map lacks passes unchanged.
 */
const NAMED = [
  'openPort',
  'potentialLoadingPort',
  'potentialDischargingPort',
  'shipType',
  'vesselType',
  'builtCountry',
  'countryName',
]

/** Ports, countries and types of ships by their Chinese names, where they have one. */
export const inChinese = <Row extends object>(row: Row) =>
  Object.fromEntries(
    Object.entries(row).map(([field, value]) => [
      field,
      (NAMED.includes(field) && names.get(value)) || value,
    ]),
  ) as Row
