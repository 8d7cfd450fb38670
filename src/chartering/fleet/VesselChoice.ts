import { makeAutoObservable } from 'mobx'
import { type FleetVesselRow, type NamedVessel, SupplyApi } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { ListSearch } from '@/kit/lists/ListSearch'
import { fleetPages } from './fleetPages'
import { RecentVessels } from './RecentVessels'

/** One that is in nobody's fleet yet, as far as is known, has no entry there. */
export type ChosenVessel = FleetVesselRow & Pick<NamedVessel, 'gt' | 'currentVesselName'>

const vesselOf = ({ id = '', countryCode2d, ...vessel }: NamedVessel): ChosenVessel => ({
  ...vessel,
  id,
  availability: 0,
  vesselFlagCode2d: countryCode2d,
})

/** Under the names by which all forms take a vessel. */
export const namedVessel = ({
  id,
  vesselName = '',
  currentVesselName = vesselName,
  vesselFlagCode2d,
  ...vessel
}: ChosenVessel): NamedVessel => ({
  ...vessel,
  id: id || undefined,
  vesselName,
  currentVesselName,
  countryCode2d: vesselFlagCode2d,
})

async function find(keyword: string) {
  const answer = await SupplyApi.getVesselByName(keyword)
  return isDone(answer) ? { rows: (answer.data ?? []).map(vesselOf) } : undefined
}

const idOf = ({ vesselId }: FleetVesselRow) => vesselId

/** From which vessels one can be chosen: by name, those chosen before, and the own ones on the market. */
export class VesselChoice {
  readonly search = new ListSearch<ChosenVessel>(find, undefined, { more: false, idOf })
  readonly recent = new RecentVessels()
  readonly fleet = fleetPages(true)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  load() {
    void this.recent.load()
    void this.fleet.refresh()
  }
}
