import { PortAgencyApi } from '../PortAgencyApi'
import type { UsualCosts } from '../records'

/** Where a server does not say in which currency costs are, it is the Singapore dollar, at today's rate. */
export async function withRate<Costs extends Partial<UsualCosts>>(costs: Costs) {
  const { selectedCurrency = 'SGD', exchangeRate } = costs
  const isOpen = !exchangeRate && selectedCurrency === 'SGD'
  const today = isOpen ? await PortAgencyApi.currenciesSGP() : undefined
  // Without any, the agency types it.
  return { ...costs, selectedCurrency, exchangeRate: exchangeRate || today?.data || 0 }
}
