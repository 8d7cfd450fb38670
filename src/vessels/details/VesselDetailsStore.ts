import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { MapDataApi } from '../MapDataApi'
import { lastYear, loadCalls } from '../portcalls/callsFilter'
import type { AISReport, VesselRecord, Weather } from '../records'

/** What is known of a ship before its record has come. */
export interface ShownVessel {
  vesselId: string
  /** Its sector. */
  vesselType?: string
  vesselName?: string
}

const loadWeather = async (ais?: AISReport): Promise<Result<Weather>> =>
  ais?.lon === undefined ? { errorCode: ErrorCode.SUCCESS } : MapDataApi.getWeatherInfo(ais)

/** One ship and what is to be known of it. What comes for a ship that is no longer shown is dropped. */
export class VesselDetailsStore {
  shown?: ShownVessel = undefined

  readonly details = new Loaded(MapDataApi.queryVesselDetails, (vessel) => {
    void this.valuation.load(vessel)
    void this.weather.load(vessel.ais)
    void this.loadCalls()
  })
  readonly valuation = new Loaded(MapDataApi.getVesselValuation)
  readonly weather = new Loaded(loadWeather)

  readonly calls = new Loaded(loadCalls)
  callsFilter = lastYear()

  constructor() {
    makeAutoObservable(this, { shown: observable.ref, callsFilter: observable.ref }, { autoBind: true })
  }

  get vessel(): VesselRecord {
    return this.details.data ?? {}
  }

  async show(vessel: ShownVessel) {
    if (vessel.vesselId !== this.shown?.vesselId) {
      this.valuation.clear()
      this.weather.clear()
      this.calls.clear()
    }
    this.shown = vessel
    await this.details.load(vessel.vesselId)
  }

  hide() {
    this.shown = undefined
  }

  /** For a ship without an MMSI, no calls are known. */
  async loadCalls(filter = this.callsFilter) {
    this.callsFilter = filter
    const { mmsi } = this.vessel
    if (mmsi) await this.calls.load(mmsi, filter)
  }
}
