/*
 * Works out what a call at a port costs, and describes the form that asks for the figures.
 * `fieldsOf` and `particulars` use the same parameter names, so a vessel that was found can fill
 * in the form. `costsOf` does the reckoning for both ways in: the full form, and `estimate`, which
 * first derives tonnage, length and stay from the deadweight. The names of the cost items link the
 * rows, their comments and the picks in `estimate`.
 */
import type { Port } from '../records/ports'
import type { Vessel } from '../records/vessels'

/**
 * The keys are the choices for the vessel type and also pick the cargoes offered with it. They are
 * joined by commas for the form, so a key must not contain one. `particulars` returns the same
 * words and has to change with them.
 */
const CARGOES: Record<string, string[]> = {
  'Bulk Carrier': ['Coal', 'Grain', 'Iron Ore'],
  Tanker: ['Crude Oil', 'Oil Products', 'Chemicals'],
  'Container Ship': ['Containers'],
  'General Cargo': ['Bags', 'Steel', 'Project Cargo'],
}

/**
 * Builds a required field of half length with a range such as "20_420", lowest and highest. `more`
 * is spread last, so it can override any of that, as `required: false` does for NRT.
 */
const number = (paramName: string, fieldName: string, range: string, more: object = {}) => ({
  fieldName,
  fieldType: 'number',
  validation: range,
  paramName,
  required: true,
  length: 0.5,
  ...more,
})

/**
 * Asked for in Australian ports only. All four are required there, so a calculation without one of
 * them is refused.
 */
const MOMENTS = [
  { fieldName: 'Arrival Date', fieldType: 'date', paramName: 'arrivalDate', required: true },
  { fieldName: 'Arrival Time', fieldType: 'time', paramName: 'arrivalTime', required: true },
  { fieldName: 'Departure Date', fieldType: 'date', paramName: 'departureDate', required: true },
  { fieldName: 'Departure Time', fieldType: 'time', paramName: 'departureTime', required: true },
]

/** What the calculator asks for. Deep ports ask for the draught too, since their pilots do. */
export const fieldsOf = ({ portCode }: Port) => [
  { fieldName: 'Vessel Name', fieldType: 'string', validation: '0_80', paramName: 'vesselName', length: 1 },
  {
    fieldName: 'Vessel Type',
    fieldType: 'list',
    validation: Object.keys(CARGOES).join(','),
    paramName: 'typeOfVessel',
    required: true,
    length: 1,
    linked: [
      {
        paramName: 'cargoType',
        selections: Object.entries(CARGOES).map(([value, options]) => ({ value, options })),
      },
    ],
  },
  number('grt', 'GRT', '100_250000'),
  number('nrt', 'NRT', '50_200000', { required: false }),
  number('dwt', 'DWT', '100_450000'),
  number('loa', 'LOA', '20_420', { units: 'm' }),
  number('breadth', 'Breadth', '5_70', { units: 'm', required: false }),
  ...(/^(NL|BE|DE|CN|US)/.test(portCode)
    ? [number('arrivalDraft', 'Arrival Draft', '1_25', { units: 'm', length: 1 })]
    : []),
  { fieldName: 'Cargo Type', fieldType: 'list', validation: '', paramName: 'cargoType', required: true },
  number('cargoQuantity', 'Cargo Quantity', '0_450000', { required: false, length: 1 }),
  number('handlingRate', 'Handling Rate', '1_150000', { required: false, length: 1 }),
  number('portStay', 'Port Stay', '0_60', { length: 1 }),
  // Some tariffs depend on the day.
  ...(/^AU/.test(portCode) ? MOMENTS : []),
]

/** What a vessel's tonnages come to, where only its deadweight is known. */
const tonnage = (deadweight: number) => Math.round(deadweight * 0.56)

/** The vessel under the names of the form's fields. */
export const particulars = (vessel: Vessel) => ({
  name: vessel.name_of_ship,
  imo: vessel.imo,
  flag: vessel.flag,
  typeOfVessel: /BULK/.test(vessel.sector)
    ? 'Bulk Carrier'
    : /TANKER|CHEMICAL|GAS/.test(vessel.sector)
      ? 'Tanker'
      : vessel.sector === 'CONTAINER'
        ? 'Container Ship'
        : 'General Cargo',
  grt: tonnage(vessel.deadweight),
  rgrt: tonnage(vessel.deadweight),
  nrt: Math.round(vessel.deadweight * 0.33),
  dwt: vessel.deadweight,
  loa: vessel.length,
  breadth: vessel.breadth,
  arrivalDraft: vessel.draught,
})

/** Ports of one country have one tariff: from 0.8 to 1.4 times that of the cheapest. */
const level = ({ countryCode }: Port) =>
  0.8 + ((countryCode.charCodeAt(0) * 3 + countryCode.charCodeAt(1)) % 7) / 10

interface Call {
  grt: number
  loa: number
  /** Days. */
  stay: number
}

/** US dollars. */
export function costsOf(port: Port, { grt, loa, stay }: Call) {
  // The limits belong to the lower step: a length of 230 still takes 2 tugs, and 130 takes 1.
  const tugs = loa > 230 ? 4 : loa > 130 ? 2 : 1
  // For 30,000 GRT, 200 m and 2.5 days, before the level of the port: dues 3,300, pilotage 2,250,
  // towage 2 × 1,750 = 3,500, berth 1.9 × 200 × 3 = 1,140, mooring 620, agency 1,600, in all
  // 12,410. The berth costs at least one day, even for a stay of 0. Rows appear in the order of
  // these keys.
  const items = {
    'Port Dues': 0.11 * grt,
    Pilotage: 900 + 0.045 * grt,
    Towage: tugs * (1_150 + 0.02 * grt),
    'Berth Dues': 1.9 * loa * Math.max(1, Math.ceil(stay)),
    Mooring: 380 + 1.2 * loa,
    'Agency Fee': 1_600,
  }
  // Each item is scaled and rounded by itself. For "NL" the level is (78 × 3 + 76) % 7 = 2, thus
  // 0.8 + 0.2 = 1, and the costs stay as they are.
  return Object.entries(items).map(([name, cost]) => ({ name, cost: Math.round(cost * level(port)) }))
}

/**
 * Keyed by the names in `costsOf`; an item renamed there alone loses its comment without an error.
 */
export const COMMENTS: Record<string, string> = {
  'Port Dues': 'Charged by the port authority on the gross tonnage.',
  Pilotage: 'For one inward and one outward pilot.',
  Towage: 'For the tugs that a vessel of this length takes, in and out.',
  'Berth Dues': 'By length and by day alongside; a day that has begun counts as a whole one.',
  Mooring: 'For the linesmen, in and out.',
  'Agency Fee': 'What an agent charges for a usual call.',
}

export const total = (items: { cost: number }[]) => items.reduce((sum, { cost }) => sum + cost, 0)

/** Days alongside for a purpose such as "Loading+Bunkering". */
export function usualStay(purpose: string, dwt: number) {
  // Handling takes a fixed 0.6 days and one more for every 42,000 tonnes. "Loading+Bunkering" at
  // 42,000 gives 1.6 + 0.5 = 2.1.
  const handling = 0.6 + dwt / 42_000
  const days: Record<string, number> = { Loading: handling, Discharging: 1.2 * handling, Bunkering: 0.5 }
  // A part that is not in the table adds nothing, so an unknown purpose comes to 0 days.
  const sum = purpose.split('+').reduce((stay, part) => stay + (days[part] ?? 0), 0)
  return Math.round(sum * 10) / 10
}

/** Of a vessel of which the deadweight is known, and no more. */
export function estimate(port: Port, dwt: number, purpose: string) {
  const stay = usualStay(purpose, dwt)
  // Length grows with the cube root of the deadweight: 64,000 tonnes give 5.6 × 40 - 20 = 204 m.
  // The floor of 20 m holds for vessels below some 364 tonnes, where the formula would fall under
  // it, and even below zero.
  const items = costsOf(port, { grt: tonnage(dwt), loa: Math.max(20, 5.6 * Math.cbrt(dwt) - 20), stay })
  // Looks items up by the very names that `costsOf` gives them; a wrong name yields undefined.
  const costOf = (wanted: string) => items.find(({ name }) => name === wanted)?.cost
  return {
    totalCost: total(items),
    pilotage: costOf('Pilotage'),
    towage: costOf('Towage'),
    portStay: stay,
    details: items,
  }
}
