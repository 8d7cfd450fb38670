import { translate } from './translate'

/** Where a language tells one from many, the text has both forms: "review|reviews". */
export function formFor(count: number | string, text: string) {
  const [one = '', many = one] = text.split('|')
  return String(count) === '1' ? one : many
}

/** "1 review", "3 reviews". */
export const countOf = (count: number | string, key: string) => `${count} ${formFor(count, translate(key))}`
