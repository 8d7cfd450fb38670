import { execSync, spawn } from 'node:child_process'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { chromium, type Page } from '@playwright/test'
import { Hono } from 'hono'

export const chromiumPath =
  process.env.CHROMIUM || execSync('command -v chromium', { encoding: 'utf8' }).trim()

export function build(project: string, output: string, settings: Record<string, string> = {}) {
  const env = { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', CI: '1', ...settings }
  execSync(`npx expo export --platform web --output-dir ${output}`, { cwd: project, env, stdio: 'ignore' })
}

let testBuild = ''

/** The browser version with the tests' page, built once for all measurements. */
export function buildForTests() {
  if (!testBuild) build('.', 'dist/bench-tests', { EXPO_PUBLIC_E2E: '1' })
  testBuild = 'dist/bench-tests'
  return testBuild
}

export const host = (root: string, port: number) =>
  serve({ fetch: new Hono().use(serveStatic({ root })).fetch, port, hostname: 'localhost' })

const HEALTH = 'http://localhost:4000/health'
let areServicesRunning = false

/** The local services, until all measurements are done. */
export async function runServices() {
  if (areServicesRunning) return
  areServicesRunning = true
  const services = spawn(process.execPath, ['--import', 'tsx', 'services/server.ts'], { stdio: 'ignore' })
  process.on('exit', () => services.kill())
  while (!(await fetch(HEALTH).catch(() => undefined))?.ok) await new Promise((next) => setTimeout(next, 100))
}

/** A map is drawn without a graphics card too. */
const GRAPHICS = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist']

export const openBrowser = (args = [] as string[]) => chromium.launch({ executablePath: chromiumPath, args })
export const openMapBrowser = () => openBrowser(GRAPHICS)

type Browser = Awaited<ReturnType<typeof openBrowser>>

export async function newPhone(browser: Browser, baseURL?: string) {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, baseURL })
  // The runner marks functions with this helper, also those that it hands to the page.
  await context.addInitScript('window.__name = (marked) => marked')
  return context.newPage()
}

/** A phone that was started before: nothing asks for its language. */
export async function openPhone(browser: Browser) {
  const page = await newPhone(browser)
  await page.addInitScript(() =>
    localStorage.setItem('HomeScreenAlertsStatus', '{"KEY_SET_PRIVACY_POLICY":true,"language":true}'),
  )
  return page
}

/** Counts what the page draws while something happens. */
export async function frames(page: Page, happens: () => Promise<void>) {
  await page.evaluate(() => {
    const times: number[] = []
    const note = (now: number) => {
      times.push(now)
      if (window.frameTimes === times) requestAnimationFrame(note)
    }
    window.frameTimes = times
    requestAnimationFrame(note)
  })
  await happens()
  const times = await page.evaluate(() => {
    const noted = window.frameTimes ?? []
    window.frameTimes = undefined
    return noted
  })
  return times.slice(1).map((time, index) => time - (times[index] ?? time))
}

declare global {
  interface Window {
    frameTimes?: number[]
  }
}
