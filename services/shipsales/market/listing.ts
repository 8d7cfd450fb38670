/*
 * Turns postings into what buyers see in lists, and decides which postings belong in a list.
 * Listing, filters and search all work on the ship that shipOf puts together, not on the seller's
 * form alone. fits tests a ship against chosen filters, and holds tests a posting against typed
 * words. The small helpers for language, prices and sector also serve the vessel's page, so both
 * show the same figures.
 */
import type { Context } from 'hono'
import type { Listing } from '@/shipsales/records'
import { dealsOf, findDeal, since } from '../../market/deals'
import { textsIn } from '../../market/texts'
import { countryOf } from '../../records/countries'
import { languageOf } from '../../session'
import { favouriteOf } from './marks'
import { buildersOf, type Posted, type Posting, picturesOf, shipOf, stateOf } from './records'
import { ageOf, capacityOfShip, labelsOf, type Ship, titleOf, typeOf } from './ships'

/**
 * Pending and on sale share the 0, so this number alone cannot tell them apart.
 */
const SELL_STATUS = { pending: 0, onsale: 0, sold: 1, withdrawn: 2 }
export const sellStatusOf = (posting: Posting) => SELL_STATUS[stateOf(posting)]

/**
 * A language header decides alone when it is sent: with 'en' the session's language is not asked.
 */
export const isChinese = (c: Context) => (c.req.header('language') ?? languageOf(c)) === 'zh'

/**
 * Below a million the amount is written out, 950000 as "950,000.00". From a million on it is cut
 * to two decimals, 28800000 as "28.80M".
 */
export const figure = (amount: number) =>
  amount < 1e6
    ? amount.toLocaleString('en', { minimumFractionDigits: 2 })
    : `${(amount / 1e6).toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 })}M`

/** "USD 28.80M - 30.00M". */
export const priceText = (currency = 'USD', ...amounts: number[]) => {
  // Zero and missing amounts drop out. Doubles are removed after formatting, so 28800000 and
  // 28801000, both "28.80M", show as one price and not as a range.
  const figures = [...new Set(amounts.filter(Boolean).map(figure))]
  return figures.length > 0 ? `${currency} ${figures.join(' - ')}` : undefined
}

/**
 * The sector of a known type wins over the ship's own vesselType. With neither it is an empty
 * text.
 */
export const sectorOf = (ship: Ship) => typeOf(ship)?.vesselType ?? String(ship.vesselType ?? '')

/** What buyers see of a posting. `owner`: whose marks it bears. */
export function listingOf(c: Context, posting: Posting, owner: string): Listing {
  const ship = shipOf(posting)
  const { minPrice, maxPrice, linePrice, dwt } = ship
  const { exepectedCurrency: currency, negotiationFlag, views } = posting.details
  // This text appears only where priceText finds no amount, because a price takes its place.
  const negotiable = negotiationFlag ? textsIn(languageOf(c))('snp_enquriy_negotiation') : undefined
  // With a minPrice of 27 million and a linePrice of 30 million the discount is 10. Without a
  // linePrice both fields stay out.
  return {
    id: posting.id,
    seqNum: posting.no,
    title: titleOf(ship, isChinese(c)),
    imagePath: picturesOf(posting)[0]?.imagePath,
    platformPriceDisplay: priceText(currency, minPrice, maxPrice) ?? negotiable,
    ...(linePrice && {
      linePrice: priceText(currency, linePrice),
      discountProportion: Math.round((1 - minPrice / linePrice) * 100),
    }),
    sellStatus: sellStatusOf(posting),
    isFavourite: favouriteOf(owner, posting.id) !== undefined,
    view: views,
    vesselType: sectorOf(ship),
    dwt,
    vesselLabels: labelsOf(ship, isChinese(c)),
  }
}

const postings = () => dealsOf<Posted>('shipsales.posting')

/** What buyers can have, the newest first. */
export const onSale = () =>
  postings()
    .filter((posting) => stateOf(posting) === 'onsale')
    .sort((a, b) => since(b) - since(a))

/** For lists that a buyer keeps: also what has been sold or taken back. */
export const postingsNamed = (ids: readonly string[]) =>
  ids.flatMap((id) => {
    // Unknown ids and pending postings drop out; the rest keep the order of the ids.
    const posting = findDeal<Posted>(id)
    return posting && stateOf(posting) !== 'pending' ? posting : []
  })

/**
 * Within one list a single match is enough, except for vesselLabels, where the ship must bear each
 * one. Across the lists all must hold.
 */
export interface Wish {
  vesselTypes?: string[]
  dwts?: string[]
  ages?: string[]
  builtCountrys?: string[]
  vesselLabels?: string[]
}

/** An empty choice takes all. */
export const isIn = (choice: readonly string[] = [], value?: string) =>
  choice.length === 0 || (value !== undefined && choice.includes(value))

/**
 * A ship without a year has no age, so it fails as soon as ages are chosen. An empty builtCountry
 * still splits into one empty entry, so some() passes when no country is chosen.
 */
export const fits = (ship: Ship, { vesselTypes, dwts, ages, builtCountrys, vesselLabels = [] }: Wish) =>
  isIn(vesselTypes, sectorOf(ship)) &&
  isIn(dwts, capacityOfShip(ship)) &&
  isIn(ages, ship.builtYear ? ageOf(ship.builtYear) : undefined) &&
  buildersOf(ship).some((country) => isIn(builtCountrys, country)) &&
  vesselLabels.every((label) => ship.vesselLabels.includes(label))

/** In both languages at once: what she is, where she was built, her flag and her class. */
export function holds(posting: Posting, keywords = '') {
  const ship = shipOf(posting)
  const countries = [...buildersOf(ship), ship.flag].map(countryOf)
  // join writes undefined as nothing, so an unknown country or class adds no stray word to search.
  const text = [
    ...[posting.no, ship.name, ship.imo, titleOf(ship, false), titleOf(ship, true), sectorOf(ship)],
    ...countries.flatMap((country) => [country?.name, country?.nameZh]),
    ...[ship.class_notation, ...[false, true].flatMap((zh) => labelsOf(ship, zh).map((one) => one.display))],
  ]
    .join(' ')
    .toLowerCase()
  // Each word may be found anywhere, also inside a longer one. Empty keywords split into one empty
  // word, which every text includes, so they match all postings.
  return keywords
    .toLowerCase()
    .split(/\s+/)
    .every((word) => text.includes(word))
}
