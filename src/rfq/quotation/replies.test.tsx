import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { GroupReply } from '@/core/api/rfq'
import { NavigationService } from '@/core/navigation/NavigationService'
import { RoleType } from '@/core/roles/roles'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { DetailsStore } from '../details/DetailsStore'
import { loadTrade } from '../trade/trades'
import QuotationEditScreen from './QuotationEditScreen'
import QuotationPage from './QuotationPage'

// Servers describe the same quotation in several ways: each has to be read, written, revised and accepted.

type Row = Record<string, unknown>

const asks = (title: string, destKey: string, content?: unknown, more: Row = {}) => ({
  title,
  content,
  edit: true,
  component: 'TextInputItem',
  ...more,
  componentProps: { destKey, valueCheck: 'float' },
})

const file = { name: 'coq.pdf', type: 'application/pdf', path: 'https://files/coq.pdf' }
const END = '2036-05-10T20:30:00'
const closing = (isNew: boolean): GroupReply[] => [
  { group: 'Quotation_Validity', children: isNew ? [] : [END] },
  { group: 'Remarks', children: isNew ? null : ['By barge'] },
  { group: 'Attachments', children: [file] },
  // Nothing asks for it: it stays a text.
  { group: 'Payment_Method', children: 'In advance' },
]
const closingParams = {
  ovDateWithTz: 'ovDateWithTz',
  remarks: 'remarks',
  attachment: 'attachment',
  // Only some forms have this field, and none has a field for the version.
  agent: 'agent',
  version: 3,
}
const closed = {
  ovDateWithTz: END,
  remarks: 'By barge',
  attachment: [{ fileName: file.name, url: file.path }],
}

interface Line {
  role: string
  request?: GroupReply[]
  params: Row
  /** The form, and without it the page of the quotation. */
  groups(price: string | undefined, isForm: boolean): GroupReply[]
  /** The label of a price, of which 700 is typed. */
  price: string
  sent: Row
  seen: string[]
  /** Where what every quotation ends with stands. */
  lastTab?: string
}

const said = (isForm: boolean, title: string, destKey: string, content?: string) =>
  isForm ? asks(title, destKey, content) : { title, content: content && `USD ${content}` }

const LINES: Line[] = [
  {
    role: 'BU',
    request: [
      {
        group: 'Fuel Details',
        children: [
          [
            { title: 'Grade', content: 'VLSFO' },
            { title: 'Max. Quantity (MT)', content: '500' },
          ],
        ],
      },
    ],
    params: { productList: [{ destKey: 'unitPrice0' }] },
    groups: (price, isForm) => [
      {
        group: 'Quotation_Details',
        children: [
          {
            RFQInfo: [{ title: 'Grade', content: 'VLSFO' }],
            quotationInfo: said(isForm, 'Unit Price', 'unitPrice0', price),
          },
        ],
      },
    ],
    price: 'Unit Price',
    sent: { productList: [700], totalQuotationAmount: 350_000 },
    seen: ['VLSFO', 'USD 650'],
  },
  {
    role: 'MS',
    // Its price is named, and not described.
    params: { productList: [{ destKey: 'unitPrice0' }] },
    groups: (price) => [
      {
        group: 'Quotation_Details',
        children: [{ productName: 'Propeller polishing', RFQInfo: null, quotationInfo: { content: price } }],
      },
    ],
    price: 'Unit Price',
    sent: { productList: [700], totalQuotationAmount: 700 },
    seen: ['Propeller polishing', '650'],
  },
  {
    role: 'PA',
    params: {
      expense: ['portExpenseItem', 'tugItem'],
      currency: 'currency',
      rate: 'rate',
      prefund: 'prefund',
    },
    groups: (price, isForm) => [
      {
        group: 'Quotation_Details',
        rate: 1.25,
        children: [
          isForm
            ? { portExpenseItem: [{ title: 'Port Dues', pdaLocal: price ?? '', pdaUsd: '' }] }
            : { title: 'Port Dues', content: `SGD ${price}` },
          { title: 'Total', content: { usdTotal: 520, localTotal: 650, currency: 'SGD' } },
        ],
      },
    ],
    price: 'Port Dues, SGD',
    sent: {
      currency: 'SGD',
      rate: 1.25,
      prefund: false,
      usdTotal: 560,
      localTotal: 700,
      portExpenseItem: [{ title: 'Port Dues', pdaLocal: 700, pdaUsd: 560 }],
      tugItem: [],
    },
    seen: ['Port Dues', 'SGD 650', 'SGD 650.00', 'USD 520.00'],
  },
  {
    role: 'CW',
    params: {
      productList: [{ vacancy: 2, contractMths: 9, monthlyCrewWage: 'wage0', manningFee: 'fee0' }],
      sumCost: { monthlyCrewWage: 'monthlyCrewWage' },
    },
    groups: (price, isForm) => [
      {
        group: 'Crew_Wages',
        rank: 'Bosun',
        number: 2,
        contractMonth: 9,
        children: [
          said(isForm, 'Monthly Crew Wage', 'wage0', price),
          said(isForm, 'Manning Fee', 'fee0', '100'),
        ],
      },
      {
        group: 'Summary',
        children: [
          {
            group: 'Cost Overview',
            totalMonthlyCost: 1500,
            totalYearlyCost: 18_000,
            children: [{ title: 'Wages', name: 'monthlyCrewWage', monthlyCost: 1300, yearlyCost: 15_600 }],
          },
        ],
      },
    ],
    price: 'Monthly Crew Wage',
    sent: {
      productList: [{ monthlyCrewWage: 700, manningFee: 100, socialSecurity: '', unionFee: '', daily: '' }],
      sumCost: { monthlyCrewWage: { monthly: 1400, yearly: 16_800 } },
      totalMonthlyCost: 1600,
      totalYearlyCost: 19_200,
    },
    seen: ['Wages', '1,300.00', '15,600.00'],
    lastTab: 'Summary',
  },
  {
    role: 'SS',
    params: {
      productList: [{ productName: 'Rope', quantity: 4, uom: 'Coil' }],
      additionalDiscountValue: 'discount',
      additionalDiscountType: 'unit',
    },
    groups: (price, isForm) => [
      {
        group: 'Quotation_Details',
        additionalBills: isForm ? [] : [{ title: 'Handling', content: '50.00' }],
        children: [
          isForm
            ? {
                ...asks('Discount', 'discount', '10'),
                extra: '%',
                extraComponent: 'TextInputItem',
                extraComponentProps: { destKey: 'unit' },
              }
            : { productName: 'Rope', quotationInfo: { title: 'Unit Price', content: `USD ${price}` } },
        ],
      },
      {
        group: 'Way of Delivery',
        children: {
          deliveryMethodCode: 'self',
          deliveryMethodText: 'The seller brings it',
          deliverySelfInfoArr: [said(isForm, 'Delivery Fee', 'bringing', '50')],
        },
      },
    ],
    price: 'Unit Price',
    sent: {
      productList: [
        { productName: 'Rope', quantity: 4, uom: 'Coil', unitPrice: 700, totalPrice: 2800, qtnRemarks: '' },
      ],
      logisticsMethod: 'self',
      deliveryFee: 50,
      subtotal: 2800,
      taxCharge: 0,
      totalQuotationAmount: 2570,
      additionalBills: [],
      discount: '10',
      unit: '%',
    },
    seen: ['Rope', 'USD 650', 'Handling', 'USD 50.00', 'The seller brings it', 'USD 50'],
  },
]

const listed = (children: unknown) => (Array.isArray(children) ? { rows: children } : children)

const WAYS: [string, (group: GroupReply, isForm: boolean) => GroupReply][] = [
  ['in lists', (group) => group],
  [
    'in records, with other signs in the names',
    ({ children, group, ...rest }) => ({
      ...rest,
      group: group.replaceAll('_', ' '),
      children: listed(children),
    }),
  ],
  [
    'beside null',
    ({ children, ...rest }) => ({
      ...rest,
      // A bare text has no name of its own there.
      ...(typeof [children].flat()[0] === 'string'
        ? { children }
        : { ...(listed(children) as object), children: null }),
    }),
  ],
  [
    'with fields for all that it names',
    (group, isForm) => {
      const text = [group.children].flat()[0]
      const field = {
        Quotation_Validity: {
          component: 'DatePickerItem',
          componentProps: { destKey: 'ovDate', withTime: true },
        },
        Remarks: { component: 'RemarkInput', componentProps: { destKey: 'remarks' } },
      }[group.group]
      const title = group.group.replaceAll('_', ' ')
      return field && isForm
        ? { ...group, children: [{ title, content: text, edit: true, ...field }] }
        : group
    },
  ],
]

const AGENT = 'Agent in charge'
WAYS.push([
  'with a field that only the server knows, and words beside',
  ({ children, ...rest }, isForm) => {
    const isAsked = isForm && ['Quotation_Details', 'Summary'].includes(rest.group)
    return {
      ...rest,
      tags: ['urgent'],
      children: isAsked ? [children, asks(AGENT, 'agent')].flat() : children,
    }
  },
])

const cases = LINES.flatMap((line) => WAYS.map(([way, told]) => [line.role, way, line, told] as const))

const done = <Data,>(data: Data) => ({ errorCode: 0, data })
const info = { rfqNo: 'XX000007' }

beforeAll(startSignOn)

const turnTo = async (name?: string) => {
  if (name) await fireEvent.press(await screen.findByRole('tab', { name }))
}

test.each(cases)('a quotation of %s is described %s', async (role, _, line, told) => {
  jest.restoreAllMocks()
  const { request = [], params, groups, lastTab } = line
  const record = { role, rfqId: '7', orderStatus: 'O', quotationId: '8' }
  let quoted: string | undefined
  jest.spyOn(REVIZERodirad, 'getRFQ').mockImplementation(async () => done({ info, details: request }))
  jest.spyOn(REVIZERodirad, 'getQuotation').mockImplementation(async (_id, _role, _part, display) => {
    const isForm = display !== undefined && display !== 'normal'
    const details = [...groups(quoted, isForm), ...closing(!quoted)].map((group) => told(group, isForm))
    return done({ info, details, acceptable: true, paramsObj: { ...params, ...closingParams } })
  })
  const create = jest.spyOn(REVIZERodirad, 'createQuotation').mockResolvedValue(done({ id: '8' }))
  const accept = jest.spyOn(REVIZERodirad, 'putAcceptOffer').mockResolvedValue(done(undefined))

  await signInAs('supplier')
  await renderScreens({
    Home: undefined,
    quotationEdit: QuotationEditScreen as ComponentType<never>,
    quotation: QuotationPage,
    SendingEnquirySuccessScreen,
  })
  const trade = await loadTrade(role)
  for (const isEdit of ['create', 'edit']) {
    const store = new DetailsStore(trade, { ...record, roleType: RoleType.Seller })
    await open('quotationEdit', { DetailsStore: store, isEdit })
    await fireEvent.changeText(await screen.findByLabelText(line.price), '700')
    await turnTo(lastTab)
    expect(screen.getAllByText('In advance').length).toBeGreaterThan(0)
    if (!quoted) {
      await press(/Quotation Validity/)
      await press('OK')
      await fireEvent.changeText(screen.getAllByLabelText('Remarks').at(-1) as never, 'By barge')
    }
    const agent = screen.queryByLabelText(AGENT)
    expect(Boolean(agent)).toBe(told === WAYS.at(-1)?.[1])
    if (agent) await fireEvent.changeText(agent, '12')
    await fireEvent.press(screen.getAllByRole('checkbox').at(-1) as never)
    await press('Send Offer')
    await press('Done')
    const [, , , body] = create.mock.lastCall ?? []
    const end = quoted ? END : expect.any(String)
    expect(body).toEqual({
      ...closed,
      ...line.sent,
      ovDateWithTz: end,
      agent: agent ? '12' : undefined,
      attachment: [expect.objectContaining(closed.attachment[0])],
    })
    quoted = '650'
  }

  await open('quotation', { QuotationId: '8', Data: { ...record, roleType: RoleType.Buyer } })
  await turnTo(lastTab)
  expect(screen.queryByText('urgent')).toBeNull()
  for (const text of ['By barge', ...line.seen])
    expect((await screen.findAllByText(text)).length).toBeGreaterThan(0)
  await fireEvent.press(screen.getAllByRole('checkbox').at(-1) as never)
  await press('Accept Quotation')
  await waitFor(() => expect(accept).toHaveBeenCalledWith('8'))
  await act(async () => NavigationService.goBack())
})

test('premiums are shown with their total', async () => {
  const children = {
    total: 1250,
    premiums: [
      { title: 'Hull', content: 'USD 900' },
      { title: 'War', content: 'USD 350' },
    ],
  }
  const details = [{ group: 'Quotation_Details', children }]
  jest.spyOn(REVIZERodirad, 'getQuotation').mockResolvedValue(done({ info, details }))
  await renderScreens({ Home: undefined, quotation: QuotationPage })
  await open('quotation', { QuotationId: '8', Data: { role: 'IN', rfqId: '7', roleType: RoleType.Buyer } })
  for (const text of ['Hull', 'USD 350', 'USD 1,250.00']) expect(await screen.findByText(text)).toBeTruthy()
})

test('a total of a port call that is no number cannot be accepted', async () => {
  const total = { title: 'Total', content: { usdTotal: 'as agreed', localTotal: 650, currency: 'SGD' } }
  const details = [{ group: 'Quotation_Details', children: [total] }]
  jest.spyOn(REVIZERodirad, 'getQuotation').mockResolvedValue(done({ info, details, acceptable: true }))
  await renderScreens({ Home: undefined, quotation: QuotationPage })
  await open('quotation', { QuotationId: '8', Data: { role: 'PA', rfqId: '7', roleType: RoleType.Buyer } })
  await screen.findByText('SGD 650.00')
  expect(screen.getByText('--')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Accept Quotation' })).toBeNull()
})
