import { type Context, Hono } from 'hono'
import { paths } from '@/core/settings/ApiEndpoints'
import { lineOf } from './market/request/lines'
import { type Company, companies } from './records/companies'
import type { User } from './records/users'
import { done, route } from './reply'

interface Criteria {
  category?: string
  subCategory?: string
  keyword?: string
  /** What the form says more closely. */
  serviceType?: string
}

/** It sells everything, so that somebody answers. */
const PLATFORM: Company['bizType'] = 'hrb_supplier'

/** The companies that sell in a line of business, but for the caller's own. */
function sellersFor(c: Context, criteria: Criteria) {
  const { category = '', subCategory = category, keyword = '' } = criteria
  const wanted = criteria.serviceType || subCategory
  const own = (c.get('user') as User | undefined)?.companyId
  const seller = lineOf(category).seller ?? 'supplier'
  return companies
    .filter(
      ({ id, name, bizType, categories }) =>
        id !== own &&
        [seller, PLATFORM].some((kind) => bizType.endsWith(kind)) &&
        categories.some((one) => one.startsWith(bizType === PLATFORM ? subCategory : wanted)) &&
        name.toLowerCase().includes(keyword.toLowerCase()),
    )
    .map(({ id, name, logoUrl, rating, status }) => ({ id, name, logoUrl, rating, status }))
}

const PREFERRED = 2

/** Whom a request may go to. */
export const matching = new Hono()

matching.on(...route(paths.getSupRFQ), async (c) => done(c, sellersFor(c, await c.req.json<Criteria>())))
matching.on(...route(paths.getPreSupRFQ), async (c) =>
  done(c, sellersFor(c, await c.req.json<Criteria>()).slice(0, PREFERRED)),
)
