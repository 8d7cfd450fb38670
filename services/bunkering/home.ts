import { paths as shared } from '@/core/settings/ApiEndpoints'
import { field, seller } from '../home/filters'
import { companyList, homeLists } from '../home/lists'
import { sellersIn, sellingList } from '../home/offered'
import { sceneOf } from '../pictures'
import { turn } from '../records/lists'
import { portAt } from '../records/ports'
import { latestPrices, pricedPorts } from './priceModel'

const sellers = () => sellersIn('BU')

const GRADES = { VLSFO: '低硫燃油', MGO: '船用轻柴油', IFO380: '380 燃料油' }

/** Today's price of a grade at each port that sells it. */
const offersOf = (grade: keyof typeof GRADES) =>
  pricedPorts.flatMap((port, index) => {
    const price = latestPrices(port).find((row) => row.grade === grade)?.priceAtLastUpdate
    if (!price) return []
    const { name: companyName, rating } = turn(sellers(), index)
    return {
      id: `${port.id}${grade}`,
      port,
      grade,
      name: `${grade}, ${port.name}`,
      nameZh: `${GRADES[grade]}，${port.nameZh ?? port.name}`,
      price,
      priceType: 'FIXED',
      uom: 'MT',
      companyName,
      rating,
      url: sceneOf(port.name, 300, 300),
    }
  })

const offers = () => (['VLSFO', 'MGO', 'IFO380'] as const).flatMap(offersOf)

/** A tonne of the lighter fuel oil costs that much more. */
const LIGHTER = 22

/** Above the offers for bunkers. */
function prices() {
  const port = portAt('SGSIN')
  const priceOf = (wanted: string, more = 0) => {
    const price = latestPrices(port).find(({ grade }) => grade === wanted)?.priceAtLastUpdate
    return price && (price + more).toFixed(2)
  }
  const unit = 'USD / MT'
  return {
    countryCode: port.countryCode,
    departurePort: port.name,
    departureDate: new Date().toISOString(),
    IFOFirst: '380',
    priceFirst: priceOf('IFO380'),
    unitFirst: unit,
    IFOSecond: '180',
    priceSecond: priceOf('IFO380', LIGHTER),
    unitSecond: unit,
    MGO: '',
    priceMGO: priceOf('MGO'),
    unitSGMO: unit,
  }
}

export const listsAtHome = homeLists(
  sellingList({
    id: 4,
    from: shared.getBunkeringSelling,
    name: ['Offers', '报价'],
    rows: offers,
    header: prices,
    filter: { from: shared.getBunkeringSellingFilter, fields: [field('Grade', '油品', 'grade'), seller] },
  }),
  companyList({
    id: 5,
    from: shared.getBunkeringSupplier,
    name: ['Suppliers', '供应商'],
    companies: sellers,
    filter: shared.getBunkeringProviderFilter,
  }),
)

export const hits = () =>
  offersOf('VLSFO').map(({ port }) => ({
    dataId: port.id,
    name: port.name,
    nameZh: port.nameZh,
    createDate: new Date().toISOString(),
  }))
