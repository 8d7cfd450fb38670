/*
 * Follows amounts from lines as servers write them to the sums made of them. readCosts brings
 * lines to one set of names and to numbers, and readAccount adds up the totals that are not given.
 * The sheet, the advance and the balance are then checked for the amounts that a user has to pay.
 */
import { left, linesOf, prefundOf } from './costs'
import { CostSheet } from './costs/CostSheet'
import { readAccount, readCosts } from './readCosts'

test('costs are read under the names of other clients too, and a purpose may have none yet', () => {
  const written = { title: 'Port dues', content: 'For a day', value: '1,350.00', usd: '1000' }
  const costs = readCosts({
    selectedCurrency: 'SGD',
    exchangeRate: '1.35' as never,
    cargoOperationsJobInfo: { services: [written as never] },
    bunkeringOperationsJobInfo: { bunkerSupplier: 'Kelong Bunkers' } as never,
  })
  expect(linesOf(costs)).toEqual([
    { expenseItem: 'Port dues', expenseItemLabel: 'For a day', pdaLocal: 1350, pdaUsd: 1000 },
  ])
  const sheet = new CostSheet(false)
  sheet.fill(['CARGO_OPERATIONS', 'BUNKERING_OPERATIONS'], undefined, costs)
  expect(sheet.total).toEqual({ local: 1350, dollars: 1000 })
  // The bunkering job has a supplier but no `services`, and still gets its group.
  expect(sheet.groups).toHaveLength(2)
})

test('of two names for an amount, the one that is filled in counts', () => {
  // An empty text is read as undefined, so `??` goes on to the other name; a 0 would be kept.
  const services = [{ expenseItem: 'Tugs', value: '', pdaLocal: 120, usd: '', pdaUsd: '88.89' } as never]
  const costs = { selectedCurrency: 'SGD', exchangeRate: 1.35, cargoOperationsJobInfo: { services } }
  expect(linesOf(readCosts(costs))).toEqual([{ expenseItem: 'Tugs', pdaLocal: 120, pdaUsd: 88.89 }])
})

test('an account without its totals comes to what its lines do', () => {
  const services = [{ pdaUsd: 1000.1, actUsd: 1200 }, { pdaUsd: '0.20' }]
  const account = readAccount({ details: { cargoOperationsJobInfo: { services } } } as never)
  expect(account).toMatchObject({ quotation: 1000.3, finalActualAmount: 1200 })
})

test('all of an estimate is paid in advance only where nothing is said of that', () => {
  // "0%" is an answer too: it must give 0 and not fall back to the whole 200.
  expect([undefined, '', '60%', '0%'].map((prefund) => prefundOf(200, prefund))).toEqual([200, 200, 120, 0])
})

test('what is left to pay counts amounts as lists write them', () => {
  // Plain subtraction would give 199.89999999999998, so the result has to be rounded as well.
  expect(left('1,200.00' as never, '1,000.10' as never)).toBe(199.9)
})
