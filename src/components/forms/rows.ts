import { isEmpty, isPlainRecord } from '@/common/emptiness'

export type Row = Record<string, unknown>

/** The row that has most fields in common with a record, if any has one. */
export function findAlike(rows: readonly object[], record: Row) {
  const known = Object.entries(record).filter(([, value]) => !isEmpty(value))
  const likeness = (row: Row) => known.filter(([key, value]) => String(row[key]) === String(value)).length
  let best: Row | undefined
  for (const row of rows as Row[]) if (likeness(row) > (best ? likeness(best) : 0)) best = row
  return best
}

/** The first row that holds a value under a key; a record is looked up by any of its fields. */
export const findRow = (rows: readonly object[], key: string, value: unknown) =>
  isPlainRecord(value)
    ? findAlike(rows, value)
    : (rows as Row[]).find((row) => row[key] !== undefined && String(row[key]) === String(value))
