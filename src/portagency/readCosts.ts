import { readTime } from '@/common/dates'
import { MyParseFloat } from '@/common/numbers'
import { linesOf, sumOf, withLines } from './costs'
import type { AccountDetails, AccountRecord, ExpenseLine, UsualCosts } from './records'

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
    pdaLocal: read(value) ?? read(line.pdaLocal),
    pdaUsd: read(usd) ?? read(line.pdaUsd),
    actLocal: read(line.actLocal),
    actUsd: read(line.actUsd),
  }
}

export const readCosts = <Costs extends Partial<UsualCosts>>(costs: Costs): Costs => ({
  ...withLines(costs, readLine),
  exchangeRate: read(costs.exchangeRate),
})

export function readAccount<Account extends AccountRecord>(account: Account): Account {
  // In the list of offers, some servers give the totals alone.
  const { selectedCurrency = 'SGD', ...written }: Partial<AccountDetails> = account.details ?? {}
  const details = readCosts({ ...written, selectedCurrency })
  const lines = linesOf(details)
  return {
    ...account,
    details: { ...details, ata: readTime(details.ata), atd: readTime(details.atd) },
    // On its page, some give the lines alone.
    quotation: read(account.quotation) ?? sumOf(lines, 'pdaUsd'),
    finalActualAmount: read(account.finalActualAmount) ?? (sumOf(lines, 'actUsd') || undefined),
  }
}
