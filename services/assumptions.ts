import { addressOf, type Operation } from '@/core/settings/operations'
import { stage } from '../scripts/stage'
import { deployment } from '../settings'
import { agreed } from './app'

// Prints what the application needs of the operator's servers, and nobody has confirmed.

const print = (line = '') => process.stdout.write(`${line}\n`)
const inOneLine = (fields: string) => fields.replace(/\s+/g, ' ').trim()

/** The address, by the setting that says where the server is. */
function whereIs(operation: Operation) {
  if (operation.path === null) return 'these servers lack it'
  const address = addressOf(operation)
  const settings = Object.entries(deployment.addresses).filter(([, start]) => address.startsWith(start))
  const [name = '', start = ''] = settings.sort(([, one], [, other]) => other.length - one.length)[0] ?? []
  return `${operation.method} ${name} + "${address.slice(start.length)}"`
}

print(
  '"?" after a field: it may be missing. "*": any others. { }: the fields of a record, or of each row of a list.',
)

for (const { name, paths, assumed } of agreed) {
  print(`\n# ${name}`)
  for (const [question, contract] of Object.entries(assumed)) {
    print(`\n${question}`)
    for (const [operation, { sends, answers } = {}] of Object.entries(contract)) {
      const to = paths[operation]
      if (to) print(`- ${operation}: ${whereIs(to)}`)
      if (sends) print(`  sends ${inOneLine(sends)}`)
      if (answers) print(`  answers ${inOneLine(answers)}`)
    }
  }
}

if (stage !== 'local') {
  const { operations } = require('../scripts/operations')
  print(`\n# Operations for which settings/${stage}.ts names no path`)
  for (const name of Object.keys(operations)) if (!(name in deployment.paths)) print(`- ${name}`)
}
process.exit()
