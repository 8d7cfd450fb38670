import { cutShort, describeAnew, filledQuotation, sumsOf } from '../../../tests/quotationForm'
import { trade } from '../trade'
import { type ExpenseGroup, type ExpenseItem, PortExpenses } from './PortExpenses'

const item = (title: string, pdaLocal = '') => ({ title, pdaLocal, pdaUsd: '' })
const params = { expense: ['portItem', 'optDiscountItem'], currency: 'currency', rate: 'rate' }
const quoted = (rate: number, children: object) => [
  { group: 'Quotation_Details', currency: 'SGD', rate, children },
]
const call = (discount = '') => {
  const portItem = [item('Dues', '1,000.50'), item('Towage')]
  return filledQuotation(
    trade,
    params,
    {},
    quoted(1.25, { portItem, optDiscountItem: [item('Discount', discount)] }),
  )
}

test('both currencies follow each other, and the discount is taken off', () => {
  const store = call('100.5')
  expect(sumsOf(store, PortExpenses).total).toEqual({ localTotal: 900, usdTotal: 720 })
  sumsOf(store, PortExpenses).setCurrency('SGD', '1.5')
  expect(sumsOf(store, PortExpenses).total).toEqual({ localTotal: 900, usdTotal: 600 })
  expect(sumsOf(call('5000'), PortExpenses).total).toEqual({ localTotal: 0, usdTotal: 0 })
})

test('an offer that is opened to revise it keeps its amounts, in both currencies', () => {
  const dues = { title: 'Dues', pdaUsd: '100', pdaLocal: '133.33' }
  const details = quoted(1.3334, { portItem: [dues] })
  const port = sumsOf(filledQuotation(trade, params, {}, details), PortExpenses)
  expect(port.groups[0]?.items).toMatchObject([dues])
  port.followRate()
  expect(port.groups[0]?.items).toMatchObject([{ pdaLocal: '133.33', pdaUsd: '99.99' }])
})

test('what a colleague has quoted meanwhile is not sent over unread, also where the application has ended', async () => {
  const offered = (rate: number, dues: string, towage: string) =>
    quoted(rate, { portItem: [item('Dues', dues), item('Towage', towage)] })
  const store = filledQuotation(trade, params, {}, offered(1.25, '1000', '500'))
  const port = sumsOf(store, PortExpenses)
  port.typeLocal(port.groups[0]?.items[1] as ExpenseItem, '600')
  port.add(port.groups[0] as ExpenseGroup, 'Launch', 100)
  const now = offered(1.5, '900', '550')
  const next = await cutShort(store, trade, params, now)
  describeAnew(store, params, now)
  for (const form of [store, next])
    expect(form.submit()).toMatchObject({
      rate: 1.5,
      portItem: [
        { title: 'Dues', pdaLocal: 900, pdaUsd: 600 },
        { title: 'Towage', pdaLocal: 600, pdaUsd: 400 },
        { title: 'Launch', pdaLocal: 150, pdaUsd: 100 },
      ],
    })
})

test.each([
  ['with', '1000', 1000],
  ['without', '', 200],
])(
  'an expense that was added beside one of its name %s an amount counts once when the quotation comes again',
  (_, pdaLocal, usdTotal) => {
    const store = filledQuotation(trade, params, {}, quoted(1.25, { portItem: [item('Dues', pdaLocal)] }))
    const port = sumsOf(store, PortExpenses)
    port.add(port.groups[0] as ExpenseGroup, 'Dues', 200)
    const { portItem } = store.submit() as { portItem: object[] }
    describeAnew(store, params, quoted(1.25, { portItem }))
    expect(port.total.usdTotal).toBe(usdTotal)
  },
)

test('of two expenses with one name, each keeps its amount when the quotation comes again as it was', () => {
  const details = quoted(1.25, { portItem: [item('Dues'), item('Dues', '1000')] })
  const store = filledQuotation(trade, params, {}, details)
  const port = sumsOf(store, PortExpenses)
  port.typeLocal(port.groups[0]?.items[0] as ExpenseItem, '500')
  const items = [...(port.groups[0]?.items ?? [])]
  describeAnew(store, params, details)
  expect(port.total).toEqual({ localTotal: 1500, usdTotal: 1200 })
  expect(port.groups[0]?.items.every((one, place) => one === items[place])).toBe(true)
})

test('it can be sent twice, without the lines that have no amount', () => {
  const store = call()
  const sent = store.submit()
  expect(sent).toMatchObject({ rate: 1.25, portItem: [{ title: 'Dues', pdaLocal: 1000.5, pdaUsd: 800.4 }] })
  expect(store.submit()).toEqual(sent)
})

test('an expense that was prepared without an amount is there to be priced', () => {
  const store = filledQuotation(trade, params, {}, quoted(1.25, [{ portItem: [{ title: 'Dues' }] }]))
  const port = sumsOf(store, PortExpenses)
  port.typeLocal(port.groups[0]?.items[0] as ExpenseItem, '500')
  expect(store.submit()).toMatchObject({ portItem: [{ title: 'Dues', pdaLocal: 500, pdaUsd: 400 }] })
})

test('nothing goes out without a rate', () => {
  const store = call()
  sumsOf(store, PortExpenses).setCurrency('EUR', '')
  expect(store.submit()).toBeUndefined()
  expect(store.faultOf('rate')).toMatch(/currency/)
})

test('what else the server has of an expense goes back, and so does a currency under its name', () => {
  const described = (title: string, destKey: string, content: string) => ({
    title,
    content,
    edit: true,
    component: 'TextInputItem',
    componentProps: { destKey },
  })
  const tug = { expenseId: 'T1', expenseItem: 'Tug', remark: 'Two of them', pdaLocal: '500', pdaUsd: '400' }
  const details = [
    {
      group: 'Quotation_Details',
      children: [{ portItem: [tug] }, described('Paid in', 'localCurrency', 'SGD')],
    },
    { group: 'Quotation_Details', rate: 1.25 },
  ]
  const store = filledQuotation(trade, { ...params, currency: 'localCurrency' }, {}, details)
  expect(sumsOf(store, PortExpenses).groups[0]?.items).toMatchObject([{ title: 'Tug' }])
  expect(store.submit()).toMatchObject({
    localCurrency: 'SGD',
    portItem: [{ ...tug, pdaLocal: 500, pdaUsd: 400 }],
  })
})
