import { digitsIn, plainDigits } from '@/common/texts'
import { type Country, mainOf, offeredCountries } from './countries'

/** No dialling code begins with another one. */
const countryAtStart = (digits: string) =>
  mainOf(offeredCountries.filter(({ phonecode }) => digits.startsWith(phonecode)))

/**
 * What a number box takes of "+65 9123 4567" and the like. The dialling code after "+" or "00" leaves the number, and
 * chooses its country. One that is not complete yet, or that cannot be chosen, stays, and makes the number a wrong one.
 */
export function readNumber(
  typed: string,
  current: Partial<Country>,
  canChoose = true,
): { number: string; country?: Country } {
  const written = plainDigits(typed)
  // Chinese keyboards have a wide plus.
  if (!/^[^+＋\d]*([+＋]|00)/.test(written)) return { number: digitsIn(written) }
  // As in "+44 (0)20": whoever dials the code leaves that zero out.
  const dialled = written.replace('(0)', '').replace(/\D/g, '').replace(/^00/, '')
  const { phonecode } = current
  if (phonecode && dialled.startsWith(phonecode)) return { number: dialled.slice(phonecode.length) }
  const country = canChoose ? countryAtStart(dialled) : undefined
  if (!country) return { number: `+${dialled}` }
  return { number: dialled.slice(country.phonecode.length), country }
}
