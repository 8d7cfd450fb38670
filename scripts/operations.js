// All operations of the application, by the names under which a stage may give them other paths. Whoever requires this
// file has registered tsx.
const { existsSync, readdirSync } = require('node:fs')
const { join } = require('node:path')

const source = join(__dirname, '../src')
const shared = join(source, 'core/settings/endpoints')
const files = [
  ...readdirSync(shared).map((file) => join(shared, file)),
  ...readdirSync(source).map((folder) => join(source, folder, 'endpoints.ts')),
]
const tables = files.filter((file) => existsSync(file)).flatMap((file) => Object.values(require(file)))

/** Some names have no more than a path: nothing is sent there so far. */
const asOperation = (given) =>
  typeof given === 'string' ? { path: given, places: [], isOptional: true } : given
const operations = Object.fromEntries(
  tables.flatMap((table) => Object.entries(table).map(([name, given]) => [name, asOperation(given)])),
)

module.exports = { tables, operations }
