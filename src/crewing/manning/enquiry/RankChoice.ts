import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { CrewManningApi } from '../CrewManningApi'
import { CrewTexts } from '../CrewTexts'
import { ofNationality } from '../crew/nationality'
import { tellNoPay } from '../crew/tellNoPay'
import {
  type ManningCrewRow,
  type ManningPackage,
  type Nationality,
  OWN_CREW,
  type PaidRank,
} from '../records'

export interface CrewToBe {
  vesselType: string
  nationality: Omit<Nationality, 'iso'>
  /** Those who are in it already. */
  crew: readonly ManningCrewRow[]
  /** Crews of the same nationality that are offered as a whole. */
  packages: readonly ManningPackage[]
}

/** Which ranks an own crew has. */
export class RankChoice {
  ticked: readonly string[]
  private readonly pay = new Loaded(CrewManningApi.queryManningPacketCountrySalary)

  constructor(private readonly toBe: CrewToBe) {
    this.ticked = toBe.crew.map(({ rank }) => rank)
    makeAutoObservable<this, 'toBe'>(this, { ticked: observable.ref, toBe: false }, { autoBind: true })
    void CrewTexts.load()
    void this.pay.load({ vesselType: toBe.vesselType })
  }

  toggle(rank: string) {
    const others = this.ticked.filter((other) => other !== rank)
    this.ticked = others.length < this.ticked.length ? others : [...others, rank]
  }

  private get country() {
    return this.pay.data?.find(({ id }) => id === this.toBe.nationality.id)
  }

  /** Not all servers tell it beforehand. */
  payOf(rank: string) {
    return this.country?.rankSalaryList?.find((pay) => pay.rank === rank)?.salary
  }

  /** A row for each rank: those that were there, as they were. Nothing, where the pay of one does not come. */
  async take() {
    const { crew } = this.toBe
    const rows = await Promise.all(
      this.ticked.map((rank) => crew.find((row) => row.rank === rank) ?? this.newRow(rank)),
    )
    const known = rows.flatMap((row) => row ?? [])
    return known.length === rows.length ? known : undefined
  }

  private async newRow(rank: string): Promise<ManningCrewRow | undefined> {
    const { vesselType, nationality, packages } = this.toBe
    const offered = packages.flatMap(({ rankSalaryList }) => rankSalaryList)
    const rankId = offered.find((row) => row.rank === rank)?.rankId ?? CrewTexts.rankId(rank)
    const named = { rank, rankId, vesselType, packetId: OWN_CREW }
    const salary = this.payOf(rank) ?? (await this.askFor(named))
    if (salary === '') tellNoPay(rank)
    if (salary === undefined || salary === '') return undefined
    return { ...named, num: 1, salary, ...ofNationality(this.country ?? nationality) }
  }

  private async askFor(rank: PaidRank) {
    const answer = await CrewManningApi.queryManningPacketCountryRankSalary(rank)
    if (!isDone(answer)) return undefined
    return answer.data?.find(({ id }) => id === this.toBe.nationality.id)?.salary ?? ''
  }
}
