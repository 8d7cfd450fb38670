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

module.exports = { tables, operations: Object.assign({}, ...tables) }
