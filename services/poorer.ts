import { isPlainRecord } from '@/common/emptiness'
import { parseReply } from '@/core/request/parseReply'

/** What a reply consists of, and not what it lacks: its record, or the rows of one page. */
const WHOLE = ['data', 'content', 'list', 'records', 'rows']
/** Without these, no page would have anything to ask for, and no chat would connect. */
const isId = (name: string) => /^id$|(Id|ID|_id)s?$|^(imUserName|imPassword|retCode)$/.test(name)

const kinds = {
  lists: (value: unknown, name: string) => Array.isArray(value) && !WHOLE.includes(name),
  rows: (value: unknown, name: string) => Array.isArray(value) && WHOLE.includes(name),
  records: (value: unknown, name: string) => isPlainRecord(value) && !WHOLE.includes(name),
  texts: (value: unknown, name: string) => typeof value === 'string' && !isId(name),
  numbers: (value: unknown, name: string) => typeof value === 'number' && !isId(name),
}

function without(isMissing: (value: unknown, name: string) => boolean, value: unknown): unknown {
  if (Array.isArray(value)) return value.map((row) => without(isMissing, row))
  if (!isPlainRecord(value)) return value
  const left = Object.entries(value).filter(([name, inner]) => !isMissing(inner, name))
  return Object.fromEntries(left.map(([name, inner]) => [name, without(isMissing, inner)]))
}

const WRITTEN_DATE = /^\d{4}-\d\d-\d\d([T ]\d\d:\d\d|$)/

/** The same values as other servers write them. */
const forms = {
  flags: (value: unknown) => (typeof value === 'boolean' ? Number(value) : value),
  dates: (value: unknown) =>
    typeof value === 'string' && WRITTEN_DATE.test(value) ? new Date(value).getTime() : value,
  numbers: (value: unknown, name: string) =>
    typeof value === 'number' && !isId(name) ? String(value) : value,
  digits: (value: unknown, name: string) =>
    typeof value === 'string' && /^[1-9]\d{0,14}$/.test(value) && !isId(name) ? Number(value) : value,
}

function written(write: (value: unknown, name: string) => unknown, value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((row) => written(write, row, name))
  if (!isPlainRecord(value)) return write(value, name)
  return Object.fromEntries(
    Object.entries(value).map(([inner, content]) => [inner, written(write, content, inner)]),
  )
}

function chosen<Choices extends object>(setting: string, choices: Choices) {
  const name = process.env[setting]
  if (name && !(name in choices)) throw new Error(`${setting} is one of ${Object.keys(choices).join(', ')}`)
  return name ? choices[name as keyof Choices] : undefined
}

const isLeftOut = chosen('LEAVE_OUT', kinds)
const write = chosen('WRITE', forms)

function changed(data: unknown) {
  const left = isLeftOut ? without(isLeftOut, data) : data
  return write ? written(write, left) : left
}

/**
 * The same reply of a server that leaves out all fields of one kind, as LEAVE_OUT=lists says, or writes them in another form,
 * as WRITE=flags does.
 */
export async function poorer(reply: Response) {
  if (!(isLeftOut || write) || !reply.headers.get('content-type')?.includes('json')) return reply
  const body = parseReply(await reply.text())
  const isWrapped = isPlainRecord(body) && 'errorCode' in body
  return new Response(
    JSON.stringify(isWrapped ? { ...body, data: changed(body.data) } : changed(body)),
    reply,
  )
}
