import { isChinese } from '@/core/language/language'
import { readingsOf } from '@/platform/pinyin'
import { hasChina } from './texts'

/** In small letters without accents, so that "Malmo" finds Malmö. */
export const plain = (text: unknown) =>
  String(text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()

const transcribed = new Map<string, string>()

/** The same with Chinese in pinyin, and without blanks. */
export function latin(text: unknown) {
  const given = plain(text)
  if (!hasChina(given)) return given.replace(/\s/g, '')
  const known = transcribed.get(given)
  if (known !== undefined) return known
  const answer = readingsOf(given)?.replace(/\s/g, '')
  if (answer !== undefined) transcribed.set(given, answer)
  return answer ?? given
}

/** Whether a search finds a text: without regard to case and accents, in Chinese also by pinyin. */
export function matches(text: unknown, search: string) {
  const wanted = search.trim()
  return plain(text).includes(plain(wanted)) || (isChinese() && latin(text).includes(latin(wanted)))
}

/** A to Z, for Chinese that of its pinyin, or nothing. */
export const firstLetter = (text: string) => /^[a-z]/.exec(latin(text))?.[0].toUpperCase() ?? ''
