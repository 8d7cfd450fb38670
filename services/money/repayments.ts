/*
 * Lets a company repay its credit bills from cash, by remittance or by both. A repayment from cash
 * is booked and completed at once. With a remittance, remit puts any rest aside, marks the bills
 * and asks the desk; then either complete pays the bills or the reject step gives back what was
 * put aside. Amounts come in dollars and are kept in cents.
 */
import { Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import { newId, sampleList } from '../records/lists'
import { route } from '../reply'
import { centsOf, dollars } from './amounts'
import { type Bill, openBills, owedOn, pageOfTime } from './bills'
import { BANK, book, cashOf, creditOf, heldOf, type Transfer } from './books'
import { act, actWithCode, read } from './codes'
import { askDesk, deskStep, dropRequest } from './desk'
import { refuse } from './refusal'

export const STATUS = { pending: 2, failed: 3, completed: 4 }
export const METHOD = { remittance: 1, cash: 2, both: 3 }

export interface Repayment {
  id: string
  companyId: string
  bills: Bill[]
  method: number
  status: number
  time: number
  /** Cents from the cash account, and cents that the company says it has remitted. */
  held: number
  remitted: number
  remark?: string
}

export const repayments = sampleList<Repayment>(() => [])

/**
 * The key under which remit asks the desk and the reject step drops the request, so both must
 * build it here.
 */
export const waitingFor = ({ id }: Repayment) => `repayment ${id}`

/** The chosen bills, if all of them are the company's own and still to be repaid. */
function chosen(companyId: string, ids: unknown) {
  const wanted = Array.isArray(ids) ? ids.map(String) : []
  const found = openBills(companyId).filter(({ id }) => wanted.includes(id))
  // An empty choice, a repeated id and a bill that is not open all end here: ['a', 'a'] finds one
  // bill for two ids.
  if (found.length === 0 || found.length !== wanted.length) refuse('These bills are repaid or under check')
  return { found, total: found.reduce((sum, bill) => sum + owedOn(bill), 0) }
}

/** A charge may have come since the phone read the bills. */
function checkTotal(amount: unknown, total: number) {
  if (centsOf(amount) !== total) refuse('The amount due has changed')
}

function add(repayment: Omit<Repayment, 'id' | 'time'>, time = Date.now()) {
  const added = { ...repayment, id: newId(), time }
  repayments.unshift(added)
  return added
}

/** Everything goes through the cash account, so what was remitted too much stays there. */
function payBills(companyId: string, paid: Bill[], ...first: Transfer[]) {
  const cash = cashOf(companyId)
  // The transfers in `first` stand ahead of the bills, so money that comes into cash is listed
  // before it is spent.
  book(...first, ...paid.map((bill) => ({ from: cash, to: creditOf(bill.id), cents: owedOn(bill) })))
}

function repayFromCash(companyId: string, ids: unknown, amount: unknown) {
  const { found, total } = chosen(companyId, ids)
  checkTotal(amount, total)
  payBills(companyId, found)
  const { completed: status } = STATUS
  // Recorded only after the booking, so a call that throws there leaves no repayment behind. The
  // money does not pass through heldOf; `held` is just the amount to show.
  add({ companyId, bills: found, method: METHOD.cash, status, held: total, remitted: 0 })
}

/** What was put aside for it. */
const released = ({ companyId, held }: Repayment) =>
  held ? [{ from: heldOf(companyId), to: cashOf(companyId), cents: held }] : []

/** The remittance has arrived. */
export function complete(repayment: Repayment) {
  const { companyId, bills, remitted } = repayment
  const cash = cashOf(companyId)
  // For bills of 1,000.00 with 600.00 remitted, 400.00 returns from what was held and 600.00 comes
  // from the bank. With 1,200.00 remitted nothing was held, and 200.00 stays in cash.
  payBills(companyId, bills, ...released(repayment), { from: BANK, to: cash, cents: remitted })
  for (const bill of bills) bill.isUnderCheck = false
  repayment.status = STATUS.completed
}

/** The desk has not found the money: the bills are open again. */
deskStep('reject', (id, { remark }) => {
  // Only a pending one is found, so a second rejection cannot give the held money back twice.
  const repayment = repayments.find((one) => one.id === id && one.status === STATUS.pending)
  if (!repayment) return refuse('There is no such repayment')
  dropRequest(waitingFor(repayment))
  book(...released(repayment))
  for (const bill of repayment.bills) bill.isUnderCheck = false
  Object.assign(repayment, { status: STATUS.failed, remark })
})

/** The bills wait for the desk to see the money; what the remittance leaves open is put aside at once. */
export function remit(companyId: string, ids: unknown, amount: unknown, fromCash?: { total: unknown }) {
  const { found, total } = chosen(companyId, ids)
  const remitted = centsOf(amount)
  // In cents: 100,000 due and 60,000 remitted leave 40,000 to hold. A remittance above the total
  // gives 0, not a negative sum.
  const held = Math.max(0, total - remitted)
  if (fromCash) checkTotal(fromCash.total, total)
  else if (held) refuse('The remittance does not cover the bills')
  // Booked before the bills are marked: if this throws, none is left under check without a
  // repayment that could free it.
  if (held) book({ from: cashOf(companyId), to: heldOf(companyId), cents: held })
  for (const bill of found) bill.isUnderCheck = true
  const method = fromCash ? METHOD.both : METHOD.remittance
  const repayment = add({ companyId, bills: found, method, status: STATUS.pending, held, remitted })
  askDesk(waitingFor(repayment), () => complete(repayment))
  return repayment
}

const rowOf = (repayment: Repayment) => ({
  repaymentInfoId: repayment.id,
  repaymentIntStatus: repayment.status,
  repayAmount: dollars(repayment.held + repayment.remitted),
  createTime: repayment.time,
  repaymentMethod: repayment.method,
  auditRemark: repayment.remark,
})

export const repaying = new Hono()

repaying.on(
  ...route(paths.applyCreditRepayment),
  actWithCode((companyId, { repaymentIds, amount }) => repayFromCash(companyId, repaymentIds, amount)),
)
repaying.on(
  ...route(paths.repaymentBalance),
  actWithCode((companyId, { paymentIds, repayAmount }) => repayFromCash(companyId, paymentIds, repayAmount)),
)
repaying.on(
  ...route(paths.repaymentRemittance),
  act((companyId, { paymentIds, repayAmount }) => void remit(companyId, paymentIds, repayAmount)),
)
// Here repayAmount is the whole sum due, whereas for repaymentRemittance it is what was remitted.
repaying.on(
  ...route(paths.repaymentBalanceAndRemittance),
  actWithCode(
    (companyId, { paymentIds, remittanceAmount, repayAmount: total }) =>
      void remit(companyId, paymentIds, remittanceAmount, { total }),
  ),
)

repaying.on(
  ...route(paths.creditTransactionList),
  read((companyId, form) => {
    // Without a status the company's repayments in every state are listed; Number lets a '2' sent
    // as text match 2.
    const { repaymentStatus: wanted } = form
    const own = repayments.filter(
      (repayment) =>
        repayment.companyId === companyId && (wanted === undefined || Number(wanted) === repayment.status),
    )
    return pageOfTime(own.map(rowOf), form)
  }),
)
