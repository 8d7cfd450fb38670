import { randomInt, randomUUID } from 'node:crypto'
import { LOCAL_SERVER } from '@/core/settings/environment'
import { onReset } from './records/lists'

const MINUTE = 60_000
/** A little less than the minute that the application counts down before it offers another code. */
const BETWEEN_CODES = 55_000
const CODE_LIFETIME = 10 * MINUTE
const LINK_LIFETIME = 24 * 60 * MINUTE
const TRIES = 5

interface Sent {
  code: string
  time: number
  triesLeft: number
}

const codes = new Map<string, Sent>()
/** By page and key. */
const links = new Map<string, { email: string; time: number }>()
onReset(() => {
  codes.clear()
  links.clear()
})

/** Where SMS and e-mails end up: the server prints them. */
export const outbox = { print: (_line: string) => {} }

/** Sends a one-time code to a phone number or e-mail address, unless one has just gone there. */
export function sendCode(address: string) {
  const last = codes.get(address)
  if (last && Date.now() - last.time < BETWEEN_CODES) return false
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  codes.set(address, { code, time: Date.now(), triesLeft: TRIES })
  outbox.print(`To ${address}: your code is ${code}`)
  return true
}

/** The code, or else the path of the last link, that went to an address. */
export const sentTo = (address: string) =>
  codes.get(address)?.code ?? [...links].findLast(([, { email }]) => email === address)?.[0]

/** The refusal of a code that is not right. A right one counts once, unless it is `kept` for the next step. */
export function refusalOf(address: string, typed: unknown, kept = false) {
  const sent = codes.get(address)
  if (!sent || Date.now() - sent.time > CODE_LIFETIME || sent.triesLeft === 0)
    return 'The verification code has expired'
  if (sent.code !== String(typed)) {
    sent.triesLeft--
    return 'Verification codes do not match'
  }
  if (!kept) codes.delete(address)
}

/** Sends an e-mail with a link to one of the pages here, unless one has just gone there. */
export function sendLink(page: string, email: string) {
  const isRecent = ([path, sent]: [string, { email: string; time: number }]) =>
    path.startsWith(page) && sent.email === email && Date.now() - sent.time < BETWEEN_CODES
  if ([...links].some(isRecent)) return false
  const path = `${page}/${randomUUID()}`
  links.set(path, { email, time: Date.now() })
  outbox.print(`To ${email}: ${LOCAL_SERVER}/${path}`)
  return true
}

/** Whose link it is, for as long as it holds. */
export function ownerOf(path: string) {
  const link = links.get(path)
  return link && Date.now() - link.time < LINK_LIFETIME ? link.email : undefined
}

export const closeLink = (path: string) => void links.delete(path)
