import { Pages } from '@/components/lists/Pages'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { SNPApi } from '../SNPApi'

const SIZE = 10

const pagesOf = <Row extends { id: string }>(
  read: (page: { pageSize: number; startPage: number; q: string }) => Promise<Result<Row[]>>,
) =>
  new Pages<Row>(
    async ({ page }) => {
      const answer = await read({ pageSize: SIZE, startPage: page, q: '' })
      return isDone(answer) ? { rows: answer.data ?? [] } : undefined
    },
    { idOf: ({ id }) => id },
  )

/** The vessels that the user sells, and those that he looks for. */
export class SNPStore {
  readonly sales = pagesOf(SNPApi.getSellList)
  readonly purchases = pagesOf(SNPApi.getPurchaseList)

  reload = () => Promise.all([this.sales.refresh(), this.purchases.refresh()])
}
