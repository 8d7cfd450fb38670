import type { Page } from '@/core/api/calls'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import type { PageQuery } from '../api/calls'
import type { CargoEnquiry, OpenVessel } from '../records'
import type { MarketQuestion } from './MarketList'

type Load<Row> = (question: MarketQuestion, page: PageQuery) => Promise<Result<Page<Row>>>

/** One list of the server. Some of its rows wait for their turn. */
class Side<Row> {
  total = 0
  private waiting: Row[] = []
  private page = 0
  private hasMore = true

  constructor(
    private load: Load<Row>,
    private question: MarketQuestion,
    private timeOf: (row: Row) => number | undefined,
  ) {}

  /** Until as many wait as a page can take. Answers a reply that has failed. */
  async fill(pageSize: number): Promise<Result | undefined> {
    while (this.hasMore && this.waiting.length < pageSize) {
      const { data, ...answer } = await this.load(this.question, { pageNo: this.page + 1, pageSize })
      if (!isDone(answer)) return answer
      const { content = [], total = 0 } = data ?? {}
      this.page++
      this.total = total
      this.waiting.push(...content)
      this.hasMore = content.length === pageSize
    }
    return undefined
  }

  get isEmpty() {
    return this.waiting.length === 0
  }

  get time() {
    const [first] = this.waiting
    return (first && this.timeOf(first)) ?? 0
  }

  take = () => this.waiting.splice(0, 1)
}

/** Cargoes and vessels as one list, in the order that both have. */
export function mixed(getCargoes: Load<CargoEnquiry>, getVessels: Load<OpenVessel>) {
  let sides: readonly [Side<CargoEnquiry>, Side<OpenVessel>] | undefined

  const begin = (question: MarketQuestion) => {
    const isByUpdate = question.sorts[0]?.sortName === 'lastUpdated'
    const by = (sortName: string): MarketQuestion => ({
      ...question,
      sorts: question.sorts.map((sort) => (isByUpdate ? sort : { ...sort, sortName })),
    })
    return [
      new Side(getCargoes, by('laycan'), (cargo) => (isByUpdate ? cargo.updateDate : cargo.laycanFrom)),
      new Side(getVessels, by('openDate'), (vessel) => (isByUpdate ? vessel.updateDate : vessel.openDate)),
    ] as const
  }

  return async (
    question: MarketQuestion,
    { pageNo, pageSize }: PageQuery,
  ): Promise<Result<Page<CargoEnquiry | OpenVessel>>> => {
    // An older question that is still under way keeps to its own rows.
    const mine = pageNo > 1 && sides ? sides : begin(question)
    sides = mine
    const failure = (await Promise.all(mine.map((side) => side.fill(pageSize)))).find(Boolean)
    if (failure) return { ...failure, data: undefined }

    const direction = question.sorts[0]?.sortBy === 'DESC' ? -1 : 1
    const content: (CargoEnquiry | OpenVessel)[] = []
    while (content.length < pageSize) {
      const [next] = mine.filter(({ isEmpty }) => !isEmpty).sort((a, b) => direction * (a.time - b.time))
      if (!next) break
      content.push(...next.take())
    }
    return {
      errorCode: ErrorCode.SUCCESS,
      data: { content, total: mine.reduce((sum, { total }) => sum + total, 0) },
    }
  }
}
