import { type Context, Hono } from 'hono'
import { SOURCE_URL, paths as shared } from '@/core/settings/ApiEndpoints'
import { ITEM_TYPE } from '@/core/settings/codes'
import type { ProductLanguage } from '@/mybusiness/CatalogueApi'
import { paths as mybusinessPaths } from '@/mybusiness/endpoints'
import type { MixedItem } from '@/mybusiness/items/items'
import type { CompanyProduct, RecommendedProduct } from '@/shipsupply/api/CompanyProductApi'
import { paths } from '@/shipsupply/endpoints'
import type { SpecChoice } from '@/shipsupply/records'
import { contactOf } from '../chat/accounts'
import { type Offered, offers } from '../home/offered'
import { DAY } from '../market/times'
import { type Company, companies } from '../records/companies'
import { onReset, sampleList } from '../records/lists'
import { users } from '../records/users'
import { done, nameIn, pageOf, route, status } from '../reply'
import { goodById, inLanguage, specChoices } from './catalogue/goods'

export type Named = { name: string; nameZh: string }

/** What a company sells outside of the shop, or what a link still names so: a course, a supply. */
export interface Sold extends Named {
  id: string
  categoryCode: string
  category: Named & { id?: string }
  url: string
  price?: number
  uom?: string
  text: Named
  facts: (readonly [label: Named, value: Named])[]
  /** What it is, or all in which it comes. */
  specs?: readonly SpecChoice[]
  company?: Company
  /** Of a range. */
  maxPrice?: number
  /** All of them, where there are several. */
  pictures?: { url: string; uid?: string }[]
  /** Both, unless its company has written it in one only. */
  languages?: ProductLanguage[]
  /** When its company added it, where that was here. */
  created?: number
  isHidden?: boolean
  isDeleted?: boolean
}

/** What companies have written of it since, by its id. */
export const written = new Map<string, Partial<Sold>>()
/** What they have added. */
export const added = sampleList<Sold>(() => [])
onReset(() => written.clear())

const named = (name: string, nameZh = name): Named => ({ name, nameZh })

const WORDS: Record<string, string | undefined> = {
  Duration: '时长',
  Place: '地点',
  Manila: '马尼拉',
  Singapore: '新加坡',
  '4 days': '4天',
  '5 days': '5天',
  '8 days': '8天',
  '10 days': '10天',
  'Evening classes': '晚间授课',
}

const word = (name: string) => named(name, WORDS[name])

/** Schools write it as a record, or in words. */
function factsOf(specification = ''): Sold['facts'] {
  if (!specification.startsWith('{')) return specification ? [[word('Duration'), word(specification)]] : []
  return Object.entries<string>(JSON.parse(specification)).map(([label, value]) => [word(label), word(value)])
}

const COURSE = named(
  [
    '## How it works',
    '- Morning lessons in the classroom, afternoons at the equipment',
    '- Twelve seats at most; the instructor has been to sea',
    '- The certificate is handed over on the last day',
    '',
    'Bring your seaman’s book and a medical certificate that is valid until the course ends.',
  ].join('\n'),
  [
    '## 课程安排',
    '- 上午课堂教学，下午实操训练',
    '- 每班最多12人，教员均有海上资历',
    '- 结业当天颁发证书',
    '',
    '报到时请携带海员证，以及有效期覆盖课程全程的健康证明。',
  ].join('\n'),
)

/** By line of business: its kind of product, and what all of them have in common. */
const KINDS: Record<string, { categoryCode: string; category: Named; text: Named } | undefined> = {
  CW: { categoryCode: 'CWTRC', category: named('Training courses', '培训课程'), text: COURSE },
  MS: { categoryCode: 'MSSRN', category: named('Marine services', '船舶服务'), text: named('') },
  PA: { categoryCode: 'PAPAS', category: named('Port agency', '船舶代理'), text: named('') },
}

function soldIn(line: string): Sold[] {
  const kind = KINDS[line]
  const soldAs = ({ specification, companyName, ...product }: Offered) => ({
    ...product,
    facts: factsOf(specification),
    company: companies.find(({ name }) => name === companyName),
  })
  return kind
    ? (offers[line]?.() ?? []).map((product) => ({ ...soldAs(product), ...kind, ...written.get(product.id) }))
    : []
}

/** Each item once. */
export const chosenSpecs = (chosen: readonly Pick<SpecChoice, 'specItemId'>[]) =>
  [...new Set(chosen.map(({ specItemId }) => specItemId))].flatMap((id) => specChoices.get(id) ?? [])

const specFacts = (specs: readonly SpecChoice[], isChinese: boolean) =>
  [...new Set(specs.map(({ specId }) => specId))].map((specId) => {
    const items = specs.filter((spec) => spec.specId === specId)
    return {
      specId,
      name: inLanguage(isChinese, items[0]?.specName ?? ''),
      itemName: items.map(({ itemName }) => inLanguage(isChinese, itemName)).join(', '),
    }
  })

export function companyProduct(id = ''): Sold | undefined {
  const good = goodById.get(id)
  if (!good) return [...added, ...Object.keys(KINDS).flatMap(soldIn)].find((product) => product.id === id)
  const { name, nameZh, image: url, unit: uom, store, category, shelf, prices } = good
  return {
    id,
    name,
    nameZh,
    url,
    uom,
    category,
    categoryCode: shelf.business,
    company: store.company,
    price: prices[0]?.price,
    text: named(good.text, good.textZh),
    facts: [],
    specs: chosenSpecs(prices.flatMap(({ specs }) => specs)),
    ...written.get(id),
  }
}

/** All that a company offers, in the shop and outside of it. */
const soldBy = (companyId: string) =>
  [
    ...added,
    ...[...goodById.values()]
      .filter(({ store }) => store.id === companyId)
      .map(({ id }) => companyProduct(id)),
    ...Object.keys(KINDS).flatMap(soldIn),
  ].flatMap((sold) => (sold?.company?.id === companyId && !sold.isDeleted ? sold : []))

export const recordOf = (c: Context, { id, url, price, company, ...sold }: Sold): CompanyProduct => ({
  id,
  name: nameIn(c, sold),
  images: sold.pictures ?? [{ url }],
  categoryCode: sold.categoryCode,
  priceType: price ? (sold.maxPrice ? 'RANGE' : 'FIXED') : 'QUOTE',
  price,
  uom: sold.uom,
  ...(sold.maxPrice && { priceMin: price, priceMax: sold.maxPrice }),
  descLink: `${SOURCE_URL}/texts/products/${c.req.header('language') === 'zh' ? 'zh' : 'en'}/${id}`,
  specs: [
    ...sold.facts.map(([label, value], index) => ({
      specId: String(index),
      name: nameIn(c, label),
      itemName: nameIn(c, value),
    })),
    ...specFacts(sold.specs ?? [], c.req.header('language') === 'zh'),
  ],
  companyId: company?.id ?? '',
  companyName: company?.name ?? '',
  logoUrl: company?.logoUrl,
  flag: company?.countryCode,
  companyLocation: company?.countryName,
  rating: company?.rating,
  verifiedTime: company?.registerDate,
})

export const companyProducts = new Hono()

companyProducts.get('/texts/products/:language/:id', (c) => {
  const { language, id } = c.req.param()
  const text = companyProduct(id)?.text
  return text ? c.text(language === 'zh' ? text.nameZh : text.name) : status(c, 404, 'There is no such text')
})

companyProducts.on(...route(paths.getDetail), (c) => {
  const sold = companyProduct(c.req.param('productId'))
  return sold && !sold.isHidden && !sold.isDeleted
    ? done(c, { data: recordOf(c, sold) })
    : status(c, 404, 'This is no longer offered')
})

companyProducts.on(...route(paths.getRecommendationsNew), (c) => {
  const sold = companyProduct(c.req.param('productId'))
  const others = soldIn(sold?.categoryCode.slice(0, 2) ?? '').filter(
    ({ id, isHidden, isDeleted }) => id !== sold?.id && !isHidden && !isDeleted,
  )
  return c.json(
    others.slice(0, 6).map(
      ({ id, price, url, ...other }): RecommendedProduct => ({
        id,
        url,
        price,
        name: nameIn(c, other),
        categoryName: nameIn(c, other.category),
      }),
    ),
  )
})

/** Of a course, its list tells more than of anything else. */
const inList = (c: Context, { categoryCode, facts }: Sold) => {
  if (/^(MS|PA)/.test(categoryCode)) return { category: ITEM_TYPE.service }
  if (!categoryCode.startsWith('CW')) return { category: ITEM_TYPE.product }
  const [, duration] = facts.find(([{ name }]) => name === 'Duration') ?? []
  const nextMonth = new Date()
  nextMonth.setUTCMonth(nextMonth.getUTCMonth() + 1, 1)
  return {
    category: ITEM_TYPE.course,
    duration: duration && nameIn(c, duration),
    minimumAttendee: 6,
    commencementDate: nextMonth.toISOString().slice(0, 10),
  }
}

/** Of the newest that nobody has added here. */
const FIRST_DAY = Date.UTC(2025, 10, 3)

interface CatalogueQuery {
  storeId: string
  pageSize: number
  startPage: number
  name?: string
}

companyProducts.on(...route(mybusinessPaths.supplierXProducts), async (c) => {
  const { storeId, pageSize, startPage: pageNo, name = '' } = await c.req.json<CatalogueQuery>()
  const wanted = name.trim().toLowerCase()
  const found = soldBy(storeId).filter((sold) => nameIn(c, sold).toLowerCase().includes(wanted))
  const { content } = pageOf(found, { pageNo, pageSize })
  return done(c, {
    content: content.map((sold) => ({
      ...recordOf(c, sold),
      createdDate: sold.created ?? FIRST_DAY - found.indexOf(sold) * 3 * DAY,
      visible: !sold.isHidden,
      acceptLanguage: sold.languages ?? ['en', 'zh'],
      ...inList(c, sold),
    })),
  })
})

/** The same for anybody: of one company, or of all that have what is searched for. */
companyProducts.on(...route(shared.getHomeList), (c) => {
  const { storeId, startPage, pageSize, isProduct, searchKeyword = '' } = c.req.query()
  const wanted = searchKeyword.trim().toLowerCase()
  const all = storeId ? soldBy(storeId) : companies.flatMap(({ id }) => soldBy(id))
  const rows = all.flatMap((sold): MixedItem[] => {
    const { id, url, price, uom, company, categoryCode, isHidden } = sold
    const kind = inList(c, sold)
    const isAsked = (kind.category === ITEM_TYPE.service) === (Number(isProduct) === 0)
    if (isHidden || !isAsked || !nameIn(c, sold).toLowerCase().includes(wanted)) return []
    const { name: companyName, id: companyId, countryName: location, rating } = company ?? {}
    const known = { id, url, price, uom, categoryCode, companyName, companyId, location, rating }
    return [{ ...known, ...kind, name: nameIn(c, sold), categoryName: nameIn(c, sold.category) }]
  })
  return done(c, pageOf(rows, { pageNo: Number(startPage), pageSize: Number(pageSize) }).content)
})

/** Whom to ask about what a company sells. */
companyProducts.on(...route(shared.getCustomerproduct), (c) => {
  const company = companies.find(({ id }) => id === c.req.query('companyId'))
  if (!company) return status(c, 404, 'There is no such company')
  const user = users.find(({ companyId }) => companyId === company.id)
  return done(c, { sellerId: user?.id ?? contactOf(company.name).imUserName })
})
