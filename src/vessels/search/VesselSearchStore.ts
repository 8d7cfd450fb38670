import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { MapDataApi } from '../MapDataApi'
import { type FILTER_VALUE_ALL, OTHER, sectorOnMap } from '../map/constants'
import { positionOf } from '../map/positionOf'
import type { VesselFeature, VesselFeatures, VesselRecord } from '../records'

const LIMIT = 1000

/** What is ticked in each group of the filter; "ALL" leaves nothing out. */
export interface VesselFilter {
  vesselType?: string[] | typeof FILTER_VALUE_ALL
  dwtRange?: string[] | typeof FILTER_VALUE_ALL
  ageRange?: string[] | typeof FILTER_VALUE_ALL
}

/** Only a ship whose position is known has a place on the map. */
export function featureOf(vessel?: VesselRecord): VesselFeature | undefined {
  const { vessel_id, ais = {} } = vessel ?? {}
  const { lon, lat, hdg } = ais
  if (!vessel || !vessel_id || lon === undefined || lat === undefined) return undefined
  const types = [vessel.vesselType?.main_category, vessel.ship_type].map(sectorOnMap)
  const vesselType = types.find((type) => type !== OTHER) ?? OTHER
  return {
    type: 'Feature',
    id: vessel_id,
    geometry: { type: 'Point', coordinates: [lon, lat] },
    properties: { ...vessel, vesselId: vessel_id, vesselName: vessel.name_of_ship, vesselType, hdg },
  }
}

/** The ships on the map: those that the filter leaves, and the ones that a search has found. */
export class VesselSearchStore {
  vesselFeatures?: VesselFeatures = undefined
  private readonly query = latest(MapDataApi.queryVesselsByConditionNew)
  private readonly details = latest(MapDataApi.queryVesselDetails)

  constructor() {
    makeAutoObservable<this, 'query' | 'details'>(
      this,
      { vesselFeatures: observable.ref, query: false, details: false },
      { autoBind: true },
    )
  }

  /** Answers false when it failed. The ships from before then stay. */
  async getVessels(filter: VesselFilter = {}) {
    const wanted = Object.entries(filter).filter(([, ticked]) => Array.isArray(ticked))
    const reply = await this.query({ limit: LIMIT, ...Object.fromEntries(wanted) })
    // Another filter has been chosen since.
    if (!reply) return true
    const { status, errorCode, data } = reply.data ?? {}
    if (status !== 'S' && errorCode !== ErrorCode.SUCCESS) return false
    const features = (data?.features ?? []).filter(positionOf)
    for (const { properties } of features) properties.vesselType = sectorOnMap(properties.vesselType)
    runInAction(() => {
      this.vesselFeatures = data && { ...data, features }
    })
    return true
  }

  /** Nothing is ticked. */
  clearVesselFeatures() {
    this.query.cancel()
    this.vesselFeatures = undefined
  }

  /** Answers where the ship is, unless something else was chosen since. On an empty map it is not drawn. */
  async onVesselSelect({ vessel_id }: VesselRecord) {
    const answer = vessel_id
      ? await this.details(vessel_id)
      : { errorCode: ErrorCode.SUCCESS, data: undefined }
    if (!answer) return undefined
    const found = featureOf(answer.data)
    if (!found) {
      const isKnown = isDone(answer)
      Toast.info(translate(isKnown ? 'TL_Not_Available' : 'lang_NETWORK_UNKNOWN_ERROR'))
      return undefined
    }
    runInAction(() => {
      const { vesselFeatures } = this
      if (vesselFeatures?.features.length)
        this.vesselFeatures = { ...vesselFeatures, features: [found, ...vesselFeatures.features] }
    })
    return found
  }

  /** What is still under way for the ship of a search is wanted no more. */
  forgetSelected() {
    this.details.cancel()
  }
}
