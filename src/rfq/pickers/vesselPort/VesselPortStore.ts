import { makeAutoObservable } from 'mobx'
import { hasChina } from '@/common/texts'
import { Pages } from '@/components/lists/Pages'
import { FilterSanctionCountries } from '@/components/select/countries'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { ErrorCode } from '@/core/request/ErrorCode'
import { Role } from '@/core/roles/roles'
import { environmentName } from '@/core/settings/environment'
import { foundPort, foundVessel, type Hit } from './hits'

const MOST_VESSELS = 100
const SHORTEST = 3

export interface VesselPortSearch {
  /** Without it the words of `hint` tell. */
  searches?: 'vessel' | 'port'
  hint?: string
  /** A vessel in any case. */
  isSSVessel?: boolean
  role?: string
  subRole?: string
}

/** Finds the vessel or the port of a form while its name is typed. */
export class VesselPortStore {
  text = ''
  readonly isVessel: boolean
  /** The servers answer their best hits at once. */
  readonly hits = new Pages<Hit>(() => this.find(), { more: false })

  private readonly isDelivery: boolean
  private asked = ''

  constructor({ searches, hint = 'vessel', isSSVessel, role, subRole }: VesselPortSearch) {
    this.isVessel = isSSVessel || (searches ? searches === 'vessel' : /vessel|船/i.test(hint))
    // Ship supply asks for no port but that of the delivery.
    this.isDelivery = role === Role.ShipSupply || subRole?.startsWith(Role.ShipSupply) === true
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
    const { errorCode, data } = await REVIZERodirad.vesselSearchGql({
      limit: MOST_VESSELS,
      keyword: this.keyword,
      env: environmentName,
    })
    return errorCode === ErrorCode.SUCCESS && Array.isArray(data) ? data.map(foundVessel) : undefined
  }

  private async findPorts() {
    const { errorCode, data } = await REVIZERodirad.searchPortRFQ(this.keyword)
    if (errorCode !== ErrorCode.SUCCESS || !Array.isArray(data)) return undefined
    const ports = this.isDelivery ? FilterSanctionCountries({ src: data, key: 'countryCode3d' }) : data
    return ports.map(foundPort)
  }
}
