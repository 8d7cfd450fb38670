import { MyParseFloat } from '@/common/numbers'
import { withLines } from './costs'
import type { AccountRecord, ExpenseLine, UsualCosts } from './records'

type Written = number | string

/** Servers keep a line as it was sent, and other clients name its fields in their own way, with amounts as text. */
interface WrittenLine extends ExpenseLine {
  title?: string
  content?: string
  value?: Written
  usd?: Written
}

const read = (amount?: Written) => (amount === undefined || amount === '' ? undefined : MyParseFloat(amount))

function readLine({ title = '', content, value, usd, ...line }: WrittenLine): ExpenseLine {
  return {
    ...line,
    expenseItem: line.expenseItem || title,
    expenseItemLabel: line.expenseItemLabel || content || undefined,
    pdaLocal: read(value ?? line.pdaLocal),
    pdaUsd: read(usd ?? line.pdaUsd),
    actLocal: read(line.actLocal),
    actUsd: read(line.actUsd),
  }
}

export const readCosts = <Costs extends Partial<UsualCosts>>(costs: Costs): Costs => ({
  ...withLines(costs, readLine),
  exchangeRate: read(costs.exchangeRate),
})

export const readAccount = <Account extends AccountRecord>(account: Account): Account => ({
  ...account,
  details: readCosts({ ...account.details }),
})
