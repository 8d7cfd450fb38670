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

module.exports = { stage, file }
