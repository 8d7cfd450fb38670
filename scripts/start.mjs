// Starts the local services and the application, and opens it in a browser.
import './setUp.mjs'
import { spawn } from 'node:child_process'

const env = { ...process.env, EXPO_NO_TELEMETRY: '1' }
const run = (...parameters) => spawn(process.execPath, parameters, { stdio: 'inherit', env })

const children = [
  run('--import', 'tsx', 'services/server.ts'),
  run('node_modules/expo/bin/cli', 'start', '--web', '--localhost'),
]
const stop = () => {
  for (const child of children) child.kill()
  process.exit()
}
process.on('SIGINT', stop)
process.on('SIGTERM', stop)
for (const child of children) child.on('exit', stop)
