import type { OfferTerms } from '@/chartering/records'

const PRICES: Record<string, ((amount: string) => string) | undefined> = {
  LUMPSUM: (amount) => `USD ${amount} lump sum`,
  PER_MT: (amount) => `USD ${amount} per tonne`,
  USD_DAY: (amount) => `USD ${amount} a day`,
  WS: (amount) => `WS ${amount}`,
}

/** Freight or daily hire in words. */
export function priceOf({ freight, freightType, dailyHire, dailyHireUnit }: Partial<OfferTerms>) {
  const [amount, unit = ''] = freight ? [freight, freightType] : [dailyHire, dailyHireUnit]
  return amount && (PRICES[unit]?.(amount) ?? amount)
}
