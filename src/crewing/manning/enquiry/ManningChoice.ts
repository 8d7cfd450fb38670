import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { CrewManningApi } from '../CrewManningApi'
import type { Nationality } from '../records'
import type { CrewChoice } from './CrewRequest'

const INDONESIA: Nationality = {
  id: '192952799288360000',
  iso: 'ID',
  name: 'Indonesia',
  nameZh: '印度尼西亚',
}

/** Which crew an owner asks for: for what ship, of what nationality, and how many. */
export class ManningChoice {
  nationality = INDONESIA
  /** The size of ship that the crew is for. A package of another nationality takes its place. */
  vesselSpecific?: string = undefined
  isCustomized = false
  readonly packages = new Loaded(CrewManningApi.queryManningPacket)

  constructor(public vesselType: string) {
    makeAutoObservable(this, { nationality: observable.ref }, { autoBind: true })
  }

  /** Those of an earlier choice go at once, and their late answers are dropped. */
  load() {
    return this.packages.load({ countryId: this.nationality.id, vesselType: this.vesselType })
  }

  setVesselType(vesselType: string) {
    this.vesselType = vesselType
    this.vesselSpecific = undefined
    this.isCustomized = false
    void this.load()
  }

  setNationality(nationality: Nationality) {
    this.nationality = nationality
    void this.load()
  }

  choose(vesselSpecific: string) {
    this.vesselSpecific = vesselSpecific
    this.isCustomized = false
  }

  customize() {
    this.vesselSpecific = undefined
    this.isCustomized = true
  }

  /** Not every nationality has a crew for every size. */
  get chosen() {
    return this.packages.data?.rankPacketList?.find(
      ({ vesselSpecific }) => vesselSpecific === this.vesselSpecific,
    )
  }

  /** What to go on with. Packages that have not come yet, or have failed to, are asked for once more. */
  async take(): Promise<CrewChoice | undefined> {
    if (!this.isCustomized && !this.packages.data) await this.load()
    const { vesselType, chosen, packages } = this
    const countryId = this.nationality.id
    if (this.isCustomized) return { vesselType, countryId }
    if (chosen) return { vesselType, countryId, vesselSpecific: chosen.vesselSpecific }
    if (packages.data) Toast.info(translate('Crew_Manning_select_crew_mannning_package'))
  }
}
