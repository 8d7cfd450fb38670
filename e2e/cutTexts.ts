import { readdirSync, readFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import type { Page } from '@playwright/test'

const TABLES = resolve(__dirname, '../src/i18n/tables')

function textsIn(language: string): string[] {
  const folder = join(TABLES, language)
  const files = readdirSync(folder).filter((file) => file.endsWith('.json'))
  return files.flatMap((file) => Object.values(JSON.parse(readFileSync(join(folder, file), 'utf8'))))
}

/** Tells which of our own texts a page cuts off. Names, and what people have written, may be cut. */
export function cutTextsIn(language: string) {
  // What a language lacks shows in English.
  const ours = new Set([...textsIn('en'), ...textsIn(language)].map((text) => text.trim()))
  return async (page: Page) => {
    const cut = await page.locator('[dir="auto"]:not(input, textarea)').evaluateAll((elements) =>
      elements
        .filter((element) => {
          if (!element.clientWidth || !element.checkVisibility()) return false
          // A search field that opens elsewhere is a button, and called by its hint.
          const { role, ariaLabel } = element.parentElement ?? {}
          if (role === 'button' && ariaLabel === element.textContent) return false
          // A link below it shows the rest.
          if (element.parentElement?.nextElementSibling?.matches('[aria-expanded="false"]')) return false
          // Some scripts reach a little out of their lines.
          const spare = Number.parseFloat(getComputedStyle(element).fontSize) / 2
          const isWide = element.scrollWidth > element.clientWidth + 1
          return isWide || element.scrollHeight > element.clientHeight + spare
        })
        .map((element) => element.textContent ?? ''),
    )
    return cut.filter((text) => ours.has(text.replace(/^[*\s]+|[\s:：*]+$/g, '')))
  }
}
