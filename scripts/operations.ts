import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'

const source = join(__dirname, '../src')
const shared = join(source, 'core/settings/endpoints')
const tables = [
  ...readdirSync(shared).map((file) => join(shared, file)),
  ...readdirSync(source).map((folder) => join(source, folder, 'endpoints.ts')),
].filter(existsSync)

/** All operations of the application, by the names under which a stage may give them other paths. */
export const operations: Record<string, { path: string }> = Object.fromEntries(
  tables
    .flatMap((table) => Object.entries(require(table) as Record<string, unknown>))
    .flatMap(([name, path]) => (typeof path === 'string' ? [[name, { path }]] : [])),
)
