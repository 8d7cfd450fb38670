/*
 * Checks the rules by which a vessel suits a cargo: size, hold space, type, sector, kind of
 * charter and arrival. Each row changes one thing about a pair that otherwise fits, so a failure
 * points to a single rule. Days count from one moment taken at the start.
 */
import { DAY } from '../market/times'
import { portAt } from '../records/ports'
import { vessels } from '../records/vessels'
import { distanceTo, type Opening, type Wanted } from './matching'

const today = Date.now()

/**
 * A day below zero means that the ship has been free since then.
 */
function opening(name: string, port: string, day: number, charteringType: Opening['charteringType'] = 'ALL') {
  const vessel = vessels.find(({ name_of_ship }) => name_of_ship === name)
  if (!vessel) throw new Error(`No ship ${name}`)
  return { vessel, port: portAt(port), free: today + day * DAY, charteringType }
}

const coal = (volume: number, more?: Partial<Wanted>): Wanted => ({
  charteringType: 'VC',
  vesselType: 'DRY BULK',
  cargoName: 'Steam coal',
  volume: String(volume),
  laycanFrom: today + 15 * DAY,
  laycanTo: today + 20 * DAY,
  ...more,
})
/**
 * Starts from the coal cargo, so what a hire does not have is set to undefined to undo it.
 */
const hire = (volumeFrom: number, volumeTo: number): Wanted => ({
  ...coal(0, { charteringType: 'TC', volume: undefined, cargoName: undefined, volumeUnit: 'DWT' }),
  volumeFrom: String(volumeFrom),
  volumeTo: String(volumeTo),
})

// 82,040 tonnes of deadweight, 97,100 cubic metres, and 14 knots in ballast.
const ship = 'HARGATE DAWN'

// By size, 82,040 and 3 % make about 84,501, so a hire from 84,000 fits and one from 85,000 does
// not. By space, 97,100 cubic metres leave about 1.39 for each of 70,000 tonnes, too little for
// soybean meal. By time, a ship free on day 12 has 8 days until the laycan ends on day 20, about
// 2,700 miles at 14 knots; free since day -10, it has 30.
test.each<[string, boolean, Wanted, Opening]>([
  ['it carries what it lifts', true, coal(78_000), opening(ship, 'SGSIN', 12)],
  ['no more than that, less the tolerance', false, coal(85_000), opening(ship, 'SGSIN', 12)],
  [
    'light cargo fills its holds first',
    false,
    coal(70_000, { cargoName: 'Soybean meal' }),
    opening(ship, 'SGSIN', 12),
  ],
  ['in any language', false, coal(70_000, { cargoName: '豆粕' }), opening(ship, 'SGSIN', 12)],
  ['but not on deck', true, coal(70_000, { cargoName: 'Logs' }), opening(ship, 'SGSIN', 12)],
  ['it does not sail half empty', false, coal(30_000), opening(ship, 'SGSIN', 12)],
  [
    'unless its type is wanted',
    true,
    coal(30_000, { known: { types: ['kamsarmax'] } }),
    opening(ship, 'SGSIN', 12),
  ],
  [
    'another type is none',
    false,
    coal(78_000, { known: { types: ['panamax'] } }),
    opening(ship, 'SGSIN', 12),
  ],
  ['nor is another sector', false, coal(78_000, { vesselType: 'TANKER' }), opening(ship, 'SGSIN', 12)],
  ['hired by size, 3 % either way', true, hire(84_000, 90_000), opening(ship, 'SGSIN', 12)],
  ['not beyond', false, hire(85_000, 90_000), opening(ship, 'SGSIN', 12)],
  ['only for voyages', false, hire(80_000, 90_000), opening(ship, 'SGSIN', 12, 'VC')],
  ['it comes too late across the sea', false, coal(78_000), opening(ship, 'NLRTM', 12)],
  ['in time when it starts earlier', true, coal(78_000), opening(ship, 'NLRTM', -10)],
  ['it does not wait for weeks', false, coal(78_000), opening(ship, 'SGSIN', 0)],
])('%s: %s', async (_, fits, cargo, ofShip) => {
  // No fit is undefined. A plain truth test would also turn down a ship at distance 0.
  expect((await distanceTo(cargo, portAt('IDJKT'), ofShip)) !== undefined).toBe(fits)
})
