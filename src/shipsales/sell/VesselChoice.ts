import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { readAs } from '@/core/api/calls'
import { type FleetVesselRow, type VesselToSell, vesselsApi } from '@/core/api/vessels'
import { nameIn, nameOf } from '../market/filterNames'
import { vesselTypes } from '../market/filters'

/** A vessel of the user's fleet, or of the register. */
export interface KnownVessel {
  name: string
  /** Not all fleets have it. */
  imo?: string
  /** Code of its country. */
  flag?: string
  type?: string
  dwt?: number
  /** "Japan, 2012". */
  built?: string
}

type FleetRow = Pick<
  FleetVesselRow,
  'vesselName' | 'vesselType' | 'vesselFlagCode2d' | 'imo' | 'dwt' | 'buildYear'
> &
  Partial<Pick<VesselToSell, 'countryOfBuild' | 'year'>>

const MOST = 100

export const ownVessel = ({ vesselName: name = '', year, ...row }: FleetRow): KnownVessel => {
  const country = row.countryOfBuild && nameOf({ value: row.countryOfBuild })
  const built = [country, year ?? row.buildYear].filter(Boolean).join(', ')
  const type = nameIn(vesselTypes, row.vesselType) ?? row.vesselType
  return { name, type, built, imo: row.imo, flag: row.vesselFlagCode2d, dwt: row.dwt }
}

async function ownVessels() {
  const { data, ...answer } = await vesselsApi.getFleetNew({ pageNo: 1, pageSize: MOST })
  return { ...answer, data: (data?.content ?? []).map(ownVessel).filter(({ name }) => name) }
}

/** A vessel is sold by her number. */
const registered = (keyword: string) =>
  readAs(vesselsApi.vesselSearchGql(keyword.trim()), (found) =>
    found.flatMap(({ name, imo, ...vessel }): KnownVessel | [] => {
      const dwt = Number(vessel.deadweight) || undefined
      return name && imo ? { name, imo, dwt, type: vessel.shipType, flag: vessel.country_code } : []
    }),
  )

const isNamesake = (one: KnownVessel, other: KnownVessel) =>
  one.name.toLowerCase() === other.name.toLowerCase()

/** The user's own vessels and, by a name or a number, all others. */
export class VesselChoice {
  keyword = ''
  private readonly own = new Loaded(ownVessels)
  private readonly found = new Loaded(registered)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    void this.own.load()
  }

  get isSearch() {
    return this.keyword.trim() !== ''
  }

  get shown() {
    return this.isSearch ? this.found : this.own
  }

  async search(keyword: string) {
    this.keyword = keyword
    return this.isSearch ? this.found.load(keyword) : undefined
  }

  /** Where the fleet does not have her number, the register does. Of several with her name, the user chooses again. */
  async take(vessel: KnownVessel) {
    if (vessel.imo) return vessel
    const found = await this.search(vessel.name)
    const [namesake, ...others] = (found ?? []).filter((other) => isNamesake(other, vessel))
    return others.length > 0 ? undefined : namesake
  }
}
