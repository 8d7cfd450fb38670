/*
 * Supplies the sample goods of the home screen: recommended products, services, agency work,
 * courses and bunkers. Fixed tuples go through `offered`, which shares them out among the
 * companies of a line, while bunker rows and the price header take their figures from the price
 * model. The rows are built anew on each call.
 */
import { latestPrices, pricedPorts } from '../bunkering/priceModel'
import { sceneOf } from '../pictures'
import { type Company, companies } from '../records/companies'
import { sampleId } from '../records/lists'
import { portAt } from '../records/ports'
import { recommended } from '../records/products'
import { turn } from './cargoes'

/**
 * Price and unit go together. A sample without a price leaves both out, and `offered` then marks
 * it `QUOTE` instead of `FIXED`.
 */
type Sample = [name: string, nameZh: string, price?: number, uom?: string, specification?: string]

const SERVICES: Sample[] = [
  ['Hull cleaning afloat', '水下船体清洗', 6800, 'vessel'],
  ['Main engine overhaul', '主机大修'],
  ['Life raft inspection', '救生筏检验', 420, 'raft'],
  ['Compass adjustment', '罗经校正', 650, 'vessel'],
  ['Launch boat, 12 seats', '交通艇（12座）', 180, 'hour'],
  ['Waste reception', '船舶垃圾接收', 95, 'm³'],
  ['Radar repair on board', '雷达登轮维修'],
  ['Underwater inspection', '水下检验', 2900, 'vessel'],
  ['Fire extinguisher service', '灭火器检修', 18, 'piece'],
  ['Cargo hold cleaning', '货舱清洗', 3400, 'hold'],
  ['Crew transport by van', '船员用车', 140, 'trip'],
  ['Ballast water sampling', '压载水取样'],
]

const AGENCY: Sample[] = [
  ['Cargo operations', '货物作业', 2800, 'call'],
  ['Bunkering operations', '加油作业', 1200, 'call'],
  ['Husbandry', '船舶管理代理', 950, 'call'],
  ['Crew change', '船员换班', 600, 'call'],
  ['Cash to master', '船长借支'],
]

/**
 * The specification is a text in either case: some hold JSON with named properties, one holds
 * plain words. A reader has to cope with both.
 */
const COURSES: Sample[] = [
  ['Basic safety training', '基本安全培训', 380, 'person', '{"Duration":"5 days","Place":"Manila"}'],
  ['Tanker familiarisation', '油轮熟悉培训', 520, 'person', '{"Duration":"8 days","Place":"Singapore"}'],
  ['Bridge resource management', '驾驶台资源管理', 740, 'person', '{"Duration":"4 days"}'],
  ['Welding for engine ratings', '机工焊接培训', undefined, undefined, 'Evening classes'],
  ['Ship’s cook certificate', '船舶厨师证书', 290, 'person', '{"Duration":"10 days","Place":"Manila"}'],
]

/** Of one company or, in turn, of several. */
const offered = (first: string, samples: Sample[], sellers: Company[]) =>
  samples.map(([name, nameZh, price, uom, specification], index) => {
    // Sellers are dealt out by the position of the sample, so moving a sample in its list can
    // change its company as well as its id.
    const { name: companyName, rating } = turn(sellers, index)
    // The picture takes the first two words of the English name: 'Hull cleaning afloat' is drawn
    // as 'Hull cleaning'.
    return {
      id: sampleId(first, index),
      ...{ name, nameZh, price, uom, specification, companyName, rating },
      priceType: price ? 'FIXED' : 'QUOTE',
      url: sceneOf(name.split(' ').slice(0, 2).join(' '), 300, 300),
    }
  })

/** Companies that sell in a line of business. */
export const sellersIn = (line: string) =>
  companies.filter(
    ({ bizType, categories }) =>
      bizType.endsWith('supplier') && categories.some((category) => category.startsWith(line)),
  )

/** Every third is of the platform's own store. */
export const products = () =>
  recommended.map((product, index) => {
    const platform = companies.find(({ bizType }) => bizType === 'hrb_supplier')
    // Rows 0, 3, 6 and so on count as own. `isByHRB` is 1 for them, which is what `isOwn` in
    // filters.ts checks when only the platform's store is wanted; other rows have no store keys.
    const isOwn = index % 3 === 0
    return {
      ...product,
      url: sceneOf(product.name.split(',')[0] ?? '', 300, 300),
      rating: 4.4,
      isByHRB: isOwn ? 1 : 0,
      ...(isOwn && { storeId: platform?.id, storeName: platform?.name, storeRating: platform?.rating }),
    }
  })

export const services = () => offered('1873000000000000001', SERVICES, sellersIn('MS'))
export const agencyServices = () => offered('1874000000000000001', AGENCY, sellersIn('PA'))
export const courses = () =>
  offered(
    '1875000000000000001',
    COURSES,
    companies.filter(({ bizType }) => bizType === 'manning_agency'),
  )

/** Today's price of very low sulphur fuel at each port. */
export const bunkerOffers = () =>
  pricedPorts.map((port, index) => {
    const price = latestPrices(port).find(({ grade }) => grade === 'VLSFO')?.priceAtLastUpdate
    const { name: companyName, rating } = turn(sellersIn('BU'), index)
    // The row keeps the whole `port` because the filter by region, country and port reads it from
    // there. Its id is the port's own, as there is one offer for each port.
    return {
      id: port.id,
      ...{ port, name: `VLSFO, ${port.name}`, nameZh: `低硫燃油，${port.nameZh ?? port.name}` },
      ...{ price, priceType: 'FIXED', uom: 'MT', companyName, rating },
      url: sceneOf(port.name, 300, 300),
    }
  })

/** A tonne of the lighter fuel oil costs that much more. */
const LIGHTER = 22

/** Above the offers for bunkers. */
export function bunkerPrices() {
  const port = portAt('SGSIN')
  // Gives a text with two decimals, or undefined where the grade has no price. The 180 grade is
  // not looked up but derived from IFO380: a price of 500 becomes '522.00'.
  const priceOf = (wanted: string, more = 0) => {
    const price = latestPrices(port).find(({ grade }) => grade === wanted)?.priceAtLastUpdate
    return price && (price + more).toFixed(2)
  }
  const unit = 'USD / MT'
  return {
    countryCode: port.countryCode,
    departurePort: port.name,
    departureDate: new Date().toISOString(),
    ...{ IFOFirst: '380', priceFirst: priceOf('IFO380'), unitFirst: unit },
    ...{ IFOSecond: '180', priceSecond: priceOf('IFO380', LIGHTER), unitSecond: unit },
    ...{ MGO: '', priceMGO: priceOf('MGO'), unitSGMO: unit },
  }
}
