import type { Context, MiddlewareHandler } from 'hono'
import { addressOf, type Operation } from '@/core/settings/operations'
import { refusalIn } from './refusals'

type Status = 200 | 400 | 401 | 403 | 404 | 409 | 500

/** The envelope of the main services. */
export const done = (c: Context, data: unknown = null) => c.json({ errorCode: 0, errorMessage: '', data })

/** Some screens read the text from a field of its own. */
export function refused(c: Context, refusal: string, errorCode = 1001, data: unknown = null) {
  const errorMessage = refusalIn(c.req.header('language'), refusal)
  return c.json({ errorCode, errorMessage, errMsg: errorMessage, data })
}

/** For steps that answer why they were not taken. */
export const doneUnless = (c: Context, refusal: string | undefined, data?: unknown) =>
  refusal ? refused(c, refusal) : done(c, data)

export const status = (c: Context, code: Status, errorMessage = '') =>
  c.json({ errorCode: code, errorMessage }, code)

/** Of a port or a country, in the language of the call. */
export const nameIn = (c: Context, { name, nameZh }: { name: string; nameZh?: string }) =>
  (c.req.header('language') === 'zh' && nameZh) || name

/** Where an operation of the application's endpoint table is served: its path without host and query. */
export const at = (base: string, path = '', rest = '') => new URL(base + path).pathname + rest

/** Where an operation is served, for `on` of a service: "{id}" in its path is `c.req.param('id')`. */
export function route(operation: Operation): [method: string, path: string] {
  const [address = ''] = addressOf(operation)
    .replace(/\{(\w+\??)\}/g, ':$1')
    .split(/\?(?!\/|$)/)
  return [operation.method, address.replace(/^\w+:\/\/[^/]+/, '')]
}

/** Tells the calls of an operation by method and path, whatever stands in its places. */
export function matcherOf(operation: Operation) {
  const [method, path] = route(operation)
  const places = path
    .replace(/[.*+()[\]]/g, '\\$&')
    .replace(/\/:\w+\?/g, '(/[^/]+)?')
    .replace(/:\w+/g, '[^/]+')
  const pattern = new RegExp(`^${places}$`)
  return (by: string, to: string) => by === method && pattern.test(to)
}

export function callsOf(operation: Operation) {
  const isCalled = matcherOf(operation)
  return (c: Context) => isCalled(c.req.method, c.req.path)
}

/** One page of a list, in the form that most paged lists answer. */
export function pageOf<Item>(items: Item[], { pageNo = 1, pageSize = 10 } = {}) {
  const content = items.slice((pageNo - 1) * pageSize, pageNo * pageSize)
  return { current: pageNo, size: pageSize, total: items.length, content }
}

/** Where a record says the one or the other, null does not stand for what is missing. */
const HAS_NULLS = ['paymentStatus', 'length']

/** Servers whose records have fixed fields send null for those without a value. */
export const nullForMissing: MiddlewareHandler = (c, next) => {
  const json = c.json.bind(c) as (...reply: unknown[]) => Response
  const write = (data: unknown) =>
    JSON.parse(
      JSON.stringify(data, (name, value) =>
        value === undefined && !HAS_NULLS.includes(name) ? null : value,
      ),
    )
  Object.assign(c, { json: (data: unknown, ...rest: unknown[]) => json(write(data), ...rest) })
  return next()
}

/** Some of the operator's servers send ids as numbers, with more digits than JavaScript keeps. */
export const numericIds: MiddlewareHandler = async (c, next) => {
  await next()
  if (!c.res.headers.get('content-type')?.includes('json')) return
  const text = await c.res.text()
  c.res = new Response(text.replace(/"(id|\w+Id)":"(\d{16,19})"/g, '"$1":$2'), c.res)
}
