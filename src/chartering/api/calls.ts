import { send, unseen } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import type { Call } from '@/core/request/serverApi'
import { getUniqueID } from '@/core/settings/deviceId'
import type { Operation } from '@/core/settings/operations'

export interface PageQuery {
  pageNo: number
  pageSize: number
}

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

/** Looks for one row, from the newest on. Servers may answer fewer at once than they are asked for. */
export const findRow = <Row>(
  readRows: (page: PageQuery) => Promise<Result<{ rows?: Row[]; all?: number }>>,
  isWanted: (row: Row) => boolean,
) =>
  asOne(async (ask) => {
    let seen = 0
    for (let pageNo = 1; ; pageNo++) {
      const { rows = [], all } = (await ask(() => readRows({ pageNo, pageSize: 100 }))) ?? {}
      const row = rows.find(isWanted)
      seen += rows.length
      // A server that does not say how many there are may answer the same ones to every page.
      if (row || rows.length === 0 || !(seen < Number(all))) return row
    }
  })
