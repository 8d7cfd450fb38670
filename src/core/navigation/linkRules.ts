import { isPlainRecord } from '@/common/emptiness'

type Fields = Record<string, unknown>

/**
 * What links may do with a screen that takes parameters.
 * - `closed`: none opens it. It may only follow a check (a password, a code, a payment), or answers who has opened it.
 * - `own`: only those of the application, its banners and its search. It shows what its parameters say, or samples.
 * - A list: those from outside (a chat, a web page, the system) bring these and no more: an id, a tab, a search word.
 *   `item.id` is the id within a record.
 */
export type LinkRule = 'closed' | 'own' | readonly string[]

/** Every `routes.ts` has its own. A screen without one takes no parameters, and opens. */
export const linkRules = new Map<string, LinkRule>()

export const isClosedToLinks = (routeName: string) => linkRules.get(routeName) === 'closed'

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value)

/** Takes over the value at this path, if it is one: records and lists can say anything. */
function take(into: Fields, from: Fields, [name = '', ...inner]: string[]) {
  const value = Object.hasOwn(from, name) ? from[name] : undefined
  if (!inner.length) {
    if (isPlain(value)) into[name] = value
  } else if (isPlainRecord(value)) {
    const record = isPlainRecord(into[name]) ? into[name] : {}
    into[name] = record
    take(record, value, inner)
  }
}

/** What a link from outside may tell the screen; nothing when it may not open it. */
export function paramsFromOutside(routeName: string, params: Fields) {
  const rule = linkRules.get(routeName) ?? []
  if (typeof rule === 'string') return undefined
  const taken: Fields = {}
  for (const path of rule) take(taken, params, path.split('.'))
  return taken
}
