import type { Page } from '@playwright/test'
import axe from 'axe-core'

const EXCEPT = [
  // Prices and tabs are called by more than they show.
  'label-content-name-mismatch',
  // Browsers themselves let the keyboard into what scrolls.
  'scrollable-region-focusable',
]

/** They judge a whole page. */
const OF_PAGES = ['region', 'landmark-one-main', 'page-has-heading-one']

/** What a screen reader or a keyboard would stumble over on the page, as "rule: element". */
export async function barriers(page: Page, { isPart = false } = {}) {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source)
  return page.evaluate(
    async (except) => {
      const rules = Object.fromEntries(except.map((rule) => [rule, { enabled: false }]))
      const { violations } = await window.axe.run(document, { rules, resultTypes: ['violations'] })
      return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 200)}`))
    },
    [...EXCEPT, ...(isPart ? OF_PAGES : [])],
  )
}

declare global {
  interface Window {
    axe: typeof axe
  }
}
