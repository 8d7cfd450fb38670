import { type Context, Hono } from 'hono'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import type { ProductLanguage, SupplierProduct, WrittenProduct } from '@/mybusiness/CatalogueApi'
import { paths } from '@/mybusiness/endpoints'
import type { SpecChoice } from '@/shipsupply/records'
import { forItsPeople } from '../company/people'
import { storedText } from '../files'
import { newId, onReset } from '../records/lists'
import { companyOf } from '../records/users'
import { done, nameIn, refused, route } from '../reply'
import { userOf } from '../session'
import { specGroups } from './catalogue'
import { type Good, goodById, goods, inLanguage, shelves } from './catalogue/goods'
import supplies from './catalogue/supplies.json'
import { added, chosenSpecs, companyProduct, type Named, type Sold, written } from './companyProducts'

const GONE = 'Your company no longer sells this'

/** What the shop has been told anew begins again as its file has it. */
const changed = new Map<Good, () => void>()
const shown = [...goods]
onReset(() => {
  for (const undo of changed.values()) undo()
  changed.clear()
  goods.splice(0, goods.length, ...shown)
})

function remember(good: Good) {
  if (changed.has(good)) return
  const { name, nameZh, text, textZh, image, prices } = good
  const before = prices.map((row) => ({ ...row }))
  changed.set(good, () => {
    Object.assign(good, { name, nameZh, text, textZh, image })
    for (const [index, row] of prices.entries()) Object.assign(row, { maxPrice: undefined, ...before[index] })
  })
}

/** The shop sells the same by port and size: all its prices move along with the one that the company names. */
function tellShop(good: Good, { name, nameZh, text, url, price, maxPrice, uom, specs = [] }: Sold) {
  remember(good)
  const old = good.prices[0]?.price
  Object.assign(good, { name, nameZh, text: text.name, textZh: text.nameZh, image: url })
  // Where it comes in several, each has rows of its own.
  const own = chosenSpecs(good.prices.flatMap((row) => row.specs))
  const isSeveral = ({ specId }: SpecChoice) => own.filter((spec) => spec.specId === specId).length > 1
  for (const row of good.prices) {
    const level = old && row.price ? row.price / old : 1
    const there = (amount?: number) => amount && Number((amount * level).toFixed(2))
    const priceType = price ? (maxPrice ? 'RANGE' : 'FIXED') : 'QUOTE'
    Object.assign(row, { priceType, price: there(price), maxPrice: there(maxPrice) })
    row.specs = [...row.specs.filter(isSeveral), ...specs.filter((spec) => !isSeveral(spec))]
    Object.assign(row, { uom, needQuotation: priceType === 'FIXED' ? 0 : 1 })
  }
}

function showInShop(id: string, isShown: boolean) {
  const good = goodById.get(id)
  if (!good) return
  const there = new Set(goods)
  if (isShown) there.add(good)
  else there.delete(good)
  goods.splice(0, goods.length, ...shown.filter((one) => there.has(one)))
}

/** Of the user's own company only. */
function ownProduct(c: Context, id?: string) {
  const company = companyOf(userOf(c))
  const sold = company && companyProduct(id)
  return sold && sold.company?.id === company.id && !sold.isDeleted ? sold : undefined
}

/** What is said of a product in one language has an id of its own. */
const contentId = (id: string, language: ProductLanguage) => `${id}${language === 'zh' ? 2 : 1}`

/** Where nothing was said in this language yet, there is only the id of the product. */
function editedProduct(c: Context, { id = '', languageType: language }: WrittenProduct) {
  const listed = ownProduct(c, id)
  if (listed) return listed.languages?.includes(language) === false ? listed : undefined
  const sold = ownProduct(c, id.slice(0, -1))
  return sold && contentId(sold.id, language) === id ? sold : undefined
}

function change(sold: Sold, changes: Partial<Sold>) {
  if (added.includes(sold)) Object.assign(sold, changes)
  else written.set(sold.id, { ...written.get(sold.id), ...changes })
}

/** What is said in one language only stands for both. */
function said(language: ProductLanguage, text: string, others: Named | undefined): Named {
  const { name, nameZh } = others ?? { name: text, nameZh: text }
  return language === 'zh' ? { name, nameZh: text } : { name: text, nameZh }
}

function contentOf(product: WrittenProduct, known?: Sold): Partial<Sold> {
  const { languageType: language, name, images, priceMin, priceMax, uom } = product
  const languages = known ? (known.languages ?? ['en', 'zh']) : []
  const isOnlyOne = languages.every((one) => one === language)
  const [price, most] = [Number(priceMin), Number(priceMax)]
  return {
    ...said(language, name, isOnlyOne ? undefined : known),
    text: said(language, storedText(product.descLink) ?? '', isOnlyOne ? undefined : known?.text),
    languages: [...new Set([...languages, language])],
    pictures: images,
    url: images[0]?.url ?? '',
    uom,
    specs: chosenSpecs(product.specs),
    price: price || undefined,
    maxPrice: most > price ? most : undefined,
  }
}

/** What a company sells, as its own people write it. */
export const ownProducts = new Hono()

ownProducts.on(...route(paths.getUomList), async (c) => {
  const { detailLocale } = await c.req.json<{ detailLocale: ProductLanguage }>()
  const units = Object.entries(supplies.units)
  return done(
    c,
    units.map(([uom, nameZh]) => ({ uom, description: detailLocale === 'zh' ? nameZh : uom })),
  )
})

ownProducts.on(...route(paths.supplierXGetProductContentCategoryspec), async (c) => {
  const { id, content } = await c.req.json<{ id: string; content: { detailLocale: ProductLanguage } }>()
  const alike = goods.filter(({ category }) => category.id === id)
  const groups = specGroups(alike, (text) => inLanguage(content.detailLocale === 'zh', text))
  return done(
    c,
    groups.map(({ id: specId, name, items = [] }) => ({
      id: `row ${specId}`,
      name,
      items: items.map((item) => ({ ...item, specId })),
    })),
  )
})

ownProducts.on(...route(paths.supplierXGetProductContentForLanguage), async (c) => {
  const { id, content } = await c.req.json<{ id: string; content: { detailLocale: ProductLanguage } }>()
  const sold = ownProduct(c, id)
  if (!sold) return refused(c, GONE)
  const { detailLocale: language } = content
  const { languages = ['en', 'zh'], price, maxPrice, company } = sold
  if (!languages.includes(language)) return done(c)
  const reply: SupplierProduct = {
    id: contentId(id, language),
    uom: sold.uom,
    name: language === 'zh' ? sold.nameZh : sold.name,
    specs: (sold.specs ?? []).map(({ specId, specItemId }) => ({ specId, specItemId })),
    images: sold.pictures ?? [{ url: sold.url }],
    priceType: price ? (maxPrice ? 'RANGE' : 'FIXED') : 'QUOTE',
    priceMin: price ? String(price) : undefined,
    priceMax: price ? String(maxPrice ?? price) : undefined,
    descLink: `${SOURCE_URL}/texts/products/${language}/${id}`,
    categoryId: sold.category.id ?? sold.categoryCode,
    companyId: company?.id,
  }
  return done(c, reply)
})

ownProducts.on(...route(paths.editProduct), async (c) => {
  const product = await c.req.json<WrittenProduct>()
  const sold = editedProduct(c, product)
  if (!sold) return refused(c, GONE)
  const content = contentOf(product, sold)
  const good = goodById.get(sold.id)
  if (good) tellShop(good, { ...sold, ...content })
  change(sold, content)
  return done(c)
})

ownProducts.on(
  ...route(paths.addProduct),
  forItsPeople(async (c, company) => {
    const { addArrays } = await c.req.json<{ addArrays: WrittenProduct[] }>()
    for (const product of addArrays) {
      const shelf = shelves.find(({ categories }) => categories.some(({ id }) => id === product.categoryId))
      const category = shelf?.categories.find(({ id }) => id === product.categoryId)
      if (!shelf || !category) return refused(c, 'Please choose a category')
      const empty = { id: newId(), name: '', nameZh: '', url: '', text: { name: '', nameZh: '' }, facts: [] }
      added.unshift({
        ...empty,
        category,
        categoryCode: shelf.business,
        company,
        created: Date.now(),
        ...contentOf(product),
      })
    }
    return done(c)
  }),
)

ownProducts.on(...route(paths.setProductVisible), async (c) => {
  const { productId, visible } = await c.req.json<{ productId: string; visible: 0 | 1 }>()
  const sold = ownProduct(c, productId)
  if (!sold) return refused(c, GONE)
  change(sold, { isHidden: !visible })
  showInShop(productId, Boolean(visible))
  return done(c)
})

ownProducts.on(...route(paths.supplierXProductDelete), async (c) => {
  const { productId } = await c.req.json<{ productId: string }>()
  const sold = ownProduct(c, productId)
  if (!sold) return refused(c, GONE)
  change(sold, { isDeleted: true })
  showInShop(productId, false)
  return done(c)
})

ownProducts.on(...route(paths.getCategoryFirstLevel), (c) =>
  done(
    c,
    shelves.map((shelf) => ({ id: shelf.id, name: nameIn(c, shelf) })),
  ),
)

ownProducts.on(...route(paths.getCategorySecondLevel), async (c) => {
  const { id } = await c.req.json<{ id: string }>()
  const { categories = [] } = shelves.find((shelf) => shelf.id === id) ?? {}
  return done(
    c,
    categories.map((category) => ({ id: category.id, name: nameIn(c, category) })),
  )
})
