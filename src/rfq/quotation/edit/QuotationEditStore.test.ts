import { runInAction } from 'mobx'
import { type Attachment, asDocument } from '@/common/files/attachments'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { filledQuotation, sumsOf } from '../../../../tests/quotationForm'
import { readDetails } from '../../details/readDetails'
import { pricedLines } from '../groups/PricedLinesForm'
import { PricedLines } from './PricedLines'

const bunkers = { quotation: { write: pricedLines({ areGoods: true }) } }
const stored = { fileName: 'coq.pdf', url: 'https://files/coq.pdf' }
const params = { productList: [{ destKey: 'unitPrice0', quantity: 200 }], attachment: 'attachment' }

test('the total follows what is typed', () => {
  const store = filledQuotation(bunkers, params, { unitPrice0: '612.5' })
  expect(sumsOf(store, PricedLines).total).toBe(122_500)
  store.set('attachment', [stored])
  expect(store.submit()).toEqual({
    productList: [612.5],
    attachment: [stored],
    totalQuotationAmount: 122_500,
  })
})

test('bunkers are never sold by the price of one tonne', () => {
  const line = { RFQInfo: [{ title: 'Grade', content: 'MGO' }], quotationInfo: null }
  const form = [{ group: 'Quotation_Details', children: [line] }]
  const named = { productList: [{ destKey: 'unitPrice0' }], attachment: 'attachment' }
  const asked = (quantity: string) => [
    {
      group: 'Fuel_Details',
      children: ['VLSFO', 'MGO'].map((grade) => [
        { title: 'Grade', content: grade },
        { title: 'Qty', content: grade === 'MGO' ? quantity : '80 MT' },
      ]),
    },
  ]
  const offer = (quantity: string) => {
    const store = filledQuotation(bunkers, named, {}, form, asked(quantity))
    store.set('unitPrice0_display', '700')
    store.set('attachment', [stored])
    return store
  }
  expect(offer('500 - 1,500 Cubic meter').submit()).toMatchObject({ totalQuotationAmount: 1_050_000 })
  const unread = offer('as agreed')
  expect([unread.submit(), unread.faultOf('unitPrice0_quantity')]).toEqual([
    undefined,
    expect.stringMatching(/^Quantity/),
  ])
  unread.set('unitPrice0_quantity_display', '20')
  expect(unread.submit()).toMatchObject({ totalQuotationAmount: 14_000 })
})

test('a grade that is wanted twice is priced for each quantity', () => {
  const line = { RFQInfo: [{ title: 'Grade', content: 'MGO' }], quotationInfo: null }
  const form = [{ group: 'Quotation_Details', children: [line, line] }]
  const named = { productList: [{ destKey: 'unitPrice0' }, { destKey: 'unitPrice1' }] }
  const children = ['80 MT', '500 MT'].map((content) => [
    { title: 'Grade', content: 'MGO' },
    { title: 'Qty', content },
  ])
  const store = filledQuotation(bunkers, named, {}, form, [{ group: 'Fuel_Details', children }])
  store.set('unitPrice0_display', '700')
  store.set('unitPrice1_display', '690')
  expect(store.submit()).toMatchObject({ totalQuotationAmount: 401_000 })
})

test('of two lines of one grade, the one that stays keeps its own price', () => {
  const named = (count: number) => ({
    productList: ['unitPrice0', 'unitPrice1'].slice(0, count).map((destKey) => ({ destKey })),
  })
  const form = (quantities: string[]) => [
    {
      group: 'Quotation_Details',
      children: quantities.map((content, index) => ({
        RFQInfo: [
          { title: 'Grade', content: 'MGO' },
          { title: 'Qty', content },
        ],
        quotationInfo: {
          title: 'Price',
          edit: true,
          component: 'TextInputItem',
          componentProps: { destKey: `unitPrice${index}` },
        },
      })),
    },
  ]
  const store = filledQuotation(bunkers, named(2), {}, form(['80 MT', '500 MT']))
  store.set('unitPrice0_display', '700')
  store.set('unitPrice1_display', '690')
  store.setParameters(named(1), readDetails(form(['500 MT'])))
  expect(store.submit()).toMatchObject({ totalQuotationAmount: 345_000 })
})

test('a price that stands by itself is for the grade in its title, and a remark has none', () => {
  const price = (title: string, destKey: string) => ({
    title,
    edit: true,
    component: 'TextInputItem',
    componentProps: { destKey },
  })
  const named = ['unitPrice0', 'remark0', 'unitPrice1', 'remark1'].map((destKey) => ({ destKey }))
  const form = [
    price('VLSFO', 'unitPrice0'),
    { RFQInfo: null, quotationInfo: price('Unit Price (MGO)', 'unitPrice1') },
  ]
  const asked = [
    ['MGO', '80'],
    ['VLSFO', '500'],
  ].map(([grade, most]) => [
    { title: 'Grade', content: grade },
    { title: 'Qty', content: most },
  ])
  const store = filledQuotation(
    ...([bunkers, { productList: named }, {}] as const),
    [{ group: 'Quotation_Details', children: form }],
    [{ group: 'Fuel_Details', children: asked }],
  )
  store.set('unitPrice0_display', '600')
  store.set('unitPrice1_display', '900')
  expect(store.submit()).toEqual({ productList: [600, 900], totalQuotationAmount: 372_000 })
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
  const store = filledQuotation(bunkers, params, typed)
  store.set('attachment', files)
  expect(store.submit()).toBeUndefined()
  expect(store.faultOf(at)).toMatch(message)
})

describe('when the request changes while it is written', () => {
  const priced = (name: string, destKey: string, grade?: string) => ({
    productName: name,
    RFQInfo: grade ? [{ title: 'Grade', content: grade }] : [],
    quotationInfo: { title: name, edit: true, component: 'TextInputItem', componentProps: { destKey } },
  })
  const rank = (name: string, destKey: string) => ({
    group: 'Crew_Wages',
    rank: name,
    children: [{ title: 'Wage', edit: true, component: 'TextInputItem', componentProps: { destKey } }],
  })

  test.each([
    [
      'products',
      (...names: string[]) => [
        { group: 'Quotation_Details', children: names.map((name, index) => priced(name, `price${index}`)) },
      ],
    ],
    [
      'bunkers',
      (...grades: string[]) => [
        {
          group: 'Quotation_Details',
          children: grades.map((grade, index) => priced('', `price${index}`, grade)),
        },
      ],
    ],
    ['ranks', (...names: string[]) => names.map((name, index) => rank(name, `price${index}`))],
  ])('%s: what was typed stays with its line', (_, describeLines) => {
    const store = filledQuotation({}, {}, {}, describeLines('Master', 'Bosun'))
    for (const [index, text] of ['9800', '1650'].entries()) store.set(`price${index}_display`, text)
    store.setParameters({}, readDetails(describeLines('Bosun', 'Cook')))
    expect([store.get('price0_display'), store.get('price1_display')]).toEqual(['1650', ''])
  })
})

test('when a colleague revises it meanwhile, what was typed stays, and all else follows', () => {
  const served = (unitPrice0: string, remark: string) =>
    Object.entries({ unitPrice0, remark }).map(([destKey, content]) => ({
      title: destKey,
      content,
      edit: true,
      component: 'TextInputItem',
      componentProps: { destKey },
    }))
  const store = filledQuotation(bunkers, params, {}, [
    { group: 'Terms', children: served('612.5', 'Ex wharf') },
  ])
  store.set('remark_display', 'By barge')
  store.setParameters(params, readDetails([{ group: 'Terms', children: served('598', 'Ex pipe') }]))
  expect([store.get('unitPrice0_display'), store.get('remark_display')]).toEqual(['598', 'By barge'])
})

test('files that are attached go out, beside those that a colleague has sent meanwhile', () => {
  const stored = (name: string) => ({ fileName: name, url: `https://files/${name}`, type: 'application/pdf' })
  const served = (...names: string[]) => {
    const files = { title: 'Files', content: names.map(stored), edit: true, component: 'AttachmentsList' }
    const children = [{ ...files, componentProps: { destKey: 'attachment' } }]
    return [{ group: 'Attachments', children }]
  }
  const store = filledQuotation(bunkers, { attachment: 'attachment' }, {}, served('coq', 'old'))
  const files = store.get<DocumentsStore>('attachment_files')
  const sent = () => {
    const { attachment } = store.submit() as { attachment: Attachment[] }
    return attachment.map(({ fileName }) => fileName)
  }
  runInAction(() => files?.documents.push(asDocument(stored('msds'))))
  expect(sent()).toEqual(['coq', 'old', 'msds'])
  store.setParameters({ attachment: 'attachment' }, readDetails(served('coq', 'new')))
  expect(sent()).toEqual(['coq', 'msds', 'new'])
})
