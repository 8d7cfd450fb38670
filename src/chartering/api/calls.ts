import type { LoadedPage } from '@/components/lists/Pages'
import { send, unseen } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { ErrorCode, isDone, isRefused, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import type { Call } from '@/core/request/serverApi'
import { getUniqueID } from '@/core/settings/deviceId'
import type { Operation } from '@/core/settings/operations'

export interface PageQuery {
  pageNo: number
  pageSize: number
}

const PAGE = 10

/** A list that is renewed asks for as many rows as it holds: whoever has scrolled on does not lose the place. */
export const pageAt = (loaded: number, held = 0): PageQuery =>
  loaded === 0 && held > PAGE
    ? { pageNo: 1, pageSize: Math.ceil(held / PAGE) * PAGE }
    : { pageNo: Math.ceil(loaded / PAGE) + 1, pageSize: PAGE }

/** A page that is not full is the last one. */
export const pageOf = <Row>(rows: readonly Row[], loaded: number): LoadedPage<Row> => ({
  rows,
  total: rows.length % PAGE ? loaded + rows.length : undefined,
})

/** Guests have their cargoes and vessels by their phone: it goes along with users too. */
export const withDevice = <Query extends object>(query: Query) => ({ ...query, deviceId: getUniqueID() })

/** One record, which may have been posted by a guest. */
export const getOwn = <Data>(from: Operation<'GET'>, call: Call = unseen) =>
  afterClaim(() => send<Data>(from, { ...call, parameters: withDevice({}) }))

/** Answers what a call does. Where it fails, that is the answer for the whole record. */
export type Ask = <Data>(call: () => Promise<Result<Data>>) => Promise<Data | undefined>

class Unanswered extends Error {
  constructor(readonly answer: Result) {
    super(answer.errorMessage)
  }
}

/** One record out of several calls. */
export async function asOne<Data>(read: (ask: Ask) => Promise<Data>): Promise<Result<Data>> {
  const carryOn = carryingOn()
  const ask: Ask = async (call) => {
    const answer = await carryOn(call)
    if (!isDone(answer)) throw new Unanswered(answer)
    return answer.data
  }
  try {
    return { errorCode: ErrorCode.SUCCESS, data: await read(ask) }
  } catch (error) {
    if (error instanceof Unanswered) return { ...error.answer, data: undefined }
    throw error
  }
}

/** For what a page can do without: where it fails, nothing is known of it. */
export async function orNothing<Data>(call: Promise<Result<Data>>): Promise<Result<Data>> {
  const answer = await call
  return isDone(answer) ? answer : { errorCode: ErrorCode.SUCCESS }
}

/** For what the server need not tell any more. Where nobody has said so, the whole record fails, and is not taken for less. */
export async function unlessRefused<Data>(call: Promise<Result<Data>>): Promise<Result<Data>> {
  const answer = await call
  return isRefused(answer) ? { errorCode: ErrorCode.SUCCESS } : answer
}

/**
 * Looks for one row, from the newest on. Servers may answer fewer at once than they are asked for. `keyword`: by it the server
 * may find the row at once.
 */
export const findRow = <Row>(
  readRows: (page: PageQuery, keyword?: string) => Promise<Result<{ rows?: Row[]; all?: number }>>,
  isWanted: (row: Row) => boolean,
  keyword?: string,
) =>
  asOne(async (ask) => {
    const find = async (word?: string) => {
      let seen = 0
      for (let pageNo = 1; ; pageNo++) {
        const { rows = [], all } = (await ask(() => readRows({ pageNo, pageSize: 100 }, word))) ?? {}
        const row = rows.find(isWanted)
        seen += rows.length
        // A server that does not say how many there are may answer the same ones to every page.
        if (row || rows.length === 0 || !(seen < Number(all))) return row
      }
    }
    return (keyword && (await find(keyword))) || find()
  })
