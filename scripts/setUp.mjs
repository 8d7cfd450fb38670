// Installs the packages when they are missing or older than the lock file. Runs on a bare Node.js.
import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

const installed = 'node_modules/.package-lock.json'
const current = existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs

if (!current) execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' })
