import type { Payment } from '@/rfq'
import { methodQuery, payRequest } from './requests'

test.each(['420.0E1', '4,200.00', 4200])(
  '%s of the other side goes out as the number that shows',
  (amount) => {
    const payment = {
      source: 'PA',
      quotationId: '1',
      feeAmount: amount,
      afterPayment() {},
    } as unknown as Payment
    expect([payRequest(payment, 'CREDIT', []).feeAmount, methodQuery(payment).amount]).toEqual([4200, 4200])
  },
)
