// Starts the local services and the application, and opens it in a browser.
import './setUp.mjs'
import { spawn } from 'node:child_process'

const run = (command, ...parameters) =>
  spawn('npx', [command, ...parameters], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, EXPO_NO_TELEMETRY: '1' },
  })

const children = [run('tsx', 'services/server.ts'), run('expo', 'start', '--web')]
const stop = () => {
  for (const child of children) child.kill()
  process.exit()
}
process.on('SIGINT', stop)
process.on('SIGTERM', stop)
for (const child of children) child.on('exit', stop)
