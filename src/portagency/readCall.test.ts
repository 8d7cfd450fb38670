/*
 * Checks that replies in differing shapes come out of the readers alike: times in milliseconds,
 * ids as text, single records as lists. The samples are cast with `as never`, since the declared
 * types do not allow such shapes.
 */
import { linesOf } from './costs'
import { readCall, readRow } from './readCall'
import { readAccount, readCosts } from './readCosts'

test('a time that comes as text is the same moment on every page', () => {
  const eta = '2026-12-20T08:00:00'
  // Months count from 0, so 11 is December. The text names no time zone and has to be read as UTC.
  const moment = Date.UTC(2026, 11, 20, 8)
  expect(readCall({ eta } as never).details.eta).toBe(moment)
  expect(readCall({ details: { eta } } as never).details.eta).toBe(moment)
  // The empty `atd` becomes undefined, which toEqual treats like a missing key.
  expect(readRow({ eta, ata: moment, atd: '' } as never)).toEqual({ eta: moment, ata: moment })
  expect(readAccount({ details: { ata: '2026-12-20 08:00:00' } } as never)).toMatchObject({
    details: { ata: moment },
  })
})

test('the port of a call is found by its id, also where that comes as a number', () => {
  expect(readCall({ details: { optPort: 8123 } } as never).details.optPort).toBe('8123')
})

test('a single record counts as a list of one', () => {
  const bunkers = { bunkerType: 'VLSFO', quantity: 650 }
  const services = { serviceId: '1', serviceName: 'Laundry' }
  const details = { husbandryJobInfo: { services }, bunkeringOperationsJobInfo: { bunkers } }
  expect(readCall({ details } as never).details).toMatchObject({
    husbandryJobInfo: { services: [services] },
    bunkeringOperationsJobInfo: { bunkers: [bunkers] },
  })
  const cost = { expenseItem: 'Tugs', pdaUsd: 10 }
  const costs = readCosts({ cargoOperationsJobInfo: { services: cost as never } })
  expect(linesOf(costs)).toEqual([cost])
})
