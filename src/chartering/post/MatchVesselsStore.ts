import { makeAutoObservable } from 'mobx'
import type { TermsStore } from '@/account'
import { once } from '@/common/once'
import { VesselType } from '@/common/VesselTypes'
import { Loaded } from '@/components/page/Loaded'
import { placesApi } from '@/core/api/places'
import { fillPort } from '@/core/api/ports'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { hasAgreed } from '@/kit/form/hasAgreed'
import type { FleetShip } from '@/vessels'
import { CargoApi } from '../api/CargoApi'
import { VesselApi } from '../api/VesselApi'
import { sector } from '../common/sector'
import { getUndisClosedStr, isNameless } from '../common/terms'
import type { MatchedVessel, Matches, OpenVessel } from '../records'
import { hasMatched, invite, type MatchedRow } from './invitation'
import { PostCargoFormStore } from './PostCargoFormStore'
import { TickedRows } from './TickedRows'
import { LOOK_ROUND, SCAN } from './times'

/** What lies over the map. */
export type ActiveModal =
  /** The form of the cargo. */
  | 'SELECT_TC_VC'
  /** One of the open vessels, from the form. */
  | 'OPEN_VESSEL_SHIP'
  | 'MATCH_PROCESSING'
  /** Who could carry it. */
  | 'LIST'
  /** One of those, from the map or from the list. */
  | 'MATCH_VESSEL_SHIP'

/** Where each leads back to. From the form, the screen closes. */
const BACK: Partial<Record<ActiveModal, ActiveModal>> = {
  OPEN_VESSEL_SHIP: 'SELECT_TC_VC',
  MATCH_PROCESSING: 'SELECT_TC_VC',
  LIST: 'SELECT_TC_VC',
  MATCH_VESSEL_SHIP: 'LIST',
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/** As the map takes it. */
function shipOf(
  vessel: OpenVessel | MatchedVessel,
  owner?: string,
  destinationPort = vessel.openPortName,
): FleetShip {
  const { vesselId, vesselName, vesselType, lon, lat } = vessel
  const hides = isNameless(vessel)
  return {
    vesselId,
    vesselType,
    lon,
    lat,
    destinationPort,
    isNameless: hides,
    vesselName: getUndisClosedStr(hides, vesselName),
    shipOwnerName: hides ? undefined : owner,
  }
}

/** Where no vessel fits, the platform's own company may know of one. */
const platformIn = (rows: MatchedRow[]) =>
  rows.some(({ type }) => type === 'vessel')
    ? []
    : rows.filter(({ shipOwnerName }) => shipOwnerName?.includes('HRB')).slice(0, 1)

/** A cargo on its way from the form to the owners who could carry it. */
export class MatchVesselsStore implements Lasting {
  activeModal: ActiveModal = 'SELECT_TC_VC'
  readonly cargo: PostCargoFormStore
  readonly found = new TickedRows(platformIn)
  /** The map has the vessels that match, and not all that are open. */
  private hasMatches = false
  readonly openVessels = new Loaded(VesselApi.findOpenVesselList)
  private readonly way = new Loaded(placesApi.portDistance)
  /** For which cargo the rows are. */
  matched = ''
  /** Answers and pauses of an earlier match, or after the way back, lead nowhere. */
  private round = 0
  isScanning = false
  /** The list still shows blank rows: once, before its first showing. */
  showAnimationButton = true

  constructor(vesselType?: string) {
    this.cargo = new PostCargoFormStore(vesselType || sector.selectedVesselType || VesselType.DRY_BULK)
    makeAutoObservable<this, 'round'>(this, { round: false }, { autoBind: true })
  }

  get written() {
    const { cargo, matched, found } = this
    return { cargo: cargo.written, matched, ticked: found.written }
  }

  /** Its user is in the form again. Who could carry the cargo by now, the next match says. */
  takeBack({ cargo, matched, ticked }: MatchVesselsStore['written']) {
    this.cargo.takeBack(cargo)
    this.matched = matched
    this.found.takeBack(ticked)
    void this.findOpenVesselList()
  }

  /** The way back leads to another panel first. */
  get isInside() {
    return this.activeModal !== 'SELECT_TC_VC'
  }

  get shipsOnMap(): FleetShip[] {
    if (!this.hasMatches)
      return (this.openVessels.data?.openVessels ?? []).map((ship) => shipOf(ship, ship.companyName))
    return this.found.rows.flatMap((row) =>
      row.type === 'vessel' ? [shipOf(row, row.shipOwnerName, row.destinationPortName)] : [],
    )
  }

  /** The way by sea of the cargo that was matched. */
  get route() {
    return this.hasMatches ? this.way.data : undefined
  }

  open() {
    if (!this.hasMatches) void this.findOpenVesselList()
  }

  /** What waits for its user after the end of a session is the form or the list, and nothing that ran. */
  close() {
    if (this.activeModal !== 'LIST') this.cancel()
  }

  findOpenVesselList() {
    this.hasMatches = false
    return this.openVessels.load(this.cargo.selectedVesselType)
  }

  setVesselType(vesselType: string) {
    if (vesselType === this.cargo.selectedVesselType) return
    this.cargo.setSelectedVesselType(vesselType)
    void this.findOpenVesselList()
  }

  /** A vessel was pressed on the map or in the list. */
  showVessel() {
    if (this.activeModal === 'SELECT_TC_VC') this.activeModal = 'OPEN_VESSEL_SHIP'
    else if (this.activeModal === 'LIST') this.activeModal = 'MATCH_VESSEL_SHIP'
  }

  leaveVessel() {
    if (this.activeModal === 'OPEN_VESSEL_SHIP' || this.activeModal === 'MATCH_VESSEL_SHIP') this.back()
  }

  /** One panel back. */
  back() {
    const isLeavingMatches = this.activeModal === 'LIST' || this.activeModal === 'MATCH_PROCESSING'
    this.cancel()
    if (isLeavingMatches) void this.findOpenVesselList()
  }

  /** The map keeps what was found. */
  cancel() {
    this.round++
    this.isScanning = false
    this.activeModal = BACK[this.activeModal] ?? 'SELECT_TC_VC'
  }

  async matchVessels() {
    if (!this.cargo.validateValue()) return
    const query = this.cargo.getQuery()
    const cargo = JSON.stringify([currentUser.userInformation.userId, this.cargo.wanted])
    // Back from a look at the form: all ticks are still there. Where nobody was found, somebody may be by now.
    if (cargo === this.matched && this.found.rows.length > 0) return this.showList()
    const round = ++this.round
    this.activeModal = 'MATCH_PROCESSING'
    this.isScanning = true
    const scan = pause(SCAN)
    const answer = await CargoApi.matchVessel(query)
    if (round !== this.round) return
    if (!hasMatched(answer)) return this.cancel()
    this.take(cargo, answer.data)
    this.findWay()
    await scan
    if (round === this.round) this.stopScan()
    await pause(LOOK_ROUND)
    if (round === this.round) this.showList()
  }

  private take(cargo: string, matches?: Matches) {
    this.found.take(matches, cargo === this.matched)
    this.matched = cargo
    this.hasMatches = true
  }

  private findWay() {
    const { charteringType, vcPostForm } = this.cargo
    const ports = [vcPostForm.loadingPort, vcPostForm.dischargingPort]
    if (charteringType === 'VC') void this.way.load(ports.map((port = {}) => fillPort(port).name))
    else this.way.clear()
  }

  private stopScan() {
    this.isScanning = false
  }

  private showList() {
    this.hasMatches = true
    this.activeModal = 'LIST'
  }

  showRows() {
    this.showAnimationButton = false
  }

  /** The cargo is posted, also when nobody is ticked. */
  onSubmit = once(async (terms: TermsStore) => {
    if (!this.cargo.validate()) {
      this.activeModal = 'SELECT_TC_VC'
      return
    }
    if (!hasAgreed(terms)) return
    await invite(this.cargo, this.found.chosen)
  })
}
