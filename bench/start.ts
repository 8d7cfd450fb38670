import { execSync } from 'node:child_process'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { type Browser, chromium } from '@playwright/test'
import { Hono } from 'hono'
import { median } from './figures'

const RUNS = 10
const chromiumPath = process.env.CHROMIUM || execSync('command -v chromium', { encoding: 'utf8' }).trim()

function build(project: string, output: string) {
  const env = { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', CI: '1' }
  execSync(`npx expo export --platform web --output-dir ${output}`, { cwd: project, env, stdio: 'ignore' })
}

const host = (root: string, port: number) =>
  serve({ fetch: new Hono().use(serveStatic({ root })).fetch, port, hostname: 'localhost' })

/** From the request for the page until the text is drawn, in a browser that has never seen it. */
async function timeToText(browser: Browser, port: number, text: string) {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } })
  await context.addInitScript(() => localStorage.setItem('HomeScreenAlertsStatus', '{"language":true}'))
  const page = await context.newPage()
  const started = performance.now()
  await page.goto(`http://localhost:${port}/index.html`, { waitUntil: 'commit' })
  await page.getByText(text, { exact: true }).first().waitFor()
  const taken = performance.now() - started
  await context.close()
  return taken
}

/** The start of the browser version against an empty application built with the same tools, in turn. */
export async function measureStart() {
  build('.', 'dist/bench-application')
  build('bench/empty', '../../dist/bench-empty')
  const servers = [host('dist/bench-application', 4201), host('dist/bench-empty', 4202)]
  const browser = await chromium.launch({ executablePath: chromiumPath })
  const application: number[] = []
  const empty: number[] = []
  for (let run = 0; run < RUNS; run++) {
    application.push(await timeToText(browser, 4201, 'Chartering'))
    empty.push(await timeToText(browser, 4202, 'Ready'))
  }
  await browser.close()
  for (const server of servers) server.close()
  return {
    'start, home tab drawn (ms)': median(application),
    'start, empty application (ms)': median(empty),
    'start, times the empty application (at most 2)': median(application) / median(empty),
  }
}
