import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { HTTPException } from 'hono/http-exception'
import { paths as chatPaths } from '@/chat/endpoints'
import { HRBMockURL, MALL_URL, paths as shared } from '@/core/settings/ApiEndpoints'
import { paths as finance } from '@/finance/endpoints'
import { paths as homePaths } from '@/home/endpoints'
import { paths as companyPaths } from '@/mybusiness/endpoints'
import { paths as toolPaths } from '@/tools/endpoints'
import { paths as vessels } from '@/vessels/endpoints'
import { account } from './account'
import { asCalled } from './asCalled'
import { businesses } from './businesses'
import { chat } from './chat'
import * as chatContract from './chat/contract'
import { readMarks } from './chat/readMarks'
import { company } from './company'
import * as companyContract from './company/contract'
import { type Agreed, heldTo, refused } from './contract'
import { control } from './control'
import { drawings } from './drawings'
import { feedbacks } from './feedback'
import { files } from './files'
import { home } from './home'
import * as homeContract from './home/contract'
import { origins } from './ledTo'
import { links } from './links'
import { join } from './market/business'
import { operator } from './market/operator'
import { requests } from './market/request'
import { reviewing } from './market/reviews'
import { settle } from './market/waiting'
import { matching } from './matching'
import { money } from './money'
import * as moneyContract from './money/contract'
import { provider } from './money/provider'
import { neverTheSame } from './neverTheSame'
import { push } from './notifications'
import { asking, onlyOnce } from './onlyOnce'
import { pictures } from './pictures'
import { reference } from './reference'
import { at, nullForMissing, numericIds, status } from './reply'
import { reporting } from './reports'
import { recognise } from './session'
import * as sharedContract from './sharedContract'
import { signon } from './signon'
import { tools } from './tools'
import * as toolContract from './tools/contract'
import { marketPrices } from './tools/prices'
import { lateAnswer, lateCall, troubled } from './trouble'
import { verification } from './verification'
import { vesselServices } from './vessels'
import * as vesselContract from './vessels/contract'

/** `leftOut` says why some failed; everything else runs without them. */
const { paths, leftOut, ...joined } = join(businesses)

export { leftOut }

/** What the application and the operator's servers are agreed on. */
export const agreed: (Agreed & { name: string })[] = [
  { name: 'All lines of business', paths: shared, ...sharedContract },
  { name: 'Companies and their pages', paths: companyPaths, ...companyContract },
  { name: 'Home, search and news', paths: homePaths, ...homeContract },
  { name: 'Ships and ports', paths: vessels, ...vesselContract },
  { name: 'Chat', paths: chatPaths, ...chatContract },
  { name: 'Market tools', paths: toolPaths, ...toolContract },
  { name: 'Money', paths: finance, ...moneyContract },
  ...joined.agreed,
]

/** Stands in for the operator's servers: the same handlers answer tests in the process and a browser on loopback. */
export const services = new Hono()

/** Any other web site that the developer has open might use them too. */
const isOwnPage = (origin: string) =>
  /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin) || origins.includes(origin)

services.use((c, next) => {
  const origin = c.req.header('origin')
  return origin && !isOwnPage(origin) ? Promise.resolve(status(c, 403, 'Not for this site')) : next()
})
services.use(cors({ origin: (origin) => origin, exposeHeaders: ['authorization', 'date'] }))
services.route('/', control)
services.route('/', operator)

services.use(lateAnswer)
services.use(neverTheSame)
// A test troubles what leaves from then on, and not what is still on its way.
services.use(troubled)
services.use(lateCall)
services.use(asCalled)
services.use(nullForMissing)
services.use(at(HRBMockURL, '*'), numericIds)
services.use(at(MALL_URL, '*'), numericIds)
services.route('/', heldTo({ paths: shared, ...sharedContract }))
services.route('/', heldTo({ paths: chatPaths, ...chatContract }))
for (const open of [files, pictures, drawings, links, provider, reporting, verification, signon])
  services.route('/', open)

// From here on a stale token is refused; whoever needs the user asks for `userOf`.
services.use(recognise)
services.use(onlyOnce)
services.route('/', asking)
// Whatever has become due meanwhile has happened before anybody looks.
services.use((_, next) => {
  settle()
  return next()
})
for (const general of [
  account,
  chat,
  readMarks,
  company,
  feedbacks,
  home,
  matching,
  push,
  reference,
  vesselServices,
])
  services.route('/', general)
// A business takes what is its own of a path that several share, before the general requests answer the rest.
for (const business of [...paths, money, tools, marketPrices, reviewing, requests])
  services.route('/', business)

services.notFound((c) => {
  refused.add(`No service takes ${c.req.method} ${c.req.path}`)
  return c.text('404 Not Found', 404)
})
services.onError((error, c) => {
  if (error instanceof HTTPException) return status(c, error.status as 401, error.message)
  if (error instanceof SyntaxError) return status(c, 400, error.message)
  console.error(error)
  return status(c, 500, 'The service failed')
})
