/*
 * Measures how long a chat message takes from one browser page to another, through the local
 * services and the web build. The sender's page notes the moment a text is sent off, the
 * receiver's page the moment it is first drawn. Both keep these in window.moments under the text
 * itself, so the numbered texts are what joins the two records once the last message has arrived.
 */
import type { Page } from '@playwright/test'
import { startAs } from '../e2e/phone'
import { buildForTests, host, newPhone, openBrowser, runServices } from './browser'
import { median, percentile } from './figures'

const MESSAGES = 200
const SITE = 'http://localhost:4212'

declare global {
  interface Window {
    moments: Record<string, number>
  }
}

async function openChat(page: Page, email: string, partner: string) {
  await startAs(page, email)
  await page.getByRole('tab', { name: 'Messages' }).click()
  await page.getByText(partner).first().click()
  await page.getByRole('textbox', { name: 'Type a message here' }).waitFor()
}

/** Notes when "Send" is pressed, with the text that goes out. */
function notePresses() {
  window.moments = {}
  // Each page counts performance.now() from its own start; with timeOrigin added, the moments of
  // two pages can be subtracted.
  const now = () => performance.timeOrigin + performance.now()
  const field = () => [...document.querySelectorAll('textarea')].at(-1)
  // Listens in the capture phase, so that the text is read before the button's own handlers can
  // empty the field.
  addEventListener('pointerdown', () => (window.moments[field()?.value ?? ''] = now()), true)
}

/** Notes when a text is first drawn. */
function noteTexts() {
  window.moments = {}
  const note = (node: Node) => {
    const text = node.textContent ?? ''
    // One changed node may hold several messages, and the same message may turn up in many
    // changes: ??= keeps its first moment. The pattern has to fit the texts that the loop below
    // types.
    for (const [found] of text.matchAll(/Message \d+ of the bench/g))
      requestAnimationFrame(() => (window.moments[found] ??= performance.timeOrigin + performance.now()))
  }
  const observer = new MutationObserver((changes) => {
    for (const { target } of changes) note(target)
  })
  observer.observe(document.body, { subtree: true, childList: true, characterData: true })
}

/** Two phones in one chat: from pressing "Send" on one to the message drawn on the other. */
export async function measureChat() {
  await runServices()
  const site = host(buildForTests(), 4212)
  const browser = await openBrowser()
  const [buyer, supplier] = [await newPhone(browser, SITE), await newPhone(browser, SITE)]
  await openChat(buyer, 'buyer@harborly.example', 'Teo Kai Wen')
  await openChat(supplier, 'supplier@harborly.example', 'Mara Lindqvist')
  await buyer.evaluate(notePresses)
  await supplier.evaluate(noteTexts)

  for (let count = 0; count < MESSAGES; count++) {
    await buyer.getByRole('textbox', { name: 'Type a message here' }).fill(`Message ${count} of the bench`)
    await buyer.getByRole('button', { name: 'Send' }).click()
  }
  // The loop does not wait for the other phone between messages, so the last text has to be there
  // before the records are read.
  await supplier
    .getByText(`Message ${MESSAGES - 1} of the bench`, { exact: true })
    .last()
    .waitFor()
  const pressed = await buyer.evaluate(() => window.moments)
  const drawn = await supplier.evaluate(() => window.moments)
  const taken = Object.entries(drawn).map(([text, moment]) => moment - (pressed[text] ?? Number.NaN))

  await browser.close()
  site.close()
  return {
    'from "Send" to the message drawn on the other phone, median (ms)': median(taken),
    'from "Send" to the message drawn on the other phone, 99th percentile (ms)': percentile(taken, 0.99),
  }
}
