import { translate } from './translate'

/** In Slavic languages, 21 goes like 1, and 22 or 1.5 like 2; 11 to 14 go like 5. */
function slavicForm(count: number, one: string, few: string, many: string) {
  const last = count % 10
  if (count % 1 > 0) return few
  if (count % 100 > 10 && count % 100 < 15) return many
  if (last === 1) return one
  return last > 1 && last < 5 ? few : many
}

/** Where a language tells one from many, the text has both forms, "review|reviews"; or three: "год|года|лет". */
export function formFor(count: number | string, text: string) {
  const [one = '', few = one, many] = text.split('|')
  if (many) return slavicForm(Number(count), one, few, many)
  return String(count) === '1' ? one : few
}

/** "1 review", "3 reviews". */
export const countOf = (count: number | string, key: string) => `${count} ${formFor(count, translate(key))}`
