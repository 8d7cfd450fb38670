import { randomInt, randomUUID } from 'node:crypto'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { onReset } from './records/lists'

const MINUTE = 60_000
/** A little less than the minute that the application counts down before it offers another code. */
const BETWEEN_CODES = 55_000
const CODE_LIFETIME = 10 * MINUTE
const LINK_LIFETIME = 24 * 60 * MINUTE
const TRIES = 5

export interface Sent {
  code: string
  time: number
  triesLeft: number
}

/** Those that sign in or prove a phone number, by the address. */
const codes = new Map<string, Sent>()
/** By page and key. */
const links = new Map<string, { email: string; time: number }>()
/** What went last to an address: a code, or the path of a link. */
const latest = new Map<string, string>()
onReset(() => {
  codes.clear()
  links.clear()
  latest.clear()
})

/** Where SMS and e-mails end up: the server prints them. */
export const outbox = { print: (_line: string) => {} }

export const isRecent = ({ time }: { time: number }) => Date.now() - time < BETWEEN_CODES

/** Sends a new one-time code. Whoever sends it keeps what is needed to check it. */
export function newCode(address: string): Sent {
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  latest.set(address, code)
  outbox.print(`To ${address}: your code is ${code}`)
  return { code, time: Date.now(), triesLeft: TRIES }
}

/** Sends a one-time code to a phone number or e-mail address, unless one has just gone there. */
export function sendCode(address: string) {
  const last = codes.get(address)
  if (last && isRecent(last)) return false
  codes.set(address, newCode(address))
  return true
}

/** The last code, or the path of the last link, that went to an address. */
export const sentTo = (address: string) => latest.get(address)

export const isGood = (sent?: Sent): sent is Sent =>
  sent !== undefined && Date.now() - sent.time <= CODE_LIFETIME && sent.triesLeft > 0

/** The refusal of what somebody typed for a code. */
export function objectionTo(sent: Sent | undefined, typed: unknown) {
  if (!isGood(sent)) return 'The verification code has expired'
  if (sent.code === String(typed)) return undefined
  sent.triesLeft--
  return 'Verification codes do not match'
}

/** The refusal of a code that is not right. A right one counts once, unless it is `kept` for the next step. */
export function refusalOf(address: string, typed: unknown, kept = false) {
  const refusal = objectionTo(codes.get(address), typed)
  if (!refusal && !kept) codes.delete(address)
  return refusal
}

/** Sends an e-mail with a link to one of the pages here, unless one has just gone there. */
export function sendLink(page: string, email: string) {
  const last = [...links].findLast(([path, sent]) => path.startsWith(page) && sent.email === email)?.[1]
  if (last && isRecent(last)) return false
  const path = `${page}/${randomUUID()}`
  links.set(path, { email, time: Date.now() })
  latest.set(email, path)
  outbox.print(`To ${email}: ${SOURCE_URL}/${path}`)
  return true
}

/** Whose link it is, for as long as it holds. */
export function ownerOf(path: string) {
  const link = links.get(path)
  return link && Date.now() - link.time < LINK_LIFETIME ? link.email : undefined
}

export const closeLink = (path: string) => void links.delete(path)
