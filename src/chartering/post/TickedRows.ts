import { makeAutoObservable, observable } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import type { Matches } from '../records'
import { type MatchedRow, rowKey, rowsOf } from './invitation'

/** Who could carry a cargo, vessels first, and whom of them its charterer asks for an offer. */
export class TickedRows {
  rows: MatchedRow[] = []
  private readonly checked = observable.set<string>()
  /** There was somebody to tick, so that who is not ticked is not wanted. */
  private isChosen = false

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
    const ticked = isSame && this.isChosen ? this.chosen : this.startsChecked(this.rows)
    this.checked.replace(ticked.map(rowKey))
    this.isChosen = this.rows.length > 0
  }

  /** For a form that outlives the application: its rows are found anew. */
  get written() {
    return { checked: [...this.checked], isChosen: this.isChosen }
  }

  takeBack({ checked, isChosen }: TickedRows['written']) {
    this.checked.replace(checked)
    this.isChosen = isChosen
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
