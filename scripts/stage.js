// Which stage of the operator's servers this run is for: `STAGE` of the environment, or else of `.env`.
const { existsSync, readFileSync } = require('node:fs')
const { join } = require('node:path')
const { parseEnv } = require('node:util')

const root = join(__dirname, '..')
const env = join(root, '.env')
if (existsSync(env)) Object.assign(process.env, { ...parseEnv(readFileSync(env, 'utf8')), ...process.env })

const stage = process.env.STAGE || 'local'
const file = join(root, 'settings', `${stage}.ts`)
const isStage = !['Deployment', 'codes', 'faults', 'index'].includes(stage)
if (!isStage || !existsSync(file))
  throw new Error(`STAGE is "${stage}", but there is no settings/${stage}.ts`)

// Gradle and Xcode bundle the scripts long after the prebuild, and may not have its environment any more.
if (process.argv.includes('export:embed')) {
  const platform = process.argv[process.argv.indexOf('--platform') + 1]
  const note = join(root, platform, 'stage')
  const made = existsSync(note) ? readFileSync(note, 'utf8') : stage
  if (made !== stage)
    throw new Error(`${platform}/ was made for STAGE=${made}, and this is "${stage}": .env has to name it`)
}

module.exports = { stage, file }
