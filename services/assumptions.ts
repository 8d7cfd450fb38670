import { readdirSync, readFileSync } from 'node:fs'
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

/** Below a question: the operations that it is about, and their fields. */
function printAbout(about: Agreed['contract']) {
  const asked = new Map<string, string[]>()
  for (const [name, { sends, answers } = {}] of Object.entries(about)) {
    const fields = [
      sends && `\n    is sent   ${written(fieldsOf([sends]))}`,
      answers && `\n    answers   ${written(fieldsOf([answers]))}`,
    ]
    const told = fields.filter(Boolean).join('')
    asked.set(told, [...(asked.get(told) ?? []), name])
  }
  for (const [fields, names] of asked) print(`  ${names.join(', ')}${fields}`)
}

function printQuestion(question: string, about: Agreed['contract'] = {}) {
  print(`\n? ${question}`)
  printAbout(about)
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
  open      is a guess: the questions below tell more, and name the operations and fields that they are about

Paths are made up until the stage names its own, by the name of the operation, in \`paths\` of its settings. Many of these names are
those of the operator's own table of paths. Answers lie in \`data\`, beside \`errorCode\` (0 is a success) and \`errorMessage\`, unless
the operation says otherwise.

Where an answer differs, \`git grep paths.NAME src\` finds the call, or \`git grep shared.NAME src\`: an …Api.ts or a file of
src/core/api/ says what is sent and read, and is changed first. Then the contract.ts of the line (services/sharedContract.ts for
all lines) and the local service follow, and the tests hold it. What holds moves there from \`first\` and \`assumed\` to
\`contract\`, and leaves \`unplaced\`.`)

/** In which part of the list an operation stands: needed to get in, needed, not yet, or an addition of ours. */
function partOf(
  { purposes, contract, unplaced = {}, assumed, first = {}, additions = {} }: Agreed,
  operation: string,
) {
  const isTold = [contract, unplaced, ...Object.values({ ...first, ...assumed })].some(
    (one) => operation in one,
  )
  if (!isTold && Object.values(additions).some((one) => operation in one)) return 4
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
    for (const [question, about] of questions) printQuestion(question, about)
  }
}

/** Besides the operations: web pages, files that lie at a fixed place, and where photos go. */
const ADDRESS = /\$\{(site|[A-Z_]+_URL)\}\/?([^`"]*)/g

function printAddresses() {
  const source = join(__dirname, '../src')
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' })
  for (const file of files.filter(
    (name) => /\.tsx?$/.test(name) && !/gallery|\.test|samples|core.settings/.test(name),
  ))
    for (const [, site, path = ''] of readFileSync(join(source, file), 'utf8').matchAll(ADDRESS))
      print(`  ${site} + ${path.replace(/(\$\{[^}]*\}?)+/g, '…')}   src/${file}`)
}

printPart(1, 'First: without these answers nobody gets in')
print('\n\n## The socket of the chat server: services/chat/README.md describes its frames')
const [, ofSocket = ''] = readFileSync(join(__dirname, 'chat/README.md'), 'utf8').split('## Questions')
for (const question of ofSocket.split(/^- /m).slice(1)) printQuestion(question.replace(/\s+/g, ' ').trim())
printPart(2, 'What all lines share, then line by line: each can be connected and tried by itself')
print('\n\n## Web pages, and other addresses that are no operation: the file that is named fills in “…”')
printAddresses()
printPart(3, 'What can wait: no page calls these yet')

print('\n\n# 4. Last, additions of ours: work on the servers, with what is lost without each')
for (const { name, additions = {} } of agreed)
  for (const [addition, about] of Object.entries(additions)) {
    print(`\n+ ${name}: ${addition}`)
    printAbout(about)
  }

if (stage !== 'local') {
  const operations = agreed.flatMap(({ paths }) => Object.entries(paths))
  const left = operations.filter(([name, operation]) => !isDone(name, operation))
  print(`\n\nsettings/${stage}.ts names no path for ${left.length} of ${operations.length} operations.`)
}
process.exit()
