import { makeAutoObservable, observable } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import type { Matches } from '../records'
import { type MatchedRow, rowKey, rowsOf } from './invitation'

/** Who could carry a cargo, vessels first, and whom of them its charterer asks for an offer. */
export class TickedRows {
  rows: MatchedRow[] = []
  private readonly checked = observable.set<string>()

  /** `startsChecked` may name more than `most`, which holds for the charterer alone. */
  constructor(
    private startsChecked: (rows: MatchedRow[]) => MatchedRow[],
    private most = Infinity,
  ) {
    makeAutoObservable<this, 'checked' | 'startsChecked' | 'most'>(
      this,
      { rows: observable.ref, checked: false, startsChecked: false, most: false },
      { autoBind: true },
    )
  }

  get checkedCount() {
    return this.checked.size
  }

  get isAllChecked() {
    return this.rows.every(this.isChecked)
  }

  get chosen() {
    return this.rows.filter(this.isChecked)
  }

  isChecked(row: MatchedRow) {
    return this.checked.has(rowKey(row))
  }

  /** `isSame`: who was ticked among the rows of before stays so. */
  take(matches?: Matches, isSame = false) {
    this.rows = rowsOf(matches)
    const ticked = isSame ? this.chosen : []
    this.checked.replace((ticked.length > 0 ? ticked : this.startsChecked(this.rows)).map(rowKey))
  }

  /** For a form that outlives the application: its rows are found anew. */
  get written() {
    return [...this.checked]
  }

  takeBack(written: string[]) {
    this.checked.replace(written)
  }

  onIsCheckedChanged(row: MatchedRow) {
    const key = rowKey(row)
    if (this.checked.delete(key)) return
    if (this.checkedCount < this.most) this.checked.add(key)
    else Toast.info(translate('CH_noMoreThan10Records'))
  }

  toggleAllChecked() {
    this.checked.replace(this.isAllChecked ? [] : this.rows.map(rowKey))
  }
}
