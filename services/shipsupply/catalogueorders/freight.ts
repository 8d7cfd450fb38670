import { inCents, sum } from '@/kit/prices/money'
import type { FreightQuote, FreightRequest, SentPackage } from '@/shipsupply/catalogueorders/records'
import type { Deal } from '../../market/deals'
import { newId, sampleList } from '../../records/lists'

const quotes = sampleList<FreightQuote & { orderId: string }>(() => [])

/** Couriers charge for the room that a package takes, where it is light. */
const chargedWeight = ({ weight, volume }: SentPackage) => Math.max(weight, volume * 200)

const isSized = ({ weight, length, width, height }: SentPackage) =>
  [weight, length, width, height].every((size) => Number(size) > 0)

/** What the platform asks for bringing the packages of an order; nothing where their sizes are missing. */
export function quoteFreight(order: Deal, { map = [] }: FreightRequest): FreightQuote | undefined {
  if (!map.length || !map.every(isSized)) return undefined
  const freight = inCents(sum(map.map((each) => 28 + chargedWeight(each) * 3.4 + each.isDangerous * 60)))
  const quote = { freight, logisticsId: newId() }
  quotes.push({ ...quote, orderId: order.id })
  return quote
}

export const quoteFor = (order: Deal, logisticsId?: string) =>
  quotes.find((quote) => quote.logisticsId === logisticsId && quote.orderId === order.id)
