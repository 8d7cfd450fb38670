import { makeAutoObservable } from 'mobx'
import { hasChina } from '@/common/texts'
import { Pages } from '@/components/lists/Pages'
import { FilterSanctionCountries } from '@/components/select/countries'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { isDone } from '@/core/request/ErrorCode'
import { foundPort, type Hit } from './hits'

const SHORTEST = 3

export interface VesselPortSearch {
  /** Without it the words of `hint` tell. */
  searches?: 'vessel' | 'port'
  hint?: string
  /** A vessel in any case. */
  isSSVessel?: boolean
  /** No port of a country to which deliveries are restricted. */
  onlyAllowed?: boolean
}

/** Finds the vessel or the port of a form while its name is typed. */
export class VesselPortStore {
  text = ''
  readonly isVessel: boolean
  /** The servers answer their best hits at once. */
  readonly hits = new Pages<Hit>(() => this.find(), { more: false })

  private readonly onlyAllowed?: boolean
  private asked = ''

  constructor({ searches, hint = 'vessel', isSSVessel, onlyAllowed }: VesselPortSearch) {
    this.isVessel = isSSVessel || (searches ? searches === 'vessel' : /vessel|船/i.test(hint))
    this.onlyAllowed = onlyAllowed
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get keyword() {
    return this.text.trim()
  }

  /** Chinese names may have two characters. */
  get canSearch() {
    return this.keyword.length >= SHORTEST || hasChina(this.keyword)
  }

  type(text: string) {
    this.text = text
  }

  search() {
    if (this.keyword === this.asked) return
    this.asked = this.keyword
    if (this.canSearch) void this.hits.restart()
    // What is under way answers a text that is gone.
    else this.hits.replace(this.hits.rows)
  }

  private async find() {
    if (!this.canSearch) return { rows: [] }
    const rows = this.isVessel ? await this.findVessels() : await this.findPorts()
    return rows && { rows }
  }

  private async findVessels() {
    const answer = await REVIZERodirad.vesselSearchGql(this.keyword)
    return isDone(answer) ? answer.data : undefined
  }

  private async findPorts() {
    const answer = await REVIZERodirad.searchPortRFQ(this.keyword)
    const { data } = answer
    if (!isDone(answer) || !Array.isArray(data)) return undefined
    const ports = this.onlyAllowed ? FilterSanctionCountries({ src: data, key: 'countryCode3d' }) : data
    return ports.map(foundPort)
  }
}
