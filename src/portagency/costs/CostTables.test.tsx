/*
 * Renders the cost tables of an account and reads the texts on the page, then checks estimatedRate
 * by itself with plain amounts.
 */
import { render, screen } from '@testing-library/react-native'
import { estimatedRate } from '../costs'
import type { AccountDetails } from '../records'
import { CostTables } from './CostTables'

const account = (exchangeRate: number, services: object[]) =>
  ({ selectedCurrency: 'CNY', exchangeRate, cargoOperationsJobInfo: { services } }) as AccountDetails

test('dollars that another application has not rounded come to the same in each row of the page', async () => {
  // Rounded one by one these are 137.05 each and 274.10 together; their raw sum of 274.0958 rounds
  // to the same.
  const lines = [137.0479, 137.0479].map((pdaUsd, index) => ({ expenseItem: `Line ${index}`, pdaUsd }))
  await render(<CostTables details={account(7.1, lines)} />)
  // The cells of the table carry no currency, so this exact text matches the subtotal and not the
  // two rows below it.
  expect(screen.getByText('274.10')).toBeTruthy()
  // The estimate, and what is paid of it before the call.
  expect(screen.getAllByText(/USD 274\.10/)).toHaveLength(2)
})

test('at another rate, an owner reads what was accepted, and why all lines differ', async () => {
  // Both dollar amounts come from 1000 CNY: 140.85 at 7.1 and 138.89 at 7.2.
  const dues = { expenseItem: 'Port dues', pdaLocal: 1000, pdaUsd: 140.85, actLocal: 1000, actUsd: 138.89 }
  await render(<CostTables isFinal details={account(7.2, [dues])} />)
  expect(screen.getByText('USD 140.85')).toBeTruthy()
  expect(screen.getByText('CNY 1,000.00\nUSD 138.89')).toBeTruthy()
  expect(screen.getByText('1 USD = 7.2 CNY\nEst. 1 USD = 7.1 CNY')).toBeTruthy()
})

// In the second case 1000 / 7.2 gives 138.89 and 355.5 / 7.2 gives 49.38, so the lines outvote the
// present rate of 7.1.
test.each([
  ['the rate has stayed', [[1000, 140.85]], 7.1, 7.1],
  [
    'it was changed',
    [
      [1000, 138.89],
      [355.5, 49.38],
    ],
    7.1,
    7.2,
  ],
  ['another application reckons estimates anew', [[1014.12, 140.85]], 7.2, 7.2],
  ['nothing was estimated', [], 7.1, 7.1],
])('%s: the lines tell at which rate they were estimated', (_, amounts, now, rate) => {
  const lines = amounts.map(([pdaLocal, pdaUsd]) => ({ expenseItem: 'Port dues', pdaLocal, pdaUsd }))
  expect(estimatedRate(lines, now)).toBe(rate)
})
