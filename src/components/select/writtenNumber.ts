import { type Country, countryOfCode, offeredCountries } from './countries'

/** Whom a dialling code means that several countries share. */
const MAIN = ['US', 'RU', 'GB', 'AU', 'IT', 'NO', 'FI', 'MA', 'RE', 'GP', 'CW'].map(countryOfCode)

/** No dialling code begins with another one. */
function countryAtStart(digits: string) {
  const found = offeredCountries.filter(({ phonecode }) => digits.startsWith(phonecode))
  return found.find((country) => MAIN.includes(country)) ?? found[0]
}

/**
 * What a number box takes of "+65 9123 4567" and the like. The dialling code after "+" or "00" leaves the number, and
 * chooses its country. One that is not complete yet, or that cannot be chosen, stays, and makes the number a wrong one.
 */
export function readNumber(
  written: string,
  current: Partial<Country>,
  canChoose = true,
): { number: string; country?: Country } {
  if (!/^[^+\d]*(\+|00)/.test(written)) return { number: written.replace(/\D/g, '') }
  // As in "+44 (0)20": whoever dials the code leaves that zero out.
  const dialled = written.replace('(0)', '').replace(/\D/g, '').replace(/^00/, '')
  const { phonecode } = current
  if (phonecode && dialled.startsWith(phonecode)) return { number: dialled.slice(phonecode.length) }
  const country = canChoose ? countryAtStart(dialled) : undefined
  if (!country) return { number: `+${dialled}` }
  return { number: dialled.slice(country.phonecode.length), country }
}
