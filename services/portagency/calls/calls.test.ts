/*
 * Plays port calls through the routes of the service, with a guest, a buyer and an agency as
 * callers, and checks what they read afterwards. A test sends a request, and most let the agency
 * estimate it; some go on to accept, pay and complete. Several helpers answer ids or error codes,
 * so that a refusal can be expected as well. The order of the steps matters, because each moves
 * the deal to a state that the next one needs.
 */
import { paths as chatPaths } from '@/chat/endpoints'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'
import { paths as money } from '@/finance/endpoints'
import { paths } from '@/portagency/endpoints'
import type { AccountRecord, CallRow } from '@/portagency/records'
import { callerFor, signedIn } from '../../../tests/marketCalls'
import { type Account, accountOfDevice, accountOfUser } from '../../chat/accounts'
import { findConversation } from '../../chat/conversations'
import { bidsOf, type Deal, dealsOf, findDeal } from '../../market/deals'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY } from '../../market/times'
import { resetRecords } from '../../records/lists'

type Caller = ReturnType<typeof callerFor>

beforeEach(resetRecords)

const SINGAPORE = '193815923449200000'
const CONTACT = {
  contactName: 'Teo Kai Wen',
  contactEmail: 'ops@quay.example',
  contactNo: '65001020',
  contactNoCountry: '65',
  contactNoCode2d: 'SG',
  contactCountryId: '192953746743673984',
}

/**
 * Made anew for each request, so that eta is a day from then. The deviceId marks the call of a
 * guest; for a caller who has signed in, the service takes the user as the buyer instead.
 */
const form = () => ({
  platform: 'MOBILE',
  channel: 'HRB',
  deviceId: 'phone',
  purposes: ['CARGO_OPERATIONS'],
  optPort: SINGAPORE,
  optPortName: 'Singapore',
  eta: Date.now() + DAY,
  vesselId: '1',
  vesselName: 'Lantern Grace',
  contactEmail: 'ops@quay.example',
})

const send = async (owner: Caller): Promise<string> => {
  const companyIds = [companyNamed('Tide')]
  await owner.post(paths.createPortAgencyRFQ, { ...form(), companyIds })
  // The reply to a new request carries no id, so it is taken from the first deal on the list.
  return dealsOf('portagency.call')[0]?.id ?? ''
}

/** Amounts in Singapore and in US dollars, one pair for each line. */
const account = (exchangeRate: number, amount: 'pda' | 'act', lines: [number, number][]) => ({
  selectedCurrency: 'SGD',
  exchangeRate,
  prefund: '60%',
  ...CONTACT,
  cargoOperationsJobInfo: {
    services: lines.map(([local, dollars], index) => ({
      expenseItem: `Line ${index}`,
      [`${amount}Local`]: local,
      [`${amount}Usd`]: dollars,
    })),
  },
})
const DUES = account(1.35, 'pda', [[1000, 740.74]])

const listed = async (caller: Caller, operation: Operation, rfqId: string): Promise<CallRow> => {
  // Asks for all states and a long page, so that the row is found however far the call has got.
  const query = { status: 'ALL', pagination: { pageIndex: 1, pageSize: 99 } }
  const { data } = await caller.post(operation, query)
  return data.list.find((row: CallRow) => row.rfqId === rfqId)
}

/** An account of the agency, with the ids of its row. */
async function answer(agency: Caller, operation: Operation, rfqId: string, details: object) {
  const { supplyId, quotationId } = await listed(agency, shared.sellOrders, rfqId)
  // Before the first estimate there is no quotationId. As undefined it is left out of the JSON,
  // and the service then looks for the account by rfqId.
  return agency.post(operation, { rfqId, supplyId, quotationId: quotationId ?? undefined, details })
}

/** Answers the quotation's id. */
async function estimate(agency: Caller, rfqId: string, details: object): Promise<string> {
  expect((await answer(agency, paths.paQuotationCreate, rfqId, details)).errorCode).toBe(0)
  // Read from the list again, since the row that answer used was from before the estimate.
  return (await listed(agency, shared.sellOrders, rfqId)).quotationId ?? ''
}

async function accept(owner: Caller, quotationId: string, total?: number) {
  // The sum on the account is what gets accepted, unless a test gives a total of its own to have
  // it refused.
  const { data } = await owner.post(paths.paQuotationDetails, { quotationId, readAck: true, role: 'buyer' })
  const { rfqId, supplyId, quotation } = data
  const details = {
    ...CONTACT,
    contactCountry: 'Singapore',
    deviceId: 'phone',
    portStayHours: 72,
    companyName: 'Quay Lines',
    contactCompanyName: 'Quay Lines',
  }
  const { errorCode } = await owner.post(paths.padAccept, {
    rfqId,
    supplyId,
    quotationId,
    quotation: total ?? quotation,
    details,
  })
  return errorCode
}

const pay = async (owner: Caller, quotationId: string) => {
  // What is owed depends on the state of the account, so the same helper pays the prefund first
  // and the balance later.
  const { usdTotal: feeAmount } = (await owner.get(withIds(paths.paPaytmentDetails, quotationId))).data
  const paid = { source: 'PA', quotationId, feeAmount, currency: 'USD', paymentType: 'T_T', attachments: [] }
  const { errorCode } = await owner.post(addressOf(money.payQuotaion), paid)
  return [errorCode, feeAmount]
}

test('whoever signs in on the phone of a guest accepts what agencies have answered there', async () => {
  const [owner, agency] = [signedIn('buyer'), signedIn('supplier')]
  // callerFor without an account is a guest, whom the service knows by the device in the form.
  const rfqId = await send(callerFor())
  const quotationId = await estimate(agency, rfqId, DUES)
  // Hands what the device has sent to the user, who can then accept as its buyer.
  await owner.post(addressOf(shared.belongTo), { deviceId: 'phone' })
  expect(await accept(owner, quotationId)).toBe(0)
})

test('the chat of a guest goes on with whoever signs in there, and is not for the next guest', async () => {
  const [owner, agency] = [signedIn('buyer'), signedIn('supplier')]
  const rfqId = await send(callerFor())
  const { supplyId } = await listed(agency, shared.sellOrders, rfqId)
  const { conversationId } = (await agency.post(addressOf(chatPaths.createOrderConversations), { supplyId }))
    .data
  // Tells whether an account of the chat finds the conversation. The device stands first in
  // readers and the buyer second, so the pair turns from true and false to the reverse once the
  // call has changed hands.
  const isFor = ({ imUserName }: Account) => findConversation(conversationId, imUserName) !== undefined
  const readers = [accountOfDevice('phone'), accountOfUser(userNamed('buyer'))]
  expect(readers.map(isFor)).toEqual([true, false])
  await owner.post(addressOf(shared.belongTo), { deviceId: 'phone' })
  expect(readers.map(isFor)).toEqual([false, true])
})

test('an agency reads what a guest has changed as the agency that was asked, and answers it', async () => {
  const [guest, agency] = [callerFor(), signedIn('supplier')]
  const rfqId = await send(guest)
  await guest.post(paths.rfqModify, { ...form(), rfqId, purposes: ['HUSBANDRY'] })
  const { details, buyerChatId } = (await agency.get(withIds(paths.paReqDetails, rfqId))).data
  expect([details.purposes, buyerChatId]).toEqual([['HUSBANDRY'], expect.any(String)])
  expect(await estimate(agency, rfqId, DUES)).toBeTruthy()
})

test('a call that another agency has got marks no list, since nobody opens it', async () => {
  const query = { status: 'ALL', pagination: { pageIndex: 1, pageSize: 99 } }
  // The tab ALL comes last in countStatuses, and its mark leaves out the calls that have come to
  // nothing.
  const marks = async (): Promise<number> =>
    (await signedIn('supplier').post(shared.sellOrders, query)).data.countStatuses.at(-1).remind
  const before = await marks()
  const [asked] = bidsOf(findDeal(await send(signedIn('buyer'))) as Deal)
  expect(await marks()).toBe(before + 1)
  // The step is applied to the bid itself, so the test needs no second agency that wins.
  apply(asked as Deal, 'lose')
  expect(await marks()).toBe(before)
})

// 740.74 and 263.33 are 1,004.07, of which 60 % are 602.44. In the end it is 1,109.85, less what is paid 507.41.
test('both sides read the same sums, and what is paid follows them', async () => {
  const [owner, agency] = [signedIn('buyer'), signedIn('supplier')]
  const rfqId = await send(owner)
  const costs = account(1.35, 'pda', [
    [1000, 740.74],
    [355.5, 263.33],
  ])
  const id = await estimate(agency, rfqId, costs)
  const read = async (): Promise<AccountRecord> =>
    (await owner.post(paths.paQuotationDetails, { quotationId: id, readAck: true, role: 'buyer' })).data

  expect((await read()).quotation).toBe(1004.07)
  // Seven cents less than the 1,004.07 of the account is refused, and the deal stays open for the
  // right sum.
  expect(await accept(owner, id, 1004)).toBe(1001)
  expect(await accept(owner, id)).toBe(0)
  // What it says besides would be lost.
  expect(await accept(owner, id)).toBe(1001)
  // Until the owner has paid, there is nothing to do for the agency.
  expect((await listed(agency, shared.sellOrders, rfqId)).status).toBe('O')
  const final = account(1.32, 'act', [
    [1100, 833.33],
    [365, 276.52],
  ])
  // The final account is refused until the prefund is paid; the same one goes through right after.
  expect((await answer(agency, paths.fdaQuotationCreate, rfqId, final)).errorCode).toBe(1001)
  expect(await pay(owner, id)).toEqual([0, 602.44])

  await answer(agency, paths.fdaQuotationCreate, rfqId, final)
  const { supplyId, finalActualAmount, actualPaidAmount } = await read()
  expect([finalActualAmount, actualPaidAmount]).toEqual([1109.85, 602.44])
  await owner.put(withIds(paths.askRevise, id))
  expect((await listed(agency, shared.sellOrders, rfqId)).operationStatus).toBe(5)
  // The owner has to name the total of the final account: 1,100 is refused, 833.33 + 276.52 =
  // 1,109.85 is taken.
  const complete = async (total: number) => {
    const taken = { rfqId, supplyId, quotationId: id, finalActualAmount: total, remarks: '' }
    return (await owner.put(paths.rfqComplete, { ...taken, ...CONTACT })).errorCode
  }
  expect(await complete(1100)).toBe(1001)
  expect(await complete(1109.85)).toBe(0)
  expect(await pay(owner, id)).toEqual([0, 507.41])
  expect(await listed(owner, paths.buyOrdersV2, rfqId)).toMatchObject({ status: 'Z', paymentStatus: 'PCP' })
  // Both payments together make up the final account: 602.44 + 507.41 = 1,109.85.
  expect((await listed(agency, shared.sellOrders, rfqId)).actualPaidAmount).toBe(1109.85)
})
