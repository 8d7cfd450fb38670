import type { PriceRow, Promotion, SpecChoice } from '@/shipsupply/records'
import { drawingOf } from '../../drawings'
import { badgeOf } from '../../pictures'
import { addCompanies, type Company, companies } from '../../records/companies'
import { countryOf } from '../../records/countries'
import { sampleId } from '../../records/lists'
import { portAt } from '../../records/ports'
import storeData from './stores.json'
import supplies from './supplies.json'

// What the shop sells, as its file has it: with English and Chinese, and prices by port.

type Item = readonly [name: string, price: number]
type Spec = readonly [title: string, ...items: Item[]]

interface Sold {
  code: string
  name: string
  nameZh: string
  text: string
  textZh: string
  category: string
  store: string
  brand?: string
  picture: string
  tint?: string
  unit: keyof typeof supplies.units
  price: number
  max?: number
  quote?: boolean
  specs?: Spec[]
  soldOut?: string[][]
  ports?: string[]
  pack?: [number, string]
  kg?: number
  promotion?: { type: string; rate?: number; amount?: number; from?: number }
  recommended?: boolean
  sold: number
  viewed: number
  days: number
}

interface StoreData {
  key: string
  name: string
  nameZh: string
  type?: string
  country: string
  town: string
  townZh: string
  rating: number
  ports: string[]
  about: string
  aboutZh: string
  licences?: [name: string, nameZh: string][]
  hasCompany?: boolean
  company?: Pick<Company, 'categories' | 'address' | 'contactName' | 'introduction'>
}

const words: Record<string, string | undefined> = { ...supplies.words, ...supplies.brands, ...supplies.units }
const levels: Record<string, Record<string, number | undefined> | undefined> = supplies.portLevels

export const inLanguage = (isChinese: boolean, text: string) => (isChinese && words[text]) || text

/** A store that no sample company runs gets a company of its own. */
function companyFor({ name, country, town, rating, company }: StoreData, index: number): Company {
  const known = companies.find((each) => each.name === name)
  if (known) return known
  const { iso3 = '', name: countryName = '', phonecode = '' } = countryOf(country) ?? {}
  const added: Company = {
    categories: [],
    address: '',
    contactName: '',
    introduction: '',
    ...company,
    id: sampleId('2203850000000000701', index),
    name,
    bizType: 'supplier',
    status: 'A',
    rating,
    countryCode: country,
    countryCode3d: iso3,
    countryName,
    city: town,
    postcode: String(20_000 + index * 731),
    registerDate: `${2009 + index}-05-12`,
    logoUrl: badgeOf(name),
    email: `office@${name.split(' ')[0]?.toLowerCase()}.example`,
    phoneDialingCode: phonecode,
    phoneNumber: `650010${10 + index}`,
  }
  addCompanies(added)
  return added
}

export const stores = (storeData as StoreData[]).map((store, index) => {
  const company = companyFor(store, index)
  return { ...store, id: company.id, company, isOwn: company.bizType === 'hrb_supplier' }
})
export type ShopStore = (typeof stores)[number]

export const shelves = supplies.categories.map((shelf, index) => ({
  ...shelf,
  id: sampleId('1864000000000000001', index * 100),
  categories: shelf.categories.map((category, place) => ({
    ...category,
    id: sampleId('1864000000000000001', index * 100 + place + 1),
  })),
}))

const idsOf = (first: string, names: readonly string[]) =>
  new Map([...new Set(names)].map((name, index) => [name, sampleId(first, index)]))

const sold = supplies.products as unknown as Sold[]
const allSpecs = sold.flatMap(({ specs = [] }) => specs)
const titleIds = idsOf(
  '1862000000000000001',
  allSpecs.map(([title]) => title),
)
const itemIds = idsOf(
  '1863000000000000001',
  allSpecs.flatMap(([title, ...items]) => items.map(([name]) => `${title}: ${name}`)),
)
export const brandIds = idsOf(
  '1865000000000000001',
  sold.flatMap(({ brand }) => brand ?? []),
)

const choiceOf = (title: string, item: string): SpecChoice => ({
  specId: titleIds.get(title) ?? '',
  specName: title,
  specItemId: itemIds.get(`${title}: ${item}`) ?? '',
  itemName: item,
})

/** Every way to choose one item of each specification, the first one slowest. */
const combinationsOf = (specs: readonly Spec[]) =>
  specs.reduce<{ items: string[]; choices: SpecChoice[]; price: number }[]>(
    (sofar, [title, ...items]) =>
      sofar.flatMap((one) =>
        items.map(([name, price]) => ({
          items: [...one.items, name],
          choices: [...one.choices, choiceOf(title, name)],
          price: one.price + price,
        })),
      ),
    [{ items: [], choices: [], price: 0 }],
  )

function pricesOf(product: Sold, index: number, { ports }: StoreData, group: string): PriceRow[] {
  const { specs = [], soldOut = [], price, max, quote, unit } = product
  const combinations = combinationsOf(specs)
  const priceType = quote ? 'QUOTE' : max ? 'RANGE' : 'FIXED'
  return (product.ports ?? ports).flatMap((code, place) => {
    const { portId, name: portName, countryId, countryName } = portAt(code)
    const level = levels[code]?.[group] ?? 1
    const at = (amount: number) => Number((amount * level).toPrecision(3))
    return combinations.map(({ items, choices, price: own }, number): PriceRow => {
      const isOut = soldOut.some((out) => out.every((item) => items.includes(item)))
      return {
        id: sampleId('1861000000000000001', index * 1000 + place * combinations.length + number),
        activeStatus: isOut ? '0' : '1',
        portId,
        portName,
        countryId,
        countryName,
        uom: unit,
        uomZh: supplies.units[unit],
        specs: choices,
        costCurrency: 'USD',
        priceType,
        ...(!quote && { price: at(own || price), maxPrice: max && at(max) }),
        needQuotation: priceType === 'FIXED' ? 0 : 1,
        impa: String(Number(product.code) + number).padStart(6, '0'),
      }
    })
  })
}

const promotionOf = ({
  type,
  rate = 0,
  amount = 0,
  from = 0,
}: NonNullable<Sold['promotion']>): Promotion => ({
  promotionType: type,
  ...(type === '0' && { discount: { discountRate: rate } }),
  ...(type === '1' && { instantDiscount: { instantDiscountAmount: amount } }),
  ...(type === '2' && { minSpendDiscount: { discountAmount: amount, minSpend: from } }),
  ...(type === '3' && { minQuantityDiscount: { discountRate: rate, minQuantity: from } }),
})

const shelfOf = new Map(
  shelves.flatMap((shelf) =>
    shelf.categories.map((category) => [category.key, { shelf, category }] as const),
  ),
)
const storeOf = new Map(stores.map((store) => [store.key, store]))

function goodOf(product: Sold, index: number) {
  const place = shelfOf.get(product.category)
  const store = storeOf.get(product.store)
  if (!place || !store) throw new Error(`${product.name} has no shelf or no store`)
  return {
    ...product,
    ...place,
    store,
    id: sampleId('1860000000000000001', index),
    image: drawingOf(product.picture, product.tint),
    prices: pricesOf(product, index, store, place.shelf.priceGroup),
    promotions: product.promotion ? [promotionOf(product.promotion)] : [],
  }
}

export const goods = sold.map(goodOf)
export type Good = (typeof goods)[number]

export const goodById = new Map(goods.map((good) => [good.id, good]))
/** By the id of the item. */
export const specChoices = new Map(
  goods.flatMap(({ prices }) => prices.flatMap(({ specs }) => specs.map((spec) => [spec.specItemId, spec]))),
)
export const priceById = new Map(
  goods.flatMap((good) => good.prices.map((price) => [price.id, { good, price }] as const)),
)
