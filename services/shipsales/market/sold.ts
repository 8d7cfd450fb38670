/*
 * Puts the past sales of the ship data and the postings sold here into one list and serves it as
 * short lines, as rows and through a search. allSales builds the list anew on every call, so a
 * vessel shows up as soon as its posting has status Z. rowOf words a sale for both soldLines and
 * the search.
 */
import { Hono } from 'hono'
import { paths } from '@/shipsales/endpoints'
import type { PastSale } from '@/shipsales/records'
import type { PastSaleQuery } from '@/shipsales/SNPApi'
import { dealsOf, since } from '../../market/deals'
import { DAY } from '../../market/times'
import { sampleId } from '../../records/lists'
import { done, pageOf, route } from '../../reply'
import { isChinese, isIn, priceText } from './listing'
import { type Posted, shipOf } from './records'
import { ageOf, bandOf, buyers, pastSales, titleFor, typeOf } from './ships'

export interface Sale {
  id: string
  name: string
  /**
   * Undefined where the type is not known; the title then goes by the vessel's name.
   */
  type: ReturnType<typeof typeOf>
  dwt?: number
  builtYear: number
  builtCountry: string
  price: number
  /** What is not in dollars cannot be compared. */
  currency: string
  time: number
  /**
   * A key into buyers, not a name to show.
   */
  buyer?: string
}

/** Those of before, and what has been sold here since: the newest first. */
export function allSales(): Sale[] {
  // Ages are stored in days and turned into times now, so a past sale keeps its distance from
  // today. The id depends on the position in pastSales: putting a sale in front of others would
  // shift theirs.
  const before = pastSales.map(({ daysAgo, ...sale }, index) => ({
    ...sale,
    id: sampleId('1878000000000000001', index),
    currency: 'USD',
    time: Date.now() - daysAgo * DAY,
  }))
  const here = dealsOf<Posted>('shipsales.posting')
    .filter(({ status }) => status === 'Z')
    .map((posting) => {
      const ship = shipOf(posting)
      // A posting sold without a price, such as a sample, counts at its lowest asking price.
      const { soldPrice: price = ship.minPrice, exepectedCurrency: currency = 'USD' } = posting.details
      // The ship is spread first, because its type is a bare code that the looked-up type has to
      // replace.
      return { ...ship, type: typeOf(ship), id: posting.id, price, currency, time: since(posting) }
    })
  return [...here, ...before].sort((a, b) => b.time - a.time)
}

/**
 * Days up to 59, months up to 729 days, then years: 59 gives "59 days ago", 60 gives "2 months
 * ago" and 730 gives "2 years ago". Months and years thus start at 2, and "Today" stands for less
 * than 24 hours.
 */
const ago = (time: number, zh: boolean) => {
  const days = Math.floor((Date.now() - time) / DAY)
  const [count, unit, unitZh] =
    days < 60
      ? [days, 'day', '天']
      : days < 730
        ? [Math.floor(days / 30), 'month', '个月']
        : [Math.floor(days / 365), 'year', '年']
  if (count === 0) return zh ? '今天' : 'Today'
  return zh ? `${count} ${unitZh}前` : `${count} ${unit}${count > 1 ? 's' : ''} ago`
}

const rowOf = (sale: Sale, zh: boolean): PastSale => {
  // An undisclosed buyer and a code missing from buyers look the same to the reader: no name.
  const buyer = sale.buyer === 'UNDISCLOSED' ? undefined : buyers[sale.buyer ?? '']
  return {
    id: sale.id,
    title: titleFor(sale.type, sale, zh),
    priceDisplay: priceText(sale.currency, sale.price) ?? '',
    transactionDateDiff: ago(sale.time, zh),
    transactionDateTime: sale.time,
    vesselName: sale.name,
    buyer: zh ? buyer?.nameZh : buyer?.name,
  }
}

/** What the first page tells. */
export const soldLines = (zh: boolean) =>
  allSales()
    .slice(0, 5)
    .map((sale) => {
      const { title, priceDisplay } = rowOf(sale, zh)
      return zh ? `${title}，成交价 ${priceDisplay}` : `${title}: sold for ${priceDisplay}`
    })

/** Days, by the period that is asked for. */
const PERIODS: Record<string, number | undefined> = { 1: 92, 2: 183, 3: 366 }

/** What ships have been sold for. */
export const sold = new Hono()

sold.on(...route(paths.searchHistorySale), async (c) => {
  const { page, transactionTimeOption, vesselTypes, dwts, ages } = await c.req.json<PastSaleQuery>()
  // An option that PERIODS lacks makes this minus infinity, which lets sales of any age through.
  const from = Date.now() - (PERIODS[transactionTimeOption] ?? Number.POSITIVE_INFINITY) * DAY
  // A missing deadweight is passed on as undefined, since bandOf would take it for 0 and put the
  // vessel in the smallest band.
  const sales = allSales().filter(
    ({ time, type, dwt, builtYear }) =>
      time >= from &&
      isIn(vesselTypes, type?.vesselType) &&
      isIn(dwts, dwt ? bandOf(dwt) : undefined) &&
      isIn(ages, ageOf(builtYear)),
  )
  const { content, ...counts } = pageOf(sales, page)
  // The price range covers all sales found and not just the page shown. Other currencies are left
  // out, as their figures cannot be set against dollars.
  const prices = sales.flatMap(({ currency, price }) => (currency === 'USD' ? price : []))
  // Math.min of nothing is Infinity, so without a dollar price there is no figure at all.
  const priceAt = (choose: (...prices: number[]) => number) =>
    prices.length > 0 ? { priceDisplay: priceText('USD', choose(...prices)) } : undefined
  return done(c, {
    ...counts,
    content: content.map((sale) => rowOf(sale, isChinese(c))),
    minPriceShipSale: priceAt(Math.min),
    maxPriceShipSale: priceAt(Math.max),
  })
})
