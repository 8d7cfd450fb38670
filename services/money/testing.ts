import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation } from '@/core/settings/operations'
import { paths } from '@/finance/endpoints'
import { callerFor } from '../../tests/marketCalls'
import { fieldsOf } from '../contract'
import { addDeal } from '../market/deals'
import { kinds } from '../market/kinds'
import { userNamed } from '../market/parties'
import { NOT_PAYABLE } from '../market/payments'
import { sentTo } from '../outbox'
import type { User } from '../records/users'
import { assumed, contract } from './contract'

export interface Reply<Data> {
  errorCode: number
  errorMessage: string
  errMsg?: string
  data: Data
}

const contracts: (typeof contract)[] = [contract, ...Object.values(assumed)]

/** A form with all that its operation takes, where a test names only what matters. */
function whole(address: string | Operation, form: Record<string, unknown>) {
  const [name] = Object.entries(paths).find(([, operation]) => operation === address) ?? []
  if (!name) return form
  const fields = fieldsOf(contracts.map((one) => one[name as keyof typeof paths]?.sends))
  const sent = Object.entries(fields).filter(([field, told]) => field in form || !told?.isOptional)
  return Object.fromEntries(sent.map(([field]) => [field, form[field] ?? '']))
}

/** Calls a path as a user: with a body to send something, without one to read. */
export const call = async <Data = unknown>(
  user: User,
  address: string | Operation,
  body?: object,
): Promise<Reply<Data>> =>
  body ? callerFor(user).post(address, whole(address, { ...body })) : callerFor(user).get(address)

/** One page with all bills that a company has to repay. */
export const unpaidBills = `${addressOf(paths.getMyCreditRepaymentList)}?pageNum=1&pageSize=100`

export const read = async <Data>(user: User, from: string | Operation) => (await call<Data>(user, from)).data

/** The desk does at once what waits for it, or a step that it alone takes. */
export const operate = (id = '', step = {}) =>
  call(userNamed('buyer'), `${SOURCE_URL}/operator${id && '/'}${id}`, step)

export async function codeFor(user: User) {
  const { data } = await call<{ reference: string }>(user, paths.sendOTP, {})
  return { otpRef: data.reference, otpCode: sentTo(user.email) }
}

interface Sold {
  amount: number
  account: 'cash' | 'credit'
}

const soldFor = (deal: { details: object }) => deal.details as Sold

kinds.sold = {
  steps: { pay: { by: 'buyer', from: ['U'], to: 'A', once: NOT_PAYABLE } },
  price: (deal) => soldFor(deal).amount,
  owed: (deal) => (deal.status === 'U' ? soldFor(deal).amount : 0),
  row: (deal) => ({
    orderStatus: 'A',
    deliveryStatus: '',
    paymentStatus: deal.status === 'U' ? 'PPM' : 'PCP',
    paymentType: soldFor(deal).account,
  }),
}

/** Something that a buyer has accepted and has to pay. */
export const sell = (buyer: User, seller: User, amount: number, account: Sold['account'] = 'cash') =>
  addDeal('TS', {
    kind: 'sold',
    status: 'U',
    buyer: { userId: buyer.id },
    seller: { companyId: seller.companyId },
    details: { amount, account },
  })
