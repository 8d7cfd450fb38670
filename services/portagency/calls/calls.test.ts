import { paths as chatPaths } from '@/chat/endpoints'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'
import { paths as money } from '@/finance/endpoints'
import { toDollars } from '@/portagency/costs'
import { paths } from '@/portagency/endpoints'
import type { AccountDetails, AccountRecord, CallRow } from '@/portagency/records'
import { callerFor, signedIn } from '../../../tests/marketCalls'
import { type Account, accountOfDevice, accountOfUser } from '../../chat/accounts'
import { findConversation } from '../../chat/conversations'
import { bidsOf, type Deal, findDeal } from '../../market/deals'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY } from '../../market/times'
import { resetRecords } from '../../records/lists'

type Caller = ReturnType<typeof callerFor>

beforeEach(resetRecords)

const SINGAPORE = '193815923449200000'

const send = async (owner: Caller) => {
  const form = {
    ...{
      purposes: ['CARGO_OPERATIONS'],
      optPort: SINGAPORE,
      optPortName: 'Singapore',
      eta: Date.now() + DAY,
    },
    ...{ vesselId: '1', vesselName: 'Lantern Grace', companyIds: [companyNamed('Tide')], deviceId: 'phone' },
    contactEmail: 'ops@quay.example',
  }
  return (await owner.post(paths.createPortAgencyRFQ, form)).data.rfqId as string
}

/** Two lines: 1,000 and 355.5 in Singapore dollars. */
const account = (rate: number, amount: 'pda' | 'act', locals = [1000, 355.5]): AccountDetails => ({
  ...{ selectedCurrency: 'SGD', exchangeRate: rate, prefund: '60%' },
  cargoOperationsJobInfo: {
    services: locals.map((local, index) => ({
      ...{
        expenseItem: `Line ${index}`,
        [`${amount}Local`]: local,
        [`${amount}Usd`]: toDollars(local, rate),
      },
    })),
  },
})

const listed = async (caller: Caller, operation: Operation, rfqId: string): Promise<CallRow | undefined> => {
  const { data } = await caller.post(operation, { status: 'ALL', pagination: { pageSize: 99 } })
  return data.list.find((row: CallRow) => row.rfqId === rfqId)
}

const pay = async (owner: Caller, quotationId: string) => {
  const { usdTotal: feeAmount } = (await owner.get(withIds(paths.paPaytmentDetails, quotationId))).data
  const paid = { source: 'PA', quotationId, feeAmount, currency: 'USD', paymentType: 'T_T', attachments: [] }
  const { errorCode } = await owner.post(addressOf(money.payQuotaion), paid)
  return [errorCode, feeAmount]
}

test('whoever signs in on the phone of a guest accepts what agencies have answered there', async () => {
  const [owner, agency] = [signedIn('buyer'), signedIn('supplier')]
  const rfqId = await send(callerFor())
  const { id: quotationId } = (
    await agency.post(paths.paQuotationCreate, { rfqId, details: account(1.35, 'pda') })
  ).data
  await owner.post(addressOf(shared.belongTo), { deviceId: 'phone' })
  await owner.post(paths.paQuotationDetails, { quotationId, readAck: true })
  expect((await owner.post(paths.padAccept, { rfqId, quotationId })).errorCode).toBe(0)
})

test('the chat of a guest goes on with whoever signs in there, and is not for the next guest', async () => {
  const [owner, agency] = [signedIn('buyer'), signedIn('supplier')]
  const rfqId = await send(callerFor())
  const { supplyId } = (await agency.get(withIds(paths.paReqDetails, rfqId))).data
  const { conversationId } = (await agency.post(addressOf(chatPaths.createOrderConversations), { supplyId }))
    .data
  const isFor = ({ imUserName }: Account) => findConversation(conversationId, imUserName) !== undefined
  const readers = [accountOfDevice('phone'), accountOfUser(userNamed('buyer'))]
  expect(readers.map(isFor)).toEqual([true, false])
  await owner.post(addressOf(shared.belongTo), { deviceId: 'phone' })
  expect(readers.map(isFor)).toEqual([false, true])
})

test('an agency reads what a guest has changed as the agency that was asked, and answers it', async () => {
  const [guest, agency] = [callerFor(), signedIn('supplier')]
  const rfqId = await send(guest)
  await guest.post(paths.rfqModify, {
    rfqId,
    companyIds: [],
    purposes: ['HUSBANDRY'],
    eta: Date.now() + DAY,
  })
  const { supplyId, buyerChatId } = (await agency.get(withIds(paths.paReqDetails, rfqId))).data
  expect([supplyId, buyerChatId]).toEqual([expect.any(String), expect.any(String)])
  const offer = { rfqId, details: account(1.35, 'pda') }
  expect((await agency.post(paths.paQuotationCreate, offer)).errorCode).toBe(0)
})

test('a call that another agency has got marks no list, since nobody opens it', async () => {
  const query = { status: 'ALL', pagination: { pageSize: 99 } }
  const marks = async (): Promise<number> =>
    (await signedIn('supplier').post(addressOf(paths.paSellOrders), query)).data.countStatuses.at(-1).remind
  const before = await marks()
  const [asked] = bidsOf(findDeal(await send(signedIn('buyer'))) as Deal)
  expect(await marks()).toBe(before + 1)
  apply(asked as Deal, 'lose')
  expect(await marks()).toBe(before)
})

// 1,000 / 1.35 = 740.74 and 355.5 / 1.35 = 263.33: 1,004.07, of which 60 % are 602.44.
// In the end 1,100 / 1.32 = 833.33 and 365 / 1.32 = 276.52: 1,109.85, less what is paid 507.41.
test('both sides read the same sums, and what is paid follows them', async () => {
  const [owner, agency] = [signedIn('buyer'), signedIn('supplier')]
  const rfqId = await send(owner)
  const answer = (operation: Operation, details: AccountDetails) => agency.post(operation, { rfqId, details })
  const { id } = (await answer(paths.paQuotationCreate, account(1.35, 'pda'))).data
  const read = async (): Promise<AccountRecord> =>
    (await owner.post(paths.paQuotationDetails, { quotationId: id, readAck: true })).data

  expect((await read()).quotation).toBe(1004.07)
  const accept = (quotation: number) => owner.post(paths.padAccept, { rfqId, quotationId: id, quotation })
  expect((await accept(1004)).errorCode).toBe(1001)
  expect((await accept(1004.07)).errorCode).toBe(0)
  // Until the owner has paid, there is nothing to do for the agency.
  expect((await listed(agency, paths.paSellOrders, rfqId))?.status).toBe('O')
  expect((await answer(paths.fdaQuotationCreate, account(1.32, 'act', [1100, 365]))).errorCode).toBe(1001)
  expect(await pay(owner, id)).toEqual([0, 602.44])

  await answer(paths.fdaQuotationCreate, account(1.32, 'act', [1100, 365]))
  const final = await read()
  expect([final.finalActualAmount, final.actualPaidAmount]).toEqual([1109.85, 602.44])
  await owner.put(withIds(paths.askRevise, id))
  expect((await listed(agency, paths.paSellOrders, rfqId))?.operationStatus).toBe(5)
  const complete = (finalActualAmount: number) =>
    owner.put(paths.rfqComplete, { quotationId: id, finalActualAmount })
  expect((await complete(1100)).errorCode).toBe(1001)
  expect((await complete(1109.85)).errorCode).toBe(0)
  expect(await pay(owner, id)).toEqual([0, 507.41])
  expect(await listed(owner, paths.buyOrdersV2, rfqId)).toMatchObject({
    ...{ status: 'Z', paymentStatus: 'PCP', actualPaidAmount: 1109.85 },
  })
})
