import { MyParseFloat } from '@/common/numbers'

export interface Amount {
  /** The same as `most`, unless it is a range. */
  least: number
  most: number
  unit: string
}

/** With commas or blanks between the thousands. "m3" is a unit too, while "MT x 2" is none. */
const AMOUNT =
  /^(\d{1,3}(?:,\d{3})+|\d{1,3}(?:\s\d{3})+|\d+)(\.\d+)?\s*((?:[^\d\s.,–~-]\D*(?:(?<=[mt])[23])?)?)$/i
const TO = /\s*[-–~]\s*(?=\d)/

/**
 * "1,500 MT", or "500 - 600 MT". A price is multiplied by it: what may mean something else, as "2 x 500 MT" or "12,5 MT", is no
 * amount.
 */
export function amountIn(text: string): Amount | undefined {
  const ends = text.trim().split(TO)
  const read = ends.map((end) => AMOUNT.exec(end))
  const [first, last = first] = read
  if (ends.length > 2 || !first || !last) return undefined
  const unit = (last[3] ?? '').trim()
  // Whoever names the unit at both ends means the same one.
  if (first[3] && first[3].trim() !== unit) return undefined
  const [one = 0, other = 0] = [first, last].map(([, whole = '', part = '']) =>
    MyParseFloat(whole.replace(/\s/g, '') + part),
  )
  return { least: Math.min(one, other), most: Math.max(one, other), unit }
}
