import type { Browser, Page } from '@playwright/test'
import { textsIn } from '@services/market/texts'
import { SITE } from './addresses'
import { expect, startAs } from './phone'

/** What somebody does on a phone, by the keys of its texts. Pages below keep theirs, so the last one counts. */
export function handsOn(page: Page, language = 'en') {
  const say = textsIn(language)
  return {
    page,
    say,
    press: (key: string) =>
      page
        .getByRole('button', { name: say(key), exact: true })
        .last()
        .click(),
    choose: (key: string) =>
      page
        .getByRole('tab', { name: new RegExp(say(key)) })
        .last()
        .click(),
    type: (label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text),
    sees: (text: string | RegExp) =>
      expect(page.getByText(text).filter({ visible: true }).last()).toBeVisible(),
  }
}

/** For the other side of a deal. */
export async function secondPhone(browser: Browser, email: string, language?: string) {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, baseURL: SITE })
  const page = await context.newPage()
  page.setDefaultTimeout(30_000)
  await startAs(page, email, language)
  return page
}
