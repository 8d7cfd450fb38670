import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { quietly } from '@/core/request/quietly'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'
import { CrewManningApi } from '../CrewManningApi'
import { Crew } from '../crew/Crew'
import { ofNationality } from '../crew/nationality'
import { type CountryInfo, type ManningCrewRow, type ManningRequest, OWN_CREW } from '../records'
import { findEnquiry, lastLostEnquiry, sumOfCrew } from './lostEnquiry'

export interface CrewChoice {
  vesselType: string
  countryId: string
  /** Of the package; without one, the owner puts the crew together. */
  vesselSpecific?: string
}

/** The crew that an owner asks for: that of a package, which may still change, or an own one. */
export class CrewRequest implements Lasting {
  readonly packages = new Loaded(CrewManningApi.queryManningPacket, () => this.follow())
  readonly crew = new Crew()
  vesselSpecific: string | undefined
  readonly vesselType: string
  private readonly countryId: string

  constructor({ vesselSpecific, ...ship }: CrewChoice) {
    this.vesselSpecific = vesselSpecific
    this.vesselType = ship.vesselType
    this.countryId = ship.countryId
    makeAutoObservable(this, {}, { autoBind: true })
    void this.packages.load(ship)
  }

  /** What the owner has changed stays when the packages come again. */
  private follow() {
    const { chosen, crew, usualCrew } = this
    if (chosen || !crew.isChanged) crew.follow(usualCrew)
  }

  get written() {
    const { vesselSpecific, crew } = this
    return { vesselSpecific, crew: crew.written }
  }

  takeBack({ vesselSpecific, crew }: CrewRequest['written']) {
    this.crew.takeBack(crew)
    this.vesselSpecific = vesselSpecific
    if (this.packages.data) this.follow()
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

  /** That of the packages, which goes for an own crew too. */
  get nationality() {
    const named: CountryInfo = this.packages.data?.countryInfo ?? { id: this.countryId }
    const { id, countryName: name = '', countryNameZh: nameZh = '' } = named
    return { id, name, nameZh }
  }

  private get usualCrew() {
    const { chosen, countryId, packages, nationality } = this
    // Where the packages do not name it, their rows may.
    const named = packages.data?.countryInfo ? ofNationality(nationality) : { countryId }
    return (chosen?.rankSalaryList ?? []).map((row) => ({ ...row, ...named }))
  }

  /** Of an own crew. */
  setRows(rows: readonly ManningCrewRow[]) {
    this.crew.rows = [...rows]
  }

  /**
   * Answers whether it was sent, and the ids of what is there now, and nobody has heard of: also an earlier one, whose answer
   * was lost. The server may have named none.
   */
  async send() {
    const { request } = this
    const lost = lastLostEnquiry()
    let found: string | undefined
    const answer = await sendWritten(() => CrewManningApi.saveManningEnquiry(request), {
      adds: true,
      record: sumOfCrew(request),
      async find(last) {
        found = await findEnquiry(last)
        return Boolean(found)
      },
      look: ['CrewingMyOrderScreen'],
    })
    // Servers that know its key have told without `find`.
    if (!answer && lost) found ??= await quietly(() => findEnquiry(lost))
    return { isSent: Boolean(answer), ids: [...new Set([found, answer?.data])].flatMap((id) => id ?? []) }
  }

  private get request(): ManningRequest {
    const { vesselType, chosen, crew } = this
    if (!chosen) {
      const enquiryDetailList = crew.rows.map((row) => ({ ...row, vesselType, packetId: OWN_CREW }))
      const vesselSpecific = translate('Crew_Manning_Customize')
      return { vesselType, packetId: OWN_CREW, vesselSpecific, enquiryDetailList }
    }
    const asked = { vesselType, packetId: chosen.packetId, vesselSpecific: chosen.vesselSpecific }
    return { ...asked, enquiryDetailList: crew.rows.map((row) => ({ ...row, ...asked })) }
  }
}
