import {
  listIn,
  type Nested,
  type Page,
  readAs,
  send,
  silent,
  unasked,
  unseen,
  withIds,
} from '@/core/api/calls'
import { readReview, type WrittenReview } from '@/core/api/reviews'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import type { Operation } from '@/core/settings/operations'
import { paths } from '../endpoints'
import type { Banner, Category, FilterGroup, Licence, Shelf, Store, StorePort } from '../records'
import {
  type ProductAnswer,
  readProduct,
  readStore,
  readSummary,
  type StoreAnswer,
  type SummaryAnswer,
} from './readCatalogue'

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

/** `listedBy`: the store whose products they are. */
const summaries = (call: Promise<Result<SummaryAnswer[]>>, listedBy?: string) =>
  readAs(call, (rows) => rows.map((row) => readSummary(row, listedBy)))

const readPage = (
  call: Promise<Result<Partial<Page<SummaryAnswer> & { totalShow: number }>>>,
  listedBy?: string,
) =>
  readAs(call, ({ content, ...page }) => ({
    ...page,
    content: content?.map((row) => readSummary(row, listedBy)),
  }))

/** Of what there is no more, some servers answer a record without anything in it. */
async function withoutEmpty<Row extends { id: string }>(call: Promise<Result<Row>>): Promise<Result<Row>> {
  const answer = await call
  return answer.data?.id ? answer : { ...answer, data: undefined }
}

const inShop = <Query extends object>(query: Query) => ({ ...query, isProduct: 1, channel: 'APP' })

const SHOP = 'SLICPB'

/** What the shop sells at a port. */
export const CatalogueApi = {
  /** All shelves. */
  mallCategoryCategorySub: () => send<Category[]>(paths.mallCategoryCategorySub, silent),
  /** What stands on a shelf or, without one, in the whole shop. */
  mallCategoryCode: (categoryCode = SHOP) =>
    send<{ id: string; categories?: Category[] }>(paths.mallCategoryCode, { categoryCode }, silent),
  /** The shelves that the operator recommends, with their categories and the brands that are asked for most. */
  mallCategoryRecommend: () =>
    send<{ categories?: Shelf[] }>(paths.mallCategoryRecommend, { categoryCode: SHOP }, silent),
  /** Those of all stores, also for the list of one. */
  mallCategoryspecCheckedV1: async ({ storeId: _, ...query }: GroupsQuery) => {
    const asked = inShop({ ...query, page: { pageNo: 1, pageSize: 20 } })
    const answer = await send<FilterGroup[]>(paths.mallCategoryspecCheckedV1, asked, unseen)
    return { ...answer, data: answer.data?.map(({ items = [], ...group }) => ({ ...group, items })) }
  },
  mallProductCustomSearch: (query: ProductQuery) =>
    readPage(send(paths.mallProductCustomSearch, inShop(query), unseen), query.storeId),
  /** At whatever port. */
  findByName: (name: string, pageNo: number, pageSize = 10) =>
    readPage(send(paths.mallProductCustomSearch, inShop({ name, page: { pageNo, pageSize } }), unseen)),
  getStoreSupplySupplierSearch: (companyName: string, pageIndex: number, pageSize: number) =>
    send<unknown>(
      paths.getStoreSupplySupplierSearch,
      { bizType: 'supplier', isHarborly: 0, pagination: { pageSize, pageIndex }, companyName },
      silent,
    ),
  /** What the operator recommends. The one element of the answer is the page. */
  mallProductCustomRecommend: (pageNum: number, pageSize = 10) => {
    const recommends = [{ recommendLevel: 8, pageNum, pageSize }]
    const pages = send<Page<SummaryAnswer>[]>(shared.mallProductCustomRecommend, { recommends }, unseen)
    return readPage(readAs(pages, ([page]) => page ?? {}))
  },
  /** Of all stores. */
  mallStoreProductList: (portId: string, searchType: 'HOT' | 'DISCOUNT') =>
    summaries(send(paths.mallStoreProductList, { portId, searchType, pageNum: 1, pageSize: 20 }, unseen)),
  getBannerList: () => send<Banner[]>(paths.getBannerList, {}, silent),
  mallRecommendCategoryKeywords: () => send<string[]>(paths.mallRecommendCategoryKeywords, silent),
  elasticSearchProductSuggest: (name: string) =>
    send<string[]>(paths.elasticSearchProductSuggest, { name, channel: 'APP' }, silent),
  /** What was opened after a search: the shop learns from it. */
  syncUserSearchProduct: (productId: string, keyword: string) =>
    send(paths.syncUserSearchProduct, { productId, keyword }, unasked),

  /** Without a product when it is not sold any more. */
  getProductDetail: (productId: string, storeId?: string) =>
    readAs(
      withoutEmpty(
        send<ProductAnswer>(
          paths.getShipSupplyProductDetail,
          { productId, storeId: storeId || undefined },
          silent,
        ),
      ),
      readProduct,
    ),
  getYouMayLikeProducts: async (productId: string) => {
    const { data, ...answer } = await send<SummaryAnswer[] | Partial<Nested<SummaryAnswer[]>>>(
      withIds(shared.getRecommendations, productId),
      { raw: true, ...silent },
    )
    return { ...answer, data: data && listIn(data).map((row) => readSummary(row)) }
  },
  /** Of the same store. */
  getOtherProducts: (query: { storeId: string; productId: string; portId: string }) =>
    summaries(send(paths.productRecommend, query, silent), query.storeId),
  /** Nearest first. */
  calculatePortsDistance: (portName: string, toPortIds: string[]) =>
    send<{ port2Id: string }[]>(
      paths.calculatePortsDistance,
      { fromPortNames: [portName], toPortIds },
      silent,
    ),

  /** Whom to write to. */
  getStoreInfo: (storeId: string) =>
    readAs(send<StoreAnswer>(withIds(paths.getStoreInfo, storeId), silent), (store) =>
      readStore(store, storeId),
    ),
  /** The same, with where it tells of itself, and whether it takes credit. */
  getStore: async (storeId: string): Promise<Result<Store>> => {
    const ask = (operation: Operation<'GET'>) => send<StoreAnswer>(withIds(operation, storeId), silent)
    const [info, detail] = await Promise.all([ask(paths.getStoreInfo), ask(paths.getStoreDetail)])
    const isKnown = info.data || detail.data
    return {
      ...(isDone(info) ? info : detail),
      data: isKnown ? readStore({ ...detail.data, ...info.data }, storeId) : undefined,
    }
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
