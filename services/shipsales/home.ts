/*
 * Brings the vessels on sale to the home page, as rows of a list with its filters and as hits of
 * the search. Both start from `onSale()` at each call, so they show the market as it stands then.
 * The rows are written in the language of the caller, while a hit carries its texts in both
 * languages.
 */
import type { Context } from 'hono'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { field } from '../home/filters'
import { homeLists, ROW } from '../home/lists'
import type { Hit } from '../home/search'
import { countryOf } from '../records/countries'
import { nameIn } from '../reply'
import { onSale, priceText } from './market/listing'
import { picturesOf, shipOf } from './market/records'
import { titleOf, typeOf } from './market/ships'

const shipsForSale = (c: Context) =>
  onSale().map((posting) => {
    const ship = shipOf(posting)
    const type = typeOf(ship)
    const [builtIn, flag] = [ship.builtCountry, ship.flag].map(countryOf)
    // A vessel priced in another currency keeps her row but loses both prices. The highest price
    // is left out unless it exceeds the lowest: 5000000 and 5000000 give only `minPrice`.
    return {
      id: posting.id,
      vesselImages: picturesOf(posting).slice(0, 1),
      vesselType: type && nameIn(c, type),
      dwt: ship.dwt,
      builtYear: String(ship.builtYear),
      builtCountry: builtIn && nameIn(c, builtIn),
      demolition: ship.demolition,
      // The list names all prices in dollars.
      ...((posting.details.exepectedCurrency ?? 'USD') === 'USD' && {
        minPrice: ship.minPrice,
        maxPrice: ship.maxPrice > ship.minPrice ? ship.maxPrice : undefined,
      }),
      countryName: flag && nameIn(c, flag),
    }
  })

export const listsAtHome = homeLists({
  id: 14,
  from: shared.getShips,
  name: ['Ships for Sale', '在售船舶'],
  itemType: ROW.ship,
  rows: shipsForSale,
  filter: {
    from: shared.getShipForSaleFilter,
    fields: [field('Ship type', '船型', 'vesselType'), field('Built in', '建造地', 'builtCountry')],
  },
})

/**
 * A list with one label, as both label fields of a hit take it.
 */
const label = (display: string) => [{ display, textColor: '#A8540A', backColor: '#FFF4E0' }]

export const hits = (): Hit[] =>
  onSale().map((posting) => {
    const ship = shipOf(posting)
    // Without pictures `imageUrl` is undefined. The label fields are missing altogether unless the
    // ship is for demolition.
    return {
      dataId: posting.id,
      name: titleOf(ship, false),
      nameZh: titleOf(ship, true),
      imageUrl: picturesOf(posting)[0]?.imagePath,
      priceDisplay: priceText(posting.details.exepectedCurrency, ship.minPrice),
      ...(ship.demolition && { snpLabel: label('For Demolition'), snpLabelZh: label('拆船') }),
    }
  })
