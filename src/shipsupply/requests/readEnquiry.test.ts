import { readEnquiry } from './readEnquiry'

const offer = { id: '7', subTotalAmount: 1000, deliveryFee: 50 }

test('photos are named by their address, and prices are held against those of the shop', () => {
  const documents = [{ ossUrl: 'https://files.example/a/Deck%20paint.jpg?Expires=7' }]
  const productList = [
    { id: '1', name: 'Rope', quantity: 10, price: 9, storePrice: 10 },
    { id: '2', name: 'Paint', quantity: 1, price: 60, storePrice: 100 },
  ]
  expect(readEnquiry({ id: '7', documents, productList })).toMatchObject({
    documents: [{ name: 'Deck paint.jpg' }],
    averageDiscount: 25,
  })
})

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
