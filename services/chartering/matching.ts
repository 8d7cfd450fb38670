import type { CharteringType } from '@/chartering/records'
import { DAY } from '../market/times'
import { hullTypes } from '../records/openShips'
import type { Port } from '../records/ports'
import { milesBetween } from '../records/positions'
import { seaRoute } from '../records/seaRoutes'
import type { Vessel } from '../records/vessels'
import { commodityNamed } from './commodities'
import type { CargoDetails } from './records'

export type Wanted = Partial<CargoDetails> & { charteringType: CharteringType; vesselType: string }

/** Where and when a ship will be free. */
export interface Opening {
  vessel: Vessel
  charteringType: CharteringType | 'ALL'
  port: Port
  free: number
}

const typeOf = (vessel: Vessel) => hullTypes[vessel.hull()?.type ?? '']

/** As charterers know it, who count general cargo ships among the dry ones. */
export const sectorOf = (vessel: Vessel) => typeOf(vessel)?.sector ?? vessel.sector
export function subTypeOf(vessel: Vessel) {
  const { subType = 'Any' } = typeOf(vessel) ?? {}
  return subType === 'Any' ? vessel.ship_type : subType
}

export const isOfSector = (sector: string, wanted: string) =>
  wanted === 'ALL' || sector === wanted || (wanted === 'LNG' && sector === 'GAS')

function isOfType(cargo: Wanted, vessel: Vessel) {
  const { shipType = 'Any', known } = cargo
  return (
    isOfSector(sectorOf(vessel), cargo.vesselType) &&
    (!shipType || shipType === 'Any' || shipType === subTypeOf(vessel)) &&
    (!known?.types || known.types.includes(vessel.hull()?.type ?? ''))
  )
}

/** Fuel, water and stores go off what a ship carries. */
const storesOf = (deadweight: number) => Math.min(Math.max(deadweight * 0.035, 900), deadweight * 0.08)

/** How many tonnes of a cargo a ship lifts. Tanks are not filled to the brim. */
function lifts(vessel: Vessel, cargoName?: string) {
  const { stowage = 0, onDeck, sector } = commodityNamed(cargoName) ?? {}
  const space = (vessel.hull()?.space ?? 0) * (sector === 'DRY BULK' ? 1 : 0.98)
  const inHolds = stowage && space && !onDeck ? space / stowage : Number.POSITIVE_INFINITY
  return Math.min(vessel.deadweight - storesOf(vessel.deadweight), inHolds)
}

/** Nobody sends a ship that would stay half empty, unless its type was asked for. */
const TOO_LARGE = 2

const USUAL_TOLERANCE = 5

function isOfSize(cargo: Wanted, vessel: Vessel) {
  const { charteringType, cargoName, volumeFrom, volumeTo, volumeUnit = 'MT', known } = cargo
  const [volume, capacity] = [cargo.volume, cargo.capacity].map(Number)
  const space = vessel.hull()?.space ?? 0
  if (charteringType === 'TC' && volumeFrom) {
    const size = ['DWT', 'MT'].includes(volumeUnit) ? vessel.deadweight : space
    return size >= Number(volumeFrom) * 0.97 && (!volumeTo || size <= Number(volumeTo) * 1.03)
  }
  if (capacity && space < capacity) return false
  if (!volume) return true
  const most = lifts(vessel, cargoName)
  const least = volume * (1 - (known?.tolerance ?? USUAL_TOLERANCE) / 100)
  return most >= least && (known?.types !== undefined || most <= volume * TOO_LARGE)
}

const EARLY = 12 * DAY
const FORMALITIES = DAY / 2

/** How many miles it has to the first port, if it comes there in time. */
async function wayTo(port: Port, { laycanFrom = 0, laycanTo = 0 }: Wanted, opening: Opening) {
  const speed = (opening.vessel.hull()?.speed ?? 0) * 0.93
  const comesIn = (miles: number) => opening.free + (miles / speed) * 3_600_000 + FORMALITIES
  // Nobody searches the sea lanes for a ship that would be late on the straight way.
  const straight = milesBetween([opening.port.lon, opening.port.lat], [port.lon, port.lat])
  if (comesIn(straight) > laycanTo + FORMALITIES) return undefined
  const miles = opening.port === port ? 0 : (await seaRoute(opening.port, port)).distance
  const arrival = comesIn(miles)
  // The last day of the laycan counts until noon.
  return arrival <= laycanTo + FORMALITIES && arrival >= laycanFrom - EARLY ? miles : undefined
}

/** How far a ship would have to come for a cargo. Nothing: the two do not fit. */
export async function distanceTo(cargo: Wanted, port: Port | undefined, opening: Opening) {
  const { vessel, charteringType } = opening
  const isCharteredSo = charteringType === 'ALL' || charteringType === cargo.charteringType
  if (!port || !vessel.hull() || !isCharteredSo || !isOfType(cargo, vessel) || !isOfSize(cargo, vessel))
    return
  return wayTo(port, cargo, opening)
}

/** Those that fit, the nearest first. */
export async function nearest<One>(
  all: readonly One[],
  distanceOf: (one: One) => Promise<number | undefined>,
) {
  const found = await Promise.all(all.map(async (one) => ({ one, miles: await distanceOf(one) })))
  return found
    .flatMap(({ one, miles }) => (miles === undefined ? [] : [{ one, miles }]))
    .sort((a, b) => a.miles - b.miles)
    .map(({ one }) => one)
}
