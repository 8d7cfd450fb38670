import { Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import { readers } from '../chat/conversations'
import { DAY } from '../market/times'
import { sendLink } from '../outbox'
import { companies } from '../records/companies'
import { newId } from '../records/lists'
import { users } from '../records/users'
import { route } from '../reply'
import { centsOf, dollars } from './amounts'
import { act, actWithCode, type Form, read } from './codes'
import { askDesk } from './desk'
import { isOpen, type Line, lineOf, mail, openLine } from './line'
import { refuse } from './refusal'

const HIGHEST = 5_000_000_00
const FIRST = 20_000_00
const MONTH = 30 * DAY

const stageOf = ({ state = '' }: Line) => Number(state.replace(/\D/g, ''))

/** An application never goes back: an earlier step finds it where it is. */
function advance(line: Line, stage: number, letter = line.indicativeLimit ? 'B' : 'C') {
  if (stageOf(line) < stage) line.state = letter + stage
}

const answerOf = (line: Line) => ({
  creditLimit: dollars(isOpen(line) ? line.limit : line.indicativeLimit),
  mainStatus: line.state,
  preAssessed: true,
})

function enquire(companyId: string) {
  const line = lineOf(companyId)
  if (line.state) return answerOf(line)
  const isUnderReview = companies.some(({ id, status }) => id === companyId && status === 'P')
  line.applicationId = newId()
  line.indicativeLimit = isUnderReview ? 0 : FIRST
  line.state = isUnderReview ? 'C2' : 'B1'
  return answerOf(line)
}

function addFigures(companyId: string, { currentAsset, currentLiability, pendingLitigation }: Form) {
  const line = lineOf(companyId)
  if (!line.state) refuse('Please ask for a credit limit first')
  if (stageOf(line) > 6) return answerOf(line)
  const spare = Math.round(Number(currentAsset) * 10) - Math.round(Number(currentLiability) * 10)
  if (!Number.isFinite(spare)) refuse('Please enter the figures as numbers')
  line.indicativeLimit = Number(pendingLitigation) ? 0 : Math.min(Math.max(spare, 0), HIGHEST)
  line.state = line.indicativeLimit ? 'B6' : 'C6'
  return answerOf(line)
}

/** The desk opens the account, unless the company has started anew by then. */
function waitForOpening(line: Line) {
  const { applicationId } = line
  askDesk(`open ${line.companyId}`, () => {
    if (line.applicationId === applicationId) openLine(line)
  })
}

function addDocuments(companyId: string) {
  const line = lineOf(companyId)
  if (!line.state) refuse('Please ask for a credit limit first')
  advance(line, 8)
  waitForOpening(line)
}

// Whoever has asked for a limit and writes to the credit desk wants the account.
readers.push((from, members) => {
  const { companyId } = users.find(({ id }) => `im${id}` === from) ?? {}
  const line = companyId ? lineOf(companyId) : undefined
  if (!line?.state || !members.some(({ imUserName }) => imUserName === 'desk-credit')) return
  advance(line, 10)
  waitForOpening(line)
})

function applyWithDocuments(companyId: string) {
  const line = lineOf(companyId)
  line.applicationId ??= newId()
  if (line.state) advance(line, 8)
  else advance(line, 10, 'A')
  waitForOpening(line)
}

function askForMore(companyId: string, { creditLimit }: Form) {
  const line = lineOf(companyId)
  const cents = centsOf(creditLimit)
  if (!isOpen(line)) refuse('Your company has no credit line')
  if (cents > HIGHEST) refuse(`The highest limit is USD ${dollars(HIGHEST)}`)
  return { line, cents }
}

/** The desk grants it, and tells the new limit. */
const raise =
  (name: string, grant: (line: Line, cents: number) => number) => (companyId: string, form: Form) => {
    const { line, cents } = askForMore(companyId, form)
    askDesk(`${name} ${companyId}`, () =>
      mail(companyId, `your ${name} is now USD ${dollars(grant(line, cents))}`),
    )
  }

const raiseLimit = raise('credit limit', (line, cents) => {
  line.limit = Math.max(line.limit, cents)
  return line.limit
})
const raiseForAMonth = raise('temporary credit', (line, cents) => {
  line.extra = { limit: cents, until: Date.now() + MONTH }
  return cents
})

export const application = new Hono()

application.on(
  ...route(paths.preAssessedCompany),
  read((_, { name: wanted }) =>
    companies
      .filter(({ name }) => name.toLowerCase().includes(String(wanted).toLowerCase()))
      .map(({ id, name }) => ({ dicKey: id, display: name })),
  ),
)

application.on(...route(paths.companyCreditLimit), act(enquire))
application.on(...route(paths.creditSupplementInfo), act(addFigures))
application.on(...route(paths.creditCompanyDocument), act(addDocuments))
application.on(...route(paths.creditAccountApply), act(applyWithDocuments))

application.on(
  ...route(paths.companyEmailSend),
  act((companyId, _, { email }) => {
    const line = lineOf(companyId)
    if (!line.state) refuse('Please ask for a credit limit first')
    advance(line, 10)
    sendLink('credit', email)
  }),
)

application.on(
  ...route(paths.resetCredit),
  act((companyId, { applicationId }) => {
    const line = lineOf(companyId)
    if (line.applicationId !== applicationId || isOpen(line)) return
    Object.assign(line, { applicationId: undefined, state: undefined, indicativeLimit: 0 })
  }),
)

application.on(...route(paths.applyCreditApplication), actWithCode(raiseLimit))
application.on(...route(paths.applyTempCredit), actWithCode(raiseForAMonth))
// Without a code nothing is granted by itself.
application.on(
  ...route(paths.tempCreditV2),
  act((companyId, form) => void askForMore(companyId, form)),
)
