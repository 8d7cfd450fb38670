import dayjs from 'dayjs'
import { action, makeObservable, observable } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import type { LedraPage, PageQuery } from '../LedraApi'

const PAGE_SIZE = 10

/** Nothing of the credit line is older. */
export const FIRST_DAY = new Date(2018, 0, 1)

/** Rows of the credit line between two days, both of them whole. Another filter loads them anew. */
export class DatedRows<Row, Status> {
  startDate = FIRST_DAY
  readonly pages: Pages<Row>
  private lastDay?: Date = undefined

  constructor(
    public status: Status,
    request: (query: PageQuery, status: Status) => Promise<Result<LedraPage<Row>>>,
    idOf: (row: Row) => unknown,
  ) {
    this.pages = new Pages(
      async ({ page: pageNumber }) => {
        const answer = await request(
          {
            companyId: currentUser.userInformation.companyId,
            startDate: this.startDate.getTime(),
            endDate: this.endDate.getTime(),
            pageNumber,
            size: PAGE_SIZE,
          },
          this.status,
        )
        return isDone(answer) ? { rows: answer.data?.list ?? [], total: answer.data?.total } : undefined
      },
      { idOf },
    )
    makeObservable<this, 'lastDay'>(this, {
      startDate: observable.ref,
      status: observable.ref,
      lastDay: observable.ref,
      setStartDate: action.bound,
      setEndDate: action.bound,
      setStatus: action.bound,
    })
  }

  /** Until the user chooses another day it is today, and what is made meanwhile belongs to it. */
  get endDate() {
    return this.lastDay ?? dayjs(serverTime()).endOf('day').toDate()
  }

  setStartDate(date: Date) {
    this.startDate = dayjs(date).startOf('day').toDate()
    void this.pages.restart()
  }

  setEndDate(date: Date) {
    this.lastDay = dayjs(date).endOf('day').toDate()
    void this.pages.restart()
  }

  setStatus(status: Status) {
    this.status = status
    void this.pages.restart()
  }
}
