import { send, silent } from '@/core/api/calls'
import { paths } from '../endpoints'

export interface IndexPage<Row> {
  /** Newest first. */
  records: Row[]
  total: number
}

/** A day with a number, or a text with one, for each index that came out. */
export interface IndexRecord {
  date: number | string
  [index: string]: number | string | null | undefined
}

export interface IndexQuery {
  startDate: number | string
  endDate?: number | string
  pagination: { pageIndex: number; pageSize: number }
}

export const IndexApi = {
  getBDI: (query: IndexQuery) => send<IndexPage<IndexRecord>>(paths.getBDI, query, silent),
  getBTI: (query: IndexQuery) => send<IndexPage<IndexRecord>>(paths.getBTI, query, silent),
}
