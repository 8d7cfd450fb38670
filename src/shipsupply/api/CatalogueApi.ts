import { type Nested, type Page, readAs, send, silent, unasked, unseen, withIds } from '@/core/api/calls'
import { readReview, type WrittenReview } from '@/core/api/reviews'
import type { Result } from '@/core/request/ErrorCode'
import { paths } from '../endpoints'
import type {
  Banner,
  FilterGroup,
  Licence,
  Product,
  ProductSummary,
  Promotion,
  Shelf,
  Store,
  StorePort,
} from '../records'

export interface PageQuery {
  pageNo: number
  pageSize: number
}

/** What a list of products shows, and in which order. */
export interface ProductQuery {
  portId: string
  /** Words that were searched for. */
  name?: string
  categoryIds?: string[]
  /** Of the other filters. */
  itemIds?: string[]
  /** Inside one store. */
  storeId?: string
  supplierName?: string
  sort: { sortBy: 'store' | 'date' | 'price'; sortType: 'asc' | 'desc' }[]
  page: PageQuery
}

/** What a list can be narrowed by. */
interface GroupsQuery extends Omit<ProductQuery, 'page'> {
  /** The options that are ticked. */
  checkedItems: { id: string; name?: string }[]
}

/** Of its store, a product may say nothing: then it is the one for which it was asked. */
interface ProductAnswer extends Omit<Product, 'title' | 'storeId'> {
  title?: string
  name?: string
  storeId?: string
}

/** A list that the server leaves out is an empty one. */
const whole = (
  { imageList = [], promotions = [], priceList = [], name = '', title = name, ...product }: ProductAnswer,
  askedStore = '',
): Product => ({
  ...{ storeId: askedStore, ...product, title },
  ...{ imageList, promotions },
  priceList: priceList.map(({ specs = [], ...row }) => ({ ...row, specs })),
})

/** Some lists name a product, its picture and its promotion in other words. */
interface ListedProduct extends Omit<ProductSummary, 'title' | 'storeId'> {
  storeId?: string
  /** All that sell it. */
  storeIdList?: string[]
  title?: string
  name?: string
  url?: string
  promote?: Promotion
}

const summaryOf = ({ name = '', url, promote, storeIdList, ...row }: ListedProduct): ProductSummary => ({
  ...row,
  storeId: row.storeId ?? storeIdList?.[0] ?? '',
  ...{ title: row.title ?? name, defaultImage: url ?? row.defaultImage, promotion: row.promotion ?? promote },
})

async function summaries(call: Promise<Result<ListedProduct[]>>) {
  const answer = await call
  return { ...answer, data: answer.data?.map(summaryOf) }
}

const inShop = <Query extends object>(query: Query) => ({ ...query, isProduct: 1, channel: 'APP' })

/** What the shop sells at a port. */
export const CatalogueApi = {
  /** The shelves, with their categories and the brands that are asked for most. */
  mallCategoryRecommend: () =>
    send<{ categories: Shelf[] }>(paths.mallCategoryRecommend, { categoryCode: 'SLICPB' }, silent),
  /** Those of all stores, also for the list of one. */
  mallCategoryspecCheckedV1: async ({ storeId: _, ...query }: GroupsQuery) => {
    const asked = inShop({ ...query, page: { pageNo: 1, pageSize: 20 } })
    const answer = await send<FilterGroup[]>(paths.mallCategoryspecCheckedV1, asked, unseen)
    return { ...answer, data: answer.data?.map(({ items = [], ...group }) => ({ ...group, items })) }
  },
  mallProductCustomSearch: async (query: ProductQuery) => {
    const answer = await send<Page<ListedProduct>>(paths.mallProductCustomSearch, inShop(query), unseen)
    const { data } = answer
    return { ...answer, data: data && { ...data, content: data.content?.map(summaryOf) } }
  },
  /** Of one store, or of all. */
  mallStoreProductList: (portId: string, searchType: 'HOT' | 'DISCOUNT', storeId?: string) =>
    summaries(
      send(paths.mallStoreProductList, { portId, searchType, storeId, pageNum: 1, pageSize: 20 }, unseen),
    ),
  getBannerList: () => send<Banner[]>(paths.getBannerList, {}, silent),
  mallRecommendCategoryKeywords: () => send<string[]>(paths.mallRecommendCategoryKeywords, silent),
  elasticSearchProductSuggest: (name: string) =>
    send<string[]>(paths.elasticSearchProductSuggest, { name, channel: 'APP' }, silent),
  /** What was opened after a search: the shop learns from it. */
  syncUserSearchProduct: (productId: string, keyword: string) =>
    send(paths.syncUserSearchProduct, { productId, keyword }, unasked),

  /** Without a product when it is not sold any more. */
  getProductDetail: async (productId: string, storeId?: string) => {
    const query = { productId, storeId }
    const answer = await send<ProductAnswer>(paths.getShipSupplyProductDetail, query, silent)
    return { ...answer, data: answer.data && whole(answer.data, storeId) }
  },
  getYouMayLikeProducts: async (productId: string) => {
    const { data, ...answer } = await send<ListedProduct[] | Partial<Nested<ListedProduct[]>>>(
      withIds(paths.getRecommendations, productId),
      { raw: true, ...silent },
    )
    // Some servers answer the bare list.
    const rows = Array.isArray(data) ? data : data?.data
    return { ...answer, data: rows?.map(summaryOf) }
  },
  /** Of the same store. */
  getOtherProducts: (query: { storeId: string; productId: string; portId: string }) =>
    summaries(send(paths.productRecommend, query, silent)),
  /** Nearest first. */
  calculatePortsDistance: (portName: string, toPortIds: string[]) =>
    send<{ port2Id: string }[]>(
      paths.calculatePortsDistance,
      { fromPortNames: [portName], toPortIds },
      silent,
    ),

  getStoreInfo: async (storeId: string) => {
    const answer = await send<Store>(withIds(paths.getStoreInfo, storeId), silent)
    // Stores may come without the id by which they were asked for.
    return { ...answer, data: answer.data && { ...answer.data, storeId: answer.data.storeId ?? storeId } }
  },
  getStorePorts: async (storeId: string) => {
    const query = { page: { pageNo: 1, pageSize: 100 } }
    const answer = await send<Page<StorePort>>(withIds(paths.getStorePorts, storeId), query, silent)
    return { ...answer, data: answer.data?.content }
  },
  getStoreLicense: (storeId: string) => send<Licence[]>(withIds(paths.getStoreLicense, storeId), silent),
  /** What its buyers say, newest first. */
  getStoreReviews: (storeId: string) =>
    readAs(send<WrittenReview[]>(withIds(paths.getStoreReviews, storeId), silent), (reviews) =>
      reviews.map(readReview),
    ),
}
