/*
 * Merges two separately paged server lists, cargoes and vessels, into one list that is paged and
 * sorted as a whole. Each side loads ahead into a queue; the mix takes the row whose time comes
 * first from the heads of both queues and keeps all merged rows, so that later pages continue from
 * there. The first page starts a new mix, and later pages read from the last one that succeeded.
 * The merge is right only if each server list already comes in the order asked for.
 */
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
    // With a page size of 20 and 8 rows waiting, one more page is loaded and 28 wait. A whole page
    // must wait because all the next rows may come from this side.
    while (this.hasMore && this.waiting.length < pageSize) {
      const { data, ...answer } = await this.load(this.question, { pageNo: this.page + 1, pageSize })
      if (!isDone(answer)) return answer
      const { content = [], total = 0 } = data ?? {}
      // Counted only after a success, so a failed page is asked for again next time.
      this.page++
      this.total = total
      this.waiting.push(...content)
      // A page that is not full is taken as the last one.
      this.hasMore = content.length === pageSize
    }
    return undefined
  }

  get isEmpty() {
    return this.waiting.length === 0
  }

  get time() {
    const [first] = this.waiting
    // A row without a time counts as 0: first when ascending, last when descending.
    return (first && this.timeOf(first)) ?? 0
  }

  /**
   * Answers an array of one row, or an empty one, which `flat()` in `page` joins up.
   */
  take = () => this.waiting.splice(0, 1)
}

type Row = CargoEnquiry | OpenVessel

/** Cargoes and vessels as one list, in the order that both have. */
class Mix {
  private rows: Row[] = []

  constructor(
    private sides: readonly [Side<CargoEnquiry>, Side<OpenVessel>],
    private direction: 1 | -1,
  ) {}

  private next() {
    // Sorting is stable, so at equal times the cargo goes before the vessel.
    const [first] = this.sides
      .filter(({ isEmpty }) => !isEmpty)
      .sort((a, b) => this.direction * (a.time - b.time))
    return first?.take() ?? []
  }

  /** The same page again has the same rows: the answer to it may have been dropped. */
  async page({ pageNo, pageSize }: PageQuery): Promise<Result<Page<Row>>> {
    const end = pageNo * pageSize
    while (this.rows.length < end) {
      // Nothing is taken from either queue until both sides are filled. If one fails, what the
      // other has loaded stays waiting for the next try.
      const failure = (await Promise.all(this.sides.map((side) => side.fill(pageSize)))).find(Boolean)
      if (failure) return { ...failure, data: undefined }
      const rows = Array.from({ length: pageSize }, () => this.next()).flat()
      this.rows.push(...rows)
      // Fewer rows than a page means that both sides have run out; without the break the loop
      // would go on for ever.
      if (rows.length < pageSize) break
    }
    const total = this.sides.reduce((sum, side) => sum + side.total, 0)
    return { errorCode: ErrorCode.SUCCESS, data: { content: this.rows.slice(end - pageSize, end), total } }
  }
}

export function mixed(getCargoes: Load<CargoEnquiry>, getVessels: Load<OpenVessel>) {
  // `newest` is the refresh begun last, `shown` the one that later pages read. A slow earlier
  // refresh that answers after a newer one has begun cannot take its place.
  let newest: Mix | undefined
  let shown: Mix | undefined

  const begin = (question: MarketQuestion) => {
    // Both sides know `lastUpdated` by the same name; for any other order each side gets the name
    // of its own date field.
    const isByUpdate = question.sorts[0]?.sortName === 'lastUpdated'
    const by = (sortName: string): MarketQuestion => ({
      ...question,
      sorts: question.sorts.map((sort) => (isByUpdate ? sort : { ...sort, sortName })),
    })
    return new Mix(
      [
        new Side(getCargoes, by('laycan'), (cargo) => (isByUpdate ? cargo.updateDate : cargo.laycanFrom)),
        new Side(getVessels, by('openDate'), (vessel) => (isByUpdate ? vessel.updateDate : vessel.openDate)),
      ],
      question.sorts[0]?.sortBy === 'DESC' ? -1 : 1,
    )
  }

  return async (question: MarketQuestion, page: PageQuery): Promise<Result<Page<Row>>> => {
    // The question is not looked at here, so a changed filter or order has to start from page 1.
    if (page.pageNo > 1 && shown) return shown.page(page)
    const mix = begin(question)
    newest = mix
    const answer = await mix.page(page)
    // After a refresh that has failed, the former rows go on.
    if (isDone(answer) && mix === newest) shown = mix
    return answer
  }
}
