import type { ManningCrewRow, ManningPackage } from './records'

export type WrittenRow = Omit<ManningCrewRow, 'num' | 'salary'> & {
  /** Some servers write it as text. */
  num?: number | string
  salary?: ManningCrewRow['salary']
}
export type WrittenPackage = Omit<ManningPackage, 'rankSalaryList'> & { rankSalaryList?: WrittenRow[] }

/** Where a server does not say how many there are of a rank, there is nobody; pay that it leaves out is still to be named. */
export const readCrew = (rows: readonly WrittenRow[] = []): ManningCrewRow[] =>
  rows.map(({ num, ...row }) => ({ salary: '', ...row, num: Math.trunc(Number(num)) || 0 }))
