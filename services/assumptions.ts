import { addressOf } from '@/core/settings/operations'
import { stage } from '../scripts/stage'
import { agreed } from './app'

// Prints what the application needs of the operator's servers, and nobody has confirmed.

const print = (line = '') => process.stdout.write(`${line}\n`)
const inOneLine = (fields: string) => fields.replace(/\s+/g, ' ').trim()

for (const { name, paths, assumed } of agreed) {
  print(`\n# ${name}`)
  for (const [question, contract] of Object.entries(assumed)) {
    print(`\n${question}`)
    for (const [operation, { sends, answers } = {}] of Object.entries(contract)) {
      const to = paths[operation]
      print(`- ${operation}: ${to && `${to.method} ${addressOf(to)}`}`)
      if (sends) print(`  sends ${inOneLine(sends)}`)
      if (answers) print(`  answers ${inOneLine(answers)}`)
    }
  }
}

if (stage !== 'local') {
  const { operations } = require('../scripts/operations')
  const { deployment } = require('../settings')
  print(`\n# Operations for which settings/${stage}.ts names no path`)
  for (const name of Object.keys(operations)) if (!(name in deployment.paths)) print(`- ${name}`)
}
process.exit()
