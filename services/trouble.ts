import type { MiddlewareHandler } from 'hono'

/** What a test or a curious developer can ask of a path: a slow, refused, cut or garbled answer. */
export interface Trouble {
  delay?: number
  status?: number
  cut?: boolean
  /** The service does its work, and only the answer gets lost. */
  lost?: boolean
  garbled?: boolean
  /** How many calls it lasts; without it, until `clearTrouble`. */
  times?: number
}

/** Marks an answer that never arrives: whoever carries it drops the connection instead. */
export const CUT = 'x-cut'

const troubles = new Map<string, Trouble>()

/** Troubles every call whose address contains the given piece. */
export const makeTrouble = (piece: string, trouble: Trouble) => void troubles.set(piece, { ...trouble })
export const clearTrouble = () => troubles.clear()

export const troubled: MiddlewareHandler = async (c, next) => {
  const found = [...troubles].find(([piece]) => c.req.url.includes(piece))
  if (!found) return next()
  const [piece, trouble] = found
  if (trouble.times !== undefined && --trouble.times <= 0) troubles.delete(piece)
  if (trouble.delay) await new Promise((resolve) => setTimeout(resolve, trouble.delay))
  if (trouble.lost) await next()
  if (trouble.cut || trouble.lost) {
    c.res = c.body(null, 500, { [CUT]: 'yes' })
    return
  }
  if (trouble.garbled) return c.body('<html>not what you expected</html>')
  if (trouble.status) return c.body(null, trouble.status as 500)
  return next()
}
