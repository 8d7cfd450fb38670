import type { Page } from '@playwright/test'
import { cutTextsIn } from './cutTexts'
import { folders, parameters } from './parameters'
import { expect, startAs, test } from './phone'
import { barriers } from './readers'

/** The screen's code has loaded, and what it asked for has come or failed. */
async function settled(page: Page) {
  // Asked at each frame: an expectation looks again after half a second, and there are a thousand screens.
  await page.waitForFunction(() => !document.querySelector('[role="progressbar"]')).catch(() => {})
  await expect.soft(page.getByRole('progressbar')).toHaveCount(0)
  await page.waitForTimeout(300)
}

/** What the servers leave out (services/poorer.ts). Then it counts only whether the screens bear that. */
const missing = process.env.LEAVE_OUT
/** LANGUAGES=ru,uk draws them in other languages, for whoever reads those texts. */
const languages = (process.env.LANGUAGES ?? (missing ? 'en' : 'en,zh')).split(',')

// These go on with what the page before them holds.
const CONTINUED = ['quotationEdit', 'verifyOTPCodeScreen']
// These end the session when they open.
const SIGN_INS = ['login', 'LoginWithOTPScreen']

/** WIDTH=320 draws them on a smaller phone, where no text of our own may be cut off. */
const { WIDTH } = process.env
if (WIDTH) test.use({ viewport: { width: Number(WIDTH), height: 812 } })

/** Where the pictures of a language lie. */
const folderFor = (language: string) =>
  [missing ? `no ${missing}` : language, WIDTH].filter(Boolean).join(' ')

test.describe.configure({ mode: 'parallel' })

// The longest comes first, so that nobody waits for it in the end.
test('every shared component draws in all its states', async ({ page, errors }) => {
  test.setTimeout(600_000)
  await startAs(page)
  await page.waitForFunction(() => window.inside)
  const names = await page.evaluate(() => window.inside.samples)
  for (const name of names) {
    const close = await page.evaluateHandle((sample) => window.inside.show(sample), name)
    // What still spins after a second shows that state.
    await page
      .getByRole('progressbar')
      .first()
      .waitFor({ state: 'detached', timeout: 1000 })
      .catch(() => {})
    await page.waitForTimeout(300)
    await page.screenshot({ path: `screenshots/components/${name}.png` })
    expect.soft(errors, name).toEqual([])
    expect.soft(await barriers(page, { isPart: true }), `${name} can be used by everybody`).toEqual([])
    await close.evaluate((overlay) => overlay.close())
  }
})

for (const language of languages) {
  const cutTexts = cutTextsIn(language)
  for (const folder of folders)
    test(`the screens of ${folder} open (${language})`, async ({ page, errors }) => {
      test.setTimeout(600_000)
      await startAs(page, 'both@harborly.example', language)
      await page.waitForFunction(() => window.inside)
      const all = await page.evaluate((name) => window.inside.screensIn[name], folder)
      const routes = (all ?? []).filter((name) => !CONTINUED.includes(name))
      routes.sort((one, other) => SIGN_INS.indexOf(one) - SIGN_INS.indexOf(other))
      for (const route of routes) {
        await page.evaluate(([name, params]) => window.inside.navigate(name, params), [
          route,
          parameters[route],
        ] as const)
        await settled(page)
        await page.screenshot({ path: `screenshots/${folderFor(language)}/${route}.png` })
        const text = await page.locator('#root').innerText()
        // A search begins with its field alone.
        const hints = await page.locator('[placeholder]').count()
        expect.soft(text.trim() || hints, `${route} shows something`).toBeTruthy()
        expect.soft(text, `${route} has all its texts`).not.toMatch(/\[missing|undefined|NaN|Invalid date/)
        await expect.soft(page.getByTestId(/^broken-/), `${route} works`).toHaveCount(0)
        const faults = await page.evaluate(() => window.inside.faults.splice(0))
        expect.soft([...errors.splice(0), ...faults], `${route} opens without an error`).toEqual([])
        if (language === languages[0] && !missing)
          expect.soft(await barriers(page), `${route} can be used by everybody`).toEqual([])
        if (WIDTH) expect.soft(await cutTexts(page), `${route} has room for its texts`).toEqual([])
        // Escape closes what the screen has opened above itself.
        await page.keyboard.press('Escape')
        await page.evaluate(() => window.inside.goHome())
      }
    })
}
