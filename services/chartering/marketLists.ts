import type { Sort } from '@/kit/lists/SortOrder'

/** Of a list that mixes cargoes and vessels, each has its own day. */
const FIELDS: Record<string, string | undefined> = {
  laycan: 'laycanFrom',
  openDate: 'openDate',
  lastUpdated: 'updateDate',
}

const amountOf = (row: object, sortName: string) => {
  const fields: Record<string, unknown> = { ...row }
  const names = sortName.split('/').map((name) => FIELDS[name] ?? name)
  return Number(names.map((name) => fields[name]).find((value) => value !== undefined) ?? 0)
}

/** As the reader wants them: by the first of the sorts, and what is equal there by the next. */
export const sorted = <Row extends object>(rows: Row[], sorts: readonly Sort[] = []) =>
  [...rows].sort((a, b) => {
    for (const { sortName, sortBy } of sorts) {
      const difference = amountOf(a, sortName) - amountOf(b, sortName)
      if (difference) return sortBy === 'DESC' ? -difference : difference
    }
    return 0
  })
