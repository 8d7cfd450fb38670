import { makeAutoObservable } from 'mobx'
import type { Page } from '@/core/api/calls'
import { type FleetVesselRow, vesselsApi } from '@/core/api/vessels'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { CargoApi } from '../api/CargoApi'
import type { CargoEnquiry, MatchedVessel } from '../records'
import { withAsked } from './askedOwners'
import { inviteOwner } from './inviteOwner'
import { Listings } from './Listings'

/** Few have more, and whoever opens the page for one vessel finds it. */
const PAGE = 100

const pageIn = <Row>({ data, ...answer }: Result<Page<Row>>) =>
  isDone(answer) ? { rows: data?.content ?? [], total: data?.total } : undefined

/** The side on which the user has something to match. */
export type FoundSide = 'vessels' | 'cargoes'

/** The cargoes that fit the own vessels, and the vessels that fit the own cargoes. */
export class FoundMatches {
  side: FoundSide = 'vessels'
  isReady = false
  /** There is nothing to match yet. */
  isEmpty = false

  readonly vessels = new Listings<FleetVesselRow, CargoEnquiry>(
    ({ vesselId }) => vesselId,
    async ({ page }) => pageIn(await vesselsApi.getFleetNew({ pageNo: page, pageSize: PAGE })),
    CargoApi.matchByVesselId,
  )
  readonly cargoes = new Listings<CargoEnquiry, MatchedVessel>(
    ({ enquiryId }) => enquiryId,
    async ({ page }) => {
      const { data, ...answer } = await CargoApi.findMyOpenCargoNew({ pageNo: page, pageSize: PAGE })
      return isDone(answer) ? { rows: data?.openCargos ?? [], total: data?.total } : undefined
    },
    async (enquiryId) => {
      const answer = await CargoApi.matchByEnquiryId(enquiryId)
      return { ...answer, data: await withAsked(enquiryId, answer.data?.vesselList) }
    },
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  async load() {
    const { vessels, cargoes } = this
    await Promise.all([vessels.load(), cargoes.load()])
    if (!vessels.isLoading && !cargoes.isLoading) this.settle()
  }

  private settle() {
    const { vessels, cargoes } = this
    if (!this.isReady && vessels.hasNone && !cargoes.hasNone) this.side = 'cargoes'
    this.isEmpty = vessels.hasNone && cargoes.hasNone
    this.isReady = true
  }

  show(side: FoundSide) {
    this.side = side
  }

  /** For whoever comes from a vessel of the fleet. One that has just joined it is found by the next load. */
  async showVessel(vesselId: string) {
    this.side = 'vessels'
    this.vessels.putInFront(vesselId)
    await this.load()
  }

  /** Asks the owner of a matching vessel for an offer. */
  async invite(vessel: MatchedVessel) {
    // All vessels of that owner count as asked.
    if (await inviteOwner(this.cargoes.chosenId, vessel)) await this.cargoes.matches.reload()
  }
}
