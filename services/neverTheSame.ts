import type { MiddlewareHandler } from 'hono'

/** The address of a file, also in a text that is JSON by itself. */
const FILE = /(https?:\/\/[^"?\\]+\/(?:files|pictures|drawings)\/[^"?\\]+)(?:\?sign=\d+)?(\\*")/g

let reading = 0

/** Each reading of a record differs in what nobody cares for: a counter, and the signature of its files. */
export const neverTheSame: MiddlewareHandler = async (c, next) => {
  await next()
  if (!c.res.headers.get('content-type')?.includes('json')) return
  reading++
  const text = (await c.res.text())
    .replace(FILE, `$1?sign=${reading}$2`)
    .replace(/\{"(id|\w+Id)":/g, `{"readCount":${reading},"$1":`)
  c.res = new Response(text, c.res)
}
