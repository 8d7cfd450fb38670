import { DAY } from '../market/times'
import { outbox } from '../outbox'
import { newId, onReset } from '../records/lists'
import { users } from '../records/users'
import { dollars } from './amounts'

const UNASKED = 20_000_00

/** The credit line of a company, and the application that leads to it. Amounts are cents. */
export interface Line {
  companyId: string
  accountNumber: string
  applicationId?: string
  /** With an indicative limit "B", without "C", with documents alone "A"; the number only grows. */
  state?: string
  indicativeLimit: number
  limit: number
  extra: { limit: number; until: number }
}

const lines = new Map<string, Line>()
onReset(() => lines.clear())

export function lineOf(companyId: string) {
  const line = lines.get(companyId) ?? {
    companyId,
    accountNumber: `88${newId().slice(-8)}`,
    indicativeLimit: 0,
    limit: 0,
    extra: { limit: 0, until: 0 },
  }
  lines.set(companyId, line)
  return line
}

export const isOpen = ({ state }: Line) => state === 'AC20'

export const extraLimitOf = ({ extra }: Line) => (extra.until > Date.now() ? extra.limit : 0)

export const daysUntil = (time: number) => Math.max(0, Math.ceil((time - Date.now()) / DAY))

export function mail(companyId: string, text: string) {
  for (const user of users) if (user.companyId === companyId) outbox.print(`To ${user.email}: ${text}`)
}

export function openLine(line: Line) {
  if (!line.state || isOpen(line)) return
  line.state = 'AC20'
  line.limit = line.indicativeLimit || UNASKED
  mail(line.companyId, `your credit line of USD ${dollars(line.limit)} is open`)
}
