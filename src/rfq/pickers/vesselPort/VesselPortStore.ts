import { makeAutoObservable } from 'mobx'
import { hasChina } from '@/common/texts'
import { Pages } from '@/components/lists/Pages'
import { FilterSanctionCountries } from '@/components/select/countries'
import { silent } from '@/core/api/calls'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { vesselsApi } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { foundPort, type Hit, isPort, ownVessel } from './hits'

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
  /** The form takes measures of the vessel, too. */
  withMeasures?: boolean
}

/** Finds the vessel or the port of a form while its name is typed. */
export class VesselPortStore {
  text = ''
  readonly isVessel: boolean
  /** The servers answer their best hits at once. */
  readonly hits = new Pages<Hit>(() => this.find(), { more: false })

  private readonly onlyAllowed?: boolean
  private readonly withMeasures?: boolean
  private asked?: string
  private fleet: Hit[] = []

  constructor({ searches, hint = 'vessel', isSSVessel, onlyAllowed, withMeasures }: VesselPortSearch) {
    this.isVessel = isSSVessel || (searches ? searches === 'vessel' : /vessel|船/i.test(hint))
    this.onlyAllowed = onlyAllowed
    this.withMeasures = withMeasures
    makeAutoObservable<this, 'fleet'>(this, { fleet: false }, { autoBind: true })
  }

  get keyword() {
    return this.text.trim()
  }

  /** Chinese names may have two characters. */
  get canSearch() {
    return this.keyword.length >= SHORTEST || hasChina(this.keyword)
  }

  /** The company's own vessels show until something is typed. */
  get showsFleet() {
    return this.isVessel && !this.keyword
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

  /** The fleet does not know the measures of its vessels: the register does. */
  async withAllFields(hit: Hit): Promise<Hit> {
    if (!this.withMeasures || !this.fleet.includes(hit) || isPort(hit) || !hit.imo) return hit
    const { data } = await vesselsApi.vesselSearchGql(hit.imo, { errors: false })
    return data?.find(({ imo }) => imo === hit.imo) ?? hit
  }

  private async find() {
    if (this.showsFleet) return this.ownVessels()
    if (!this.canSearch) return { rows: [] }
    const rows = this.isVessel ? await this.findVessels() : await this.findPorts()
    return rows && { rows }
  }

  private async ownVessels() {
    const { data } = await vesselsApi.getFleetNew({ pageNo: 1, pageSize: MOST }, silent)
    // Without them the user searches by name.
    this.fleet = (data?.content ?? []).map(ownVessel)
    return { rows: this.fleet }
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
