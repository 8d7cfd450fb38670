import type { MiddlewareHandler } from 'hono'
import { LOCAL_SERVER } from '@/core/settings/environment'

/** A phone, or tests beside others, reach us at another address than usual: what replies name, as pictures, is there too. */
export const asCalled: MiddlewareHandler = async (c, next) => {
  await next()
  const { origin } = new URL(c.req.url)
  const isText = /json|text\/plain/.test(c.res.headers.get('content-type') ?? '')
  if (origin === LOCAL_SERVER || !isText) return
  c.res = new Response((await c.res.text()).replaceAll(LOCAL_SERVER, origin), c.res)
}
