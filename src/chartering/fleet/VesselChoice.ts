import { makeAutoObservable } from 'mobx'
import { type FleetVesselRow, type FoundVessel, vesselsApi } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { ListSearch } from '@/kit/lists/ListSearch'
import { fleetPages } from './fleetPages'
import { RecentVessels } from './RecentVessels'

const textOf = (value: unknown) => (value ? String(value) : undefined)
const numberOf = (value: unknown) => Number(value) || undefined

/** A vessel of the register. In nobody's fleet yet, as far as is known, it has no entry there. */
const vesselOf = (found: FoundVessel): FleetVesselRow => ({
  id: '',
  availability: 0,
  vesselId: found.vesselId ?? '',
  vesselName: found.nameOfShip,
  vesselType: textOf(found.sector),
  shipType: found.shipType,
  vesselFlagCode2d: found.country_code,
  imo: found.imo,
  mmsi: found.mmsi,
  dwt: numberOf(found.deadweight),
  buildYear: numberOf(found.year),
})

async function find(keyword: string) {
  const answer = await vesselsApi.vesselSearchGql(keyword)
  return isDone(answer) ? { rows: (answer.data ?? []).map(vesselOf) } : undefined
}

const idOf = ({ vesselId }: FleetVesselRow) => vesselId

/** From which vessels one can be chosen: by name, those chosen before, and the own ones on the market. */
export class VesselChoice {
  readonly search = new ListSearch<FleetVesselRow>(find, undefined, { more: false, idOf })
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
