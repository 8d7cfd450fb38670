// All operations of the application, by the names under which a stage may give them other paths. Whoever requires this
// file has registered tsx.
const { existsSync, readdirSync } = require('node:fs')
const { join } = require('node:path')

const source = join(__dirname, '../src')
const own = readdirSync(source).map((folder) => join(source, folder, 'endpoints.ts'))
const tables = [join(source, 'core/settings/ApiEndpoints.ts'), ...own.filter((file) => existsSync(file))]

module.exports = { operations: Object.assign({}, ...tables.map((file) => require(file).paths)) }
