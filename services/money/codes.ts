import { type Context, Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import { type Say, textsIn } from '../market/texts'
import { isGood, isRecent, newCode, objectionTo, type Sent } from '../outbox'
import { newId, onReset } from '../records/lists'
import type { User } from '../records/users'
import { done, route } from '../reply'
import { userOf } from '../session'
import { refuse } from './refusal'

export type Form = Record<string, unknown>

interface Code {
  userId: string
  sent: Sent
  /** It has confirmed something, and is worth nothing any more. */
  isUsed?: boolean
  /** Some payments have their code checked first, which uses it up, and are made after that. */
  isChecked?: boolean
}

/** By the reference that comes back as `otpRef`. */
const codes = new Map<string, Code>()
onReset(() => codes.clear())

/** Whoever asks twice in a minute has one code, and one e-mail. */
function referenceFor({ id, email }: User) {
  const [reference, last] = [...codes].findLast(([, { userId }]) => userId === id) ?? []
  if (reference && last && !last.isUsed && isGood(last.sent) && isRecent(last.sent)) return reference
  const next = newId()
  codes.set(next, { userId: id, sent: newCode(email) })
  return next
}

/** Sends a code to whoever asks. */
export function sendCode(c: Context) {
  const user = userOf(c)
  return done(c, { user: user.name, email: user.email, reference: referenceFor(user), timing: 600 })
}

export const otp = new Hono().on(...route(paths.sendOTP), sendCode)

/** Uses up a code, if it is right and has not been used. */
function spend({ id }: User, { otpRef, otpCode }: Form) {
  const code = codes.get(String(otpRef))
  if (code?.userId !== id || code.isUsed || objectionTo(code.sent, otpCode))
    return refuse('login_incorrect_otp')
  code.isUsed = true
  return code
}

/** Runs an action once for its code. A refusal leaves a right code good. */
export function confirm(user: User, form: Form, run: () => unknown) {
  const code = spend(user, form)
  try {
    return run()
  } catch (error) {
    code.isUsed = false
    throw error
  }
}

export const checkCode = (user: User, form: Form) => {
  spend(user, form).isChecked = true
}

/** Runs what a code that has been checked is for. */
export function confirmChecked({ id }: User, { otpRef }: Form, run: () => unknown) {
  const code = codes.get(String(otpRef))
  if (code?.userId !== id || !code.isChecked) return refuse('login_incorrect_otp')
  code.isChecked = false
  return run()
}

type Action = (companyId: string, form: Form, user: User) => unknown

export const companyIdOf = ({ companyId }: User) => companyId ?? refuse('need.verify.company.first')

/** What a call says, in its path, its query and its body. */
export async function formOf(c: Context): Promise<Form> {
  const body = await c.req.text()
  return { ...c.req.query(), ...c.req.param(), ...(body ? JSON.parse(body) : {}) }
}

/** Nothing waits between the checks of an action and its bookings: two at once cannot cross. */
export const act = (run: Action) => async (c: Context) => {
  const form = await formOf(c)
  const user = userOf(c)
  return done(c, run(companyIdOf(user), form, user))
}

export const actWithCode = (run: Action) =>
  act((companyId, form, user) => confirm(user, form, () => run(companyId, form, user)))

/** `say`: titles in the reader's language. */
type Answer = (companyId: string, form: Form, user: User, say: Say) => unknown

/** Whoever has no company reads empty accounts. */
export const read = (answer: Answer) => async (c: Context) => {
  const form = await formOf(c)
  const user = userOf(c)
  return done(c, answer(user.companyId ?? '', form, user, textsIn(c.req.header('language'))))
}
