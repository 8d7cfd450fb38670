import type { Result } from '@/core/request/ErrorCode'

/** A page whose list has no rows says so: for it, there is no record then. */
export async function orNothing<Data, Row>(
  call: Promise<Result<Data>>,
  rowsOf: (data: Data) => Row[],
): Promise<Result<Row[]>> {
  const answer = await call
  const rows = answer.data && rowsOf(answer.data)
  return { ...answer, data: rows?.length ? rows : undefined }
}
