import type { ManningCrewRow, ManningPackage } from './records'

type Unfilled = 'num' | 'salary'
export type WrittenRow = Omit<ManningCrewRow, Unfilled> & Partial<Pick<ManningCrewRow, Unfilled>>
export type WrittenPackage = Omit<ManningPackage, 'rankSalaryList'> & { rankSalaryList?: WrittenRow[] }

/** Where a server does not say how many there are of a rank, there is nobody. */
export const readCrew = (rows: readonly WrittenRow[] = []): ManningCrewRow[] =>
  rows.map((row) => ({ num: 0, salary: '', ...row }))
