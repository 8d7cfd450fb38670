import { type Context, Hono } from 'hono'
import { appDomainPrefix, SOURCE_URL, paths as shared } from '@/core/settings/ApiEndpoints'
import type { PageQuery, ProductQuery } from '@/shipsupply/api/CatalogueApi'
import type { ProductAnswer, StoreAnswer, SummaryAnswer } from '@/shipsupply/api/readCatalogue'
import { paths } from '@/shipsupply/endpoints'
import type { Banner, Brand, Category, FilterGroup, Shelf } from '@/shipsupply/records'
import { contactOf, deskOf } from '../../chat/accounts'
import { drawingOf } from '../../drawings'
import { saidOf } from '../../market/reviews'
import { badgeOf, sceneOf } from '../../pictures'
import { portAt, ports } from '../../records/ports'
import { settings } from '../../records/settings'
import { users } from '../../records/users'
import { done, nameIn, pageOf, route, status } from '../../reply'
import { brandIds, type Good, goodById, goods, inLanguage, type ShopStore, shelves, stores } from './goods'
import { currencyOf, priceIn, promotionIn } from './money'

const isChinese = (c: Context) => c.req.header('language') === 'zh'

export const catalogue = new Hono()

/** The price that is shown first: at the port, if it is sold there. */
const shownPrice = ({ prices }: Good, portId?: string) =>
  prices.find((row) => row.portId === portId && row.activeStatus === '1') ??
  prices.find(({ activeStatus }) => activeStatus === '1')

export function summaryOf(c: Context, good: Good, portId?: string): SummaryAnswer {
  const currency = currencyOf(c)
  const [promotion] = good.promotions
  const row = shownPrice(good, portId)
  const price = row && priceIn(currency, row, promotion)
  return {
    id: good.id,
    title: nameIn(c, good),
    defaultImage: good.image,
    currency,
    price: price?.price,
    priceMax: price?.maxPrice,
    priceType: price?.priceType ?? 'QUOTE',
    priceId: row?.id,
    uom: inLanguage(isChinese(c), good.unit),
    storeId: good.store.id,
    storeName: nameIn(c, good.store),
    // Nobody has asked for a port.
    isByPort: portId ? row?.portId === portId : undefined,
    promotion: promotion && { ...promotionIn(currency, promotion), discountPrice: price?.promotePrice },
    sold: good.sold,
    viewed: good.viewed,
    impa: row?.impa,
  }
}

const categoryOf = (
  c: Context,
  one: { id: string; key: string; name: string; nameZh: string; picture: string },
): Category => ({
  id: one.id,
  display: nameIn(c, one),
  scode: one.key,
  imageApp: drawingOf(one.picture),
})

/** Of a shelf, those that sell best first. */
function brandsOn(shelfId: string) {
  const soldOf = new Map<string, number>()
  for (const { shelf, brand, sold } of goods)
    if (shelf.id === shelfId && brand) soldOf.set(brand, (soldOf.get(brand) ?? 0) + sold)
  return [...soldOf].sort(([, one], [, other]) => other - one).map(([name]) => name)
}

const brandOf = (name: string): Brand => ({
  id: brandIds.get(name) ?? '',
  name,
  nameZh: inLanguage(true, name),
  imageApp: badgeOf(name),
})

catalogue.on(...route(paths.mallCategoryCategorySub), (c) =>
  done(
    c,
    shelves.map((shelf) => categoryOf(c, shelf)),
  ),
)

const inCategory = (c: Context, one: (typeof shelves)[number]['categories'][number]) => {
  const { imageApp: imageWeb, ...category } = categoryOf(c, one)
  return { ...category, imageWeb }
}
catalogue.on(...route(paths.mallCategoryCode), async (c) => {
  const { categoryCode } = await c.req.json<{ categoryCode: string }>()
  const shelf = shelves.find(({ key }) => key === categoryCode)
  if (shelf) return done(c, { id: shelf.id, categories: shelf.categories.map((one) => inCategory(c, one)) })
  const categories = shelves.map((one) => ({
    ...inCategory(c, one),
    categories: one.categories.map((category) => inCategory(c, category)),
  }))
  return categoryCode === 'SLICPB'
    ? done(c, { id: '1864', categories })
    : status(c, 404, 'There is no such category')
})

/** The operator recommends a choice of them. */
const RECOMMENDED = shelves.slice(0, -1)

catalogue.on(...route(paths.mallCategoryRecommend), (c) => {
  const categories: Shelf[] = RECOMMENDED.map((shelf) => ({
    ...categoryOf(c, shelf),
    categories: shelf.categories.map((category) => categoryOf(c, category)),
    brands: brandsOn(shelf.id).slice(0, 6).map(brandOf),
    banners: SAYINGS.filter(([, , key]) => key === shelf.key).map(bannerOf),
  }))
  return done(c, { categories })
})

/** One of each shelf that has any. The operator writes them down in both languages. */
settings.set(
  'SUPPLY_HOME_POPULAR_BRAND',
  JSON.stringify(
    shelves.flatMap(({ id: categoryId }) =>
      brandsOn(categoryId)
        .slice(0, 1)
        .map((name) => ({ ...brandOf(name), categoryId })),
    ),
  ),
)

type Wanted = Partial<ProductQuery>

const wordsOf = (text = '') => text.toLowerCase().split(/\s+/).filter(Boolean)

const itemsOf = ({ prices, brand }: Good) => [
  ...prices.flatMap(({ specs }) => specs.map(({ specItemId }) => specItemId)),
  ...(brand ? [brandIds.get(brand) ?? ''] : []),
]

function holds(good: Good, { name, categoryIds = [], storeId, supplierName }: Wanted) {
  const { shelf, category, store, brand = '', nameZh, code } = good
  if (categoryIds.length && !categoryIds.some((id) => id === shelf.id || id === category.id)) return false
  if (storeId && store.id !== storeId) return false
  const said = [good.name, nameZh, brand, code, category.name, category.nameZh, shelf.name, shelf.nameZh]
    .join(' ')
    .toLowerCase()
  const sellers = `${store.name} ${store.nameZh}`.toLowerCase()
  return (
    wordsOf(name).every((word) => said.includes(word)) &&
    wordsOf(supplierName).every((word) => sellers.includes(word))
  )
}

/** Of several choices within one filter any will do, of several filters all have to hold. */
function hasItems(good: Good, itemIds: readonly string[] = []) {
  const own = new Set(itemsOf(good))
  return groups(goods).every(({ items }) => {
    const chosen = items
      .map(({ id, ids = [] }) => [id, ...ids])
      .filter((ids) => ids.some((id) => itemIds.includes(id)))
    return chosen.length === 0 || chosen.flat().some((id) => own.has(id))
  })
}

export function specGroups(found: readonly Good[], say = (text: string) => text): FilterGroup[] {
  const specs = new Map<string, FilterGroup>()
  for (const { specId, specName, specItemId: id, itemName } of found.flatMap(({ prices }) =>
    prices.flatMap((row) => row.specs),
  )) {
    const group = specs.get(specId) ?? { id: specId, name: say(specName), items: [] }
    if (!group.items.some((item) => item.id === id)) group.items.push({ id, name: say(itemName) })
    specs.set(specId, group)
  }
  return [...specs.values()]
}

export function groups(found: readonly Good[], say = (text: string) => text): FilterGroup[] {
  const brands = [...new Set(found.flatMap(({ brand }) => brand ?? []))].sort()
  const brand = {
    id: 'brand',
    name: say('Brand'),
    type: 2,
    items: brands.map((name) => {
      const id = brandIds.get(name) ?? ''
      // The filter has ids of its own, each for what one maker is called elsewhere.
      return { id: `9${id.slice(1)}`, ids: [id], name: say(name) }
    }),
  }
  return [...(brands.length ? [brand] : []), ...specGroups(found, say)]
}

catalogue.on(...route(paths.mallCategoryspecCheckedV1), async (c) => {
  const wanted = await c.req.json<Wanted>()
  const say = (text: string) => (text === 'Brand' && isChinese(c) ? '品牌' : inLanguage(isChinese(c), text))
  return done(
    c,
    groups(
      goods.filter((good) => holds(good, wanted)),
      say,
    ).slice(0, 8),
  )
})

/** As lists show it. */
function priceAt(good: Good, portId?: string) {
  const row = shownPrice(good, portId)
  const { promotePrice, price } = row ? priceIn('USD', row, good.promotions[0]) : {}
  return promotePrice ?? price
}

/** Each ascending. */
const ORDERS: Record<string, (good: Good, portId?: string) => number | undefined> = {
  store: ({ recommended, sold }) => (recommended ? 1e6 : 0) + sold,
  date: ({ days }) => -days,
  price: priceAt,
}

function sorted(found: readonly Good[], { sort = [], portId }: Wanted) {
  // What is chosen last counts first.
  const orders = [...sort].reverse()
  const isThere = (good: Good) => good.prices.some((row) => row.portId === portId && row.activeStatus === '1')
  return [...found].sort((one, other) => {
    const there = Number(isThere(other)) - Number(isThere(one))
    if (there) return there
    for (const { sortBy, sortType } of orders) {
      const [value, otherValue] = [one, other].map((good) => ORDERS[sortBy]?.(good, portId))
      if (value === otherValue) continue
      // What has to be asked for comes last, whichever way.
      if (value === undefined || otherValue === undefined) return value === undefined ? 1 : -1
      return sortType === 'desc' ? otherValue - value : value - otherValue
    }
    return 0
  })
}

catalogue.on(...route(paths.mallProductCustomSearch), async (c) => {
  const wanted = await c.req.json<Wanted>()
  const found = goods.filter((good) => holds(good, wanted) && hasItems(good, wanted.itemIds))
  const { content, ...page } = pageOf(sorted(found, wanted), wanted.page)
  return done(c, {
    ...page,
    totalShow: found.length,
    content: content.map((good) => summaryOf(c, good, wanted.portId)),
  })
})

catalogue.on(...route(paths.mallStoreProductList), async (c) => {
  const { portId, searchType } = await c.req.json<{ portId: string; searchType: string }>()
  const there = goods.filter(({ prices }) =>
    prices.some((row) => row.portId === portId && row.activeStatus === '1'),
  )
  const found = searchType === 'DISCOUNT' ? there.filter(({ promotions }) => promotions.length) : there
  const best = sorted(found, { portId, sort: [{ sortBy: 'store', sortType: 'desc' }] })
  return done(
    c,
    best.slice(0, 20).map((good) => {
      // This list names all that sell it.
      const { storeId, ...row } = summaryOf(c, good, portId)
      return { ...row, storeIdList: [storeId] }
    }),
  )
})

/** Each leads to its shelf. */
const SAYINGS = [
  ['Provisions before the pilot leaves', '引航员离船前送达伙食', 'fresh'],
  ['Ropes with their certificates sewn in', '缆绳随附证书', 'ropes'],
  ['Safety gear for the next survey', '迎检安全设备', 'safety'],
] as const

const linkTo = (shelfKey: string) => {
  const params = { categoryId: shelves.find(({ key }) => key === shelfKey)?.id }
  const written = Buffer.from(JSON.stringify(params)).toString('base64')
  return `${appDomainPrefix}ShipSupplyFilterScreen?params=${written}`
}

const bannerOf = ([bannerName, bannerNameZh, shelf]: (typeof SAYINGS)[number]): Banner => ({
  bannerName,
  bannerNameZh,
  linkedUrl: linkTo(shelf),
  bannerUrl: sceneOf(bannerName, 710, 220),
  bannerUrlZh: sceneOf(bannerNameZh, 710, 220),
})

catalogue.on(...route(paths.getBannerList), (c) => done(c, SAYINGS.map(bannerOf)))

const KEYWORDS = [
  ['Mooring rope', '缆绳'],
  ['Eggs', '鸡蛋'],
  ['Boiler suit', '工作服'],
  ['Paint', '船漆'],
  ['Filter', '滤芯'],
  ['Rice', '大米'],
] as const
catalogue.on(...route(paths.mallRecommendCategoryKeywords), (c) =>
  done(
    c,
    KEYWORDS.map(([name, nameZh]) => nameIn(c, { name, nameZh })),
  ),
)

catalogue.on(...route(paths.elasticSearchProductSuggest), async (c) => {
  const { name = '' } = await c.req.json<{ name?: string }>()
  const found = goods.filter((good) => holds(good, { name }))
  return done(c, [...new Set(found.map((good) => nameIn(c, good)))].slice(0, 10))
})
catalogue.on(...route(paths.syncUserSearchProduct), (c) => done(c))

const attributesOf = (c: Context, { brand, pack, kg, unit }: Good) => {
  const say = (text: string) => inLanguage(isChinese(c), text)
  const label = (name: string, nameZh: string) => nameIn(c, { name, nameZh })
  return [
    brand && [label('Brand', '品牌'), say(brand)],
    [label('Unit', '单位'), say(unit)],
    pack && [label('Outer packing', '外包装'), `${pack[0]} ${say(unit)} / ${say(pack[1])}`],
    kg && [label('Weight', '重量'), `${kg} kg`],
  ].flatMap((row) => (row ? [{ itemLabel: row[0] ?? '', itemValue: row[1] ?? '' }] : []))
}

function productOf(c: Context, good: Good): ProductAnswer {
  const currency = currencyOf(c)
  const say = (text: string) => inLanguage(isChinese(c), text)
  const { store, shelf, category, promotions } = good
  return {
    id: good.id,
    title: nameIn(c, good),
    descLink: `${SOURCE_URL}/texts/products/${isChinese(c) ? 'zh' : 'en'}/${good.id}`,
    imageList: [{ url: good.image }],
    promotions: promotions.map((each) => promotionIn(currency, each)),
    isByHRB: store.isOwn ? 1 : 0,
    hrbCreditAcceptable: store.isOwn ? 1 : 0,
    categoryCode: shelf.business,
    categoryBreadcrumb: [shelf, category].map((one) => ({ id: one.id, display: nameIn(c, one) })),
    spuCode: good.code,
    priceId: shownPrice(good)?.id,
    companyId: store.company.id,
    priceList: good.prices.map((row) => ({
      ...priceIn(currency, row, promotions[0]),
      portName: nameIn(c, ports.find(({ portId }) => portId === row.portId) ?? { name: row.portName }),
      specs: row.specs.map((spec) => ({
        ...spec,
        specName: say(spec.specName),
        itemName: say(spec.itemName),
      })),
    })),
    sold: good.sold,
    viewed: good.viewed,
    commodityAttrs: attributesOf(c, good),
  }
}

catalogue.on(...route(paths.getShipSupplyProductDetail), async (c) => {
  const good = goodById.get((await c.req.json<{ productId: string }>()).productId)
  return done(c, good ? productOf(c, good) : null)
})

const likeness = (good: Good, other: Good) =>
  Number(other.category.id === good.category.id) * 2 + Number(other.shelf.id === good.shelf.id)

function recommended(c: Context) {
  const good = goodById.get(c.req.param('productId') ?? '')
  if (!good) return []
  const others = goods.filter((other) => other !== good && likeness(good, other))
  const best = others.sort(
    (one, other) => likeness(good, other) - likeness(good, one) || other.sold - one.sold,
  )
  return best.slice(0, 10).map((other) => summaryOf(c, other))
}
catalogue.on(...route(shared.getRecommendations), (c) => c.json(recommended(c)))
catalogue.on(...route(shared.generalRecommendations), (c) => done(c, recommended(c)))

catalogue.on(...route(paths.productRecommend), async (c) => {
  const { storeId, productId, portId } = await c.req.json<{
    storeId: string
    productId: string
    portId: string
  }>()
  const others = goods.filter(({ id, store }) => store.id === storeId && id !== productId)
  return done(
    c,
    sorted(others, { portId, sort: [{ sortBy: 'store', sortType: 'desc' }] })
      .slice(0, 10)
      .map((good) => summaryOf(c, good, portId)),
  )
})

catalogue.on(...route(paths.calculatePortsDistance), async (c) => {
  const { fromPortNames, toPortIds } = await c.req.json<{ fromPortNames: string[]; toPortIds: string[] }>()
  const from = ports.find(({ name, nameZh }) => [name, nameZh].includes(fromPortNames[0]))
  const milesTo = (id: string) => {
    const to = ports.find((port) => port.portId === id)
    if (!from || !to) return Number.MAX_SAFE_INTEGER
    const [lat, otherLat] = [(from.lat * Math.PI) / 180, (to.lat * Math.PI) / 180]
    const turn =
      Math.sin(lat) * Math.sin(otherLat) +
      Math.cos(lat) * Math.cos(otherLat) * Math.cos(((from.lon - to.lon) * Math.PI) / 180)
    return Math.round(Math.acos(Math.min(1, turn)) * 3440)
  }
  const nearestFirst = [...new Set(toPortIds)].sort((one, other) => milesTo(one) - milesTo(other))
  return done(
    c,
    nearestFirst.map((port2Id) => ({ port2Id })),
  )
})

// Stores

const storeWith = (id = '') => stores.find((store) => store.id === id)

/** Who answers for the store in a chat. */
function contactFor({ id, isOwn, company }: ShopStore) {
  if (isOwn) return deskOf('SUPPLY')?.imUserName
  return users.find(({ companyId }) => companyId === id)?.id ?? contactOf(company.name).imUserName
}

const storeRecord = (c: Context, store: ShopStore): StoreAnswer => ({
  storeName: nameIn(c, store),
  storeLogoUrl: store.company.logoUrl,
  rating: store.company.rating,
  countryCode: store.country,
  storeType: store.type,
  registerCity: nameIn(c, { name: store.town, nameZh: store.townZh }),
})

catalogue.get('/texts/stores/:language/:id', (c) => {
  const { language, id } = c.req.param()
  const store = storeWith(id)
  return store
    ? c.text(language === 'zh' ? store.aboutZh : store.about)
    : status(c, 404, 'There is no such text')
})

catalogue.on(...route(paths.getStoreInfo), (c) => {
  const store = storeWith(c.req.param('storeId'))
  return store
    ? done(c, { ...storeRecord(c, store), mallStoreId: store.id, chatUserId: contactFor(store) })
    : status(c, 404, 'There is no such store')
})
catalogue.on(...route(paths.getStoreDetail), (c) => {
  const store = storeWith(c.req.param('storeId'))
  if (!store) return status(c, 404, 'There is no such store')
  return done(c, {
    ...storeRecord(c, store),
    hrbCreditAcceptable: store.isOwn ? 1 : 0,
    storeDesc: `${SOURCE_URL}/texts/stores/${isChinese(c) ? 'zh' : 'en'}/${store.id}`,
  })
})
catalogue.on(...route(paths.getStorePorts), async (c) => {
  const { page } = await c.req.json<{ page: PageQuery }>()
  const delivered = (storeWith(c.req.param('storeId'))?.ports ?? []).map(portAt)
  const shown = delivered.map((port) => ({
    id: port.portId,
    portName: nameIn(c, port),
    countryCode: port.countryCode,
  }))
  return done(c, pageOf(shown, page))
})
catalogue.on(...route(paths.getStoreLicense), (c) =>
  done(
    c,
    storeWith(c.req.param('storeId'))?.licences?.map(([name, nameZh]) => ({
      licenseName: nameIn(c, { name, nameZh }),
      licenseImageUrl: badgeOf(name),
    })) ?? [],
  ),
)
catalogue.on(...route(paths.getStoreReviews), (c) =>
  done(c, saidOf(c, storeWith(c.req.param('storeId'))?.id, 'SS')),
)
