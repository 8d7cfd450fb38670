import { makeAutoObservable } from 'mobx'
import { placesApi, type VesselRecord } from '@/core/api/places'
import { isDone } from '@/core/request/ErrorCode'
import { environmentName } from '@/core/settings/deployment'
import { ListSearch } from '@/kit/lists/ListSearch'
import type { FleetVesselRow } from '../records'
import { fleetPages } from './fleetPages'
import { RecentVessels } from './RecentVessels'

const MOST = 100

const textOf = (value: unknown) => (value ? String(value) : undefined)
const numberOf = (value: unknown) => Number(value) || undefined

/** A vessel of the register. In nobody's fleet yet, as far as is known, it has no entry there. */
const vesselOf = (found: VesselRecord): FleetVesselRow => ({
  id: '',
  availability: 0,
  vesselId: textOf(found.vesselId) ?? '',
  vesselName: found.nameOfShip,
  vesselType: textOf(found.sector),
  shipType: found.shipType,
  vesselFlagCode2d: found.country_code,
  imo: textOf(found.imo),
  mmsi: textOf(found.mmsi),
  dwt: numberOf(found.deadweight),
  buildYear: numberOf(found.year),
})

async function find(keyword: string) {
  const answer = await placesApi.vesselSearchGql({ limit: MOST, keyword, env: environmentName })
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
