import { type Deal, findDeal } from '../market/deals'
import { kinds } from '../market/kinds'
import { NOT_PAYABLE } from '../market/payments'
import { objectionTo, take } from '../market/steps'
import { memory } from '../onlyOnce'
import { newId, onReset, sampleList } from '../records/lists'
import { companyOf, type User } from '../records/users'
import { centsOf } from './amounts'
import { bills, creditOfCompany } from './bills'
import { BANK, book, cashOf, check, creditOf, FEES, owed, supplierCreditOf, type Transfer } from './books'
import { companyIdOf } from './codes'
import { feeOn } from './fee'
import { refuse } from './refusal'

/** As the payment page names them. */
export const Method = {
  credit: 'CREDIT',
  cash: 'OFF_CASH_HRB',
  supplierCredit: 'SUPPLIER_CREDIT',
  transfer: 'T_T',
  paypal: 'PAYPAL',
  onDelivery: 'COD',
} as const

/** What a seller has received. */
interface Receipt {
  no: string
  payer: string
  payee: string
  cents: number
  time: number
}

export const receipts = sampleList<Receipt>(() => [])

interface SupplierCredit {
  buyer: string
  seller: string
  cents: number
}

/** Limits that sellers give their buyers. */
export const supplierCredits = sampleList<SupplierCredit>(() => [])

/** Nothing where the seller gives none. */
export function supplierCreditLeft(buyer: string, seller: string) {
  const given = supplierCredits.find((credit) => credit.buyer === buyer && credit.seller === seller)
  return given && given.cents - owed(supplierCreditOf(buyer, seller))
}

/** The records whose buyers have paid at the provider. The operator learns of it when the phone confirms it. */
export const paidAtProvider = new Set<string>()
onReset(() => paidAtProvider.clear())

export const PAID_AT_PROVIDER = 'This has been paid with PayPal. Choose PayPal to complete it'

/** What was booked for each record. */
const payments = new Map<string, { transfers: Transfer[]; receipt?: Receipt }>()
onReset(() => payments.clear())

/** Where a business has a step for it, who pays on delivery only asks for that now. */
export const stepToPay = ({ kind }: Deal, method: string) =>
  method === Method.onDelivery && kinds[kind]?.steps.payOnDelivery ? 'payOnDelivery' : 'pay'

/** What the caller has to pay for a record now, in cents. */
export function dueFor(user: User, deal?: Deal) {
  const amount = deal && !objectionTo(user, deal, 'pay') && kinds[deal.kind]?.owed?.(deal)
  return deal && amount ? { deal, cents: centsOf(amount) } : refuse(NOT_PAYABLE)
}

/** Where the money comes from. Cash on delivery moves none here. */
function transferFor(user: User, payee: string, method: string, cents: number, billId: string): Transfer[] {
  const to = cashOf(payee)
  if (method === Method.transfer || method === Method.paypal) return [{ from: BANK, to, cents }]
  if (method === Method.onDelivery) return []
  const payer = companyIdOf(user)
  if (method === Method.cash) return [{ from: cashOf(payer), to, cents }]
  if (method === Method.credit && creditOfCompany(payer).left >= cents)
    return [{ from: creditOf(billId), to, cents }]
  if (method === Method.supplierCredit && (supplierCreditLeft(payer, payee) ?? 0) >= cents)
    return [{ from: supplierCreditOf(payer, payee), to: BANK, cents }]
  return refuse('Your credit is too low for this payment')
}

/** Pays a record as its buyer. Either the record is marked and the money booked, or neither. */
export function pay(user: User, id: unknown, method: string, details: object = {}) {
  const { deal, cents } = dueFor(user, findDeal(id))
  if (memory.isThere && method !== Method.paypal && paidAtProvider.has(deal.id)) refuse(PAID_AT_PROVIDER)
  const payee = deal.seller?.companyId ?? refuse(NOT_PAYABLE)
  const billId = newId()
  const [price] = transferFor(user, payee, method, cents, billId)
  const charge = feeOn(cents)
  const transfers = price ? [price, ...(charge ? [{ ...price, to: FEES, cents: charge }] : [])] : []
  check(transfers)
  const refusal = take(user, deal, stepToPay(deal, method), { ...details, paymentMethod: method })
  if (refusal) refuse(refusal)
  // A balance that comes later is another payment.
  paidAtProvider.delete(deal.id)
  book(...transfers)
  const { no } = deal
  const time = Date.now()
  if (method === Method.credit) bills.unshift({ id: billId, companyId: companyIdOf(user), name: no, time })
  const receipt = transfers.some(({ to }) => to === cashOf(payee))
    ? { no, payer: companyOf(user)?.name ?? user.name, payee, cents, time }
    : undefined
  if (receipt) receipts.unshift(receipt)
  payments.set(deal.id, { transfers, receipt })
}

/** The operator refuses the payment of a record: all goes back, and it can be paid in any way again. */
export function giveBack({ id }: Deal) {
  const { transfers = [], receipt } = payments.get(id) ?? {}
  book(...transfers.map((transfer) => ({ ...transfer, from: transfer.to, to: transfer.from })))
  if (receipt) receipts.splice(receipts.indexOf(receipt), 1)
  payments.delete(id)
  paidAtProvider.delete(id)
}
