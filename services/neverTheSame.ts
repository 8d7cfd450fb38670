import type { MiddlewareHandler } from 'hono'

let reading = 0

/** Each reading of a record differs in what nobody cares for: a counter, and the signature of its files. */
export const neverTheSame: MiddlewareHandler = async (c, next) => {
  await next()
  if (!c.res.headers.get('content-type')?.includes('json')) return
  reading++
  const text = (await c.res.text())
    .replace(
      /(https?:\/\/[^"?]+\/(?:files|pictures|drawings)\/[^"?]+)(?:\?sign=\d+)?"/g,
      `$1?sign=${reading}"`,
    )
    .replace(/\{"(id|\w+Id)":/g, `{"readCount":${reading},"$1":`)
  c.res = new Response(text, c.res)
}
