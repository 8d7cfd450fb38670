import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { readFileSync, rmSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { gzipSync } from 'node:zlib'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { build, chromiumPath } from './browser'
import { median } from './figures'

const RUNS = 10
const PROFILES = resolve('dist/bench-profiles')

/** Kilobytes (gzip) of the page and its scripts: what a browser reads before it can draw the first screen. */
function sizeBeforeFirstScreen(site: string) {
  const page = readFileSync(join(site, 'index.html'), 'utf8')
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address = '']) => address)
  const files = ['index.html', ...scripts].map((file) => readFileSync(join(site, file)))
  return files.reduce((sum, file) => sum + gzipSync(file).length, 0) / 1000
}

/** Runs in the page: tells when the frame with the text is drawn, by the page's own clock. */
function tellFrame(text: string) {
  localStorage.setItem('HomeScreenAlertsStatus', '{"KEY_SET_PRIVACY_POLICY":true,"language":true}')
  new MutationObserver((_, observer) => {
    if (!document.getElementById('root')?.textContent?.includes(text)) return
    observer.disconnect()
    requestAnimationFrame(() => navigator.sendBeacon('/drawn', `${performance.now()}`))
  }).observe(document, { childList: true, subtree: true, characterData: true })
}

/**
 * From the request for the page until the text is drawn, in a browser that has never seen it. Nothing is attached to it:
 * for whoever looks on, a browser reads each script a second time.
 */
function hostMeasured(root: string, port: number, text: string) {
  // The runner marks functions with this helper.
  const script = `window.__name = (marked) => marked; (${tellFrame})(${JSON.stringify(text)})`
  const page = readFileSync(join(root, 'index.html'), 'utf8').replace(
    '<head>',
    `<head><script>${script}</script>`,
  )
  let tell = (_drawnAt: number) => {}
  const site = new Hono()
    .get('/', (c) => c.html(page))
    .post('/drawn', async (c) => {
      tell(Number(await c.req.text()))
      return c.body(null, 204)
    })
    .use(serveStatic({ root }))
  const server = serve({ fetch: site.fetch, port, hostname: 'localhost' })

  const timeToText = async (run: number) => {
    const drawn = new Promise<number>((done) => {
      tell = done
    })
    const profile = join(PROFILES, `${port}-${run}`)
    const size = '--window-size=375,812'
    const options = ['--headless', '--no-sandbox', '--no-first-run', size, `--user-data-dir=${profile}`]
    const browser = spawn(chromiumPath, [...options, `http://localhost:${port}/`], { stdio: 'ignore' })
    const ended = once(browser, 'exit')
    const taken = await drawn
    browser.kill()
    await ended
    return taken
  }
  return { timeToText, close: () => server.close() }
}

/** The start of the browser version against an empty application built with the same tools, in turn. */
export async function measureStart() {
  build('.', 'dist/bench-application')
  build('bench/empty', '../../dist/bench-empty')
  const whole = hostMeasured('dist/bench-application', 4201, 'Chartering')
  const nothing = hostMeasured('dist/bench-empty', 4202, 'Ready')

  // The last ones: a browser that has just ended still writes there.
  rmSync(PROFILES, { recursive: true, force: true })
  const application: number[] = []
  const empty: number[] = []
  for (let run = 0; run < RUNS; run++) {
    application.push(await whole.timeToText(run))
    empty.push(await nothing.timeToText(run))
  }
  whole.close()
  nothing.close()
  return {
    'start, home tab drawn (ms)': median(application),
    'start, empty application (ms)': median(empty),
    'start, times the empty application (at most 2.4)': median(application) / median(empty),
    'start, read before the first screen (KB, at most 450)': sizeBeforeFirstScreen('dist/bench-application'),
  }
}
