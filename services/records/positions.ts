/**
 * Works out distances at sea in nautical miles. A line is measured as the sum of milesBetween over
 * neighbouring points, so one with fewer than two points has length 0.
 */
export type Position = [lon: number, lat: number]

/**
 * In kilometres, like the radius, so the units cancel.
 */
const NAUTICAL_MILE = 1.852
const EARTH_RADIUS = 6371

const radians = (degrees: number) => (degrees * Math.PI) / 180

/** Along the great circle. */
export function milesBetween([lon, lat]: Position, [toLon, toLat]: Position) {
  const [north, east] = [radians(toLat - lat), radians(toLon - lon)]
  const chord =
    Math.sin(north / 2) ** 2 + Math.cos(radians(lat)) * Math.cos(radians(toLat)) * Math.sin(east / 2) ** 2
  return (2 * EARTH_RADIUS * Math.asin(Math.sqrt(chord))) / NAUTICAL_MILE
}

export const lengthOf = (line: Position[]) =>
  line.slice(1).reduce((sum, place, index) => sum + milesBetween(line[index] as Position, place), 0)
