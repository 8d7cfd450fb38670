import { execSync } from 'node:child_process'
import { defineConfig } from '@playwright/test'
import { SERVICES, SITE } from './e2e/addresses'

const chromium =
  process.env.CHROMIUM || execSync('command -v chromium || command -v google-chrome', { encoding: 'utf8' })

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  reporter: [['list']],
  retries: 0,
  // Most of their time they wait for pages to load.
  workers: '75%',
  // Long enough for a busy machine: what is there comes at once.
  timeout: 180_000,
  expect: { timeout: 20_000 },
  use: {
    baseURL: SITE,
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    launchOptions: {
      executablePath: chromium.trim(),
      // Maps are drawn without a graphics card too.
      args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
    },
    trace: 'retain-on-failure',
  },
  webServer: [
    {
      command: 'npx tsx services/server.ts',
      url: `${SERVICES}/health`,
      env: { PORT: new URL(SERVICES).port },
    },
    { command: 'npx tsx e2e/serve.ts', url: SITE },
  ],
})
