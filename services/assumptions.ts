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

/** What of these fields is not agreed already. */
const beyond = (agreed: Fields, open: Fields): Fields =>
  Object.fromEntries(
    Object.entries(open).flatMap(([name, field]) => {
      const known = agreed[name]
      if (!known || !field) return [[name, field]]
      const fields = beyond(known.fields, field.fields)
      return Object.keys(fields).length ? [[name, { ...field, fields }]] : []
    }),
  )

function printFields(label: string, agreed?: string, open: (string | undefined)[] = []) {
  const told = fieldsOf([agreed])
  const asked = written(beyond(told, fieldsOf(open)))
  const known = written(told)
  if (known || asked) print(`  ${label}   ${known}`.trimEnd())
  if (asked) print(`    open    ${asked}`)
}

function printOperation(name: string, { paths, purposes, contract, unplaced = {}, assumed, first }: Agreed) {
  const operation = paths[name]
  if (!operation) return
  const told = contract[name]
  const open = Object.values({ ...first, ...assumed }).flatMap((one) => one[name] ?? [])
  const sends = open.map((one) => one.sends)
  const answers = open.map((one) => one.answers)
  print(`\n${isDone(name, operation) ? '(done) ' : ''}${name}: ${purposes[name]}`)
  const isPlaced = operation.path === null || !(name in unplaced)
  print(`  ${placeOf(operation)}${isPlaced ? '' : '       open: server, method'}`)
  printFields('is sent', told?.sends, sends)
  printFields('answers', told?.answers, answers)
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
    for (const [name, table] of Object.entries(codes))
      if (question.includes(`\`${name}\``)) print(`  ${name}: ${codesIn(table)}`)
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
moves from \`first\` and \`assumed\` to \`contract\`, and leaves \`unplaced\`. Other paths go into \`paths\` of the settings, by the name of the operation.`)

/** In which part of the list an operation stands: needed to get in, needed, or not yet. */
function partOf({ purposes, first = {} }: Agreed, operation: string) {
  if (Object.values(first).some((one) => operation in one)) return 1
  return purposes[operation]?.startsWith('Later: ') ? 3 : 2
}

function questionsIn(part: number, one: Agreed) {
  if (part === 1) return Object.entries(one.first ?? {})
  return Object.entries(one.assumed).filter(([, about]) => {
    const operations = Object.keys(about)
    const canWait = operations.length > 0 && operations.every((name) => partOf(one, name) === 3)
    return canWait === (part === 3)
  })
}

function printPart(part: number, title: string) {
  print(`\n\n# ${part}. ${title}`)
  for (const one of agreed) {
    const operations = Object.keys(one.paths).filter((name) => partOf(one, name) === part)
    const questions = questionsIn(part, one)
    if (operations.length || questions.length) print(`\n\n## ${one.name}`)
    for (const name of operations) printOperation(name, one)
    for (const [question, about] of questions) printQuestion(question, Object.keys(about))
  }
}

printPart(1, 'First: without these answers nobody gets in')
print('\n\n## The socket of the chat server: services/chat/README.md describes its frames')
const [, ofSocket = ''] = readFileSync(join(__dirname, 'chat/README.md'), 'utf8').split('## Questions')
for (const question of ofSocket.split(/^- /m).slice(1)) printQuestion(question.replace(/\s+/g, ' ').trim())
printPart(2, 'What all lines share, then line by line: each can be connected and tried by itself')
printPart(3, 'Last, what can wait: no page calls these yet')

if (stage !== 'local') {
  const operations = agreed.flatMap(({ paths }) => Object.entries(paths))
  const left = operations.filter(([name, operation]) => !isDone(name, operation))
  print(`\n\nsettings/${stage}.ts names no path for ${left.length} of ${operations.length} operations.`)
}
process.exit()
