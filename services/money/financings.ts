import { Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import { type Say, textsIn } from '../market/texts'
import { DAY } from '../market/times'
import { sampleList } from '../records/lists'
import { done, pageOf, route } from '../reply'
import { userOf } from '../session'
import { dollars } from './amounts'
import { book, cashOf, financeOf, owed } from './books'
import { actWithCode, read } from './codes'
import { daysUntil } from './line'
import { refuse } from './refusal'
import { tell } from './tell'

/** Money lent for a charter; what is still owed stands in the books. */
export interface Financing {
  id: string
  companyId: string
  rfqNo: string
  partner: string
  cents: number
  days: number
  approved: number
  /** "APD", "PED", "QFD" or "RJT". */
  application: string
  /** What the operator's people say of it. */
  remark?: string
  /** The operator has closed it. */
  isSettled?: boolean
}

export const financings = sampleList<Financing>(() => [])

const dueDateOf = ({ approved, days }: Financing) => approved + days * DAY
const dayOf = (time: number) => new Date(time).toISOString().slice(0, 10)

function statusOf(financing: Financing) {
  if (financing.application !== 'APD') return ''
  if (financing.isSettled) return 'Settled'
  if (owed(financeOf(financing.id)) === 0) return 'Paid'
  return dueDateOf(financing) < Date.now() ? 'Overdue' : 'Outstanding'
}

/** From the day on which it was approved. */
const termOf = (financing: Financing) => ({
  remainDays: daysUntil(dueDateOf(financing)),
  approvalDate: dayOf(financing.approved),
  dueDate: dayOf(dueDateOf(financing)),
})

const rowOf = (financing: Financing) => ({
  id: financing.id,
  financeId: financing.id,
  rfqNo: financing.rfqNo,
  charterCompanyName: financing.partner,
  amount: `USD ${dollars(financing.cents).toLocaleString('en', { minimumFractionDigits: 2 })}`,
  duration: financing.days,
  ...(financing.application === 'APD' ? termOf(financing) : { approvalDate: '', dueDate: '' }),
  status: statusOf(financing),
  applicationStatus: financing.application,
  remark: financing.remark,
})

function detailsOf(financing: Financing, say: Say) {
  const { rfqNo, amount, approvalDate, dueDate, status } = rowOf(financing)
  return [
    { title: say('lang_RFQ_No'), content: rfqNo },
    { title: say('finance_repayment_field4'), content: amount },
    { title: say('finance_repayment_field6'), content: approvalDate },
    { title: say('finance_repayment_field7'), content: dueDate },
    { title: say('lang_text_status'), content: status, type: status, status },
  ]
}

const of = (companyId: string) => financings.filter((financing) => financing.companyId === companyId)

const find = (companyId: string, wanted: unknown) =>
  of(companyId).find(({ id }) => id === wanted) ?? refuse('There is no such financing')

export const finance = new Hono()

finance.on(
  ...route(paths.getFinanceApplicationList),
  read((companyId, { id: wanted, pageNum, pageSize }) => {
    const found = of(companyId).filter(({ id }) => !wanted || id === wanted)
    const page = { pageNo: Number(pageNum), pageSize: Number(pageSize) }
    return { appDetails: pageOf(found, page).content.map(rowOf) }
  }),
)
finance.on(
  ...route(paths.getFinanceRepaymentInfo),
  read((companyId) =>
    of(companyId)
      .filter(({ id }) => owed(financeOf(id)) > 0)
      .map(rowOf),
  ),
)
finance.on(...route(paths.getFinanceDetail), (c) => {
  const financing = find(userOf(c).companyId ?? '', c.req.param('financeId'))
  return done(c, detailsOf(financing, textsIn(c.req.header('language'))))
})
finance.on(
  ...route(paths.getFinanceRepaymentAmount),
  read((companyId, { financeId }) => dollars(owed(financeOf(find(companyId, financeId).id)))),
)
finance.on(
  ...route(paths.applyFinanceApplication),
  actWithCode((companyId, { financeId }) => {
    const { id, rfqNo } = find(companyId, financeId)
    const account = financeOf(id)
    const cents = owed(account)
    if (cents === 0) refuse('This financing is repaid')
    book({ from: cashOf(companyId), to: account, cents })
    tell(companyId, 'lang_financingRepayment', `USD ${dollars(cents).toFixed(2)} → ${rfqNo}`)
  }),
)
