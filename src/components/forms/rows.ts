import { isEmpty, isPlainRecord } from '@/common/emptiness'

export type Row = Record<string, unknown>

/** The first row that has a field in common with a record. */
export const findAlike = (rows: readonly object[], record: Row) =>
  (rows as Row[]).find((row) =>
    Object.entries(record).some(([key, value]) => !isEmpty(value) && String(row[key]) === String(value)),
  )

/** The first row that holds a value under a key; a record is looked up by any of its fields. */
export const findRow = (rows: readonly object[], key: string, value: unknown) =>
  isPlainRecord(value)
    ? findAlike(rows, value)
    : (rows as Row[]).find((row) => row[key] !== undefined && String(row[key]) === String(value))
