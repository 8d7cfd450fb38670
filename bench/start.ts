import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { build, host, openBrowser, openPhone } from './browser'
import { median } from './figures'

const RUNS = 10

/** Kilobytes (gzip) of the page and its scripts: what a browser reads before it can draw the first screen. */
function sizeBeforeFirstScreen(site: string) {
  const page = readFileSync(join(site, 'index.html'), 'utf8')
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, address = '']) => address)
  const files = ['index.html', ...scripts].map((file) => readFileSync(join(site, file)))
  return files.reduce((sum, file) => sum + gzipSync(file).length, 0) / 1000
}

/** Runs in the page: notes when the frame with the text is drawn. To ask from outside would wait for the work after it. */
function noteFrame(text: string) {
  new MutationObserver((_, observer) => {
    if (!document.getElementById('root')?.textContent?.includes(text)) return
    observer.disconnect()
    requestAnimationFrame(() => {
      window.drawnAt = performance.now()
    })
  }).observe(document, { childList: true, subtree: true, characterData: true })
}

declare global {
  interface Window {
    drawnAt?: number
  }
}

/** The start of the browser version against an empty application built with the same tools, in turn. */
export async function measureStart() {
  build('.', 'dist/bench-application')
  build('bench/empty', '../../dist/bench-empty')
  const servers = [host('dist/bench-application', 4201), host('dist/bench-empty', 4202)]
  const browser = await openBrowser()

  /** From the request for the page until the text is drawn, in a browser that has never seen it. */
  const timeToText = async (port: number, text: string) => {
    const page = await openPhone(browser)
    await page.addInitScript(noteFrame, text)
    await page.goto(`http://localhost:${port}/index.html`, { waitUntil: 'commit' })
    const drawnAt = await page.waitForFunction(() => window.drawnAt)
    const taken = Number(await drawnAt.jsonValue())
    await page.context().close()
    return taken
  }
  const application: number[] = []
  const empty: number[] = []
  for (let run = 0; run < RUNS; run++) {
    application.push(await timeToText(4201, 'Chartering'))
    empty.push(await timeToText(4202, 'Ready'))
  }
  await browser.close()
  for (const server of servers) server.close()
  return {
    'start, home tab drawn (ms)': median(application),
    'start, empty application (ms)': median(empty),
    'start, times the empty application (at most 2.2)': median(application) / median(empty),
    'start, read before the first screen (KB, at most 450)': sizeBeforeFirstScreen('dist/bench-application'),
  }
}
