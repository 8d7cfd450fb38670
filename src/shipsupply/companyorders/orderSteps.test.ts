import { paymentText } from './orderSteps'
import type { CompanyOrder } from './records'

test.each([
  [{ paymentMethod: 'DIRECT' }, 'Pay directly to supplier'],
  [{ paymentMethod: 'DTS' }, 'Pay directly to supplier'],
  [{ paymentMethod: 'CLS', paymentDescription: '60' }, 'Apply credit line from supplier, 60 days'],
  [{ paymentMethod: 'OTHER', paymentDescription: 'Half now, half later' }, 'Half now, half later'],
])('the terms of %j read "%s"', (terms, text) => {
  expect(paymentText(terms as CompanyOrder)).toBe(text)
})
