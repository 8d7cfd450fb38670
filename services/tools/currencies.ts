/*
 * Holds fixed rates against the US dollar, and finds the currency and rate of a country by its
 * two-letter code.
 */
import { countryOf } from '../records/countries'

/** Units of each currency for one US dollar. */
const RATES: Record<string, number> = {
  AED: 3.67,
  AUD: 1.52,
  BRL: 5.4,
  CAD: 1.37,
  CNY: 7.2,
  DKK: 6.86,
  EGP: 48.5,
  EUR: 0.92,
  GBP: 0.79,
  HKD: 7.8,
  IDR: 16_250,
  INR: 83.5,
  JPY: 151,
  KRW: 1_370,
  MXN: 18.4,
  MYR: 4.45,
  NOK: 10.7,
  PHP: 57.2,
  SAR: 3.75,
  SEK: 10.5,
  SGD: 1.35,
  THB: 36.1,
  TRY: 33.2,
  TWD: 32.4,
  USD: 1,
  VND: 25_300,
  ZAR: 18.2,
}

/**
 * The countries with the euro are added at the end from one list, so "FR" leads to "EUR" and 0.92.
 */
const COUNTRIES: Record<string, string> = {
  AE: 'AED',
  AU: 'AUD',
  BR: 'BRL',
  CA: 'CAD',
  CN: 'CNY',
  DK: 'DKK',
  EG: 'EGP',
  GB: 'GBP',
  HK: 'HKD',
  ID: 'IDR',
  IN: 'INR',
  JP: 'JPY',
  KR: 'KRW',
  MX: 'MXN',
  MY: 'MYR',
  NO: 'NOK',
  PH: 'PHP',
  SA: 'SAR',
  SE: 'SEK',
  SG: 'SGD',
  TH: 'THB',
  TR: 'TRY',
  TW: 'TWD',
  VN: 'VND',
  ZA: 'ZAR',
  ...Object.fromEntries('BE CY DE ES FI FR GR IE IT MT NL PT'.split(' ').map((code) => [code, 'EUR'])),
}

export const currencies = Object.entries(RATES).map(([currency, rate]) => ({ currency, rate }))

/**
 * A code that is not in the table falls back to "USD" at a rate of 1, with an empty name if the
 * country is unknown too.
 */
export function currencyOfCountry(countryCode: string) {
  const defaultCurrency = COUNTRIES[countryCode] ?? 'USD'
  return {
    countryCode,
    countryName: countryOf(countryCode)?.name ?? '',
    defaultCurrency,
    rate: RATES[defaultCurrency] ?? 1,
  }
}
