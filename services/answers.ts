import { readFileSync } from 'node:fs'
import { addressOf } from '@/core/settings/operations'
import { agreed } from './app'
import { type Fields, isRecord, operationsIn } from './contract'

// Reads the calls that a browser has saved (a HAR file), and says what their answers lack of what the application reads.

interface Saved {
  request: { method: string; url: string }
  response: { status: number; content: { text?: string; encoding?: string } }
}

const operations = agreed.flatMap((one) => operationsIn({ ...one, additions: undefined }))

function calledBy({ method, url }: Saved['request']) {
  const { origin, pathname } = new URL(url)
  return operations.find(
    ({ operation, isCalled }) => addressOf(operation).startsWith(origin) && isCalled(method, pathname),
  )
}

/** What one row of a list has, the list has. */
function lackingIn(fields: Fields, values: unknown[], path = ''): string[] {
  const records = values.flat(Number.POSITIVE_INFINITY).filter(isRecord)
  if (!records.length) return []
  return Object.entries(fields).flatMap(([name, field]) => {
    if (!field || name === '*') return []
    const having = records.filter((record) => name in record)
    const inner = having.map((record) => record[name])
    if (having.length) return lackingIn(field.fields, inner, `${path}${name}.`)
    return field.isOptional ? [] : [path + name]
  })
}

function faultOf(fields: Fields, { text = '', encoding }: Saved['response']['content']) {
  if (!text) return ''
  try {
    const reply = JSON.parse(encoding === 'base64' ? Buffer.from(text, 'base64').toString() : text)
    const lacking = lackingIn(fields, [reply?.errorCode === undefined ? reply : reply.data])
    return lacking.length ? `lacks ${lacking.join(', ')}` : ''
  } catch {
    // Some answer a bare text.
    return Object.keys(fields).length ? 'is no JSON' : ''
  }
}

const [, , file] = process.argv
if (!file) throw new Error('Which file? npm run answers calls.har')
const { log }: { log: { entries: Saved[] } } = JSON.parse(readFileSync(file, 'utf8'))
const lines = log.entries.flatMap(({ request, response }) => {
  const called = calledBy(request)
  if (!called) return []
  const { name, answers, operation } = called
  const fault = faultOf(answers, response.content)
  return [`${name}  ${operation.method} ${operation.path}  ${response.status}  ${fault}`.trimEnd()]
})
console.log([...new Set(lines)].join('\n') || 'None of these calls went to the servers of this stage.')
process.exit()
