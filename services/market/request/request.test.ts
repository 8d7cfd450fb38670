import type { OrderRow } from '@/core/api/rfq'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'
import { paths as financePaths } from '@/finance/endpoints'
import { paths as homePaths } from '@/home/endpoints'
import { hire, signedIn } from '../../../tests/marketCalls'
import { sentTo } from '../../outbox'
import { resetRecords } from '../../records/lists'
import { notifications } from '../../records/notifications'
import { bidsOf, deals, findDeal } from '../deals'
import { kinds } from '../kinds'
import { companyNamed, userNamed } from '../parties'
import { apply } from '../steps'
import { DAY, HOUR, writeTime } from '../times'

const at = (operation: Operation, query: Record<string, string> = {}) =>
  `${addressOf(operation)}?${new URLSearchParams(query)}`

let parties: Record<'buyer' | 'supplier' | 'agency' | 'stranger', ReturnType<typeof hire>>

beforeEach(() => {
  resetRecords()
  const [buyer, supplier, stranger] = [signedIn('buyer'), signedIn('supplier'), signedIn('both')]
  parties = { buyer, supplier, stranger, agency: hire('Seven Ropes') }
})
afterEach(() => jest.restoreAllMocks())

const request = (more: object = {}) => ({
  category: 'SS',
  paymentMethod: 'cash',
  productList: [{ productName: 'Rope', quantity: 2, uom: 'Coil', remarks: '' }],
  ovDateWithTz: writeTime(Date.now() + DAY),
  matchedSuppliers: ['Tide', 'Fairlead'].map((name) => ({ id: companyNamed(name) })),
  ...more,
})

async function send(more?: object) {
  const { data } = await parties.buyer.post(at(paths.createRFQ), { details: request(more) })
  const bid = bidsOf(findDeal(data.id) ?? fail()).at(0) ?? fail()
  return { rfqId: data.id as string, quotationId: bid.id }
}
const fail = () => {
  throw new Error('Nothing was sent')
}

type Ids = Awaited<ReturnType<typeof send>>
type Step = (ids: Ids) => Promise<{ errorCode: number; errorMessage?: string; errMsg?: string }>

const offering =
  (form: object = {}, who: 'supplier' | 'agency' = 'supplier'): Step =>
  ({ rfqId }) =>
    parties[who].post(at(paths.createQuotation, { role: who === 'agency' ? 'CW' : 'SS', rfqId }), {
      totalQuotationAmount: 1200,
      ...form,
    })

const steps = {
  interest: ({ rfqId }) => parties.supplier.put(at(paths.showInterest, { id: rfqId })),
  offer: offering({ isPaid: true }),
  accept: ({ quotationId }) => parties.buyer.put(at(paths.acceptOffer, { quotationId })),
  async pay({ quotationId }) {
    const { data } = await parties.buyer.post(at(financePaths.sendOTP))
    const payment = { quotationId, otpCode: sentTo(data.email), otpRef: data.reference }
    return parties.buyer.post(at(financePaths.applyRFQPay), payment)
  },
  deliver: ({ quotationId: logisticsId }) =>
    parties.supplier.post(at(paths.putLogisticsBylogisticsId), {
      logisticsId,
      airwayBillNumber: 'T1',
      desc: '',
      estDeliveryDate: new Date().toISOString(),
      request: 'BookPURequest',
      hasPayment: 1,
      hasEvent: 0,
      status: 'On-going Delivery',
    }),
  confirm: ({ rfqId }) => parties.buyer.put(at(paths.confirmDelivery, { rfqId })),
  review: ({ rfqId: orderId }) =>
    parties.buyer.post(addressOf(paths.addOrderReview), {
      orderId,
      orderNo: '',
      category: 'SS',
      review: 'On time',
      anonymous: true,
      pictures: [],
      priceRating: 5,
      qualityRating: 4,
      serviceRating: 5,
    }),
} satisfies Record<string, Step>

const ALL = { offset: '0', limit: '99' }

async function row(roleType: '0' | '1', { rfqId }: Ids, role = 'SS') {
  const caller = roleType === '0' ? parties.buyer : role === 'CW' ? parties.agency : parties.supplier
  const { data } = await caller.get(at(paths.orderList, { role, roleType, status: 'ALL', ...ALL }))
  return (data as OrderRow[]).find((each) => each.rfqId === rfqId)
}

const noticeFor = (account: 'buyer' | 'supplier') =>
  notifications.find(({ userId }) => userId === userNamed(account).id)
const lastNotice = (account: 'buyer' | 'supplier') => noticeFor(account)?.bizType

test('a request for supplies runs to its end, and both sides read the same at every step', async () => {
  const ids = await send()
  expect(lastNotice('supplier')).toBe('RFQ_New_Private')
  const story: [keyof typeof steps, object, 'buyer' | 'supplier', string][] = [
    ['interest', { orderStatus: 'O' }, 'buyer', 'RFQ_Interested'],
    ['offer', { orderStatus: 'O', quotationCount: 1 }, 'buyer', 'Quotation_Sent'],
    ['accept', { orderStatus: 'A', paymentStatus: 'PPM' }, 'supplier', 'Quotation_Appointed'],
    ['pay', { orderStatus: 'A', paymentStatus: 'PCP' }, 'supplier', 'Timeline_New_Comment'],
    ['deliver', { orderStatus: 'V', deliveryStatus: 'PENDING_APPOINTED' }, 'buyer', 'Timeline_New_Comment'],
    ['confirm', { orderStatus: 'Z', deliveryStatus: 'APPOINTED' }, 'supplier', 'Timeline_New_Comment'],
  ]
  for (const [step, seen, told, notice] of story) {
    expect(await steps[step](ids)).toMatchObject({ errorCode: 0 })
    expect([await row('0', ids), await row('1', ids)]).toMatchObject([seen, seen])
    expect(lastNotice(told)).toBe(notice)
  }
  // Other lines have words of their own for a step of that name.
  const { content } = noticeFor('buyer') ?? {}
  expect(typeof content === 'function' && content()).toMatch(/update on your order/)
  expect((await steps.review(ids)).errorCode).toBe(0)
  expect((await steps.review(ids)).errMsg).toMatch(/already/)
  const { data } = await parties.supplier.post(addressOf(withIds(paths.getCompanyReviewHistory)), {
    pageNo: 1,
    pageSize: 10,
  })
  expect(data.content[0]).toMatchObject({ review: 'On time', userName: '' })
})

type Name = keyof typeof steps

test.each<[string, Name[], Step, RegExp | undefined]>([
  ['a price has to be there', [], offering({ totalQuotationAmount: 0 }), /price/],
  ['nobody is interested after an offer', ['offer'], steps.interest, /already been made/],
  ['only what was offered can be accepted', ['interest'], steps.accept, /not made/],
  ['nor a new price that the buyer has not read', ['offer', 'offer'], steps.accept, /has changed/],
  ['a second acceptance', ['offer', 'accept'], steps.accept, undefined],
  [
    'no new price after the acceptance',
    ['offer', 'accept'],
    offering({ totalQuotationAmount: 9 }),
    /accepted an offer/,
  ],
  ['a second payment', ['offer', 'accept', 'pay'], steps.pay, /049/],
  ['nothing is shipped before it is paid', ['offer', 'accept'], steps.deliver, /not paid/],
  [
    'nothing is confirmed before it is shipped',
    ['offer', 'accept', 'pay'],
    steps.confirm,
    /not been delivered/,
  ],
  ['a second confirmation', ['offer', 'accept', 'pay', 'deliver', 'confirm'], steps.confirm, undefined],
  ['no review before the end', ['offer', 'accept'], steps.review, /not finished/],
  [
    'what was asked stays once there is an offer',
    ['offer'],
    ({ rfqId: id }) => parties.buyer.post(at(paths.modifyRFQ), { id, details: request({ remarks: 'More' }) }),
    /only the validity/,
  ],
  [
    'others accept nothing',
    ['offer'],
    ({ quotationId }) => parties.stranger.put(at(paths.acceptOffer, { quotationId })),
    /no such/,
  ],
  [
    'and the seller does not accept its own offer',
    ['offer'],
    ({ quotationId }) => parties.supplier.put(at(paths.acceptOffer, { quotationId })),
    /no such/,
  ],
])('out of turn or twice, a step changes nothing: %s', async (_, before, step, refusal) => {
  const ids = await send()
  for (const name of before) expect(await steps[name](ids)).toMatchObject({ errorCode: 0 })
  const [market, told] = [JSON.stringify(deals), notifications.length]
  const { errorCode, errorMessage = '' } = await step(ids)
  expect([errorCode === 0, errorMessage]).toEqual([!refusal, expect.stringMatching(refusal ?? /^$/)])
  expect(JSON.stringify(deals)).toBe(market)
  expect(notifications).toHaveLength(told)
})

test('a request that ran out opens again with all its sellers, and what they had offered is void', async () => {
  const ids = await send()
  await steps.offer(ids)
  const then = Date.now() + DAY + HOUR
  jest.spyOn(Date, 'now').mockImplementation(() => then)
  expect([await row('0', ids), await row('1', ids)]).toMatchObject([
    { orderStatus: 'E' },
    { orderStatus: 'E' },
  ])
  expect((await steps.accept(ids)).errorCode).not.toBe(0)
  const form = { id: ids.rfqId, details: request({ remarks: 'By Friday' }) }
  expect((await parties.buyer.post(at(paths.modifyRFQ), form)).errorCode).toBe(0)
  expect(await row('1', ids)).toMatchObject({ orderStatus: 'O', quotationId: '', quotationCount: 0 })
  // Nobody offers something for what was asked before.
  expect((await steps.offer(ids)).errorCode).not.toBe(0)
  await parties.supplier.get(at(paths.RFQ, { rfqId: ids.rfqId }))
  expect((await steps.offer(ids)).errorCode).toBe(0)
})

test('only who does this kind of work is matched, and the platform', async () => {
  const found = async (criteria: object) => {
    const { data } = await parties.buyer.post(at(paths.getSupRFQ), { category: 'MS', ...criteria })
    return (data as { name: string }[]).map(({ name }) => name)
  }
  const [all, legal] = [await found({}), await found({ serviceType: 'MSMLS' })]
  expect(all.length).toBeGreaterThan(3)
  expect(legal).toEqual([expect.stringContaining('Harborly')])
})

test('crew comes without a delivery form: what was agreed can be confirmed', async () => {
  const matchedSuppliers = [{ id: companyNamed('Seven Ropes') }]
  const productList = [{ rank: 'Master', vacancy: 1, contractMths: 6 }]
  const ids = await send({ category: 'CW', paymentMethod: 'dts', productList, matchedSuppliers })
  const call = { rfqId: ids.rfqId, role: 'CW', subCategory: 'CW', edit: 'create' }
  const { data } = await parties.agency.get(at(paths.quotationEditInfo, call))
  expect(data.paramsObj.productList).toMatchObject([{ vacancy: 1, monthlyCrewWage: 'monthlyCrewWage0' }])
  await offering({ totalQuotationAmount: undefined, totalYearlyCost: 90_000 }, 'agency')(ids)
  await steps.accept(ids)
  expect(await row('0', ids, 'CW')).toMatchObject({ orderStatus: 'A', deliveryStatus: 'PENDING_APPOINTED' })
  expect((await steps.confirm(ids)).errorCode).toBe(0)
  expect(await row('1', ids, 'CW')).toMatchObject({ orderStatus: 'Z' })
})

test('both write into the timeline of an order, and delete only what is their own', async () => {
  const ids = await send()
  await steps.offer(ids)
  const [buyers, sellers] = [
    { id: ids.rfqId, roleType: '0' },
    { id: ids.quotationId, roleType: '1' },
  ]
  const text = { content: 'Alongside at six', attachments: [] }
  expect((await parties.buyer.post(at(paths.sendTimeline, buyers), text)).errorCode).not.toBe(0)
  await steps.accept(ids)
  expect((await parties.buyer.post(at(paths.sendTimeline, buyers), text)).errorCode).toBe(0)
  const read = async () => (await parties.supplier.get(at(paths.timeline, sellers))).data
  const [step, post] = await read()
  expect([step, post]).toMatchObject([{ admin: true }, { content: text.content, isPoster: false }])
  const remove = { timelineId: post.id }
  expect((await parties.supplier.delete(at(paths.deleteTimeline, remove))).errorCode).not.toBe(0)
  expect((await parties.buyer.delete(at(paths.deleteTimeline, remove))).errorCode).toBe(0)
  expect(await read()).toHaveLength(1)
})

test.each([
  ['SS', 'supplier', 'OAVZXE'],
  ['CW', 'supplier', 'OAZXE'],
  ['CW', 'buyer', 'OAZE'],
] as const)('the samples of %s show every status', async (role, account, statuses) => {
  const roleType = account === 'supplier' ? '1' : '0'
  for (const status of statuses) {
    const { data } = await parties[account].get(at(paths.orderList, { role, roleType, status, ...ALL }))
    expect(data.length).toBeGreaterThan(0)
  }
})

test('what comes by itself leads on, and what other bids follow exists', () => {
  const all = Object.entries(kinds).flatMap(([kind, { steps = {} } = {}]) =>
    Object.entries(steps).map(([name, step]) => ({ kind, name, step })),
  )
  const names = all.map(({ name }) => name)
  for (const { kind, name, step } of all) {
    const { from, to, due, bids = [] } = step
    expect(names).toEqual(expect.arrayContaining([bids].flat()))
    if (!due || (to && !from.includes(to))) continue
    // It stays where it is, and so has to end what made it due.
    const deal = deals.find(
      (each) => each.kind === kind && from.includes(each.status) && due(each) < Infinity,
    )
    apply(deal ?? fail(), name)
    expect(due(deal ?? fail())).toBe(Infinity)
  }
})

test('a quotation holds as long as it says, also when its request was to end before', async () => {
  const ids = await send()
  await offering({ ovDateWithTz: writeTime(Date.now() + 2 * DAY) })(ids)
  const then = Date.now() + DAY + HOUR
  jest.spyOn(Date, 'now').mockImplementation(() => then)
  expect((await steps.accept(ids)).errorCode).toBe(0)
})

test('a quotation that ran out makes way for another one, and the buyer finds that on the home screen', async () => {
  const ids = await send()
  await steps.offer({ ...ids })
  const later = Date.now() + 2 * HOUR
  const bid = findDeal(ids.quotationId) ?? fail()
  Object.assign(bid.details, { ovDateWithTz: writeTime(Date.now() + HOUR) })
  jest.spyOn(Date, 'now').mockImplementation(() => later)
  expect((await steps.accept(ids)).errorCode).not.toBe(0)
  expect(await row('1', ids)).toMatchObject({ orderStatus: 'O' })
  const tasks = async () => {
    const { data } = await parties.buyer.get(at(homePaths.getHomeMyTasksInfo))
    const { arr } = data.find(({ type }: { type: string }) => type === 'SS') ?? { arr: [] }
    return arr.filter(({ rfqId }: Ids) => rfqId === ids.rfqId)
  }
  expect(await tasks()).toEqual([])
  expect((await steps.offer(ids)).errorCode).toBe(0)
  expect(await tasks()).toMatchObject([{ orderStatus: 'Received_Quotation', quotationCount: 1 }])
  await steps.accept(ids)
  expect(await tasks()).toMatchObject([{ orderStatus: 'Unpaid', id: ids.quotationId }])
})

test.each(['SS', 'PA', 'MS'])(
  '%s: an accepted order is on the home screen until it is paid',
  async (category) => {
    const ids = await send({ category })
    // Which is what the buyer of a port agency pays.
    await offering({ usdTotal: 1200 })(ids)
    await steps.accept(ids)
    const isThere = async () => {
      const { data } = await parties.buyer.get(at(homePaths.getHomeMyTasksInfo))
      const tasks = data.flatMap(({ arr }: { arr: Ids[] }) => arr)
      return tasks.some(({ rfqId }: Ids) => rfqId === ids.rfqId)
    }
    expect(await isThere()).toBe(true)
    expect((await steps.pay(ids)).errorCode).toBe(0)
    // What a port agent has done is confirmed next.
    expect(await isThere()).toBe(category === 'PA')
  },
)
