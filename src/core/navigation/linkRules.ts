import { isPlainRecord } from '@/common/emptiness'
import { currentUser } from '@/core/user/currentUser'

type Fields = Record<string, unknown>

/**
 * What links may do with a screen that takes parameters.
 * - `closed`: none opens it. It may only follow a check (a password, a code, a payment), or answers who has opened it.
 * - `guests`: while nobody is signed in, since it signs the user out. From outside it gets no parameters.
 * - `own`: only those of the application, its banners and its search, and the operator's pages. It shows what its parameters say, or samples.
 * - A list: those from outside (a chat, a stranger's web page, the system) bring these and no more: an id, a tab, a search word.
 *   `item.id` is the id within a record.
 */
export type LinkRule = 'closed' | 'guests' | 'own' | readonly string[]

/** Every `routes.ts` has its own. A screen without one takes no parameters, and opens. */
export const linkRules = new Map<string, LinkRule>()

export function isClosedToLinks(routeName: string) {
  const rule = linkRules.get(routeName)
  return rule === 'closed' || (rule === 'guests' && currentUser.isLogin)
}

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
  if (rule === 'guests') return {}
  if (typeof rule === 'string') return undefined
  const taken: Fields = {}
  for (const path of rule) take(taken, params, path.split('.'))
  return taken
}
