import type { Context } from 'hono'

type Status = 200 | 400 | 401 | 403 | 404 | 409 | 500

/** The envelope of the main services. */
export const done = (c: Context, data: unknown = null) => c.json({ errorCode: 0, errorMessage: '', data })

export const refused = (c: Context, errorMessage: string, errorCode = 1001, data: unknown = null) =>
  c.json({ errorCode, errorMessage, data })

export const status = (c: Context, code: Status, errorMessage = '') =>
  c.json({ errorCode: code, errorMessage }, code)
