import { makeAutoObservable } from 'mobx'
import { latest } from '@/common/latest'
import { once } from '@/common/once'
import { CargoApi } from '../api/CargoApi'
import { hasMatched, invite, type MatchedRow } from './invitation'
import type { PostCargoFormStore } from './PostCargoFormStore'
import { TickedRows } from './TickedRows'

/** So many rows show until the rest unfolds. */
export const DEFAULT_SHOWING_ROWS = 3
const MOST = 10

/** Owners whom the server recommends, however many they are. */
const isRecommended = (row: MatchedRow) => row.type === 'company' && row.tag === 'DEFAULT'

/** Who could carry one cargo, and whom its charterer asks for an offer. Unlike on the map, its type of ship counts. */
export class SendEnquiryStore {
  readonly found = new TickedRows((rows) => rows.filter(isRecommended), MOST)
  isShowingAll = false
  private readonly match = latest(CargoApi.matchVessel)

  constructor(readonly postCargoStore: PostCargoFormStore) {
    makeAutoObservable<this, 'match'>(this, { match: false, postCargoStore: false }, { autoBind: true })
  }

  private get shipType() {
    return this.postCargoStore.form.shipType || undefined
  }

  private get showing() {
    const { rows } = this.found
    return this.isShowingAll ? rows : rows.slice(0, DEFAULT_SHOWING_ROWS)
  }

  get showingVesselList() {
    return this.showing.filter((row) => row.type === 'vessel')
  }

  get showingShipCompanyList() {
    return this.showing.filter((row) => row.type === 'company')
  }

  getParams() {
    return this.postCargoStore.getQuery(this.shipType)
  }

  async matchVessels(query = this.getParams()) {
    const answer = await this.match(query)
    if (answer && hasMatched(answer)) this.found.take(answer.data)
    return answer
  }

  toggleShowingMore() {
    this.isShowingAll = !this.isShowingAll
  }

  validate() {
    return this.postCargoStore.validate()
  }

  onSubmit = once(async () => {
    if (this.validate()) await invite(this.postCargoStore, this.found.chosen, this.shipType)
  })

  clear() {
    this.found.take()
    this.isShowingAll = false
  }
}
