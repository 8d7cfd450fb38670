import { makeAutoObservable, runInAction } from 'mobx'
import { AppStorage } from '@/common/AppStorage'
import { isDone } from '@/core/request/ErrorCode'
import { ownKey } from '@/core/user/ownKey'
import { ListSearch } from '@/kit/lists/ListSearch'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { MapDataApi } from '../MapDataApi'
import type { VesselRecord } from '../records'

async function find(keyword: string) {
  const answer = await MapDataApi.queryVessel(keyword)
  return isDone(answer) ? { rows: answer.data ?? [] } : undefined
}

/** Ships by name, IMO number or MMSI. Each place keeps its own history. */
export const vesselSearch = (historyKey: string) =>
  new ListSearch<VesselRecord>(find, new SearchHistory(historyKey), {
    more: false,
    idOf: ({ vessel_id }) => vessel_id,
  })

const RECENT = 'KeyRecentlyViewedVessels'
const KEPT = 10

/** The ships that this user has chosen last. */
export class RecentVessels {
  list: VesselRecord[] = []

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  private get key() {
    return ownKey(RECENT)
  }

  async load() {
    const stored = await AppStorage.loadHistoryData<VesselRecord>(this.key)
    runInAction(() => {
      this.list = stored
    })
  }

  async add(vessel: VesselRecord) {
    // Written before the earlier ones are read, it would be the only one left.
    await this.load()
    AppStorage.saveHistoryData(this.list, vessel, 'vessel_id', this.key, KEPT)
  }
}
