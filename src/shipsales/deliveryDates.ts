import { format } from '@/common/dates'

type Time = number | ''

/** No line ends within it. */
const inOnePiece = (date: string) => date.replaceAll(' ', '\u00a0').replaceAll(/[年月日]/g, '\u2060$&\u2060')

/** "18 Jan 2027 - 12 Feb 2027": from when to when a vessel is handed over. Nothing, where neither was said. */
export const deliveryOf = (from?: Time, to?: Time) =>
  from || to ? [from, to].map((time) => inOnePiece(format(time || undefined))).join(' - ') : ''
