import { hasTranslationValue, translate } from '@/i18n/translate'

/** What a group is called. Its name comes from the server, and stands for itself where it has no text. */
export function headingOf(kind: 'RFQHeader' | 'QuotationHeader', name = '') {
  const heading = name && translate(`${kind}_${name}`)
  return hasTranslationValue(heading) ? heading : name.replaceAll('_', ' ').trim()
}

const plain = (text: unknown) =>
  String(text ?? '')
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, '')

/** Whether a server's title is one of these texts: it may have other signs, such as a star for what is required. */
export const isCalled = (title: unknown, ...names: string[]) =>
  plain(title) !== '' && names.some((name) => plain(name) === plain(title))

const words = (text: unknown) =>
  ` ${String(text ?? '')
    .replace(/(\p{Ll})(\p{Lu})/gu, '$1 $2')
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()} `

/** Among these names the one that a server's title has within it, as "VLSFO" in "Unit Price (VLSFO)". */
export const namedIn = <Name extends string>(title: unknown, names: readonly Name[]) =>
  names
    .filter((name) => words(name).trim() && words(title).includes(words(name)))
    .sort((one, other) => other.length - one.length)[0]
