import type { Page } from '@playwright/test'
import axe from 'axe-core'

/** What the check cannot judge here: prices and tabs are called by more than they show. */
const EXCEPT = ['label-content-name-mismatch']

/** What a screen reader or a keyboard would stumble over on the page, as "rule: element". */
export async function barriers(page: Page) {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source)
  return page.evaluate(async (except) => {
    const rules = Object.fromEntries(except.map((rule) => [rule, { enabled: false }]))
    const { violations } = await window.axe.run(document, { rules, resultTypes: ['violations'] })
    return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 200)}`))
  }, EXCEPT)
}

declare global {
  interface Window {
    axe: typeof axe
  }
}
