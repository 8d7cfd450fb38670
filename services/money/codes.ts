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
  /** What it confirmed: the phone asks again when the answer was lost. */
  used?: { call: string; answer: unknown }
}

/** By the reference that comes back as `otpRef`. */
const codes = new Map<string, Code>()
onReset(() => codes.clear())

/** Whoever asks twice in a minute has one code, and one e-mail. */
function referenceFor({ id, email }: User) {
  const [reference, last] = [...codes].findLast(([, { userId }]) => userId === id) ?? []
  if (reference && last && !last.used && isGood(last.sent) && isRecent(last.sent)) return reference
  const next = newId()
  codes.set(next, { userId: id, sent: newCode(email) })
  return next
}

export const otp = new Hono().on(...route(paths.sendOTP), (c) => {
  const user = userOf(c)
  return done(c, { user: user.name, email: user.email, reference: referenceFor(user), timing: 600 })
})

/** Runs an action once for its code, and answers the same when it is asked again. A refusal leaves a right code good. */
export function confirm(c: Context, user: User, form: Form, run: () => unknown) {
  const call = c.req.path + JSON.stringify(form)
  const code = codes.get(String(form.otpRef))
  const own = code?.userId === user.id ? code : undefined
  if (own?.used?.call === call) return own.used.answer
  if (!own || own.used || objectionTo(own.sent, form.otpCode)) return refuse('login_incorrect_otp')
  const answer = run()
  own.used = { call, answer }
  return answer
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

export const actWithCode = (run: Action) => (c: Context) =>
  act((companyId, form, user) => confirm(c, user, form, () => run(companyId, form, user)))(c)

/** `say`: titles in the reader's language. */
type Answer = (companyId: string, form: Form, user: User, say: Say) => unknown

/** Whoever has no company reads empty accounts. */
export const read = (answer: Answer) => async (c: Context) => {
  const form = await formOf(c)
  const user = userOf(c)
  return done(c, answer(user.companyId ?? '', form, user, textsIn(c.req.header('language'))))
}
