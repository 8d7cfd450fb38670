import { ShowMessage } from '@/core/feedback/alerts'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { type CartItem, cartApi } from './cart'
import { listsApi } from './lists'

type Query = Record<string, unknown>

/** Hands over the products that were found, each with the `category` that was searched. */
export async function getProductsList<Row extends object>(
  query: Query,
  callback: (rows: (Row & { category: unknown })[]) => void,
) {
  const { data } = await listsApi.productHomepageSearch<Row>(query)
  if (Array.isArray(data)) callback(data.map((row) => ({ ...row, category: query.productType })))
}

/** Products and services of all kinds. Empty where none came: `getHomeList` also tells why. */
export async function getHomeListObs<Row>(query: Query): Promise<Row[]> {
  const { data } = await listsApi.getHomeList<Row[]>(query)
  return data ?? []
}

/** Says so when it has gone well, and nothing otherwise. */
export async function addToCart(item: CartItem) {
  if (isDone(await cartApi.addToCart(item))) ShowMessage(translate('lang_Added_to_cart_successfully'))
}

/** What lists of the home screen load and do. */
export const homeListObs = { getProductsList, getHomeListObs, addToCart }
