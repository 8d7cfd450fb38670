import { makeAutoObservable } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'

/** Which ships the user is busy with: the market, the map of matches and a new cargo share the choice. */
class Sector {
  /** A `VesselType`, or nothing yet: then the market shows all. */
  selectedVesselType = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setSelectedVesselType(sector: string) {
    this.selectedVesselType = sector
  }
}

export const sector = new Sector()

forgetAtSignOut(() => sector.setSelectedVesselType(''))
