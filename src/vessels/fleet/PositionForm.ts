import { makeAutoObservable, observable, runInAction } from 'mobx'
import { compareInDays, isOver } from '@/common/dates'
import { latest } from '@/common/latest'
import { once } from '@/common/once'
import { valuesOf } from '@/common/said'
import { Loaded } from '@/components/page/Loaded'
import { type Port, PortApi } from '@/core/api/ports'
import type { FleetVesselRow } from '@/core/api/vessels'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { serverTime } from '@/core/session/serverTime'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { savePosition } from './FleetVessel'
import { getFleetEntry } from './ownFleet'

/** What an owner does with a ship: changes where she is free, offers her from her next port on, or adds her to the fleet. */
export type PositionIntent = 'UPDATE_VESSEL' | 'OPEN_VESSEL' | 'CREATE_NEW_VESSEL'

/** A ship of the fleet, or one that joins it: that has no `id` yet. */
export type PositionedVessel = Partial<FleetVesselRow> & Pick<FleetVesselRow, 'vesselId'>

const portOf = (name?: string, id?: string): Partial<Port> | undefined =>
  name ? { id, portId: id, name, display: name } : undefined

/** A day that has passed says no more when the ship will be free. */
const dayOf = (time?: number) => (time && compareInDays(serverTime(), time) ? new Date(time) : undefined)

/** The next port of call, as far as her transmitter knows it. */
const nextCall = ({ eta, destinationPort }: Partial<PositionedVessel>) => ({
  date: eta && eta > serverTime() ? new Date(eta) : undefined,
  port: destinationPort === 'Unknown' ? undefined : portOf(destinationPort),
})

/** A ship joins the fleet off the market, and her owner unnamed, unless he says otherwise. */
const JOINING = { availability: 0, anonymous: 1 }

/** What the form begins with for a ship that was chosen by her name: she may be in the fleet already. A failure is told. */
export async function entryOf(vessel: PositionedVessel): Promise<PositionedVessel | undefined> {
  const known = await getFleetEntry(vessel.vesselId)
  if (isDone(known)) return known.data ?? { ...vessel, id: undefined, ...JOINING }
  Toast.fail(known.errorMessage)
}

function positionOf(vessel: Partial<PositionedVessel> = JOINING, intent?: PositionIntent) {
  const { openDate, openPortName, openPortId, availability, anonymous } = vessel
  return {
    date: dayOf(openDate),
    port: portOf(openPortName, openPortId),
    isOpen: Number(availability) === 1,
    isAnonymous: Number(anonymous) === 1,
    ...(intent === 'OPEN_VESSEL' && nextCall(vessel)),
  }
}
type Position = ReturnType<typeof positionOf>

const POSITION = ['openDate', 'openPortId', 'openPortName', 'availability', 'anonymous'] as const

/** Where and when a ship is free, and whether the market may know. */
export class PositionForm implements Lasting {
  /** Lists may be old, and a colleague may have changed it: what is not typed here is as it stands now. */
  readonly entry = new Loaded(getFleetEntry, () => void this.checkPort())
  private readonly typed = observable.object<Partial<Position>>({}, {}, { deep: false })
  private readonly findPort = latest(PortApi.getCommonSearchPorts)
  private readonly findEntry = latest(entryOf)
  private readonly answers = asRead(this.entry, (read) => read && valuesOf(read, POSITION), {
    sent: () => {
      const { date, port, isOpen, isAnonymous } = this.position
      return [date?.getTime(), port?.portId, port?.name, Number(isOpen), Number(isAnonymous)]
    },
  })
  isCheckingPort = false
  private checkedName?: string = undefined
  /** The search for ports knows none of that name any more: another one has to be chosen. */
  private goneName?: string = undefined

  constructor(
    readonly intent: PositionIntent,
    private given?: PositionedVessel,
  ) {
    makeAutoObservable<this, 'given' | 'typed' | 'findPort' | 'findEntry' | 'answers'>(
      this,
      { given: observable.ref, typed: false, findPort: false, findEntry: false, answers: false },
      { autoBind: true },
    )
  }

  get vessel() {
    return this.entry.data ?? this.given
  }

  private get known() {
    return positionOf(this.vessel, this.intent)
  }

  get position(): Position {
    const { known, goneName, typed } = this
    return { ...known, ...(goneName && known.port?.name === goneName && { port: undefined }), ...typed }
  }

  /** One that joins the fleet has no entry to be read. */
  load() {
    if (this.given?.id) void this.entry.load(this.given.vesselId)
    void this.checkPort()
  }

  /** One that joins the fleet adds a record. */
  get read() {
    return this.intent === 'CREATE_NEW_VESSEL' ? undefined : this.answers
  }

  get written() {
    const { given, typed } = this
    return { given, typed: { ...typed } }
  }

  takeBack({ given, typed }: PositionForm['written']) {
    this.given = given
    this.type(typed)
    this.load()
  }

  type(change: Partial<Position>) {
    Object.assign(this.typed, change)
  }

  async setVessel(vessel: PositionedVessel) {
    const entry = await this.findEntry(vessel)
    if (!entry) return
    runInAction(() => {
      this.entry.clear()
      this.given = entry
    })
    this.load()
  }

  private async checkPort() {
    const { name } = this.known.port ?? {}
    if (!name || name === this.checkedName) return
    this.checkedName = name
    this.isCheckingPort = true
    const found = await this.findPort({ name, page: { size: 10, current: 1 } })
    if (!found) return
    runInAction(() => {
      this.isCheckingPort = false
      if (isDone(found) && found.data?.list?.length === 0) this.goneName = name
    })
  }

  /** Answers whether the server has taken it. */
  save = once(async () => {
    const { vessel, position } = this
    const { date, port, isOpen, isAnonymous } = position
    const select = translate('lang_please_select')
    const ask = (key: string) => void Toast.info(`${select}${translate(key)}`)
    if (!vessel) return ask('lang_VesselName')
    if (!date) return ask('CH_opendate')
    if (isOver(date)) return void Toast.info(translate('lang_date_is_over'))
    if (!port?.name) return ask('CH_Open_Port')
    const form = {
      id: vessel.id,
      vesselId: vessel.vesselId,
      availability: isOpen ? 1 : 0,
      anonymous: isAnonymous,
      openDate: date.getTime(),
      openPortId: port.portId,
      openPortName: port.name,
    } as const
    return savePosition(form, { answers: this.answers })
  })
}
