import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { BASE_URL, HRBMockURL } from '@/core/settings/ApiEndpoints'
import * as paths from '@/finance/endpoints'
import { refusalOf, sendCode } from '../outbox'
import { onReset } from '../records/lists'
import type { User } from '../records/users'
import { at, done, doneUnless, refused } from '../reply'
import { userOf } from '../session'
import { type Deal, findDeal } from './deals'
import { kinds } from './kinds'
import { isSide } from './parties'
import { objectionTo, take } from './steps'
import { textsIn } from './texts'

/** The application has its own words for this code: paid already, nothing due, or not yours to pay. */
export const NOT_PAYABLE = 'business.rfq.err.msg.049'

/** What each company has, in US dollars, before it pays anything. */
const FUNDS = { CREDIT: 500_000, OFF_CASH_HRB: 250_000 }
type Fund = keyof typeof FUNDS
const isFund = (method: string): method is Fund => method in FUNDS

const PAYPAL_RATE = 0.044

interface Payment {
  quotationId: string
  paymentType: string
  feeAmount?: number
  otpCode?: string
}

/** What companies have paid out of their funds. */
const spent: { companyId?: string; fund: Fund; amount: number }[] = []
/** Begun at the outside provider, by its order id. */
const begun = new Map<string, string>()
onReset(() => {
  spent.splice(0)
  begun.clear()
})

const leftIn = (fund: Fund, { companyId }: User) =>
  spent
    .filter((payment) => payment.fund === fund && payment.companyId === companyId)
    .reduce((left, { amount }) => left - amount, companyId ? FUNDS[fund] : 0)

/** Payer and amount come from the record; the call may only agree. */
function amountDue(user: User, { quotationId, feeAmount }: Pick<Payment, 'quotationId' | 'feeAmount'>) {
  const deal = findDeal(quotationId)
  if (!deal || objectionTo(user, deal, 'pay')) return
  const owed = kinds[deal.kind]?.owed?.(deal)
  return feeAmount === undefined || Number(feeAmount) === owed ? owed : undefined
}

/** Pays, or answers why not. A code is used up only by a payment that nothing else stands against. */
function pay(user: User, payment: Payment) {
  const { quotationId, paymentType, otpCode } = payment
  const amount = amountDue(user, payment)
  if (!amount) return NOT_PAYABLE
  if (isFund(paymentType)) {
    if (leftIn(paymentType, user) < amount) return 'Your balance does not cover this'
    const refusal = refusalOf(user.email, otpCode)
    if (refusal) return refusal
    spent.push({ companyId: user.companyId, fund: paymentType, amount })
  }
  return take(user, findDeal(quotationId), 'pay', { paymentMethod: paymentType })
}

const main = (name: string) => at(BASE_URL, name)
const business = (name: string, rest?: string) => at(HRBMockURL, name, rest)

export const payments = new Hono()

payments.post(main(paths.paymentMethodStrategy), (c) => {
  const method = (alias: string, toolName: string, more: object = {}) => ({
    id: alias,
    alias,
    toolName,
    status: true,
    ...more,
  })
  const accountInfos = [
    { name: 'Bank', content: 'Breakwater Bank, Singapore' },
    { name: 'Account', content: '0048 2210 7731' },
  ]
  return done(c, [
    method('CREDIT', 'Ledra', {
      availableBalance: leftIn('CREDIT', userOf(c)),
      creditCurrency: 'USD',
      applyCredit: true,
    }),
    method('PAYPAL', 'PayPal', { rate: PAYPAL_RATE }),
    method('T_T', 'Bank transfer', { accountInfos }),
  ])
})

payments.post(business(paths.sendOTP), (c) => {
  const { name: user, email } = userOf(c)
  sendCode(email)
  return done(c, { user, email, reference: randomUUID().slice(0, 8), timing: 60 })
})

const begin = async (c: Context) => {
  const payment = await c.req.json<Payment>()
  if (payment.paymentType !== 'PAYPAL') return doneUnless(c, pay(userOf(c), payment), {})
  if (!amountDue(userOf(c), payment)) return refused(c, NOT_PAYABLE)
  const thirdPayOrderId = [...begun].find(([, id]) => id === payment.quotationId)?.[0] ?? randomUUID()
  begun.set(thirdPayOrderId, payment.quotationId)
  return done(c, { thirdPayOrderId })
}
payments.post(main(paths.payQuotaion), begin)
payments.post(main(paths.paypalCreateOrder), begin)

payments.post(main(paths.paypalConfirm), async (c) => {
  const { thirdPayOrderId } = await c.req.json<{ thirdPayOrderId: string }>()
  const quotationId = begun.get(thirdPayOrderId) ?? ''
  return doneUnless(c, pay(userOf(c), { quotationId, paymentType: 'PAYPAL' }))
})

// From the account page, by the fund that the request names

const fundFor = (deal?: Deal): Fund =>
  deal && kinds[deal.kind]?.row?.(deal).paymentType === 'cash' ? 'OFF_CASH_HRB' : 'CREDIT'

payments.get(business(paths.getCreditBalance), (c) => done(c, leftIn('CREDIT', userOf(c))))
payments.get(business(paths.getUSDCashBalance), (c) =>
  done(c, { balance: leftIn('OFF_CASH_HRB', userOf(c)) }),
)

payments.get(business(paths.rfqPayment, '/:id'), (c) => {
  const deal = findDeal(c.req.param('id'))
  if (!deal || !isSide(deal, 'buyer', userOf(c))) return refused(c, 'There is no such order')
  const { paymentStatus } = kinds[deal.kind]?.row?.(deal) ?? {}
  if (!paymentStatus) return refused(c, 'There is nothing to pay here')
  const say = textsIn(c.req.header('language'))
  const isPaid = paymentStatus === 'PCP'
  const amount = kinds[deal.kind]?.price?.(deal) ?? 0
  const statusLabel = say(isPaid ? 'lang_Paid' : 'lang_Unpaid')
  const total = { name: say('lang_Total_Amount'), amount, currency: 'USD', type: 'total', markupRate: 0 }
  return done(c, {
    paymentMethod: fundFor(deal) === 'CREDIT' ? 'CREDIT' : 'CASH',
    paymentStatus,
    paymentStatusDesc: statusLabel,
    remarks: '',
    details: [{ ...total, statusLabel, status: isPaid ? 'PAID' : 'UNPAID' }],
  })
})

payments.post(business(paths.applyRFQPay), async (c) => {
  const form = await c.req.json<{ quotationId: string; otpCode: string }>()
  return doneUnless(c, pay(userOf(c), { ...form, paymentType: fundFor(findDeal(form.quotationId)) }))
})
