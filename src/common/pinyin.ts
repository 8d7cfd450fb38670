import { isChinese } from '@/core/language/language'
import { hasChina } from './texts'

/** In small letters without accents, so that "Malmo" finds Malmö. */
export const plain = (text: unknown) =>
  String(text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()

const transcribed = new Map<string, string>()

/** The same with Chinese in pinyin, and without blanks. The tables for it are large: they load with the first text. */
export function latin(text: unknown) {
  const given = plain(text)
  if (!hasChina(given)) return given.replace(/\s/g, '')
  let answer = transcribed.get(given)
  if (answer === undefined) {
    const { pinyin } = require('pinyin-pro') as typeof import('pinyin-pro')
    answer = pinyin(given, { toneType: 'none', separator: '', v: true }).replace(/\s/g, '')
    transcribed.set(given, answer)
  }
  return answer
}

/** Whether a search finds a text: without regard to case and accents, in Chinese also by pinyin. */
export function matches(text: unknown, search: string) {
  const wanted = search.trim()
  return plain(text).includes(plain(wanted)) || (isChinese() && latin(text).includes(latin(wanted)))
}

/** A to Z, for Chinese that of its pinyin, or nothing. */
export const firstLetter = (text: string) => /^[a-z]/.exec(latin(text))?.[0].toUpperCase() ?? ''
