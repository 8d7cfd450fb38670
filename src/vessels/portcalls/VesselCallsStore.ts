import { makeAutoObservable, observable } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { MapDataApi } from '../MapDataApi'
import type { PortCall, VesselRecord } from '../records'
import { type CallsFilter, lastYear, loadCalls } from './callsFilter'

/** As the screens of vessels hand a ship on: with its sector as a text. */
export interface CallingVessel extends Omit<VesselRecord, 'vesselType'> {
  vesselType?: string
}

/** Stands before the calls of a ship, and stays in sight while they are scrolled. */
export const FILTER = 'filter'

/** One ship, and where it has called. */
export class VesselCallsStore {
  private given?: CallingVessel = undefined
  filter = lastYear()

  /** Searches and maps do not know all particulars. */
  private readonly details = new Loaded(MapDataApi.queryVesselDetails)
  readonly calls = new Pages<PortCall | typeof FILTER>(({ page }) => this.load(page), {
    idOf: (row) => (row === FILTER ? row : `${row.portName} ${row.ata}`),
  })

  constructor() {
    makeAutoObservable<this, 'given'>(
      this,
      { given: observable.ref, filter: observable.ref },
      { autoBind: true },
    )
  }

  get vessel(): CallingVessel | undefined {
    const { given, details } = this
    if (!given) return undefined
    const { vesselType, ...known } = details.data ?? {}
    return { ...given, ...known, vesselType: vesselType?.main_category ?? given.vesselType }
  }

  show({ vesselType, ...vessel }: VesselRecord | CallingVessel) {
    const sector = typeof vesselType === 'string' ? vesselType : vesselType?.main_category
    this.given = { ...vessel, vesselType: sector }
    this.filter = lastYear()
    // Without an MMSI, the calls wait for the record.
    if (vessel.vessel_id && vessel.mmsi) void this.details.load(vessel.vessel_id)
    else this.details.clear()
    void this.calls.restart()
  }

  setFilter(filter: CallsFilter) {
    this.filter = filter
    void this.calls.restart()
  }

  /** A link may name the ship by its id alone. */
  private async findMmsi() {
    const { given, details } = this
    if (given?.mmsi || !given?.vessel_id) return given?.mmsi
    return (details.data ?? (await details.load(given.vessel_id)))?.mmsi
  }

  /** For a ship without an MMSI, no calls are known. */
  private async load(page: number) {
    const carryOn = carryingOn()
    const mmsi = await this.findMmsi()
    if (!mmsi) return this.details.isError ? undefined : { rows: [] }
    const answer = await carryOn(() => loadCalls(mmsi, this.filter, page))
    if (!isDone(answer)) return undefined
    const { content = [], total } = answer.data ?? {}
    return {
      rows: page === 1 && content.length > 0 ? [FILTER as typeof FILTER, ...content] : content,
      total: total && total + 1,
    }
  }
}
