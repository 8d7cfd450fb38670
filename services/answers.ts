import { readFileSync } from 'node:fs'
import { apiConfig } from '@/core/session/apiConfig'
import { addressOf, type Operation } from '@/core/settings/operations'
import { agreed } from './app'
import { type Agreed, type Fields, isRecord, operationsIn } from './contract'

// Reads the calls that a browser has saved (a HAR file), and says which were refused, and what the other answers lack of what the
// application reads.

interface Saved {
  request: { method: string; url: string }
  response: { status: number; content: { text?: string; encoding?: string } }
}

const signOnPaths = Object.entries(apiConfig).map(([name, { method, uri }]): [string, Operation] => [
  name,
  { method, server: 'base', path: uri.slice(1), places: [] },
])
const signOn: Agreed = { paths: Object.fromEntries(signOnPaths), purposes: {}, contract: {}, assumed: {} }

const operations = [...agreed, signOn].flatMap((one) => operationsIn({ ...one, additions: undefined }))

function calledBy({ method, url }: Saved['request']) {
  const { origin, pathname } = new URL(url)
  return operations.find(
    ({ operation, isCalled }) => addressOf(operation).startsWith(origin) && isCalled(method, pathname),
  )
}

/** What one row of a list has, the list has. Beside what is missing stands what nobody knows there: it may be the same. */
function faultsIn(fields: Fields, values: unknown[], path = ''): string[] {
  const records = values.flat(Number.POSITIVE_INFINITY).filter(isRecord)
  if (!records.length) return []
  const came = new Set(records.flatMap(Object.keys))
  const missing = Object.keys(fields).filter(
    (name) => name !== '*' && !fields[name]?.isOptional && !came.has(name),
  )
  const unknown = [...came].filter((name) => !fields[name])
  const inner = Object.entries(fields).flatMap(([name, field]) => {
    const within = records.map((record) => record[name])
    return faultsIn(field?.fields ?? {}, within, `${path}${name}.`)
  })
  if (!missing.length) return inner
  const named = (names: string[]) => names.map((name) => path + name).join(', ')
  return [`lacks ${named(missing)}${unknown.length ? `, and has ${named(unknown)}` : ''}`, ...inner]
}

/** Some answer a bare text. */
function readReply({ text = '', encoding }: Saved['response']['content']): unknown {
  const written = encoding === 'base64' ? Buffer.from(text, 'base64').toString() : text
  try {
    return JSON.parse(written)
  } catch {
    return written
  }
}

function remarksOn(fields: Fields, { status, content }: Saved['response']) {
  if (!status) return ['NO ANSWER, or none that the browser lets through']
  const reply = readReply(content)
  const { errorCode, errorMessage, errMsg, message, data } = isRecord(reply) ? reply : {}
  if (status >= 400 || (errorCode !== undefined && errorCode !== 0))
    return [
      `REFUSED with ${JSON.stringify(errorCode ?? status)}: ${errorMessage || errMsg || message || '--'}`,
    ]
  if (errorCode === 0) return faultsIn(fields, [data])
  if (Object.keys(fields).length && typeof reply === 'string') return [reply ? 'is no JSON' : 'is empty']
  // Some servers have no envelope.
  return ['no `errorCode`', ...faultsIn(fields, [reply])]
}

const [, , file] = process.argv
if (!file) throw new Error('Which file? npm run answers calls.har')
const { log }: { log: { entries: Saved[] } } = JSON.parse(readFileSync(file, 'utf8'))
const lines = log.entries.flatMap(({ request, response }) => {
  const called = calledBy(request)
  if (!called) return []
  const { name, answers, operation } = called
  const remarks = remarksOn(answers, response).join('; ')
  return [`${name}  ${operation.method} ${operation.path}  ${response.status}  ${remarks}`.trimEnd()]
})
console.log([...new Set(lines)].join('\n') || 'None of these calls went to the servers of this stage.')
process.exit()
