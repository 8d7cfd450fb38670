import { format } from '@/common/dates'

/** From when to when a vessel is handed over, as far as her seller has said. No line ends within a date. */
export const deliveryOf = (from?: number | '', to?: number | '') =>
  [from, to].flatMap((time) => (time ? format(time).replaceAll(' ', '\u00a0') : [])).join(' - ')
