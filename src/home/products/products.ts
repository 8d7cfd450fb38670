import { Pages } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { StorageManager } from '@/core/storage/StorageManager'
import { HomeApi, type RecommendedProduct } from '../HomeApi'

const KEPT = 'HomeProducts'

async function load({ page }: { page: number }) {
  const answer = await HomeApi.mallProductCustomRecommend(page)
  const { content: rows = [], total } = answer.data?.[0] ?? {}
  if (!isDone(answer) || !Array.isArray(rows)) return
  if (page === 1) void StorageManager.save(KEPT, rows)
  return { rows, total }
}

export const products = new Pages<RecommendedProduct>(load, { idOf: ({ id }) => id })

/** Shows those of the last visit until the newest are there. */
export async function openProducts() {
  const kept: unknown = await StorageManager.awaitLoad(KEPT)
  if (products.list.length === 0 && Array.isArray(kept)) products.replace(kept)
  await products.refresh()
}
