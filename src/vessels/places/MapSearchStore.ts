import { makeAutoObservable, observable } from 'mobx'
import { arrToGeoJSON } from '@/common/records'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { MapDataApi } from '../MapDataApi'
import type { MapPlace } from '../records'

/** What is looked for. */
export type PlaceKind = 'vessel' | 'port' | 'both'

export const isVessel = ({ properties }: MapPlace) => Boolean(properties.vessel_id || properties.mmsi)

const nameOf = ({ properties }: MapPlace) => properties.name ?? ''

/** On equal names, the order stays. */
const byName = (places: readonly MapPlace[] = []) =>
  [...places].sort((a, b) => (nameOf(a) < nameOf(b) ? -1 : Number(nameOf(a) > nameOf(b))))

const searches: Record<PlaceKind, (text: string) => Promise<Result<MapPlace[]>>> = {
  async vessel(text) {
    const { data, ...outcome } = await MapDataApi.vesselFind(text)
    return { ...outcome, data: byName(data) }
  },
  async port(text) {
    const { data, ...outcome } = await MapDataApi.portFind(text)
    return { ...outcome, data: byName(arrToGeoJSON(data?.data ?? []).features as MapPlace[]) }
  },
  async both(text) {
    const answers = await Promise.all([MapDataApi.portSearchGql(text), MapDataApi.vesselSearchGql(text)])
    const found = answers.filter(isDone).flatMap(({ data }) => data ?? [])
    // One that is down takes nothing away from the other. But where nothing has been found, it may be there.
    const failed = answers.find((answer) => !isDone(answer))
    if (failed && found.length === 0) return failed
    return { errorCode: ErrorCode.SUCCESS, data: byName(found) }
  },
}

/** Looks for ships and ports on the map, and holds the one that was chosen. */
export class MapSearchStore {
  text = ''
  selected?: MapPlace = undefined
  terminalId = ''

  readonly results: Loaded<[text: string], MapPlace[]>
  readonly terminals = new Loaded(MapDataApi.getTerminalsGql)
  readonly berths = new Loaded(MapDataApi.berthInfoGql)
  readonly agencies = new Loaded(MapDataApi.agency)

  constructor(readonly kind: PlaceKind) {
    this.results = new Loaded(searches[kind])
    makeAutoObservable(this, { selected: observable.ref, kind: false }, { autoBind: true })
  }

  /** While something is typed, nothing is chosen. Without a text, nothing is looked for either. */
  search(text: string) {
    this.select()
    this.text = text.trim()
    if (this.text) void this.results.load(this.text)
  }

  select(place?: MapPlace) {
    this.text = ''
    this.results.clear()
    this.selected = place
    this.terminalId = ''
    this.berths.clear()
    const id = place && !isVessel(place) && place.properties.id
    if (!id) return
    void this.terminals.load(id)
    void this.agencies.load(id)
  }

  /** Some sources know a ship by its MMSI alone. What comes after another choice counts for nothing. */
  async identify(place: MapPlace) {
    const { mmsi = '' } = place.properties
    const answer = await MapDataApi.vesselDetail(mmsi)
    if (this.selected !== place) return undefined
    if (!isDone(answer)) Toast.fail(answer.errorMessage)
    return answer.data?.vessel_id
  }

  setTerminal(terminalId: string) {
    this.terminalId = terminalId
    void this.berths.load(terminalId)
  }
}
