import { readFileSync } from 'node:fs'
import { addressOf } from '@/core/settings/operations'
import { agreed } from './app'
import { type Fields, knownOf, operationsIn } from './contract'

// Reads the calls that a browser has saved (a HAR file), and says what their answers lack of what the application reads.

interface Saved {
  request: { method: string; url: string }
  response: { status: number; content: { text?: string; encoding?: string } }
}

const operations = agreed.flatMap(operationsIn)

function calledBy({ method, url }: Saved['request']) {
  const { origin, pathname } = new URL(url)
  return operations.find(
    ({ operation, isCalled }) => addressOf(operation).startsWith(origin) && isCalled(method, pathname),
  )
}

function faultsOf(fields: Fields, { text = '', encoding }: Saved['response']['content']) {
  const faults = new Set<string>()
  const note = (fault: string) => fault.startsWith('needs ') && faults.add(fault.replace('needs', 'lacks'))
  try {
    const reply = JSON.parse(encoding === 'base64' ? Buffer.from(text, 'base64').toString() : text)
    knownOf(fields, reply?.errorCode === undefined ? reply : reply.data, note)
  } catch {
    // Some answer a bare text.
    if (Object.keys(fields).length) faults.add('is no JSON')
  }
  return [...faults]
}

const [, , file] = process.argv
if (!file) throw new Error('Which file? npm run answers calls.har')
const { log }: { log: { entries: Saved[] } } = JSON.parse(readFileSync(file, 'utf8'))
const lines = log.entries.flatMap(({ request, response }) => {
  const called = calledBy(request)
  if (!called) return []
  const { name, answers, operation } = called
  const faults = faultsOf(answers, response.content)
  return [
    `${name}  ${operation.method} ${operation.path}  ${response.status}  ${faults.join(', ')}`.trimEnd(),
  ]
})
console.log([...new Set(lines)].join('\n') || 'None of these calls went to the servers of this stage.')
process.exit()
