import { makeAutoObservable, observable, runInAction } from 'mobx'
import { AppStorage } from '@/common/AppStorage'
import type { FleetVesselRow } from '@/core/api/vessels'
import { ownKey } from '@/core/user/ownKey'

const KEPT = 5

/** The vessels that this user has chosen last, each with the position that was last given for it. */
export class RecentVessels {
  list: FleetVesselRow[] = []

  constructor() {
    makeAutoObservable(this, { list: observable.ref }, { autoBind: true })
  }

  private get key() {
    return ownKey('RecentVessels')
  }

  async load() {
    const stored = await AppStorage.loadHistoryData<FleetVesselRow>(this.key)
    runInAction(() => {
      this.list = stored
    })
  }

  /** One that is known keeps its place. */
  async remember(vessel: FleetVesselRow) {
    // Written before the earlier ones are read, it would be the only one left.
    await this.load()
    const isThis = ({ vesselId }: FleetVesselRow) => vesselId === vessel.vesselId
    runInAction(() => {
      this.list = this.list.some(isThis)
        ? this.list.map((one) => (isThis(one) ? vessel : one))
        : [vessel, ...this.list].slice(0, KEPT)
    })
    void AppStorage.saveToStorage(this.list, this.key)
  }
}
