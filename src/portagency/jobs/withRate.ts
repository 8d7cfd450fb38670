import { MarketDataApi } from '@/core/api/MarketDataApi'
import { estimatedRate, linesOf } from '../costs'
import type { UsualCosts } from '../records'

/**
 * Where a server does not say in which currency costs are, it is the Singapore dollar, at today's rate. Those of an account
 * were reckoned before: their lines tell at which one.
 */
export async function withRate<Costs extends Partial<UsualCosts>>(costs: Costs, isAccount = false) {
  const { selectedCurrency = 'SGD', exchangeRate } = costs
  const isOpen = !exchangeRate && selectedCurrency === 'SGD'
  const today = isOpen ? await MarketDataApi.currenciesSGP() : undefined
  // Without any, the agency types it.
  const rate = exchangeRate || today?.data || 0
  return {
    ...costs,
    selectedCurrency,
    exchangeRate: isAccount && !exchangeRate ? estimatedRate(linesOf(costs), rate) : rate,
  }
}
