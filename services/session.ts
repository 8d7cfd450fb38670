import { randomBytes, randomUUID } from 'node:crypto'
import type { Context, MiddlewareHandler } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { sign, verify } from 'hono/jwt'
import type { Identity } from '@/core/session/loginInformation'
import { onReset } from './records/lists'
import { type User, users } from './records/users'

const HOURS = 3600
const key = randomBytes(32).toString('hex')

/** Tokens that a sign-out ended before their time. */
const ended = new Set<string>()
onReset(() => ended.clear())

/** A token as the `authorization` header carries it; without a user, a guest's. */
export async function issueToken(user?: User, seconds = 2 * HOURS) {
  const identity: Required<Identity> = {
    sub: user?.id ?? `guest-${randomUUID()}`,
    exp: Math.floor(Date.now() / 1000) + seconds,
    isGuest: !user,
    acceptTc: !user?.mustRenewPassword,
  }
  return `Bearer ${await sign({ ...identity, jti: randomUUID() }, key, 'HS256')}`
}

export const endToken = (header: string) => void ended.add(header)

/** Whom a call comes from: a user, or nobody for a guest. Throws when its token is wrong, ended or expired. */
export async function callerOf(c: Context) {
  const header = c.req.header('authorization')
  if (!header) return
  const identity = await verify(header.replace('Bearer ', ''), key, 'HS256').catch(() => undefined)
  const user = users.find(({ id }) => id === identity?.sub)
  if (!identity || ended.has(header) || !(user || identity.isGuest)) throw new HTTPException(401)
  return user
}

/** What each session is read in: one user can have several phones. */
const languages = new Map<string, string>()
const sessionOf = (c: Context) => c.req.header('authorization') ?? ''

/** Not every call names a language; then the session's other calls do. */
export const languageOf = (c: Context) => languages.get(sessionOf(c))

export const recognise: MiddlewareHandler = async (c, next) => {
  c.set('user', await callerOf(c))
  const language = c.req.header('language')
  if (language) languages.set(sessionOf(c), language)
  await next()
}

/** Nobody for a guest. */
export const signedIn = (c: Context): User | undefined => c.get('user')

export const isGuest = (c: Context) => !signedIn(c)

/** The signed-in user of a call that needs one. */
export function userOf(c: Context): User {
  const user = signedIn(c)
  if (!user) throw new HTTPException(401)
  return user
}
