import { setTimeout as wait } from 'node:timers/promises'
import type { Context, MiddlewareHandler } from 'hono'
import type { Operation } from '@/core/settings/operations'
import { callsOf } from './reply'

/** What a test or a curious developer can ask of a path: a slow, refused, cut or garbled answer. */
export interface Trouble {
  delay?: number
  status?: number
  cut?: boolean
  /** The service does its work, and only the answer gets lost. */
  lost?: boolean
  garbled?: boolean
  /** All is well, and there is no data. */
  bare?: boolean
  /** How many calls it lasts; without it, until `clearTrouble`. */
  times?: number
}

/** Marks an answer that never arrives: whoever carries it drops the connection instead. */
export const CUT = 'x-cut'

interface Troubled extends Trouble {
  isMeant(c: Context): boolean
}

const troubles = new Map<string | Operation, Troubled>()

/** Troubles every call of an operation, or every one whose address contains a piece. */
export function makeTrouble(of: string | Operation, trouble: Trouble) {
  const isMeant = typeof of === 'string' ? (c: Context) => c.req.url.includes(of) : callsOf(of)
  troubles.set(of, { ...trouble, isMeant })
}
export const clearTrouble = () => troubles.clear()

export const troubled: MiddlewareHandler = async (c, next) => {
  const found = [...troubles].find(([, { isMeant }]) => isMeant(c))
  if (!found) return next()
  const [of, trouble] = found
  if (trouble.times !== undefined && --trouble.times <= 0) troubles.delete(of)
  if (trouble.delay) await new Promise((resolve) => setTimeout(resolve, trouble.delay))
  if (trouble.lost) await next()
  if (trouble.cut || trouble.lost) {
    c.res = c.body(null, 500, { [CUT]: 'yes' })
    return
  }
  if (trouble.garbled) return c.body('<html>not what you expected</html>')
  if (trouble.bare) return c.json({ errorCode: 0, data: null })
  if (trouble.status) return c.body(null, trouble.status as 500)
  return next()
}

let mostLate = Number(process.env.LATE ?? 0)
const onTheWay = () => wait(Math.random() * mostLate * (Math.random() < 0.1 ? 5 : 1))

/** For a file of tests about the order of calls, or with thousands of them. */
export const withoutDelay = () => {
  mostLate = 0
}

/** With `LATE=400`, calls and answers take up to 400 ms each, or five times that, and overtake each other, as at sea. */
export const lateCall: MiddlewareHandler = async (c, next) => {
  if (!mostLate) return next()
  // It arrives whole, also when its phone has left meanwhile.
  if (c.req.header('content-type')?.includes('json')) await c.req.text()
  await onTheWay()
  await next()
}
export const lateAnswer: MiddlewareHandler = async (_, next) => {
  await next()
  if (mostLate) await onTheWay()
}
