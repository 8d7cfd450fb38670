import type { DetailGroup } from '@/core/api/rfq'
import { QuotationEditStore } from './QuotationEditStore'

/** A form as the server describes it, with what the seller has typed. */
function filled(line: string, paramsObj: object, typed: Record<string, string>, details: object[] = []) {
  const store = new QuotationEditStore('create', line)
  const fields = Object.entries(typed).map(([destKey, content]) => ({
    ...{ title: destKey, content, edit: true, component: 'TextInputItem' },
    componentProps: { destKey, valueCheck: /Type$/.test(destKey) ? undefined : 'float' },
  }))
  const groups = [...details, { group: 'Remarks', children: fields }] as DetailGroup[]
  store.setParameters(paramsObj as Record<string, unknown>, groups)
  return store
}

const stored = { fileName: 'coq.pdf', url: 'https://files/coq.pdf' }
const soon = '2999-01-01T00:00:00'

describe('bunkers', () => {
  const params = { productList: [{ destKey: 'unitPrice0', quantity: 200 }], attachment: 'attachment' }

  test('the total follows what is typed', () => {
    const store = filled('BU', params, { unitPrice0: '612.5' })
    expect(store.prices.calculateBunkeirngAmount).toBe(122_500)
    store.set('attachment', [stored])
    expect(store.submit()).toEqual({
      productList: [612.5],
      attachment: [stored],
      totalQuotationAmount: 122_500,
    })
  })

  test.each([
    ['a price of 0', { unitPrice0: '0' }, [stored], 'unitPrice0', /between/],
    ['no file', { unitPrice0: '1' }, [], 'attachment', /at least one/],
    ['a file under way', { unitPrice0: '1' }, [stored, { progress: 0.5 }], 'attachment', /wait/i],
    [
      'a file that did not arrive',
      { unitPrice0: '1' },
      [stored, { progress: 1, url: null }],
      'attachment',
      /fail/i,
    ],
  ])('%s keeps it from being sent, and is told at its row', (_, typed, files, at, message) => {
    const store = filled('BU', params, typed)
    store.set('attachment', files)
    expect(store.submit()).toBeUndefined()
    expect(store.faultOf(at)).toMatch(message)
  })
})

describe('a crew', () => {
  const rank = (index: number, vacancy: number, contractMths?: number) => ({
    ...{ vacancy, contractMths, monthlyCrewWage: `monthlyCrewWage${index}`, daily: `daily${index}` },
    manningFee: `manningFee${index}`,
  })
  const params = (...productList: object[]) => ({
    productList,
    otherCost: { workingGearFee: 'workingGearFee' },
    sumCost: { monthlyCrewWage: 'monthlyCrewWage' },
  })

  test('wages count by head, days by thirty, and the costs of hiring by how often it is done', () => {
    const { crew } = filled('CW', params(rank(0, 2, 6), rank(1, 1, 12)), {
      ...{ monthlyCrewWage0: '1,500', monthlyCrewWage1: '', daily0: '', daily1: '50' },
      workingGearFee: '600',
    })
    expect(crew.calculateCrewingSum('monthlyCrewWage')).toEqual({ monthly: 3000, yearly: 36_000 })
    expect(crew.calculateCrewingSum('daily')).toEqual({ monthly: 1500, yearly: 18_000 })
    expect(crew.calculateCrewingSum('workingGearFee')).toEqual({ monthly: 250, yearly: 3000 })
    expect(crew.calculateCrewingAmount).toEqual({ monthly: 4750, yearly: 57_000 })
  })

  test('a rank without a length of contract adds nothing to them', () => {
    const { crew } = filled('CW', params(rank(0, 2), rank(1, 1, 0)), { workingGearFee: '600' })
    expect(crew.calculateCrewingSum('workingGearFee')).toEqual({ monthly: 0, yearly: 0 })
  })

  test('what is optional and left at 0 goes out empty', () => {
    const typed = { monthlyCrewWage0: '1500', manningFee0: '100', daily0: '0.00', workingGearFee: '' }
    expect(filled('CW', params(rank(0, 1, 6)), typed).submit()).toMatchObject({
      productList: [{ monthlyCrewWage: 1500, manningFee: 100, daily: '', unionFee: '' }],
      otherCost: { workingGearFee: { inputCost: '' } },
      sumCost: { monthlyCrewWage: { monthly: 1500, yearly: 18_000 } },
      totalMonthlyCost: 1600,
    })
  })
})

describe('a call at a port', () => {
  const item = (title: string, pdaLocal = '') => ({ title, pdaLocal, pdaUsd: '' })
  const params = { expense: ['portItem', 'optDiscountItem'], currency: 'currency', rate: 'rate' }
  const call = (discount = '') =>
    filled('PA', params, {}, [
      {
        group: 'Quotation_Details',
        ...{ currency: 'SGD', rate: 1.25 },
        children: [
          { name: 'portItem', title: 'Port', items: [item('Dues', '1,000.50'), item('Towage')] },
          { name: 'optDiscountItem', title: 'Discount', items: [item('Discount', discount)] },
        ],
      },
    ])

  test('both currencies follow each other, and the discount is taken off', () => {
    const store = call('100.5')
    expect(store.port.calculatePortAgencyAmount).toEqual({ localTotal: 900, usdTotal: 720 })
    store.port.setCurrencyPortAgency('SGD', '1.5')
    expect(store.port.calculatePortAgencyAmount).toEqual({ localTotal: 900, usdTotal: 600 })
    expect(call('5000').port.calculatePortAgencyAmount).toEqual({ localTotal: 0, usdTotal: 0 })
  })

  test('an offer that is opened to revise it keeps its amounts, in both currencies', () => {
    const dues = { title: 'Dues', pdaUsd: '100', pdaLocal: '133.33' }
    const children = [{ name: 'portItem', title: 'Port', items: [dues] }]
    const details = [{ group: 'Quotation_Details', currency: 'SGD', rate: 1.3334, children }]
    const { port } = filled('PA', params, {}, details)
    expect(port.groups[0]?.items).toEqual([dues])
    port.changeExpenseRate()
    expect(port.groups[0]?.items).toMatchObject([{ pdaLocal: '133.33', pdaUsd: '99.99' }])
  })

  test('it can be sent twice, without the lines that have no amount', () => {
    const store = call()
    const sent = store.submit()
    expect(sent).toMatchObject({ rate: 1.25, portItem: [{ title: 'Dues', pdaLocal: 1000.5, pdaUsd: 800.4 }] })
    expect(store.submit()).toEqual(sent)
  })

  test('nothing goes out without a rate', () => {
    const store = call()
    store.port.setCurrencyPortAgency('EUR', '')
    expect(store.submit()).toBeUndefined()
    expect(store.faultOf('rate')).toMatch(/currency/)
  })
})

describe('supplies', () => {
  const params = {
    productList: [{ productName: 'Rope', quantity: 4, uom: 'Coil' }],
    additionalDiscountType: 'discountType',
    additionalDiscountValue: 'discountValue',
    taxType: 'tax',
    logisticsMethod: 'logisticsMethod',
    ovDateWithTz: 'ovDateWithTz',
  }
  const typed = { discountType: '%', discountValue: '10', tax: '7', deliveryFee: '20' }

  function offer(more: object = {}) {
    const store = filled('SS', params, { ...typed, ...more }, [
      { group: 'Quotation_Details', children: [], additionalBills: [{ label: 'Crane', value: 50 }] },
    ])
    store.set('logisticsMethod', 'self')
    store.set('ovDateWithTz', soon)
    store.set('unitPrice0_display', '250')
    return store
  }

  test.each([
    ['a discount in per cent', {}, { totalWithoutTaxAndDelivery: 950, taxCharge: 67.9, grandTotal: 1037.9 }],
    ['a fixed one', { discountType: 'USD' }, { totalWithoutTaxAndDelivery: 1040 }],
    [
      'one above all prices',
      { discountType: 'USD', discountValue: '9,000' },
      { grandTotal: 0, taxCharge: 0 },
    ],
  ])('the grand total with %s', (_, more, total) => {
    expect(offer(more).supply.calculateShipSupplyGrandTotal).toMatchObject(total)
  })

  test('an added product counts at once, and what is removed does not', () => {
    const store = offer()
    store.supply.addShipSupplyProduct({ productName: 'Shoes', quantity: 2, unitPrice: 30, isAdded: true })
    store.supply.addShipSupplyProduct({ productName: 'Gloves', quantity: 1, unitPrice: 5, isAdded: true })
    expect(store.supply.getProductSubtotal).toBe(1065)
    const [, shoes] = store.supply.products
    if (shoes) store.supply.removeProduct(shoes)
    store.supply.addShipSupplyProduct({ productName: 'Paint', quantity: 1, unitPrice: 100, isAdded: true })
    expect(store.submit()).toMatchObject({
      productList: [{ unitPrice: 250 }, { productName: 'Gloves', unitPrice: 5 }, { productName: 'Paint' }],
      subtotal: 1105,
    })
  })

  test('the platform has to know what it fetches', () => {
    const store = offer()
    store.set('logisticsMethod', 'hrb')
    expect(store.submit()).toBeUndefined()
    expect(store.faults.faultAt('packages')).toBeTruthy()
  })
})

describe('when the request changes while it is written', () => {
  const priced = (name: string, destKey: string) => ({
    ...{ productName: name, RFQInfo: [] },
    quotationInfo: { title: name, edit: true, component: 'TextInputItem', componentProps: { destKey } },
  })
  const rank = (name: string, destKey: string) => ({
    ...{ group: 'Crew_Wages', rank: name },
    children: [{ title: 'Wage', edit: true, component: 'TextInputItem', componentProps: { destKey } }],
  })

  test.each([
    [
      'OTH',
      (...names: string[]) => [
        { group: 'Quotation_Details', children: names.map((name, index) => priced(name, `price${index}`)) },
      ],
    ],
    ['CW', (...names: string[]) => names.map((name, index) => rank(name, `price${index}`))],
  ])('%s: what was typed stays with its line', (line, describeLines) => {
    const store = filled(line, {}, {}, describeLines('Master', 'Bosun'))
    for (const [index, text] of ['9800', '1650'].entries()) store.set(`price${index}_display`, text)
    store.setParameters({}, describeLines('Bosun', 'Cook') as DetailGroup[])
    expect([store.get('price0_display'), store.get('price1_display')]).toEqual(['1650', ''])
  })

  test('products keep their prices, and those that the seller has added stay', () => {
    const product = (productName: string, quantity: number) => ({ productName, quantity, uom: 'Piece' })
    const store = filled('SS', { productList: [product('Rope', 4), product('Shoes', 20)] }, {})
    store.set('unitPrice0_display', '310')
    store.set('unitPrice1_display', '28')
    store.supply.addShipSupplyProduct({ ...product('Gloves', 1), unitPrice: 5, isAdded: true })
    store.setParameters({ productList: [product('Shoes', 200), product('Paint', 1)] }, [])
    const shown = store.supply.products.map((offered) => [
      offered.line.productName,
      store.supply.totalOf(offered),
    ])
    expect(shown).toEqual([
      ['Shoes', 5600],
      ['Paint', 0],
      ['Gloves', 5],
    ])
  })
})
