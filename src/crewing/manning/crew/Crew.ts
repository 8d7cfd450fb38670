import { comparer, makeAutoObservable, observable } from 'mobx'
import { pairUpBy } from '@/common/pairUp'
import { deepCopy } from '@/common/records'
import type { ManningCrewRow, RankNationality } from '../records'
import { headCount, totalPay } from './amounts'
import { ofNationality } from './nationality'

/** Of one rank and nationality. */
export const MOST = 5

const isOfRank = (one: ManningCrewRow, other: ManningCrewRow) => one.rank === other.rank
/** Of one rank there may be people from several countries. */
const isAlike = (one: ManningCrewRow, other: ManningCrewRow) =>
  isOfRank(one, other) && one.countryId === other.countryId

/** A crew that is being put together, rank by rank. */
export class Crew {
  rows: ManningCrewRow[] = []
  /** As they were taken, to go back to. */
  private taken: readonly ManningCrewRow[] = []

  constructor() {
    makeAutoObservable<this, 'taken'>(this, { taken: observable.ref }, { autoBind: true })
  }

  /** The rows stay as they are where they came from. */
  take(rows: readonly ManningCrewRow[]) {
    this.taken = rows
    this.rows = deepCopy([...rows])
  }

  /** They have come again: a row that was changed here stays, and the others are as they came. */
  follow(rows: readonly ManningCrewRow[]) {
    const { taken, rows: typed } = this
    const before = pairUpBy(rows, taken, [isAlike, isOfRank])
    this.take(rows)
    this.rows = this.rows.map((row, index) => {
      const known = before[index]
      const own = known && typed[taken.indexOf(known)]
      return own && !comparer.structural(own, known) ? own : row
    })
  }

  /** So they were sent. What was changed since then stays. */
  noteSent(rows: readonly ManningCrewRow[]) {
    this.taken = rows
  }

  /** For a form that outlives the application. */
  get written() {
    const { rows, taken } = this
    return { rows, taken }
  }

  takeBack(written: Crew['written']) {
    Object.assign(this, written)
  }

  reset() {
    this.take(this.taken)
  }

  /** Tells a row apart, also from one that is alike. */
  keyOf(row: ManningCrewRow) {
    const place = this.rows.filter((other) => isAlike(other, row)).indexOf(row)
    return [row.rank, row.countryId, place].join()
  }

  get isChanged() {
    return !comparer.structural(this.rows, this.taken)
  }

  get size() {
    return headCount(this.rows)
  }

  get monthlyPay() {
    return totalPay(this.rows)
  }

  setNumber(row: ManningCrewRow, num: number) {
    row.num = num
  }

  setSalary(row: ManningCrewRow, salary: string) {
    row.salary = salary
  }

  /** Pay goes by nationality. */
  setNationality(row: ManningCrewRow, nationality: RankNationality) {
    Object.assign(row, ofNationality(nationality), { salary: nationality.salary })
  }

  remove(row: ManningCrewRow) {
    this.rows = this.rows.filter((other) => other !== row)
  }
}
