/*
 * Measures how smoothly the web build draws under load, in one page and one scene after another. A
 * list, a form and a busy chat are opened through window.inside, moved or typed in while frames()
 * collects the gaps between drawn frames, and closed before the next begins. The stack of screens
 * comes last and stays open, so that the language switches have something to redraw.
 */
import type {} from '../e2e/inside'
import { buildForTests, frames, host, openBrowser, openPhone } from './browser'
import { median, percentile } from './figures'

const STACK = ['CurrencyScreen', 'LanguageScreen', 'HomeToolsScreen', 'ComingSoonScreen', 'RegisterScreen']

/** Long lists, long forms, a busy chat and a language switch, in the browser version with the tests' page. */
export async function measureDrawing() {
  const server = host(buildForTests(), 4206)
  const browser = await openBrowser()
  const page = await openPhone(browser)
  await page.goto('http://localhost:4206/index.html')
  await page.waitForFunction(() => window.inside)

  // A handle to the overlay stays in the page, because its close function could not be brought out
  // as plain data.
  const list = await page.evaluateHandle(() => window.inside.show('List'))
  await page.getByText('Northern Light 1', { exact: true }).waitFor()
  await page.mouse.move(180, 400)
  const flung = await frames(page, async () => {
    // Wheels on until the last row is in sight, so the number of frames depends on how fast the
    // list follows.
    while (!(await page.getByText(/ 10000$/).isVisible())) await page.mouse.wheel(0, 5000)
  })
  await list.evaluate((overlay) => overlay.close())

  const form = await page.evaluateHandle(() => window.inside.show('Sixty fields'))
  await page.getByRole('textbox').nth(20).click()
  const typed = await frames(page, () =>
    page.keyboard.type('The quick brown fox jumps over the lazy dog', { delay: 30 }),
  )
  await form.evaluate((overlay) => overlay.close())

  // Timed by this process, so the calls to the page are part of the figure; the language switch
  // and the look-ups are timed inside the page.
  const started = performance.now()
  const chat = await page.evaluateHandle(() => window.inside.show('Busy chat'))
  await page.getByText('One more').first().waitFor()
  const opened = performance.now() - started
  await page.getByRole('textbox').click()
  const written = await frames(page, () =>
    page.keyboard.type('The quick brown fox jumps over the lazy dog', { delay: 30 }),
  )
  await page.mouse.move(180, 300)
  const leafed = await frames(page, async () => {
    for (let turn = 0; turn < 100; turn++) await page.mouse.wheel(0, -1000)
  })
  await chat.evaluate((overlay) => overlay.close())

  // The five names twice give the ten open screens that the result speaks of.
  for (const route of [...STACK, ...STACK]) {
    await page.evaluate((name) => window.inside.push(name), route)
    await page.waitForTimeout(200)
  }
  const switched: number[] = []
  for (const code of ['zh', 'en', 'zh', 'en', 'zh', 'en']) {
    const taken = await page.evaluate(async (language) => {
      const started = performance.now()
      window.inside.setLanguage(language)
      // A frame's callback runs before that frame is painted. The timeout set from within it comes
      // later, so that the work of drawing counts as well.
      await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)))
      return performance.now() - started
    }, code)
    switched.push(taken)
  }
  // The whole loop runs inside the page; a call from here for each look-up would measure the
  // connection instead.
  const lookUps = await page.evaluate(() => {
    const started = performance.now()
    for (let count = 0; count < 10_000; count++) window.inside.translate('lang_Done')
    return performance.now() - started
  })
  await browser.close()
  server.close()
  return {
    '10,000 rows flung, median frame (ms)': median(flung),
    '10,000 rows flung, 99th percentile (ms)': percentile(flung, 0.99),
    'typing in a form of 60 fields, 99th percentile of a frame (ms)': percentile(typed, 0.99),
    'chat of 10,000 messages, opened (ms)': opened,
    'writing in it at 50 new messages a second, 99th percentile of a frame (ms)': percentile(written, 0.99),
    'scrolling in it, 99th percentile of a frame (ms)': percentile(leafed, 0.99),
    'language switch with ten screens open (ms)': median(switched),
    '10,000 look-ups of a text (ms)': lookUps,
  }
}
