/*
 * Tests `SupplyOffer` mostly through a whole quotation form: its sums, products that are added or
 * removed, a request that comes again, and an offer taken up after an interruption. The helpers
 * build a filled form; the tests then type by setting keys such as 'unitPrice0_display' and read
 * either the sums or what `submit` returns. A refused `submit` gives undefined and leaves a fault
 * at the field or part concerned.
 */
import { cutShort, describeAnew, filledQuotation, sumsOf } from '../../../tests/quotationForm'
import { trade } from '../trade'
import { type OfferedLine, SupplyOffer } from './SupplyOffer'

/**
 * Lies so far ahead that the results do not depend on the day on which the tests run.
 */
const soon = '2999-01-01T00:00:00'

/**
 * Apart from the product list, each entry names the form field that holds the part: the tax rate,
 * for instance, is read from the field 'tax'.
 */
const params = {
  productList: [{ productName: 'Rope', quantity: 4, uom: 'Coil' }],
  additionalDiscountType: 'discountType',
  additionalDiscountValue: 'discountValue',
  taxType: 'tax',
  logisticsMethod: 'logisticsMethod',
  ovDateWithTz: 'ovDateWithTz',
}
const typed = { discountType: '%', discountValue: '10', tax: '7', deliveryFee: '20' }

/**
 * An offer that can be submitted: four coils of rope at 250, one other cost of 50, brought by the
 * seller. `more` replaces typed values and `bill` the other cost.
 */
function offer(more: object = {}, bill: object = { label: 'Crane', value: 50 }) {
  const store = filledQuotation(trade, params, { ...typed, ...more }, [
    { group: 'Quotation_Details', children: [], additionalBills: [bill] },
  ])
  store.set('logisticsMethod', 'self')
  store.set('ovDateWithTz', soon)
  // Lines are numbered from 0 as they are added, so this is the price of the rope.
  store.set('unitPrice0_display', '250')
  return store
}

// The products cost 4 × 250 = 1000. Less 10 % and plus the crane that is 950 net, with the fee
// 970; 7 % of it is 67.90, which makes 1037.90. At 7.77 % the tax is 75.369 and is rounded to
// 75.37. A fixed discount of 10 leaves 1040 net, and one of 9,000 drives the sums below zero,
// where they are held at 0.
test.each([
  ['a discount in per cent', {}, { totalWithoutTaxAndDelivery: 950, taxCharge: 67.9, grandTotal: 1037.9 }],
  ['a tax between two cents', { tax: '7.77' }, { taxCharge: 75.37, grandTotal: 1045.37 }],
  ['a fixed one', { discountType: 'USD' }, { totalWithoutTaxAndDelivery: 1040 }],
  ['one above all prices', { discountType: 'USD', discountValue: '9,000' }, { grandTotal: 0, taxCharge: 0 }],
])('the grand total with %s', (_, more, total) => {
  expect(sumsOf(offer(more), SupplyOffer).total).toMatchObject(total)
})

test('other costs count, whatever their parts are called', () => {
  // With discount, tax and fee at 0, only the products and the one cost are left: 1000 + 50 =
  // 1050. The cost comes as title and text here and has to be sent as label and number.
  const store = offer(
    { discountValue: '0', tax: '0', deliveryFee: '0' },
    { title: 'Crane', content: 'USD 50.00' },
  )
  expect(store.submit()).toMatchObject({
    subtotal: 1000,
    totalQuotationAmount: 1050,
    additionalBills: [{ label: 'Crane', value: 50 }],
  })
})

/**
 * `fieldsAt(1)` gives `productName: 'productName1'` and so on: names of fields, which must not be
 * taken for the product's own data.
 */
const fieldsAt = (index: number) =>
  Object.fromEntries(['productName', 'quantity', 'uom', 'unitPrice'].map((name) => [name, `${name}${index}`]))
/**
 * Both products are wanted four times. The same content serves as the request in `asked` and as
 * the quotation in `offered`.
 */
const products = ['Rope', 'Paint'].map((name) => ({ name, content: [{ title: 'Quantity', content: '4' }] }))
const asked = [{ group: 'Product_Information', children: products }]
const offered = products.map(({ name, content }) => ({ productName: name, RFQInfo: content }))

// Where the form has only field names, the product is found by its position on the pages. Where it
// names 'Paint', it has to be found by name, since it stands second there but first in the form.
test.each([
  ['names fields alone', [fieldsAt(0), fieldsAt(1)], offered, []],
  ['has the products alone, and the quotation how much', [{ productName: 'Paint' }], offered, []],
  ['has the products alone, and the request how much', [{ productName: 'Paint' }], [], asked],
  ['has the products alone, and nobody says how much', [{ productName: 'Paint' }], [], []],
])('each product counts as often as it is wanted, where the form %s', (_, productList, children, request) => {
  const details = [{ group: 'Quotation_Details', children }]
  const store = filledQuotation(trade, { productList }, {}, details, request)
  // One price for each line of the form, which is one or two depending on the case.
  for (const index of productList.keys()) store.set(`unitPrice${index}_display`, '100')
  const isKnown = children.length > 0 || request.length > 0
  const rows = productList.length === 1 ? [{ productName: 'Paint' }] : [{ productName: 'Rope' }, {}]
  // Each line comes to 4 × 100 = 400, so two lines make 800.
  const sent = { productList: rows, totalQuotationAmount: 400 * rows.length }
  // Without a quantity from anywhere the offer is refused, and the fault stands at the quantity
  // field that the line gets in that case.
  if (isKnown) expect(store.submit()).toMatchObject(sent)
  else expect([store.submit(), store.faultOf('quantity0')]).toEqual([undefined, expect.any(String)])
})

test('an added product counts at once, with what is written to it, and what is removed does not', () => {
  const store = offer()
  sumsOf(store, SupplyOffer).addProduct({ productName: 'Shoes', quantity: 2, unitPrice: 30, isAdded: true })
  sumsOf(store, SupplyOffer).addProduct({ productName: 'Gloves', quantity: 1, unitPrice: 5, isAdded: true })
  // 1000 for the rope, 2 × 30 for the shoes and 5 for the gloves.
  expect(sumsOf(store, SupplyOffer).subtotal).toBe(1065)
  // The shoes were added right after the rope, so they are the second line.
  const [, shoes] = sumsOf(store, SupplyOffer).products
  if (shoes) sumsOf(store, SupplyOffer).removeProduct(shoes)
  const paint = { productName: 'Paint', quantity: 1, uom: 'Can', unitPrice: 100, totalPrice: 100 }
  // The remarks are expected back as `qtnRemarks`, because `addOwn` moves them there. With the
  // shoes gone, the subtotal is 1000 + 5 + 100 = 1105.
  sumsOf(store, SupplyOffer).addOwn({ ...paint, remarks: 'Grey' })
  expect(store.submit()).toMatchObject({
    productList: [
      { unitPrice: 250 },
      { productName: 'Gloves', unitPrice: 5 },
      { ...paint, isAdded: true, qtnRemarks: 'Grey' },
    ],
    subtotal: 1105,
  })
})

test('the platform has to know what it fetches', () => {
  const store = offer()
  // The offer could be submitted before; the change of method alone makes packages necessary, and
  // it has none.
  store.set('logisticsMethod', 'hrb')
  expect(store.submit()).toBeUndefined()
  expect(store.faults.faultAt('packages')).toBeTruthy()
})

test('products keep their prices, and those that the seller has added stay', () => {
  const product = (productName: string, quantity: number) => ({ productName, quantity, uom: 'Piece' })
  const store = filledQuotation(trade, { productList: [product('Rope', 4), product('Shoes', 20)] }, {})
  store.set('unitPrice0_display', '310')
  store.set('unitPrice1_display', '28')
  sumsOf(store, SupplyOffer).addProduct({ ...product('Gloves', 1), unitPrice: 5, isAdded: true })
  // The rope goes, the shoes move from second to first place and paint takes their old one. The
  // price has to follow the product and not the position: 200 × 28 = 5600, while paint has no
  // price yet.
  store.setParameters({ productList: [product('Shoes', 200), product('Paint', 1)] }, [])
  const shown = sumsOf(store, SupplyOffer).products.map((offered) => [
    offered.line.productName,
    sumsOf(store, SupplyOffer).totalOf(offered),
  ])
  expect(shown).toEqual([
    ['Shoes', 5600],
    ['Paint', 0],
    ['Gloves', 5],
  ])
})

// In the first two cases the remarks tell the two paints apart. In the third there are none, so
// only the unchanged quantity shows which one has stayed.
test.each([
  ['kind', 20, 'Epoxy'],
  ['kind, of which less is wanted now,', 15, 'Epoxy'],
  ['quantity', 20, undefined],
])('of a product that is wanted twice, the %s that stays keeps its own price', (_, quantity, first) => {
  const paint = (quantity: number, remarks?: string) => ({ productName: 'Paint', quantity, remarks })
  const second = first && 'Primer'
  const store = filledQuotation(trade, { productList: [paint(10, first), paint(20, second)] }, {})
  store.set('unitPrice0_display', '100')
  store.set('unitPrice1_display', '30')
  store.setParameters({ productList: [paint(quantity, second)] }, [])
  // The line that stays is the second, at 30: 20 of them make 600 and 15 make 450. Taking the
  // first line's price of 100 would show at once.
  expect(store.submit()).toMatchObject({ subtotal: quantity * 30 })
})

test('what a colleague has quoted meanwhile is not sent over unread', () => {
  // Builds the two arguments that describe a quotation, the parameters and the details, so that
  // both states differ only in their numbers and in added products.
  const quoted = (rope: number, shoes: number, bill: number, ...added: object[]) =>
    [
      {
        productList: [
          ...[
            { productName: 'Rope', quantity: 1, unitPrice: rope },
            { productName: 'Shoes', quantity: 1, unitPrice: shoes },
          ],
          ...added,
        ],
      },
      [{ group: 'Quotation_Details', additionalBills: [{ label: 'Crane', value: bill }] }],
    ] as const
  const [params, details] = quoted(310, 28, 50)
  const store = filledQuotation(trade, params, {}, [...details])
  const supply = sumsOf(store, SupplyOffer)
  // Of the two quoted prices only this one is changed here, so only this one may withstand the
  // colleague's.
  store.set('unitPrice1_display', '27')
  supply.addProduct({ productName: 'Gloves', quantity: 1, unitPrice: 5, isAdded: true })
  const paint = { productName: 'Paint', quantity: 1, unitPrice: 90, isAdded: true }
  const [now, nowToo] = quoted(300, 26, 60, paint)
  describeAnew(store, now, nowToo)
  // The rope follows the colleague from 310 to 300, the shoes keep the 27 typed here instead of
  // 26, and the colleague's paint is taken in. The gloves, added here and not yet known to the
  // server, stay at the end.
  expect(supply.products.map(supply.totalOf)).toEqual([300, 27, 90, 5])
  // Nobody has touched the cost here, so it follows from 50 to 60.
  expect(supply.additionalBills).toEqual([{ label: 'Crane', value: 60 }])
})

test('an offer that the end of the application has cut short goes on as without it', async () => {
  const line = (productName: string, quantity: number, more?: object) => ({ productName, quantity, ...more })
  // Both were added by the seller in an earlier quotation, so they come with the form and not
  // through `addProduct`.
  const [tape, glue] = ['Tape', 'Glue'].map((name) => line(name, 1, { unitPrice: 9, isAdded: true }))
  const store = filledQuotation(trade, { productList: [line('Rope', 4), line('Shoes', 20), tape, glue] }, {})
  const supply = sumsOf(store, SupplyOffer)
  store.set('unitPrice0_display', '310')
  store.set('unitPrice1_display', '28')
  // The third line is the tape. It is still in the list that comes later, and must not return with
  // it.
  supply.removeProduct(supply.products[2] as OfferedLine)
  supply.addProduct(line('Gloves', 1, { unitPrice: 5, isAdded: true }))
  supply.putBill({ label: 'Crane', value: 50 })
  // The buyer has changed it meanwhile.
  const now = { productList: [line('Paint', 2), line('Shoes', 200), tape] }
  // The rope and the glue are gone from the new list, paint is new, and the shoes are now wanted
  // 200 times.
  const next = await cutShort(store, trade, now, [])
  // The number in the key depends on how many lines were made before, so the key is asked of the
  // line itself.
  next.set(`${sumsOf(next, SupplyOffer).products[0]?.unitPrice}_display`, '100')
  // Paint 2 × 100, shoes 200 × 28, gloves 5 and the crane 50 make 5855.
  expect(next.submit()).toMatchObject({
    productList: [
      { productName: 'Paint', unitPrice: 100 },
      { productName: 'Shoes', unitPrice: 28 },
      { productName: 'Gloves', unitPrice: 5 },
    ],
    additionalBills: [{ label: 'Crane', value: 50 }],
    totalQuotationAmount: 5855,
  })
})

test('what a new offer begins with was sent by nobody, and the end of one may move by itself', () => {
  // Builds a form whose validity ends on the given day, with or without a quoted price, and
  // returns what it counts as the seller's own.
  const sent = (day: string, unitPrice?: number) => {
    const field = { edit: true, component: 'DatePickerItem', componentProps: { destKey: 'ovDate' } }
    const end = { group: 'Quotation_Validity', children: [{ ...field, content: `${day}T18:00:00` }] }
    const productList = [{ productName: 'Rope', quantity: 4, unitPrice }]
    return filledQuotation(trade, { productList }, { deliveryFee: '40' }, [end]).read.says()?.own
  }
  // Without a price nothing has been quoted, although a fee and an end date are filled in.
  expect(sent('2036-05-20')).toBeUndefined()
  // Another end date alone makes no difference, whereas another price, in the next line, does.
  expect(sent('2036-05-20', 310)).toEqual(sent('2036-05-21', 310))
  expect(sent('2036-05-20', 310)).not.toEqual(sent('2036-05-20', 300))
})

test('what has come since it was cut short begins without the price of what has gone', async () => {
  const rope = { productName: 'Rope', quantity: 4, unitPrice: 300 }
  const store = filledQuotation(trade, { productList: [rope] }, {})
  // Paint now stands where the rope stood. If it took over the 300, the grand total would not be
  // 0.
  const next = await cutShort(store, trade, { productList: [{ productName: 'Paint', quantity: 2 }] }, [])
  expect(sumsOf(next, SupplyOffer).total.grandTotal).toBe(0)
})
