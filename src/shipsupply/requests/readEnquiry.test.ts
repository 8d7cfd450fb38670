import { readEnquiry } from './readEnquiry'

const offer = { id: '7', subTotalAmount: 1000, deliveryFee: 50 }

test.each([
  ['a rate, whatever is told with it', { taxTypeValue: 7, taxAmount: 0 }, 70, 1120],
  ['a fixed amount', { taxType: 'Amount', taxTypeValue: 7, taxAmount: 30 }, 30, 1080],
  [
    'part of a total that is told',
    { taxTypeValue: 7, taxAmount: 73.5, grandTotalAmount: 1123.5 },
    73.5,
    1123.5,
  ],
])('the tax of an offer is %s', (_, told, taxAmount, grandTotalAmount) => {
  expect(readEnquiry({ ...offer, ...told })).toMatchObject({ taxAmount, grandTotalAmount })
})
