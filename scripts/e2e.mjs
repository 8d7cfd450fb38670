// Builds the browser version with the tests' page, and drives it. Arguments go on to the test runner.
import { execSync, spawnSync } from 'node:child_process'

const env = { ...process.env, EXPO_PUBLIC_E2E: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' }
execSync('npx expo export --platform web --output-dir dist/e2e', {
  stdio: 'inherit',
  env: { ...env, CI: '1' },
})
const { status } = spawnSync('npx', ['playwright', 'test', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env,
})
process.exit(status ?? 1)
