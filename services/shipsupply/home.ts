import { paths as shared } from '@/core/settings/ApiEndpoints'
import { companyList, homeLists } from '../home/lists'
import { sellersIn, sellingList } from '../home/offered'
import { done, pageOf, route } from '../reply'
import { summaryOf } from './catalogue'
import { type Good, goodById, goods } from './catalogue/goods'
import { shop, specifications, subCategories } from './shop'

/** In US dollars, as the home screen writes them. */
const productOf = (good: Good) => {
  const { store, prices, unit } = good
  const { priceType, price, maxPrice } = prices.find(({ activeStatus }) => activeStatus === '1') ?? {}
  return {
    id: good.id,
    name: good.name,
    nameZh: good.nameZh,
    url: good.image,
    rating: store.company.rating,
    priceType: priceType ?? 'QUOTE',
    price,
    maxPrice,
    uom: unit,
    companyName: store.name,
    isByHRB: store.isOwn ? 1 : 0,
    storeId: store.id,
    ...(store.isOwn && { storeName: store.name, storeRating: store.company.rating }),
  }
}

/** The best of the shop first. */
const products = () =>
  [...goods]
    .sort(
      (one, other) =>
        Number(other.recommended ?? false) - Number(one.recommended ?? false) || other.sold - one.sold,
    )
    .map(productOf)

export const listsAtHome = homeLists(
  sellingList({
    id: 0,
    from: shared.getShipSupplyProduct,
    name: ['Products', '产品'],
    rows: products,
    filter: { from: shared.getShipSupplySellingFilter, shop },
  }),
  companyList({
    id: 1,
    from: shared.getShipSupplySupplier,
    name: ['Suppliers', '供应商'],
    companies: () => sellersIn('SS'),
    filter: shared.getShipSupplyProviderFilter,
  }),
)

listsAtHome.on(...route(shared.getFilterSubCategories), (c) =>
  done(c, subCategories(c.req.query('categoryId'), c.req.header('language') === 'zh')),
)
listsAtHome.on(...route(shared.getFilterSpecifications), (c) =>
  done(c, specifications(c.req.query('subCategoryId'), c.req.header('language') === 'zh')),
)

listsAtHome.on(...route(shared.mallProductCustomRecommend), async (c) => {
  const { recommends } = await c.req.json<{ recommends: { pageNum: number; pageSize: number }[] }>()
  const shown = goods
    .filter((good) => good.recommended)
    .map((good) => ({ ...summaryOf(c, good), storeIdList: [good.store.id], companyName: good.store.name }))
  return done(
    c,
    recommends.map(({ pageNum, pageSize }) => pageOf(shown, { pageNo: pageNum, pageSize })),
  )
})

export const hits = () =>
  products().map(({ id, url, maxPrice, ...product }) => {
    const { recommended, promotions, sold, viewed } = goodById.get(id) ?? {}
    return {
      ...product,
      dataId: id,
      imageUrl: url,
      currency: 'USD',
      priceMax: maxPrice,
      promotion: promotions?.[0],
      soldTimes: sold,
      viewedTimes: viewed,
      ...(recommended && { sellingPoints: 'In stock', sellingPointsZh: '现货供应' }),
    }
  })
