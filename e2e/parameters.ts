import { existsSync, readdirSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { ledTo } from '@services/ledTo'
import { SERVICES } from './addresses'

const SOURCE = resolve(__dirname, '../src')
const samplesOf = (folder: string) => {
  const file = join(SOURCE, folder, 'routes.samples.ts')
  return existsSync(file) ? (require(file) as { samples: Record<string, object> }).samples : {}
}

/** The folders of `src/` that have screens. */
export const folders = readdirSync(SOURCE).filter(
  (folder) => folder === 'components' || existsSync(join(SOURCE, folder, 'routes.ts')),
)

const all = Object.assign({}, ...folders.map(samplesOf))

/** What the screens are opened with, from the `routes.samples.ts` of each folder. */
export const parameters: Record<string, object> = JSON.parse(
  // The services of this run may listen elsewhere than usual.
  ledTo(SERVICES, JSON.stringify(all)),
)
