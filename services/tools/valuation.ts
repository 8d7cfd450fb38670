import { type Vessel, vessels } from '../records/vessels'

/** Of a new vessel: US dollars for each, and for each tonne of deadweight. */
const VALUES: Record<string, [base: number, perTonne: number]> = {
  'DRY BULK': [14_000_000, 290],
  TANKER: [24_000_000, 330],
  CHEMICAL: [18_000_000, 1_150],
  GAS: [38_000_000, 1_300],
  CONTAINER: [12_000_000, 820],
  'GENERAL CARGO': [5_000_000, 900],
}
const OTHERS: [number, number] = [6_000_000, 1_000]

const LIFE = 26

interface Particulars {
  sector: string
  dwt: number
  yearBuild: number
  iceClass?: boolean
}

/** From what a buyer would offer to what a seller would ask; never less than the steel. */
export function valueRange({ sector, dwt, yearBuild, iceClass }: Particulars) {
  const [base, perTonne] = VALUES[sector] ?? OTHERS
  const age = Math.max(0, new Date().getFullYear() - yearBuild)
  const left = Math.max(0.06, 1 - age / LIFE)
  const value = (base + perTonne * dwt) * left ** 1.2 * (iceClass ? 1.08 : 1)
  const rounded = (amount: number) => Math.round(amount / 10_000) * 10_000
  return { lowestValue: rounded(value * 0.94), highestValue: rounded(value * 1.07) }
}

/** What the valuation answers for a vessel of the register. */
export function valuationOf({ imo, dwt, yearBuild, iceClass }: Record<string, string>) {
  const vessel = vessels.find((one) => one.imo === imo)
  if (!vessel) return undefined
  const { lowestValue, highestValue } = valueRange({
    sector: vessel.sector,
    dwt: Number(dwt),
    yearBuild: Number(yearBuild),
    iceClass: Number(iceClass) === 1,
  })
  return [
    { fieldName: 'Min Value', value: lowestValue },
    { fieldName: 'Max Value', value: highestValue },
  ]
}

/** The vessel as the valuation knows it. A few special ones have no sub-type, and cannot be valued. */
export const toValue = (vessel: Vessel) => ({
  ...vessel,
  standard_subtype: /YACHT|RESEARCH/.test(vessel.sector) ? '' : vessel.ship_type,
  other_info: {
    ldt: Math.round(vessel.deadweight * 0.17),
    ice_capable: /^(NO|DK|FI)$/.test(vessel.country_code) ? 'Y' : 'N',
    gearless: vessel.deadweight > 65_000 ? 'Y' : 'N',
  },
})

/** The kinds of vessel of the valuation by hand, with their sectors. */
export const TYPES: Record<string, string> = {
  'Bulk Carrier': 'DRY BULK',
  'Crude Oil Tanker': 'TANKER',
  'Chemical Tanker': 'CHEMICAL',
  'LPG Tanker': 'GAS',
  'Container Ship': 'CONTAINER',
  'General Cargo Ship': 'GENERAL CARGO',
}

const number = (label: string, destKey: string, from: number, to: number, must = true) => ({
  component: 'TextInputItem',
  label,
  destKey,
  must,
  keyboard: 'numeric',
  valueCheck: 'integer',
  extra: { type: 'number', validation: { from, to } },
})

export const formOf = (type: string) => [
  number('lang_DWT', 'dwt', 500, 450_000),
  // As a number, a year would be written "2,015".
  { ...number('lang_Year_Built', 'yearBuild', 1980, new Date().getFullYear()), valueCheck: undefined },
  ...(type === 'Container Ship' ? [number('lang_TEU', 'teu', 100, 25_000)] : []),
  number('SP_LDT', 'ldt', 0, 60_000, false),
]
