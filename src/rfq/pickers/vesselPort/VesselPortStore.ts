import { makeAutoObservable } from 'mobx'
import { hasChina } from '@/common/texts'
import { Pages } from '@/components/lists/Pages'
import { FilterSanctionCountries } from '@/components/select/countries'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { vesselsApi } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { foundPort, type Hit, ownVessel } from './hits'

const SHORTEST = 3
/** Of the company's own vessels. */
const MOST = 100

export interface VesselPortSearch {
  /** Without it the words of `hint` tell. */
  searches?: 'vessel' | 'port'
  hint?: string
  /** A vessel in any case. */
  isSSVessel?: boolean
  /** No port of a country to which deliveries are restricted. */
  onlyAllowed?: boolean
  /** The company's own vessels show until something is typed. */
  fleetFirst?: boolean
}

/** Finds the vessel or the port of a form while its name is typed. */
export class VesselPortStore {
  text = ''
  readonly isVessel: boolean
  /** The servers answer their best hits at once. */
  readonly hits = new Pages<Hit>(() => this.find(), { more: false })

  private readonly onlyAllowed?: boolean
  private readonly fleetFirst?: boolean
  private asked?: string

  constructor({ searches, hint = 'vessel', isSSVessel, onlyAllowed, fleetFirst }: VesselPortSearch) {
    this.isVessel = isSSVessel || (searches ? searches === 'vessel' : /vessel|船/i.test(hint))
    this.onlyAllowed = onlyAllowed
    this.fleetFirst = fleetFirst
    this.asked = fleetFirst ? undefined : ''
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get keyword() {
    return this.text.trim()
  }

  /** Chinese names may have two characters. */
  get canSearch() {
    return this.keyword.length >= SHORTEST || hasChina(this.keyword)
  }

  private get showsFleet() {
    return Boolean(this.fleetFirst) && !this.keyword
  }

  type(text: string) {
    this.text = text
  }

  search() {
    if (this.keyword === this.asked) return
    this.asked = this.keyword
    if (this.canSearch || this.showsFleet) void this.hits.restart()
    // What is under way answers a text that is gone.
    else this.hits.replace(this.hits.rows)
  }

  private async find() {
    if (this.showsFleet) return this.ownVessels()
    if (!this.canSearch) return { rows: [] }
    const rows = this.isVessel ? await this.findVessels() : await this.findPorts()
    return rows && { rows }
  }

  private async ownVessels() {
    const answer = await vesselsApi.getFleetNew({ pageNo: 1, pageSize: MOST })
    return isDone(answer) ? { rows: (answer.data?.content ?? []).map(ownVessel) } : undefined
  }

  private async findVessels() {
    const answer = await REVIZERodirad.vesselSearchGql(this.keyword)
    return isDone(answer) ? (answer.data ?? []) : undefined
  }

  private async findPorts() {
    const answer = await REVIZERodirad.searchPortRFQ(this.keyword)
    const { data = [] } = answer
    if (!isDone(answer) || !Array.isArray(data)) return undefined
    const ports = this.onlyAllowed ? FilterSanctionCountries({ src: data, key: 'countryCode3d' }) : data
    return ports.map(foundPort)
  }
}
