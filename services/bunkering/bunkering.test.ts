import { paths as bunkering } from '@/bunkering/endpoints'
import { MessageType } from '@/chat/client/IMConstant'
import { paths as chat } from '@/chat/endpoints'
import { paths as general } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'
import { paths as finance } from '@/finance/endpoints'
import { paths as home } from '@/home/endpoints'
import { callerFor, hire, signedIn } from '../../tests/marketCalls'
import { accountOfUser } from '../chat/accounts'
import { type Conversation, conversations, send as write } from '../chat/conversations'
import { type Deal, deals, findDeal, idAs } from '../market/deals'
import { companyNamed, userNamed } from '../market/parties'
import { take } from '../market/steps'
import { HOUR, writeTime } from '../market/times'
import { sentTo } from '../outbox'
import { resetRecords } from '../records/lists'
import { notifications } from '../records/notifications'
import { type Enquiry, findOffer } from './terms'

const paths = { ...general, ...bunkering, ...chat, ...finance, ...home }
type Caller = ReturnType<typeof callerFor>

let [buyer, supplier, deepwell, stranger] = [] as unknown as [Caller, Caller, Caller, Caller]

beforeEach(() => {
  resetRecords()
  ;[buyer, supplier, stranger] = [signedIn('buyer'), signedIn('supplier'), signedIn('both')]
  deepwell = hire('Deepwell')
})
afterEach(() => jest.restoreAllMocks())

const inHours = (hours: number) => writeTime(Date.now() + hours * HOUR)
const later = (hours: number) => {
  const then = Date.now() + hours * HOUR
  jest.spyOn(Date, 'now').mockImplementation(() => then)
}

const FROM = { channel: 'HRB', platform: 'MOBILE' }

const form = (more: object = {}) => ({
  ...FROM,
  details: {
    createRfq: ['rfqTerm'],
    category: 'BU',
    subCategory: 'BUBUS',
    hideOwner: false,
    sendToInvited: false,
    sentToPublic: true,
    anonymous: false,
    remarks: '',
    productList: [{ grade: 'VLSFO', minQty: '100', maxQty: '200' }],
    optPort: '1',
    optPortName: 'Singapore',
    eta: '',
    etd: '',
    companyName: 'Northern Lantern',
    contactName: 'Mara',
    ovDateWithTz: inHours(5),
    matchedSuppliers: ['Tide', 'Deepwell'].map((name) => ({ id: companyNamed(name), name })),
    ...more,
  },
})

const idOf = ({ data }: { data: { rfqNo: string } }) =>
  deals.find(({ no, requestId }) => no === data.rfqNo && !requestId)?.id ?? ''

const send = async (more?: object) => idOf(await buyer.post(paths.sendOrUpdateBunkeringEnquiry, form(more)))

/** By the form that all lines share. */
const sendShared = async (more: object): Promise<string> =>
  (await buyer.post(paths.createRFQ, { details: form(more).details })).data.id

const priced = (rfqId: string, productList: object[], hours: number) => ({
  ...FROM,
  rfqId,
  details: { productList, extraCost: '50', totalQuotationAmount: 0, ovDateWithTz: inHours(hours) },
})

const offer = (seller: Caller, rfqId: string, unitPrice: number, hours = 2) =>
  seller.post(paths.makeOfferSend, priced(rfqId, [{ grade: 'VLSFO', unitPrice: String(unitPrice) }], hours))

const read = async (quotationId: string, reader = buyer) =>
  (await reader.post(paths.getSupplierOfferDetails, { quotationId, readAck: true })).data

async function accept(quotationId: string, seen?: number, caller = buyer) {
  const lastUpdateDttm = seen ?? (await read(quotationId, caller))?.quotationLastUpdateDttm ?? 0
  return caller.post(paths.acceptSupplierOfferDetails, { quotationId, lastUpdateDttm })
}

const [deliveryDocument, invoiceDocument] = ['Note', 'Invoice'].map((fileName) => ({
  fileName,
  fileType: 'application/pdf',
  filePath: 'https://files/1',
  fileSize: 1,
}))

function deliver(rfqId: string, ...quantities: number[]) {
  const { details, ...delivery } = priced(
    rfqId,
    quantities.map((actualQty) => ({ grade: undefined, unitPrice: 0, actualQty })),
    0,
  )
  const { productList } = (findDeal(rfqId) as Enquiry).details
  const lines = details.productList.map((line, index) => ({ ...line, grade: productList[index]?.grade }))
  return supplier.post(paths.updateOfferDetail, {
    ...delivery,
    details: { ...details, productList: lines, invoiceDate: '2036-01-01', deliveryDocument, invoiceDocument },
  })
}

const pay = (quotationId: string, more: object = {}, caller = buyer) =>
  caller.post(paths.payQuotaion, { quotationId, paymentType: 'T_T', ...more })

/** The status of a deal in the list of one side, with the tab that it stands in. */
async function seenBy(side: Caller, rfqId: string) {
  const list = side === buyer ? paths.buyOrders : paths.sellOrders
  for (const tab of ['O', 'U', 'A', 'V', 'X']) {
    const call = { category: 'BU', bunkerCountStatus: tab, pagination: { pageIndex: 1, pageSize: 99 } }
    const { data } = await side.post(list, call)
    const row = data.list.find((each: { rfqId: string }) => each.rfqId === rfqId)
    if (row) return `${tab}: ${row.status}${row.hasNewChat ? ', new chat' : ''}`
  }
}

const noticesFor = (account: 'buyer' | 'supplier') =>
  notifications.filter(({ userId }) => userId === userNamed(account).id).map(({ bizType }) => bizType)

const tasksAbout = async (rfqId: string) => {
  const { data } = await buyer.get(paths.getHomeMyTasksInfo)
  const { arr } = data.find(({ type }: { type: string }) => type === 'BU') ?? { arr: [] }
  return arr.filter((task: object) => JSON.stringify(task).includes(rfqId))
}

test('two people trade bunkers, from the enquiry to the confirmed delivery', async () => {
  const rfqId = await send()
  expect(await seenBy(supplier, rfqId)).toBe('O: O')
  const { id } = (await offer(supplier, rfqId, 500)).data
  expect([await seenBy(buyer, rfqId), await seenBy(supplier, rfqId)]).toEqual(['O: Q', 'O: Q'])
  expect(await tasksAbout(rfqId)).toMatchObject([{ subType: 'OPEN', quotationCount: 1 }])

  const { details, quotationLastUpdateDttm } = await read(id)
  expect(details.totalQuotationAmount).toBe(100_050)
  expect((await accept(id, quotationLastUpdateDttm)).errorCode).toBe(0)
  expect([await seenBy(buyer, rfqId), await seenBy(supplier, rfqId)]).toEqual(['U: U', 'U: U'])
  expect(await tasksAbout(rfqId)).toMatchObject([{ subType: 'UNPAID', quotation: 100_050 }])

  const { email, reference } = (await buyer.post(paths.sendOTP)).data
  const credit = { paymentType: 'CREDIT', feeAmount: 100_050, otpRef: reference }
  expect((await pay(id, { ...credit, otpCode: 'wrong' })).errorCode).not.toBe(0)
  expect((await pay(id, { ...credit, otpCode: sentTo(email) })).errorCode).toBe(0)
  expect(await seenBy(supplier, rfqId)).toBe('A: A')

  expect((await deliver(rfqId, 190)).errorCode).toBe(0)
  expect(await tasksAbout(rfqId)).toMatchObject([{ subType: 'DELIVERED', finalActualAmount: 95_050 }])
  expect((await buyer.put(withIds(paths.closeOrder, id))).errorCode).not.toBe(0)
  await read(id)
  expect((await buyer.put(withIds(paths.closeOrder, id))).errorCode).toBe(0)
  expect([await seenBy(buyer, rfqId), await seenBy(supplier, rfqId)]).toEqual(['X: Z', 'X: Z'])

  expect(noticesFor('buyer').slice(0, 2)).toEqual(['Timeline_New_Attachment', 'Quotation_Sent'])
  expect(noticesFor('supplier').slice(0, 4)).toEqual([
    'Timeline_New_Comment',
    'Timeline_New_Comment',
    'Quotation_Appointed',
    'RFQ_New_Private',
  ])
})

test('who pays the supplier directly has a confirmed order at once, which is then delivered', async () => {
  const rfqId = await sendShared({ paymentMethod: 'dts' })
  const { id } = (await offer(supplier, rfqId, 500)).data
  expect((await accept(id)).errorCode).toBe(0)
  expect([await seenBy(buyer, rfqId), await seenBy(supplier, rfqId)]).toEqual(['A: A', 'A: A'])
  expect((await deliver(rfqId, 190)).errorCode).toBe(0)
})

test('nobody accepts a price that has just changed, or changes one after another was taken', async () => {
  const rfqId = await send()
  const { id } = (await offer(supplier, rfqId, 500)).data
  const other = (await offer(deepwell, rfqId, 510)).data.id
  const { quotationLastUpdateDttm } = await read(id)
  await offer(supplier, rfqId, 900)
  expect((await accept(id, quotationLastUpdateDttm)).errMsg).toMatch(/has changed/)
  // The pages that all lines share do not name the time.
  const shared = `${addressOf(paths.acceptOffer)}?quotationId=${findOffer(id)?.id}`
  expect((await buyer.put(shared)).errMsg).toMatch(/has changed/)
  expect(await seenBy(buyer, rfqId)).toBe('O: Q')

  const [accepted] = await Promise.all([accept(other), offer(supplier, rfqId, 400)])
  expect(accepted.errorCode).toBe(0)
  expect([await seenBy(supplier, rfqId), await seenBy(deepwell, rfqId)]).toEqual(['X: X', 'U: U'])
  expect(noticesFor('supplier')[0]).toBe('Quotation_Closed')
  const { productList } = (await read(id)).details
  expect((await offer(supplier, rfqId, 300)).errorCode).not.toBe(0)
  expect((await accept(id)).errorCode).not.toBe(0)
  expect((await read(id)).details.productList).toEqual(productList)
})

test('two presses at once accept once and pay once', async () => {
  const { id } = (await offer(supplier, await send(), 500)).data
  const accepted = await Promise.all([accept(id), accept(id)])
  expect(accepted.map(({ errorCode }) => errorCode)).toEqual([0, 0])
  expect(noticesFor('supplier').filter((kind) => kind === 'Quotation_Appointed')).toHaveLength(1)
  const paid = await Promise.all([pay(id), pay(id)])
  expect(new Set(paid.map(({ errorMessage }) => errorMessage))).toEqual(
    new Set(['', 'business.rfq.err.msg.049']),
  )
})

test('what was paid stays on the order beside what was delivered, and each grade counts in whole cents', async () => {
  const productList = ['VLSFO', 'MGO'].map((grade) => ({ grade, minQty: '1', maxQty: '1.005' }))
  const rfqId = await send({ productList })
  const prices = productList.map(({ grade }) => ({ grade, unitPrice: 1 }))
  const { id } = (await supplier.post(paths.makeOfferSend, priced(rfqId, prices, 2))).data
  // Twice 1.005 is 2.01, yet both are shown as 1.01.
  expect((await read(id)).details.totalQuotationAmount).toBe(52.02)
  await accept(id)
  take(userNamed('buyer'), findOffer(id), 'pay', { adminCharge: 0.09 })
  await deliver(rfqId, 2, 3)
  const { data } = await buyer.post(paths.bunkerSupplierOfferDetail, { quotationId: id, readAck: true })
  const { details, paidAmount, adminCharge } = data
  expect([paidAmount, adminCharge, details.totalQuotationAmount]).toEqual([52.02, 0.09, 55])
})

test('a delivery that is corrected at the last moment does not count as confirmed an hour later', async () => {
  const rfqId = await sendShared({ paymentMethod: 'dts' })
  await accept((await offer(supplier, rfqId, 500)).data.id)
  await deliver(rfqId, 190)
  later(71)
  await deliver(rfqId, 250)
  later(2)
  expect(await seenBy(buyer, rfqId)).toBe('V: V')
  later(71)
  expect(await seenBy(buyer, rfqId)).toBe('X: Z')
})

test('an offer holds as long as it says, and the enquiry as long as its last offer', async () => {
  const rfqId = await send()
  const { id } = (await offer(supplier, rfqId, 500, 1)).data
  const other = (await offer(deepwell, rfqId, 510, 7)).data.id
  later(6)
  expect((await accept(id)).errMsg).toMatch(/expired/)
  expect(await seenBy(buyer, rfqId)).toBe('O: Q')
  later(2)
  expect([await seenBy(buyer, rfqId), await seenBy(supplier, rfqId)]).toEqual(['X: E', 'X: E'])
  expect((await accept(other)).errorCode).not.toBe(0)
})

test('once every offer has run out, the buyer sends the open enquiry anew', async () => {
  const rfqId = await send()
  const { id } = (await offer(supplier, rfqId, 500, 1)).data
  const edit = () => buyer.post(paths.sendOrUpdateBunkeringEnquiry, { id: rfqId, ...form() })
  expect((await edit()).errMsg).toMatch(/offer has already been made/)
  later(2)
  expect((await edit()).errorCode).toBe(0)
  expect([await seenBy(buyer, rfqId), await seenBy(supplier, rfqId)]).toEqual(['O: O', 'O: O'])
  expect((await accept(id)).errorCode).not.toBe(0)
})

test.each([
  ['zh', '新加坡', 'Singapore'],
  ['en', 'Singapore', '新加坡'],
])('%s: a port has its name in the language of the reader', async (language, own, written) => {
  const rfqId = await send({ optPortName: written })
  await offer(supplier, rfqId, 500)
  const reader = signedIn('buyer', language)
  const orders = await reader.post(paths.buyOrders, {
    category: 'BU',
    pagination: { pageIndex: 1, pageSize: 9 },
  })
  const shared = await reader.get(`${addressOf(paths.RFQ)}?rfqId=${rfqId}`)
  const tasks = await reader.get(paths.getHomeMyTasksInfo)
  const { arr } = tasks.data.find(({ type }: { type: string }) => type === 'BU')
  for (const part of [orders.data.list[0], shared.data.details, arr[0]]) {
    expect(JSON.stringify(part)).toContain(own)
    expect(JSON.stringify(part)).not.toContain(written)
  }
})

test('a deal is for its two sides, and an anonymous buyer has no name before the acceptance', async () => {
  const rfqId = await send({ anonymous: true })
  const { id } = (await offer(supplier, rfqId, 500)).data
  const asked = await supplier.get(withIds(paths.bunkerRfqDetails, rfqId))
  expect(asked.data.details.optPortName).toBe('Singapore')
  const shared = await supplier.get(`${addressOf(paths.RFQ)}?rfqId=${rfqId}`)
  expect(shared.data.info.rfqNo).toMatch(/^BU/)
  const told = JSON.stringify([asked, shared, await read(id, supplier)])
  expect(told).not.toMatch(/Northern Lantern|Mara/)
  expect(told).not.toContain(userNamed('buyer').id)

  const supplyId = idAs('supplyId', findOffer(id) as Deal)
  for (const outsider of [stranger, callerFor()]) {
    expect((await outsider.get(withIds(paths.getOrderDetails, rfqId))).data).toBeNull()
    expect(await read(id, outsider)).toBeNull()
    expect((await accept(id, undefined, outsider)).errorCode).not.toBe(0)
    expect((await outsider.post(paths.createOrderConversations, { supplyId })).data).toBeNull()
  }
  expect(await read(id, deepwell)).toBeNull()
  await accept(id)
  expect((await pay(id, {}, stranger)).errorCode).not.toBe(0)
  expect((await read(id, supplier)).userContact.companyName).toBe('Northern Lantern')
})

test('a guest keeps an enquiry after signing in, and suppliers never learn the key to it', async () => {
  const guest = callerFor()
  const sent = { ...FROM, category: 'BU', deviceId: 'some-phone', rfqContent: form() }
  const id = idOf(await guest.post(paths.createVisitorRFQ, sent))
  const list = { category: 'BU', deviceId: 'some-phone', pagination: { pageIndex: 1, pageSize: 9 } }
  expect((await guest.post(paths.visitorQueryPage, list)).data.rfqVisitors).toHaveLength(1)
  const offered = await offer(supplier, id, 500)
  expect(JSON.stringify(await read(offered.data.id, supplier))).not.toContain('some-phone')
  expect(await seenBy(buyer, id)).toBeUndefined()
  await buyer.post(paths.belongTo, { deviceId: 'some-phone' })
  expect(await seenBy(buyer, id)).toBe('O: Q')
})

test('both sides come to one chat, whichever way they open it, and see in their lists what is new in it', async () => {
  const rfqId = await send()
  const { id } = (await offer(supplier, rfqId, 500)).data
  const { chatBizId: bizId } = await read(id)
  const supplyId = idAs('supplyId', findOffer(id) as Deal)
  const fromOffer = await supplier.post(paths.createOrderConversations, { supplyId })
  const group = { bizType: 'BUNKERING', bizId, groupChat: true, groupMembers: [], groupOwner: '' }
  const fromCard = await buyer.post(paths.imbrokerCreateChatGroup, group)
  const { conversationId } = fromOffer.data
  expect(fromCard.data.groupId).toBe(conversationId)
  expect(fromCard.data.users).toHaveLength(3)
  const listed = { role: 'BU', roleType: '1', status: 'ALL', offset: '0', limit: '99' }
  const rows = (await supplier.get(`${addressOf(paths.orderList)}?${new URLSearchParams(listed)}`)).data
  expect(rows).toContainEqual(expect.objectContaining({ rfqId, supplyId }))
  const asked = await buyer.get(`${addressOf(paths.supplyInfo)}?supplyId=${supplyId}`)
  expect(asked.data.quotationCompanyName).toMatch(/Tide/)

  const { imUserName } = accountOfUser(userNamed('supplier'))
  const body = { type: MessageType.text, text: 'Which berth?' }
  write(conversations.get(conversationId) as Conversation, imUserName, { body })
  expect([await seenBy(buyer, rfqId), await seenBy(supplier, rfqId)]).toEqual(['O: Q, new chat', 'O: Q'])
})

test('the pages that all lines share take the same steps: quote, accept, deliver', async () => {
  const rfqId = await send()
  const at = (operation: Operation, query: object) =>
    `${addressOf(operation)}?${new URLSearchParams({ ...query })}`
  const bunkers = { role: 'BU', subCategory: 'BU' }
  const asked = { ...bunkers, rfqId, edit: 'create' }
  const { paramsObj } = (await supplier.get(at(paths.quotationEditInfo, asked))).data
  expect(paramsObj.productList).toMatchObject([{ destKey: 'unitPrice0' }])
  const quotation = { productList: [500], totalQuotationAmount: 100_000, ovDateWithTz: inHours(2) }
  const quotationId = (await supplier.post(at(paths.createQuotation, { role: 'BU', rfqId }), quotation)).data
    .id
  const [row] = (await buyer.get(at(paths.rfqQuotations, { rfqId }))).data
  expect(row).toMatchObject({ quotationId, quotationPrice: 100_000, quotationStatus: 'Q' })
  const read = async () => (await buyer.get(at(paths.quotation, { quotationId, ...bunkers }))).data
  expect((await read()).acceptable).toBe(true)
  await buyer.put(at(paths.acceptOffer, { quotationId }))
  expect((await read()).acceptable).toBe(false)
  await pay(quotationId)
  const note = { fileName: 'Note', fileLabel: 'Note', filePath: 'https://files/1', fileType: 'jpg' }
  const delivery = { quotationId, module: 'BUBUS', quantity: '190', document: [note] }
  expect((await supplier.post(paths.postDeliveryDetails, delivery)).errorCode).toBe(0)
  const { data } = await buyer.get(at(paths.getDeliveryDetailsByQuotationId, { quotationId }))
  expect(data.data).toMatchObject({ action: 'view', details: { quantity: '190' } })
})
