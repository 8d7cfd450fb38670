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
  const answer = readingsOf(given)?.join('').replace(/\s/g, '')
  if (answer !== undefined) transcribed.set(given, answer)
  return answer ?? given
}

/** Whether a search finds a text: without regard to case and accents, in Chinese also by pinyin. */
export function matches(text: unknown, search: string) {
  const wanted = search.trim()
  return plain(text).includes(plain(wanted)) || (isChinese() && latin(text).includes(latin(wanted)))
}

/** Cuts a text so that every second piece is an occurrence, or not at all. `spelled` has what each letter is found by. */
function cut(letters: readonly string[], spelled: readonly string[], wanted: string) {
  const whole = spelled.join('')
  const letterAt = spelled.flatMap((spelling, index) => Array<number>(spelling.length).fill(index))
  const pieces: string[] = []
  let end = 0
  for (let at = whole.indexOf(wanted); wanted && at >= 0; at = whole.indexOf(wanted, at + wanted.length)) {
    const first = letterAt[at] ?? 0
    if (first < end) continue
    const next = (letterAt[at + wanted.length - 1] ?? first) + 1
    pieces.push(letters.slice(end, first).join(''), letters.slice(first, next).join(''))
    end = next
  }
  return pieces.length ? [...pieces, letters.slice(end).join('')] : undefined
}

/** The text in pieces: every second one is what `matches` has found. */
export function piecesOf(text: string, search = '') {
  const wanted = search.trim()
  if (!wanted) return [text]
  const letters = [...text.normalize('NFC')]
  const found = cut(letters, letters.map(plain), plain(wanted))
  if (found || !isChinese()) return found ?? [text]
  const spelled = (hasChina(text) && readingsOf(letters.join(''))) || letters
  return cut(letters, spelled.map(latin), latin(wanted)) ?? [text]
}

/** A to Z, for Chinese that of its pinyin, or nothing. */
export const firstLetter = (text: string) => /^[a-z]/.exec(latin(text))?.[0].toUpperCase() ?? ''
