import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { addressOf, type Operation } from '@/core/settings/operations'
import { stage } from '../scripts/stage'
import { deployment } from '../settings'
import * as codes from '../settings/codes'
import { agreed } from './app'
import { type Agreed, type Fields, fieldsOf } from './contract'

// Prints what the application needs of the operator's servers, in the order in which his engineer connects them.

const print = (line = '') => process.stdout.write(`${line}\n`)

const servers = Object.entries(deployment.addresses).sort(([, one], [, other]) => other.length - one.length)

/** "POST MALL_URL + cart/list": the settings name the servers so. */
function placeOf(operation: Operation) {
  if (operation.path === null) return 'these servers lack it'
  const address = addressOf(operation)
  const [name = '', start = ''] = servers.find(([, server]) => address.startsWith(server)) ?? []
  return `${operation.method} ${name} + ${address.slice(start.length)}`
}

const isDone = (name: string, { movesWith = name }: Operation) =>
  stage !== 'local' && (name in deployment.paths || movesWith in deployment.paths)

const written = (fields: Fields): string =>
  Object.entries(fields)
    .map(([name, field]) => {
      const inner = written(field?.fields ?? {})
      return `${name}${field?.isOptional && name !== '*' ? '?' : ''}${inner && ` { ${inner} }`}`
    })
    .join(' ')

function printFields(label: string, contracts: { agreed?: string; open: (string | undefined)[] }) {
  const told = written(fieldsOf([contracts.agreed]))
  const open = written(fieldsOf(contracts.open))
  if (told) print(`  ${label}${told}`)
  if (open) print(told ? `    open    ${open}` : `  ${label}open: ${open}`)
}

function printOperation(name: string, { paths, purposes, contract, unplaced, assumed, first }: Agreed) {
  const operation = paths[name]
  if (!operation) return
  const open = Object.values({ ...first, ...assumed }).map((one) => one[name])
  print(`\n${isDone(name, operation) ? '(done) ' : ''}${name}: ${purposes[name]}`)
  print(`  ${placeOf(operation)}${unplaced && name in unplaced ? '       open: server, method' : ''}`)
  printFields('is sent   ', { agreed: contract[name]?.sends, open: open.map((told) => told?.sends) })
  printFields('answers   ', { agreed: contract[name]?.answers, open: open.map((told) => told?.answers) })
}

/** `invited "INVITE", accepted "ACCEPTED"`; of a bare list, the codes alone. */
const codesIn = (table: object) =>
  Object.entries(table)
    .map(([name, code]) => (Array.isArray(table) ? JSON.stringify(code) : `${name} ${JSON.stringify(code)}`))
    .join(', ')

function printQuestion(question: string, operations: string[] = []) {
  print(`\n? ${question}`)
  if (operations.length) print(`  ${operations.join(', ')}`)
  if (question.includes('settings/codes.ts'))
    for (const [, name = ''] of question.matchAll(/`(\w+)`/g))
      if (name in codes) print(`  ${name}: ${codesIn(codes[name as keyof typeof codes])}`)
}

print(`What whoever runs the servers has to tell, in the order of the work. An operation looks like this:

name: what it is for
  GET SERVER + path/{id}          the server as settings/${stage}.ts names it, and the path there
  is sent   name? list { id }
  answers   *

  name?     may be missing
  name { }  is a record with these fields, or a list of such records
  *         is any other field
  open      is a guess: the questions below tell more, and name the operations that they are about

An answer goes into the file contract.ts of its line of business (services/sharedContract.ts for all lines): what holds
moves from \`first\` and \`assumed\` to \`contract\`. Other paths go into \`paths\` of the settings, by the name of the operation.`)

const isLater = ({ purposes }: Agreed, name: string) => !!purposes[name]?.startsWith('Later: ')
const isFirst = ({ first = {} }: Agreed, name: string) => Object.values(first).some((one) => name in one)

function printPart(
  one: Agreed & { name: string },
  isHere: (operation: string) => boolean,
  questions: [string, object][],
) {
  const operations = Object.keys(one.paths).filter(isHere)
  if (!operations.length && !questions.length) return
  print(`\n\n## ${one.name}`)
  for (const name of operations) printOperation(name, one)
  for (const [question, about] of questions) printQuestion(question, Object.keys(about))
}

print('\n\n# 1. First: without these answers nobody gets in')
for (const one of agreed) printPart(one, (name) => isFirst(one, name), Object.entries(one.first ?? {}))
const readme = readFileSync(join(__dirname, 'chat/README.md'), 'utf8')
const [, ofSocket = ''] = readme.split('## Questions to whoever runs the chat server')
print('\n\n## The socket of the chat server: services/chat/README.md describes its frames')
for (const question of ofSocket.split(/^- /m).slice(1)) printQuestion(question.replace(/\s+/g, ' ').trim())

const canWait = (one: Agreed, about: object) => {
  const operations = Object.keys(about)
  return operations.length > 0 && operations.every((name) => isLater(one, name))
}

print('\n\n# 2. What all lines share, then line by line: each can be connected and tried by itself')
for (const one of agreed)
  printPart(
    one,
    (name) => !isFirst(one, name) && !isLater(one, name),
    Object.entries(one.assumed).filter(([, about]) => !canWait(one, about)),
  )

print('\n\n# 3. Last, what can wait: no page calls these yet')
for (const one of agreed)
  printPart(
    one,
    (name) => !isFirst(one, name) && isLater(one, name),
    Object.entries(one.assumed).filter(([, about]) => canWait(one, about)),
  )

if (stage !== 'local') {
  const operations = agreed.flatMap(({ paths }) => Object.entries(paths))
  const left = operations.filter(([name, operation]) => !isDone(name, operation))
  print(`\n\nsettings/${stage}.ts names no path for ${left.length} of ${operations.length} operations.`)
}
process.exit()
