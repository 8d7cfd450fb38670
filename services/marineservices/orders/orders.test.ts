/*
 * Plays whole orders through the app's own endpoints, as buyers, guests and a supplier, and checks
 * what each of them may see and do. The helpers build the calls, let the desk do its work without
 * waiting, and pay by transfer or on the provider's page. A test usually sends a request, moves it
 * on with deskWorks, and reads it again, because statuses and the id of the quotation come only
 * from a fresh reading.
 */
import { PAYPAL_URL, paths as shared } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation } from '@/core/settings/operations'
import { paths as money } from '@/finance/endpoints'
import { paths } from '@/marineservices/endpoints'
import type { ListedOrders } from '@/marineservices/MarineServiceApi'
import type { ServiceOrder } from '@/marineservices/orders/records'
import { callerFor, signedIn } from '../../../tests/marketCalls'
import { services } from '../../app'
import { dealsOf } from '../../market/deals'
import { userNamed } from '../../market/parties'
import { direct } from '../../market/steps'
import { hurryDesk, settle } from '../../market/waiting'
import { resetRecords } from '../../records/lists'
import { notifications } from '../../records/notifications'
import { serviceByCode } from '../catalogue/services'
import { acceptedFor, type Quotation, type Request, type Wanted } from './records'

type Caller = ReturnType<typeof callerFor>

// Orders and notices live in lists that all the tests share. Without the reset, news or sample
// orders changed by one test would reach the next.
beforeEach(resetRecords)

const SINGAPORE = '193815923449200000'

const singapore = { contactNoCountry: '65', contactNoCode2d: 'SG' }

/**
 * The body of a new request, or of a change when more brings an rfqId. What details names replaces
 * a whole section and is not merged into it, so a test that gives another email has to repeat the
 * country of the phone number.
 */
const requestFor = (code: string, more: object = {}, details: object = {}) => ({
  orderType: 2,
  deviceId: 'phone-1',
  platform: 'MOBILE',
  channel: 'HRB',
  ...more,
  details: {
    attachments: [],
    supplierInfos: [],
    paymentInfo: {},
    serviceInfos: [{ serviceId: serviceByCode(code)?.id, serviceCode: code, quantity: 1, specs: [] }],
    orderInfo: { portId: SINGAPORE, portName: 'Singapore', remarks: 'At anchor' },
    contactInfo: { email: 'mara@ship.example', contactNo: '81234567', ...singapore },
    ...details,
  },
})

const acceptanceOf = (quotationId?: string) => ({ quotationId, orderInfo: {}, contactInfo: {} })

async function read(caller: Caller, rfqId: string): Promise<ServiceOrder> {
  return (await caller.post(paths.getOrderDetailNew, { rfqId })).data
}

/** The desk's people, and what follows by itself. */
function deskWorks() {
  // One call takes an open request to its quotation, and a paid order to finished work.
  hurryDesk()
  settle()
}

/**
 * A payment names the quotation, not the request, so the order passed in must have been read after
 * it was quoted.
 */
const payFor = async (buyer: Caller, { details }: ServiceOrder, feeAmount?: number, paymentType = 'T_T') =>
  buyer.post(addressOf(money.payMsQuotation), {
    source: 'MS',
    quotationId: details.finalSupplierInfo?.quotationId,
    feeAmount,
    currency: 'USD',
    paymentType,
    attachments: [],
  })

/**
 * Three calls stand for what a buyer does: open the payment, choose to pay on the provider's page,
 * and come back to the shop to confirm. The page is served by the same app, so its form can be
 * posted directly.
 */
async function payAtProvider(buyer: Caller, order: ServiceOrder) {
  const { thirdPayOrderId } = (await payFor(buyer, order, undefined, 'PAYPAL')).data
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  await services.request(PAYPAL_URL + thirdPayOrderId, { method: 'POST', headers, body: 'choice=pay' })
  await buyer.post(addressOf(money.paypalConfirm), { thirdPayOrderId })
}

test('from the request to the closed order, with a balance that is paid in another way', async () => {
  const buyer = signedIn('buyer')
  const { realRfqId: rfqId } = (await buyer.post(paths.creacteRfq, requestFor('2-HSS'))).data
  expect((await read(buyer, rfqId)).status).toBe('Open')
  deskWorks()
  const quoted = await read(buyer, rfqId)
  const { quotationId } = quoted.details.finalSupplierInfo ?? {}
  expect(quoted).toMatchObject({ status: 'Quoted', selfSupport: 1 })
  // A quotation answers the request as it was, so from here on a change is refused.
  expect((await buyer.post(paths.updateRfq, requestFor('2-HSS', { rfqId }))).errorCode).toBe(1001)

  const orderInfo = { vesselName: 'Lantern Grace', portStayDays: '2', eta: 1798761600000 }
  // A Date travels as text in JSON and is turned back into milliseconds on arrival, so the details
  // below are expected to hold the number 1798761600000 again.
  const sent = { ...orderInfo, eta: new Date(orderInfo.eta) }
  const accepted = await buyer.post(paths.acceptV3, { quotationId, orderInfo: sent, contactInfo: {} })
  expect(accepted.data.realRfqId).not.toBe(rfqId)
  // The acceptance brought only the vessel, the stay and the arrival. The remarks of the request
  // are still there, so the new fields are merged into the old ones.
  const unpaid = await read(buyer, accepted.data.realRfqId)
  expect(unpaid).toMatchObject({
    status: 'Unpaid',
    details: { orderInfo: { ...orderInfo, remarks: 'At anchor' } },
  })
  await payAtProvider(buyer, unpaid)
  // Read by the first id on purpose: it still finds the order, although the acceptance has given
  // another.
  expect((await read(buyer, rfqId)).status).toBe('In Progress')

  // The finished work has cost more than was quoted, which leaves a balance of 640 and holds the
  // order at Pending Payment.
  deskWorks()
  const done = await read(buyer, rfqId)
  expect(done).toMatchObject({
    status: 'Pending Payment',
    details: { paymentInfo: { payRemainingBalance: 640 } },
  })
  // The handler reads only the rfqId. The status sent along cannot close the order while the
  // balance is due.
  const confirmed = await buyer.post(paths.confirmCompleted, { rfqId, status: 'Closed' })
  expect(confirmed.errorMessage).toBe('Please pay first')
  // The price went through the provider and the balance goes by transfer, so the two payments need
  // not share a method. No confirmation follows: the order closes once the transfer has settled.
  await payFor(buyer, done, 640)
  settle()
  const closed = await read(buyer, rfqId)
  expect(closed).toMatchObject({ status: 'Closed', allowableReview: true })
  expect(closed.details.timelines?.map(({ rfqStatus }) => rfqStatus)).toEqual([
    ...['New Enquiry', 'Quoted', 'Confirmed', 'Paid', 'Job Completed', 'Final Paid'],
  ])
})

test('a page of the provider that was left open does not take the whole price for a balance', async () => {
  const buyer = signedIn('buyer')
  const request = dealsOf<Wanted>('marineservices.request').find(({ no }) => no === 'MS000003') as Request
  const order = await read(buyer, request.id)
  // Opens the provider's page for the whole price and leaves it there, while the next line pays
  // the same price by transfer.
  const { thirdPayOrderId } = (await payFor(buyer, order, undefined, 'PAYPAL')).data
  await payFor(buyer, order)
  const extra = { serviceName: 'Waiting time, 4 hours', actualCost: 640 }
  // The extra cost makes something due again, namely 640. The old page was opened for the whole
  // price, so it has to say that nothing is due instead of taking that price for the balance.
  direct(acceptedFor(request) as Quotation, 'finish', { extra })
  expect((await read(buyer, request.id)).status).toBe('Pending Payment')
  expect(await (await services.request(PAYPAL_URL + thirdPayOrderId)).text()).toContain('Nothing is due')
})

test('an order at the prices of the catalogue waits for its payment, and only at the price of now', async () => {
  const buyer = signedIn('buyer')
  const order = (totalAmount: number) =>
    buyer.post(paths.creacteRfq, requestFor('4-PR', { orderType: 3 }, { paymentInfo: { totalAmount } }))
  // The catalogue asks 2400 for this service. One dollar less is refused, and the exact sum gives
  // an order that is unpaid at once, with no quotation to wait for.
  expect((await order(2399)).errorCode).toBe(1001)
  const { status, details } = await read(buyer, (await order(2400)).data.realRfqId)
  expect([status, details.paymentInfo?.totalAmount]).toEqual(['Unpaid', 2400])
})

test('a supplier, who has no page of an order, is told what has become of it', async () => {
  const buyer = signedIn('buyer')
  const { id } = userNamed('supplier')
  // Takes the first notice in the list for this user as the latest. Its content may be a function
  // that makes the text when it is read; anything else gives false, which fails the match.
  const news = () => {
    const content = notifications.find(({ userId }) => userId === id)?.content
    return typeof content === 'function' && content()
  }
  const fixed = requestFor('4-PR', { orderType: 3 }, { paymentInfo: { totalAmount: 2400 } })
  const order = await read(buyer, (await buyer.post(paths.creacteRfq, fixed)).data.realRfqId)
  expect(news()).toMatch(/^You have a new order/)
  await payFor(buyer, order, 2400)
  expect(news()).toMatch(/^The buyer has paid/)
  // deskWorks is not called here, so the request stays unquoted and can still be changed.
  const { realRfqId: rfqId } = (await buyer.post(paths.creacteRfq, requestFor('2-HSS'))).data
  await buyer.post(paths.updateRfq, requestFor('2-HSS', { rfqId }))
  expect(news()).toMatch(/^The buyer has changed/)
  await buyer.post(paths.getMSCancalOrder, { rfqId })
  expect(news()).toMatch(/^The buyer has cancelled/)
})

test('what was asked for as a guest is for this phone and its owner alone', async () => {
  const guest = callerFor()
  const { realRfqId: rfqId } = (await guest.post(paths.creacteRfq, requestFor('5-PB', { orderType: 1 }))).data
  const listed = async (caller: Caller, deviceId: string) => {
    const page = { keyword: '', includePanama: '1', pagination: { pageIndex: 1, pageSize: 10 } }
    const { data } = await caller.post(paths.getOrderList, { status: 'All', deviceId, ...page })
    return (data as ListedOrders).list.some((row) => row.rfqId === rfqId)
  }
  expect([await listed(guest, 'phone-1'), await listed(guest, 'phone-2')]).toEqual([true, false])
  // Whoever knows a phone's id is taken for its user.
  expect(JSON.stringify(await read(signedIn('cargoOwner'), rfqId))).not.toContain('phone-1')
  // Its suppliers know the id from the chat, and would read there what the others ask.
  const { errorMessage } = await signedIn('supplier').post(paths.getOrderDetailNew, { rfqId })
  // The supplier was asked for this request, and therefore gets the reason instead of being told
  // that there is no such order.
  expect(errorMessage).toMatch(/Only the user who sent/)
  deskWorks()
  const { details } = await read(guest, rfqId)
  const { quotationId } = details.finalSupplierInfo ?? {}
  // This account has neither claimed the phone nor the address that stands in the request, so
  // knowing the id of the quotation is not enough to accept it.
  const accepted = await signedIn('both').post(paths.acceptV3, acceptanceOf(quotationId))
  expect(accepted.errorCode).toBe(1001)
})

test('a guest who has mended the address accepts with the account that bears it', async () => {
  const [guest, owner] = [callerFor(), signedIn('both')]
  // The same body serves for sending and for changing. Without an rfqId it is a new request.
  const send = (operation: Operation, email: string, rfqId?: string) =>
    guest.post(
      operation,
      requestFor('5-PB', { orderType: 1, rfqId }, { contactInfo: { email, ...singapore } }),
    )
  // The address is misspelt on purpose, so at first the request belongs to no account.
  const { realRfqId: rfqId } = (await send(paths.creacteRfq, 'both@harborly.exmaple')).data
  // This has to come before deskWorks, since a quoted request takes no more changes.
  await send(paths.updateRfq, userNamed('both').email, rfqId)
  deskWorks()
  // After signing in, the account claims what this phone has sent. The request was made with
  // phone-1, the default of requestFor.
  await owner.post(shared.marineServiceBelongTo, { deviceId: 'phone-1' })
  const { quotationId } = (await read(owner, rfqId)).details.finalSupplierInfo ?? {}
  expect((await owner.post(paths.acceptV3, acceptanceOf(quotationId))).errorCode).toBe(0)
})

test('items say in each language what was chosen in another', async () => {
  const chinese = signedIn('buyer', 'zh')
  const { data: offered } = (await chinese.post(addressOf(paths.getServices), { serviceCode: '3-I' })).data
  // The catalogue calls it serviceType and an order calls it serviceName, so it is renamed on the
  // way. Only the first service offered is used.
  const [{ serviceType: serviceName, ...bunkers }] = offered
  const [field] = bunkers.fields
  // The Chinese names go into the request as they were shown, with all but the second one chosen.
  const multiSelects = ['数量', '取样', '调查'].map((name) => ({ name, select: name !== '取样' }))
  const items = [{ ...bunkers, serviceName, fields: [{ ...field, fieldInputValue: true }], multiSelects }]
  const { serviceInfos } = requestFor('3-I').details
  const details = { serviceInfos: [{ ...serviceInfos[0], items }] }
  const { realRfqId: rfqId } = (await chinese.post(paths.creacteRfq, requestFor('3-I', {}, details))).data
  // The same user reads in English what was sent in Chinese. The names must change with the
  // language of the reader, while what was chosen stays true, false, true.
  const order = await read(signedIn('buyer'), rfqId)
  expect(order.details.serviceInfos[0]?.items).toMatchObject([
    {
      serviceName: 'Bunker survey',
      multiSelects: [
        { name: 'Quantity', select: true },
        { name: 'Samples', select: false },
        { select: true },
      ],
    },
  ])
})
