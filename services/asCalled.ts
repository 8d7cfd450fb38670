import type { MiddlewareHandler } from 'hono'
import { ledTo, origins } from './ledTo'

/** A phone, or tests beside others, reach us at another address than usual: what replies name, as pictures, is there too. */
export const asCalled: MiddlewareHandler = async (c, next) => {
  await next()
  const { origin } = new URL(c.req.url)
  const isText = /json|text\/plain/.test(c.res.headers.get('content-type') ?? '')
  if (origins.includes(origin) || !isText) return
  c.res = new Response(ledTo(origin, await c.res.text()), c.res)
}
