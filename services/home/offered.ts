/*
 * Turns short sample tuples into rows that companies sell, and keeps a register of them by line of
 * business. `offer` fills that register as a side effect, so a line can be read from `offers` only
 * after the module that enters it has been loaded. `sellingList` shows such rows as a list,
 * `offeredHit` as search hits.
 */
import { sceneOf } from '../pictures'
import { type Company, companies } from '../records/companies'
import { sampleId, turn } from '../records/lists'
import { type Filter, seller } from './filters'
import { type HomeList, ROW } from './lists'
import type { Hit } from './search'

export type Sample = [name: string, nameZh: string, price?: number, uom?: string, specification?: string]

const offered = (first: string, samples: Sample[], sellers: Company[]) =>
  samples.map(([name, nameZh, price, uom, specification], index) => {
    // Destructuring needs a company here, so `sellers` must not be empty when there are samples.
    const { name: companyName, rating } = turn(sellers, index)
    return {
      id: sampleId(first, index),
      name,
      nameZh,
      price,
      uom,
      specification,
      companyName,
      rating,
      priceType: price ? 'FIXED' : 'QUOTE',
      url: sceneOf(name.split(' ').slice(0, 2).join(' '), 300, 300),
    }
  })

export type Offered = ReturnType<typeof offered>[number]

/** What companies offer, by the code of its line of business. */
export const offers: Record<string, () => Offered[]> = {}

/** Enters what one company offers or, in turn, several do. */
export function offer(line: string, first: string, samples: Sample[], sellers: () => Company[]) {
  // The sellers are looked up at each read and not when the offer is entered.
  const read = () => offered(first, samples, sellers())
  // Entering a line a second time replaces its earlier reader.
  offers[line] = read
  return read
}

/** Companies that sell in a line of business. */
export const sellersIn = (line: string) =>
  companies.filter(
    ({ bizType, categories }) =>
      bizType.endsWith('supplier') && categories.some((category) => category.startsWith(line)),
  )

type SellingList = Omit<HomeList, 'itemType' | 'filter'> & {
  filter: Omit<Filter, 'fields'> & Partial<Filter>
}

/**
 * `filter` is spread after the default, so a list that names its own `fields` replaces the one for
 * the supplier.
 */
export const sellingList = ({ filter, ...list }: SellingList): HomeList => ({
  ...list,
  itemType: ROW.selling,
  filter: { fields: [seller], ...filter },
})

/** As the search shows it. */
export const offeredHit = ({ id, url, ...rest }: Offered): Hit => ({
  ...rest,
  dataId: id,
  imageUrl: url,
  currency: rest.price ? 'USD' : undefined,
})
