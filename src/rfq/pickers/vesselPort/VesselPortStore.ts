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
const PAGE = 100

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
  readonly hits = new Pages<Hit>(({ page }) => (this.showsFleet ? this.ownVessels(page) : this.find()))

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

  /** The servers answer their best hits at once. */
  private async find() {
    if (!this.canSearch) return { rows: [], totalPage: 1 }
    const rows = this.isVessel ? await this.findVessels() : await this.findPorts()
    return rows && { rows, totalPage: 1 }
  }

  private async ownVessels(page: number) {
    const { data } = await vesselsApi.getFleetNew({ pageNo: page, pageSize: PAGE }, silent)
    if (!data && page > 1) return undefined
    // Without them the user searches by name.
    const rows = (data?.content ?? []).map(ownVessel)
    this.fleet = page === 1 ? rows : [...this.fleet, ...rows]
    return { rows, total: data?.total }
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
