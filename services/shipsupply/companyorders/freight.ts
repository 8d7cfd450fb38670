import type { FreightQuote, FreightRequest, SentPackage } from '@/shipsupply/companyorders/records'
import type { Deal } from '../../market/deals'
import { newId, sampleList } from '../../records/lists'

const quotes = sampleList<FreightQuote & { orderId: string }>(() => [])

/** Couriers charge for the room that a package takes, where it is light. */
const chargedWeight = ({ weight, length, width, height }: SentPackage) =>
  Math.max(weight, (length * width * height) / 5000)

const isSized = ({ weight, length, width, height }: SentPackage) =>
  [weight, length, width, height].every((size) => Number(size) > 0)

/** What the platform asks for bringing the packages of an order; nothing where their sizes are missing. */
export function quoteFreight(order: Deal, { map = [] }: FreightRequest): FreightQuote | undefined {
  if (!map.length || !map.every(isSized)) return undefined
  const cents = map.reduce((sum, each) => sum + 2800 + chargedWeight(each) * 340 + each.isDangerous * 6000, 0)
  const freight = Math.round(cents) / 100
  const quote = { freight, logisticsId: newId() }
  quotes.push({ ...quote, orderId: order.id })
  return quote
}

export const quoteFor = (order: Deal, logisticsId?: string) =>
  quotes.find((quote) => quote.logisticsId === logisticsId && quote.orderId === order.id)
