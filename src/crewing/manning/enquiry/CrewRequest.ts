import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/rfq'
import { CrewManningApi } from '../CrewManningApi'
import { Crew } from '../crew/Crew'
import { type ManningCrewRow, type ManningPackages, type ManningRequest, OWN_CREW } from '../records'

export interface CrewChoice {
  vesselType: string
  countryId: string
  /** Of the package; without one, the owner puts the crew together. */
  vesselSpecific?: string
}

/** The crew that an owner asks for: that of a package, which may still change, or an own one. */
export class CrewRequest {
  readonly packages = new Loaded(CrewManningApi.queryManningPacket, () => {
    // What the owner has changed stays when they come again.
    if (!this.crew.isChanged) this.crew.take(this.usualCrew)
  })
  readonly crew = new Crew()
  vesselSpecific: string | undefined
  readonly vesselType: string

  constructor({ vesselSpecific, ...ship }: CrewChoice) {
    this.vesselSpecific = vesselSpecific
    this.vesselType = ship.vesselType
    makeAutoObservable(this, {}, { autoBind: true })
    void this.packages.load(ship)
  }

  get options() {
    return this.packages.data?.rankPacketList ?? []
  }

  get chosen() {
    return this.options.find(({ vesselSpecific }) => vesselSpecific === this.vesselSpecific)
  }

  get isCustomized() {
    return this.vesselSpecific === undefined
  }

  /** Takes another package, or without one an empty crew. */
  choose(vesselSpecific?: string) {
    this.vesselSpecific = vesselSpecific
    this.crew.take(this.usualCrew)
  }

  private get usualCrew() {
    const country = this.packages.data?.countryInfo
    return (this.chosen?.rankSalaryList ?? []).map((row) => withCountry(row, country))
  }

  /** The ranks of an own crew. Those that were there stay as they are. */
  setRanks(rows: readonly ManningCrewRow[]) {
    this.crew.rows = rows.map((row) => this.crew.rows.find(({ rank }) => rank === row.rank) ?? row)
  }

  /** Answers the id of the enquiry, once it is there. */
  async send() {
    const answer = await sendWritten(() => CrewManningApi.saveManningEnquiry(this.request), { adds: true })
    return answer?.data
  }

  private get request(): ManningRequest {
    const { vesselType } = this
    const { packetId, vesselSpecific } = this.chosen ?? {
      packetId: OWN_CREW,
      vesselSpecific: translate('Crew_Manning_Customize'),
    }
    const enquiryDetailList = this.crew.rows.map((row) => ({
      ...row,
      ...{ packetId, vesselType, vesselSpecific },
      countryInfo: {
        id: row.countryId,
        countryName: row.country_name,
        countryNameZh: row.country_name_ch,
      },
    }))
    return { vesselType, packetId, vesselSpecific, enquiryDetailList }
  }
}

const withCountry = (row: ManningCrewRow, country: ManningPackages['countryInfo']): ManningCrewRow =>
  country
    ? {
        ...row,
        countryId: country.id,
        country_name: country.countryName,
        country_name_ch: country.countryNameZh,
      }
    : row
