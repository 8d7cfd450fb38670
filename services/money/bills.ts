import { Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import type { Say } from '../market/texts'
import { DAY } from '../market/times'
import { waitsFor } from '../market/waiting'
import { sampleList } from '../records/lists'
import { route } from '../reply'
import { dollars } from './amounts'
import { balance, book, cashOf, creditOf, FEES, owed } from './books'
import { type Form, read } from './codes'
import { daysUntil, extraLimitOf, isOpen, lineOf } from './line'

const PERIOD = 30

/** One for each payment by credit, repaid whole. What is owed stands in the books. */
export interface Bill {
  id: string
  companyId: string
  name: string
  time: number
  /** Until the desk has seen the remittance that repays it. */
  isUnderCheck?: boolean
  /** What it cost, in cents, that it was not repaid in time. */
  charge?: number
}

export const bills = sampleList<Bill>(() => [])

/** Noon in London is the same day nearly everywhere: phones write the date in their own time. */
const dueDateOf = ({ time }: Bill) => Math.floor(time / DAY + PERIOD) * DAY + DAY / 2
const isOverdue = (bill: Bill) => dueDateOf(bill) < Date.now()

export const owedOn = ({ id }: Bill) => owed(creditOf(id))

/** One per cent, once. A bill under check is left alone: the remittance would fall short. */
function charge(bill: Bill) {
  bill.charge = Math.ceil(owedOn(bill) / 100)
  if (bill.charge) book({ from: creditOf(bill.id), to: FEES, cents: bill.charge })
}

waitsFor(() =>
  bills
    .filter((bill) => bill.charge === undefined && !bill.isUnderCheck)
    .map((bill) => ({ time: dueDateOf(bill), happen: () => charge(bill) })),
)

/** The bills that can be repaid. */
export const openBills = (companyId: string) =>
  bills.filter((bill) => bill.companyId === companyId && !bill.isUnderCheck && owedOn(bill) > 0)

const total = (list: Bill[], centsOn: (bill: Bill) => number) =>
  list.reduce((sum, bill) => sum + centsOn(bill), 0)

const chargeOn = ({ charge: cents = 0 }: Bill) => cents

/** What a company has used and can still pay by credit, in cents. */
export function creditOfCompany(companyId: string) {
  const line = lineOf(companyId)
  const used = total(
    bills.filter((bill) => bill.companyId === companyId),
    owedOn,
  )
  return { used, left: isOpen(line) ? Math.max(0, line.limit + extraLimitOf(line) - used) : 0 }
}

function creditAccountOf(companyId: string) {
  const line = lineOf(companyId)
  const { used, left } = creditOfCompany(companyId)
  const late = openBills(companyId).filter(isOverdue)
  const extra = extraLimitOf(line)
  return {
    status: isOpen(line) ? 'Active' : 'NotOpen',
    creditRecordQueryId: line.applicationId,
    creditLimit: dollars(isOpen(line) ? line.limit : line.indicativeLimit),
    tempCreditLimit: dollars(extra),
    tempCreditDaysRemaining: extra ? daysUntil(line.extra.until) : 0,
    availableBalance: dollars(left),
    totalUsedCredit: dollars(used),
    overDueCredit: dollars(total(late, (bill) => owedOn(bill) - chargeOn(bill))),
    overDueFee: dollars(total(late, chargeOn)),
    overDueDays: Math.max(0, ...late.map((bill) => Math.floor((Date.now() - dueDateOf(bill)) / DAY))),
    cashAccount: dollars(balance(cashOf(companyId))),
  }
}

const dayOf = (time: number) => new Date(time).toISOString().slice(0, 10)

const written = (cents: number) => dollars(cents).toLocaleString('en', { minimumFractionDigits: 2 })

function rowOf(bill: Bill, say: Say) {
  const due = dollars(owedOn(bill))
  const status = isOverdue(bill) ? 'Overdue' : 'Normal'
  return {
    id: bill.id,
    paymentId: bill.id,
    name: bill.name,
    totalDueAmt: due,
    totalAmount: due,
    accountNumber: lineOf(bill.companyId).accountNumber,
    status,
    createTime: bill.time,
    dueDate: dueDateOf(bill),
    info: [
      { title: `${say('CD_repayment_amount')} (USD)`, content: written(owedOn(bill)) },
      { title: say('finance_repayment_field7'), content: dayOf(dueDateOf(bill)) },
    ],
    moreInfo: [
      { title: `${say('CD_repayment_row3_totalove')} (USD)`, content: written(chargeOn(bill)) },
      { title: say('SP_transaction_date'), content: dayOf(bill.time) },
    ],
  }
}

/** One page of the rows made between two dates, newest first, as the lists of the credit line answer it. */
export function pageOfTime<Row extends { createTime: number }>(rows: Row[], form: Form) {
  const { pageNumber = 1, size = 10, startDate = 0, endDate = Number.POSITIVE_INFINITY } = form
  const found = rows
    .filter(({ createTime }) => createTime >= Number(startDate) && createTime <= Number(endDate))
    .sort((one, other) => other.createTime - one.createTime)
  const end = Number(pageNumber) * Number(size)
  return { list: found.slice(end - Number(size), end), size, pageNumber, total: found.length }
}

export const credit = new Hono()

credit.on(...route(paths.getMyCredit), read(creditAccountOf))
credit.on(
  ...route(paths.getCreditBalance),
  read((companyId) => dollars(creditOfCompany(companyId).left)),
)

credit.on(
  ...route(paths.getMyCreditRepaymentList),
  read((companyId, { pageNum, pageSize }, _user, say) => {
    const rows = openBills(companyId).map((bill) => rowOf(bill, say))
    return pageOfTime(rows, { pageNumber: pageNum, size: pageSize }).list
  }),
)

credit.on(
  ...route(paths.creditRepaymentList),
  read((companyId, form, _user, say) => {
    const { status: wanted = 'All' } = form
    const rows = openBills(companyId).map((bill) => rowOf(bill, say))
    return pageOfTime(
      rows.filter(({ status }) => wanted === 'All' || wanted === status),
      form,
    )
  }),
)
