import { getShipForSaleFilter } from '@/core/settings/ApiEndpoints'
import * as paths from '@/home/endpoints'
import { field } from '../home/filters'
import { homeLists, ROW } from '../home/lists'
import type { Hit } from '../home/search'
import { sceneOf } from '../pictures'
import { countryOf } from '../records/countries'
import { sampleId, turn } from '../records/lists'
import { vessels } from '../records/vessels'

const PRICES = [7.4, 18.9, 12.6, 31.5, 5.2, 24]

const shipsForSale = () =>
  vessels.slice(12, 30).map((vessel, index) => {
    const price = turn(PRICES, index) * 1e6
    return {
      id: sampleId('1872000000000000001', index),
      vesselImages: [{ imagePath: sceneOf(vessel.ship_type, 300, 300) }],
      vesselType: vessel.ship_type,
      dwt: vessel.deadweight,
      builtYear: vessel.year,
      builtCountry: vessel.country_of_build,
      minPrice: index % 4 === 1 ? undefined : price,
      maxPrice: index % 4 === 2 ? undefined : price * 1.1,
      demolition: Number(vessel.year) < 2008,
      countryName: countryOf(vessel.country_code)?.name,
    }
  })

export const listsAtHome = homeLists({
  ...{ id: 14, path: paths.getShips, name: ['Ships for Sale', '在售船舶'], itemType: ROW.ship },
  rows: shipsForSale,
  filter: {
    path: getShipForSaleFilter,
    fields: [field('Ship type', '船型', 'vesselType'), field('Built in', '建造地', 'builtCountry')],
  },
})

export const hits = (): Hit[] =>
  shipsForSale().map(({ id, vesselType, dwt, builtYear, vesselImages, maxPrice, minPrice, demolition }) => {
    const price = minPrice ?? maxPrice
    const name = `${vesselType}, ${dwt.toLocaleString('en')} DWT, ${builtYear}`
    const label = (display: string) => [{ display, textColor: '#A8540A', backColor: '#FFF4E0' }]
    return {
      dataId: id,
      ...{ name, nameZh: name, imageUrl: vesselImages[0]?.imagePath },
      priceDisplay: price ? `USD ${(price / 1e6).toFixed(1)} M` : undefined,
      ...(demolition && { snpLabel: label('For Demolition'), snpLabelZh: label('拆船') }),
    }
  })
