import dayjs from 'dayjs'
import { translate } from '@/i18n/translate'

export const firstUpperCase = (text = '') => text.charAt(0).toUpperCase() + text.slice(1)

/** "priceRangeMin" and "price_range_min" become "Price Range Min". */
export const Parse2TitleStr = (fieldKey: string) =>
  fieldKey
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .split(/[\s_]+/)
    .map(firstUpperCase)
    .join(' ')

export const hasChina = (text?: string | null) => /[\u3400-\u9fff\uf900-\ufaff]/.test(text ?? '')

/** Public lists hint at who posted, and keep the name itself to signed-in business. */
export const hidInformation = (companyName?: string | null, _unused?: unknown, suffix = '') =>
  companyName ? `${companyName.charAt(0)}***${suffix}` : ''

/** Introductions come from several editors: some with tags, some with headings that lack their blank. */
export const filterWrongMarkDownFormat = (text?: string | null) =>
  (text ?? '')
    .replace(/\r\n?|\\n|<br\s*\/?>|<\/p>/gi, '\n')
    .replace(/<\/?(?!img\b)[a-z][^<>]*>/gi, '')
    .replace(/^(#{1,6})(?=[^#\s])/gm, '$1 ')
    .trim()

const TIME_WORDS = {
  'a second': 'lang_second',
  seconds: 'lang_seconds',
  'a minute': 'lang_minute',
  minutes: 'lang_minutes',
  'an hour': 'lang_hour',
  hours: 'lang_hours',
  'a day': 'lang_a_day',
  days: 'lang_days',
  'a month': 'lang_month',
  'a few': 'lang_a_few',
  months: 'lang_months',
}

/** Translates a relative time that was worded in English. */
export const replaceTimeWithTranslate = (text?: string | null) =>
  Object.entries(TIME_WORDS).reduce(
    (translated, [words, key]) => translated.replace(words, () => translate(key)),
    text ?? '',
  )

interface ChatNotice {
  subTitle?: string
  /** A JSON text. */
  extMessage?: string
}

function endOfMute(extMessage?: string) {
  try {
    return JSON.parse(extMessage || '{}')?.endMuteTime
  } catch {
    return undefined
  }
}

export function replaceContent({ subTitle = '', extMessage }: ChatNotice) {
  const endMuteTime = endOfMute(extMessage)
  // The English form stays English whatever the application speaks.
  const time = (pattern: string) => (endMuteTime ? dayjs(endMuteTime).locale('en').format(pattern) : '')
  const values: Record<string, string> = {
    newline: '\n',
    endMuteTimeFullZH: time('YYYY-MM-DD HH:mm:ss'),
    endMuteTimeShortZH: time('YYYY-MM-DD'),
    endMuteTimeFullEN: time('DD MMM YYYY,HH:mm:ss'),
    endMuteTimeShortEN: time('DD MMM YYYY'),
  }
  return subTitle.replace(/\{\{(\w+)\}\}/g, (placeholder, name) => values[name] ?? placeholder)
}

/** The pieces between the separators; a text that begins with one gives an empty first piece. */
export const splitString = (text: string, separators: readonly string[]) =>
  separators.reduce((pieces, separator) => pieces.flatMap((piece) => piece.split(separator)), [text])

export const trimSpace = (text: string, all = false) => (all ? text.replace(/\s/g, '') : text.trim())

/** Of keyboards in Arabic, Persian, Hindi and Bengali, and of wide Chinese ones: the other nine follow each. */
const ZEROS = [0x660, 0x6f0, 0x966, 0x9e6, 0xff10]

/** With digits from 0 to 9, whatever the keyboard writes. */
export const plainDigits = (typed: string) =>
  typed.replace(/\p{Nd}/gu, (digit) => {
    const code = digit.charCodeAt(0)
    const zero = ZEROS.find((first) => code >= first && code < first + 10)
    return zero === undefined ? digit : String(code - zero)
  })

/** Of a code or a number that is typed or pasted with blanks and words. */
export const digitsIn = (typed: string) => plainDigits(typed).replace(/\D/g, '')

export const isEmail = (text?: string | null) =>
  /^[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*@([a-z\d]([a-z\d-]*[a-z\d])?\.)+[a-z]{2,}$/i.test(
    text ?? '',
  )

export const isPhoneNumber = (text?: string | null) => /^\d{7,13}$/.test(text ?? '')

const AREA_CODES = [
  '10|2\\d|(?:3[157]|4[157]|5[1357]|7[13579]|8[1379])\\d|91[0-79]|(?:43|59|85)[1-9]',
  '39[1-8]|54[36]|701|580|349|335|69[12]|44[08]|48[23]|46[4789]|52[037]|42[179]|56[1-6]',
  '63[1-5]|66[0-38]|72[248]|74[3-6]|76[0235689]|82[5-7]|88[136-8]|90[1-3689]',
].join('|')
const FIXED_LINE = new RegExp(`^0?(?:${AREA_CODES})\\d{7,8}$`)

/** Fixed lines of mainland China. */
export const isValidFixedTelephone = (text: unknown) =>
  typeof text === 'string' && FIXED_LINE.test(trimSpace(text, true))

/** What the sign-on service said of a failed sign-in. */
export const configErrorMessage = (failure?: { errorMessage?: string } | null) => failure?.errorMessage ?? ''
