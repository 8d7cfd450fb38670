import { makeAutoObservable, observable } from 'mobx'
import { latest } from '@/common/latest'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { CargoApi } from '../api/CargoApi'
import type { Matches } from '../records'
import { hasMatched, invite, type MatchedRow, rowKey, rowsOf } from './invitation'
import type { PostCargoFormStore } from './PostCargoFormStore'

/** So many rows show until the rest unfolds. */
export const DEFAULT_SHOWING_ROWS = 3
const MOST = 10

/** Who could carry one cargo, and whom its charterer asks for an offer. Unlike on the map, its type of ship counts. */
export class SendEnquiryStore {
  /** Vessels come first. */
  private rows: MatchedRow[] = []
  isShowingAll = false
  private readonly checked = observable.set<string>()
  private readonly match = latest(CargoApi.matchVessel)

  constructor(readonly postCargoStore: PostCargoFormStore) {
    makeAutoObservable<this, 'rows' | 'checked' | 'match'>(
      this,
      { rows: observable.ref, checked: false, match: false, postCargoStore: false },
      { autoBind: true },
    )
  }

  private get shipType() {
    return this.postCargoStore.form.shipType || undefined
  }

  get total() {
    return this.rows.length
  }

  get checkedCount() {
    return this.checked.size
  }

  private get showing() {
    return this.isShowingAll ? this.rows : this.rows.slice(0, DEFAULT_SHOWING_ROWS)
  }

  get showingVesselList() {
    return this.showing.filter((row) => row.type === 'vessel')
  }

  get showingShipCompanyList() {
    return this.showing.filter((row) => row.type === 'company')
  }

  isChecked(row: MatchedRow) {
    return this.checked.has(rowKey(row))
  }

  getParams() {
    return this.postCargoStore.getQuery(this.shipType)
  }

  async matchVessels(query = this.getParams()) {
    const answer = await this.match(query)
    if (answer && hasMatched(answer)) this.take(answer.data)
    return answer
  }

  /** Some owners are ticked from the start, however many they are. */
  take(matches?: Matches) {
    this.rows = rowsOf(matches)
    this.checked.replace(
      this.rows.filter((row) => row.type === 'company' && row.tag === 'DEFAULT').map(rowKey),
    )
  }

  onIsCheckedChanged(row: MatchedRow) {
    const key = rowKey(row)
    if (this.checked.delete(key)) return
    if (this.checkedCount < MOST) this.checked.add(key)
    else Toast.info(translate('CH_noMoreThan10Records'))
  }

  toggleShowingMore() {
    this.isShowingAll = !this.isShowingAll
  }

  validate() {
    return this.postCargoStore.validate()
  }

  onSubmit = once(async () => {
    if (this.validate()) await invite(this.postCargoStore, this.rows.filter(this.isChecked), this.shipType)
  })

  clear() {
    this.take()
    this.isShowingAll = false
  }
}
