import { shownText } from '@/chat'
import { money } from '@/kit/prices/money'
import type { RevisedTotals } from '../jobs/postAccount'

/** A revised estimate comes as its totals, a final account in words. */
export function readTotals(msgDetail: string): RevisedTotals | undefined {
  try {
    const totals = JSON.parse(msgDetail) as RevisedTotals | null
    return typeof totals === 'object' && totals ? totals : undefined
  } catch {
    return undefined
  }
}

/** What an account comes to. */
export function accountText(msgDetail: string) {
  const totals = readTotals(msgDetail)
  if (!totals) return shownText(msgDetail) ?? ''
  const { localTotal, selectedCurrency, usdTotal } = totals
  const local = selectedCurrency === 'USD' ? [] : [money(localTotal, shownText(selectedCurrency))]
  // A long total goes to the next line with its currency.
  return [...local, money(usdTotal, 'USD')].map((total) => total.replace(' ', '\u00a0')).join('  |  ')
}
