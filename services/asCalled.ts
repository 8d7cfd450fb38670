import type { MiddlewareHandler } from 'hono'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'

/** A phone, or tests beside others, reach us at another address than usual: what replies name, as pictures, is there too. */
export const asCalled: MiddlewareHandler = async (c, next) => {
  await next()
  const { origin } = new URL(c.req.url)
  const isText = /json|text\/plain/.test(c.res.headers.get('content-type') ?? '')
  if (origin === SOURCE_URL || !isText) return
  c.res = new Response((await c.res.text()).replaceAll(SOURCE_URL, origin), c.res)
}
