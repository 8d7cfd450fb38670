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

const kind = process.env.LEAVE_OUT
const isLeftOut = kinds[kind as keyof typeof kinds]
if (kind && !isLeftOut) throw new Error(`LEAVE_OUT is one of ${Object.keys(kinds).join(', ')}`)

/** The same reply of a server that leaves out all fields of one kind, as LEAVE_OUT=lists says. */
export async function poorer(reply: Response) {
  if (!isLeftOut || !reply.headers.get('content-type')?.includes('json')) return reply
  const body = parseReply(await reply.text())
  const isWrapped = isPlainRecord(body) && 'errorCode' in body
  const poor = isWrapped ? { ...body, data: without(isLeftOut, body.data) } : without(isLeftOut, body)
  return new Response(JSON.stringify(poor), reply)
}
