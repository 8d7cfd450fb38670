/*
 * Checks that `paymentFor` hands on both amounts as the number 4200, whether they came as text or
 * as a number.
 */
import { paymentFor } from './payment'

test.each(['420.0E1', '4,200.00', 4200])(
  '%s of the other side is paid as the number that shows',
  (amount) => {
    const navigate = jest.fn()
    const order = { quotationId: '1', feeAmount: amount as number, grandTotalAmountUsd: amount as number }
    paymentFor('SS', () => {})({ navigate }, order)
    expect(navigate.mock.lastCall[1]).toMatchObject({ feeAmount: 4200, grandTotalAmountUsd: 4200 })
  },
)
