/*
 * Checks which cost rows an order gets, and in what sequence, by its status, its kind and the
 * status it was cancelled from.
 */
import type { MSOrderRecord } from '../records'
import { costRows } from './costRows'

const amounts = { estimatedCost: 100, actualCost: 120, totalAmount: 150, payRemainingBalance: 20 }
const cash = { type: 5 }
const endorsement = { type: 7 }
const emergency = { serviceCode: '1-OS' }

test.each<[string, Partial<MSOrderRecord>, string[]]>([
  ['before the work', { status: 'Unpaid' }, ['Estimated Cost 100']],
  ['after it', { status: 'Pending Payment' }, ['Actual Cost 120', 'Remaining Balance 20']],
  ['closed', { status: 'Closed' }, ['Actual Cost 120']],
  ['run out', { status: 'Expired' }, ['Estimated Cost 100']],
  ['cancelled before it was paid', { status: 'Cancelled', cancelStatus: 'Unpaid' }, ['Estimated Cost 100']],
  [
    'an emergency that was only quoted',
    { ...emergency, status: 'Cancelled', cancelStatus: 'Quoted' },
    ['Estimated Cost 100'],
  ],
  ['cash', { ...cash, status: 'Closed' }, ['Total Amount 150']],
  ['an endorsement', { ...endorsement, status: 'Closed' }, ['Actual Cost 120', 'Total Amount 150']],
  ['not quoted yet', { status: 'Open', estimatedCost: undefined, payRemainingBalance: undefined }, []],
])('%s: what an order costs', (_, order, expected) => {
  // The case is spread last, so it wins over the amounts: 'not quoted yet' sets estimatedCost to
  // undefined and so takes away the 100.
  const record = {
    type: 3,
    rfqId: '1',
    rfqNo: 'MS1',
    serviceName: 'Divers',
    status: '',
    ...amounts,
    ...order,
  }
  const texts = costRows(record).map(({ leftText, rightText }) => `${leftText} ${rightText}`)
  // The number in an expected text only names the amount that is meant: 'Actual Cost 120' becomes
  // 'Actual Cost USD $1.00', so the labels and their sequence decide.
  expect(texts).toEqual(expected.map((text) => text.replace(/(\d+)$/, 'USD $1.00')))
})
