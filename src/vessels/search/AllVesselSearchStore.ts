import { makeAutoObservable, observable, runInAction } from 'mobx'
import { type VesselToSell, vesselsApi } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { ListSearch } from '@/kit/lists/ListSearch'
import { graph } from '../graph'
import type { VesselRecord } from '../records'

const FIRST = { pageNo: 1, pageSize: 5 }

/** The graph also looks into numbers and former names. */
async function findByName(name: string) {
  const answer = await graph.queryVessel(name)
  if (!isDone(answer)) return undefined
  const wanted = name.toLowerCase()
  const found = answer.data ?? []
  return { rows: found.filter(({ name_of_ship = '' }) => name_of_ship.toLowerCase().includes(wanted)) }
}

/** All ships of the register by their name, and the first of the own ones. */
export class AllVesselSearchStore {
  readonly search = new ListSearch<VesselRecord>(findByName, undefined, {
    more: false,
    idOf: ({ vessel_id }) => vessel_id,
  })
  myFleetData: VesselToSell[] = []

  constructor() {
    makeAutoObservable(this, { myFleetData: observable.ref }, { autoBind: true })
  }

  async getMyFleet() {
    const { data, ...answer } = await vesselsApi.getMyFleet({ page: FIRST })
    if (!isDone(answer)) return
    runInAction(() => {
      this.myFleetData = data?.fleet ?? []
    })
  }
}
