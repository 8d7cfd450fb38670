import { comparer, makeAutoObservable, observable } from 'mobx'
import { compareInDays } from '@/common/dates'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import type { Port } from '@/core/api/ports'
import type { FleetVesselRow } from '@/core/api/vessels'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { formInFront, sendWritten } from '@/kit/sending/sent'
import { CharteringFleetApi, getFleetEntry, tellFleetChange } from '@/vessels'
import { CargoApi } from '../api/CargoApi'
import type { CharteringType } from '../records'
import { RecentVessels } from './RecentVessels'

/** Which open cargoes fit a vessel, wherever its owner might want it to be free. */
export class PositionSearch {
  vessel?: FleetVesselRow = undefined
  openDate?: Date = undefined
  port?: Partial<Port> = undefined
  isVoyage = true
  isTime = true
  /** The fleet has the position that is shown. */
  isKept = false

  readonly cargoes = new Loaded(CargoApi.getOpenCargoList)
  private readonly recent = new RecentVessels()

  constructor(private vesselType?: string) {
    makeAutoObservable(
      this,
      { vessel: observable.ref, openDate: observable.ref, port: observable.ref },
      { autoBind: true },
    )
  }

  /** Without any of them, nothing can match. */
  get isWhole() {
    return Boolean(this.vessel && this.openDate && this.port)
  }

  get charteringType(): CharteringType | 'ALL' {
    if (this.isVoyage === this.isTime) return 'ALL'
    return this.isVoyage ? 'VC' : 'TC'
  }

  search() {
    this.isKept = false
    return this.cargoes.load({
      vesselType: this.vesselType,
      vesselId: this.vessel?.vesselId,
      openDate: this.openDate?.getTime(),
      openPortName: this.port?.name,
      charteringType: this.charteringType,
      page: { pageNo: 1, pageSize: 10 },
    })
  }

  /** Its own position takes the place of the former one, as far as it is known and still to come. */
  setVessel(vessel: FleetVesselRow) {
    const { openDate, openPortId, openPortName, charteringType } = vessel
    this.vessel = vessel
    if (openDate && compareInDays(serverTime(), openDate)) this.openDate = new Date(openDate)
    if (openPortName)
      this.port = { id: openPortId, portId: openPortId, name: openPortName, display: openPortName }
    if (charteringType) {
      this.isVoyage = charteringType !== 'TC'
      this.isTime = charteringType !== 'VC'
    }
    void this.search()
  }

  setOpenDate(date: Date) {
    this.openDate = date
    this.rememberPosition()
  }

  setPort(port: Port) {
    this.port = port
    this.rememberPosition()
  }

  toggleVoyage() {
    this.isVoyage = !this.isVoyage
    void this.search()
  }

  toggleTime() {
    this.isTime = !this.isTime
    void this.search()
  }

  /** The next choice of this vessel begins here. */
  private rememberPosition() {
    const { vessel, openDate, port } = this
    if (vessel) {
      this.vessel = {
        ...vessel,
        openDate: openDate?.getTime(),
        openPortId: port?.portId,
        openPortName: port?.name,
      }
      void this.recent.remember(this.vessel)
    }
    void this.search()
  }

  private get position() {
    const { vessel, openDate, port, charteringType } = this
    return {
      vesselId: vessel?.vesselId ?? '',
      charteringType,
      openDate: openDate?.getTime(),
      openPortId: port?.portId,
      openPortName: port?.name,
    }
  }

  /** The vessel goes on the market with this position. */
  keep = once(async () => {
    const { position } = this
    if (!position.vesselId) return
    if (!position.openDate) return Toast.info(translate('CH_please_choose_the_open_date'))
    if (!position.openPortName) return Toast.info(translate('CH_ShoppingCartDelivery_Toast_message3_label'))
    // One that was found by its name, or chosen long ago, need not have the id of its entry in the fleet.
    const form = formInFront()
    const known = await getFleetEntry(position.vesselId)
    if (!isDone(known)) return Toast.fail(known.errorMessage)
    const id = known.data?.id
    const send = () => CharteringFleetApi.updateVessel({ availability: 1, ...position, id })
    const sent = { answers: 'nothing', look: ['MyFleetScreen', { showAll: true }], form } as const
    if (!(await sendWritten(send, sent))) return
    this.setKept(position)
    tellFleetChange()
  })

  /** Another one may have been chosen since it was sent. */
  private setKept(position: typeof this.position) {
    this.isKept = comparer.structural(position, this.position)
  }
}
