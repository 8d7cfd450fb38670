/*
 * Checks which buttons `nextSteps` offers a buyer, and in which order, by comparing their titles
 * alone. `titlesOf` builds an order around one service code, and each table varies the type, code
 * or status that decides the outcome.
 */
import type { OrderedService, ServiceOrder } from '../records'
import { nextSteps } from './steps'

const REVIEW = 'SS_order_btn_write_review'
const PAY = 'MS_Acknowledged_pay_now'

const EDIT = 'lang_edit'

const named = (serviceCode: string): OrderedService => ({ serviceId: '', serviceName: '', serviceCode })

/**
 * `order` is spread last, so a test that brings its own `details` replaces these as a whole, the
 * balance of 640 included.
 */
const titlesOf = (
  serviceCode: string,
  order: Pick<ServiceOrder, 'type' | 'status'> & Partial<ServiceOrder>,
) =>
  nextSteps({
    details: {
      serviceInfos: [named(serviceCode)],
      orderInfo: { rfqId: '1', rfqNo: 'MS000001' },
      contactInfo: {},
      paymentInfo: { payRemainingBalance: 640 },
    },
    ...order,
  }).map(({ title }) => title)

test.each([
  ['a tug', { type: 3, code: '1-TB' }, [REVIEW, PAY]],
  ['a crew endorsement', { type: 7, code: '' }, [REVIEW, PAY]],
  ['what no list has', { type: 3, code: '3-CS' }, [REVIEW]],
])('whoever may write a review of %s, and still owes a part', (_, { type, code }, titles) => {
  // The order of the titles counts: the payment comes last, as the main step. It falls away beside
  // a review where the parts set `isReviewedFirst`.
  expect(titlesOf(code, { type, status: 'Pending Payment', allowableReview: true })).toEqual(titles)
})

test.each([
  ['a service of the catalogue', { type: 3, code: '5-PB' }, [EDIT]],
  ['a diver', { type: 3, code: '1-D' }, [EDIT]],
  ['what no list has', { type: 3, code: '3-CS' }, [EDIT]],
  ['a crew endorsement', { type: 7, code: '' }, []],
])(
  'a server that says "false" of all that is open forbids no change but of an endorsement: %s',
  (_, { type, code }, titles) => {
    expect(titlesOf(code, { type, status: 'Open', allowableEdit: false })).toEqual(titles)
  },
)

test.each(['Quoted', 'Pending Payment'])('nobody takes what has no price: %s', (status) => {
  const details = { serviceInfos: [], orderInfo: { rfqId: '1', rfqNo: 'MS000001' }, contactInfo: {} }
  expect(titlesOf('', { type: 3, status, details })).toEqual([])
  // The cast lets words through where a number is typed: a truthy text must not count as an amount
  // due.
  const said = 'to be agreed' as unknown as number
  const paymentInfo = { totalAmount: said, payRemainingBalance: said }
  expect(titlesOf('', { type: 3, status, details: { ...details, paymentInfo } })).toEqual([])
})
