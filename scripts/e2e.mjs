// Builds the browser version with the tests' page, and drives it on ports of its own. Arguments go on to the test
// runner. SERVICES_PORT, SITE_PORT and SITE_FOLDER choose the ports and the build.
import { execSync, spawnSync } from 'node:child_process'
import { createServer } from 'node:net'

const freePort = () =>
  new Promise((resolve) => {
    const server = createServer().listen(0, 'localhost', () => {
      const { port } = server.address()
      server.close(() => resolve(String(port)))
    })
  })

const env = {
  SERVICES_PORT: await freePort(),
  SITE_PORT: await freePort(),
  SITE_FOLDER: 'dist/e2e',
  ...process.env,
  EXPO_PUBLIC_E2E: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
}
execSync(`npx expo export --platform web --output-dir ${env.SITE_FOLDER}`, {
  stdio: 'inherit',
  env: { ...env, CI: '1' },
})
const { status } = spawnSync('npx', ['playwright', 'test', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env,
})
process.exit(status ?? 1)
