import { addressOf, type Operation } from '@/core/settings/operations'
import { stage } from '../scripts/stage'
import { deployment } from '../settings'
import { agreed } from './app'

// Prints what the application needs of the operator's servers, and nobody has confirmed.

const print = (line = '') => process.stdout.write(`${line}\n`)
const inOneLine = (fields = '') => fields.replace(/\s+/g, ' ').trim()
const fieldsIn = ({ sends, answers }: { sends?: string; answers?: string } = {}) =>
  [sends && `    is sent   ${inOneLine(sends)}`, answers && `    answers   ${inOneLine(answers)}`]
    .filter(Boolean)
    .join('\n')

const servers = Object.entries(deployment.addresses).sort(([, one], [, other]) => other.length - one.length)

/** "POST MALL_URL + cart/list": the settings name the servers so. */
function placeOf(operation: Operation) {
  if (operation.path === null) return 'these servers lack it'
  const address = addressOf(operation)
  const [name = '', start = ''] = servers.find(([, server]) => address.startsWith(server)) ?? []
  return `${operation.method} ${name} + ${address.slice(start.length)}`
}

print(`Questions to whoever runs the servers. Below each stand the operations that it is about, each with its server in
settings/${stage}.ts and its path there, and the fields that hang on the answer:

  name?     may be missing
  name { }  is a record with these fields, or a list of such records
  *         is any other field

An answer goes into the file contract.ts of its line of business (services/sharedContract.ts for all lines): what holds
moves from \`assumed\` to \`contract\`. Other paths go into \`paths\` of the settings, by the name of the operation.`)

for (const { name, paths, assumed } of agreed) {
  print(`\n\n# ${name}`)
  for (const [question, contract] of Object.entries(assumed)) {
    print(`\n${question}`)
    const rows = Object.entries(contract).map(([operation, told]) => ({ operation, fields: fieldsIn(told) }))
    rows.forEach(({ operation, fields }, index) => {
      const to = paths[operation]
      print(`- ${operation}: ${to && placeOf(to)}`)
      // Those that have the same ones stand together.
      if (fields && fields !== rows[index + 1]?.fields) print(fields)
    })
  }
}

if (stage !== 'local') {
  const { operations } = require('../scripts/operations')
  print(`\n\n# Operations for which settings/${stage}.ts names no path: is ours right?\n`)
  for (const [name, operation] of Object.entries(operations))
    if (!(name in deployment.paths) && 'server' in (operation as object))
      print(`- ${name}: ${placeOf(operation as Operation)}`)
}
process.exit()
