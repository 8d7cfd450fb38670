import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import type { Operation } from '@/core/settings/operations'
import { paths } from '@/finance/endpoints'
import { callerFor } from '../../tests/marketCalls'
import { addDeal } from '../market/deals'
import { kinds } from '../market/kinds'
import { userNamed } from '../market/parties'
import { NOT_PAYABLE } from '../market/payments'
import { sentTo } from '../outbox'
import type { User } from '../records/users'

export interface Reply<Data> {
  errorCode: number
  errorMessage: string
  data: Data
}

/** Calls a path as a user: with a body to send something, without one to read. */
export const call = async <Data = unknown>(
  user: User,
  address: string | Operation,
  body?: object,
): Promise<Reply<Data>> => (body ? callerFor(user).post(address, body) : callerFor(user).get(address))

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
