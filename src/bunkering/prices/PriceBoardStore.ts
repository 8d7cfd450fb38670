import dayjs from 'dayjs'
import { makeAutoObservable, observable, runInAction } from 'mobx'
import {
  BunrkerPricePortSelectedKey,
  type KeptPort,
  SelectPortStore,
} from '@/components/named/SelectPortStore'
import type { PickedVessel } from '@/components/named/VesselNameField'
import { Loaded } from '@/components/page/Loaded'
import type { Port } from '@/components/select/ports'
import { Toast } from '@/core/feedback/Toast'
import { StorageManager } from '@/core/storage/StorageManager'
import { BunkerApi } from '../BunkerApi'
import type { PortPrices } from '../records'
import { loadLastPort } from './lastPort'
import { bunkeringPricesStore } from './PortPricesStore'

/** A new enquiry begins with so many of the grades that its port sells. */
const FIRST_GRADES = 4

export const PERIODS = ['week', 'month', 'quarter', 'year'] as const
type Period = (typeof PERIODS)[number]

const portOf = ({ portId, portName, portCode, countryCode }: PortPrices): Partial<Port> => ({
  ...{ id: portId, portId, portCode, countryCode },
  ...{ name: portName, portName, display: portName },
})

/** Today's prices at the user's ports, how they moved at one of them, and the start of an enquiry there. */
export class PriceBoardStore {
  chosenPort?: Partial<Port> = undefined
  period: Period = 'quarter'
  eta?: Date = dayjs().add(1, 'day').toDate()
  etd?: Date = dayjs().add(2, 'day').toDate()
  vessel?: PickedVessel = undefined
  /** The user has taken away every port. Unknown until the phone has told. */
  portsIsNull?: boolean = undefined

  readonly crude = new Loaded(BunkerApi.newsOilIndex)
  readonly latest = new Loaded(BunkerApi.selectPortGradesLatestPrices)
  readonly history = new Loaded((portId: string, period: Period) => {
    const [count, unit] = period === 'quarter' ? ([3, 'month'] as const) : ([1, period] as const)
    return BunkerApi.selectPortGradesPrices({ portId, startDate: dayjs().subtract(count, unit).valueOf() })
  })

  constructor() {
    makeAutoObservable(
      this,
      { chosenPort: observable.ref, vessel: observable.ref, crude: false, latest: false, history: false },
      { autoBind: true },
    )
  }

  /** The one whose prices are drawn. */
  get port() {
    const first = bunkeringPricesStore.prices.data?.records[0]
    return this.chosenPort ?? (first && portOf(first))
  }

  get firstGrades() {
    return (this.latest.data ?? []).slice(0, FIRST_GRADES).map(({ grade }) => grade)
  }

  async open() {
    const [last, kept] = await Promise.all([
      loadLastPort(),
      StorageManager.awaitLoad<KeptPort[]>(BunrkerPricePortSelectedKey),
    ])
    runInAction(() => {
      this.chosenPort ??= last
      if (Array.isArray(kept)) SelectPortStore.setSelectedItems(kept)
    })
    await this.load()
  }

  async load() {
    void this.crude.load()
    void bunkeringPricesStore.getAllGrade()
    const hasNone = SelectPortStore.selectedItems.length === 0
    const portsIsNull = hasNone && (await StorageManager.loadSettingPort()) === 'true'
    runInAction(() => {
      this.portsIsNull = portsIsNull
    })
    if (!portsIsNull) await bunkeringPricesStore.getBunkerAllPrices()
  }

  /** The page also calls it for each other port and period. */
  async loadPort() {
    const { port, period } = this
    if (port?.portId)
      await Promise.all([this.latest.load(port.portId), this.history.load(port.portId, period)])
  }

  async renew() {
    await Promise.all([this.load(), this.loadPort()])
  }

  /** The user has asked for it, and hears when the prices stay those of before. */
  async refresh() {
    await this.renew()
    const { status, errorMessage } = bunkeringPricesStore.prices
    if (status === 'failed') Toast.fail(errorMessage)
  }

  setPort(port: Partial<Port>) {
    this.chosenPort = port
  }

  setPeriod(period: Period) {
    this.period = period
  }

  setSelectedVessel(vessel: PickedVessel) {
    this.vessel = vessel
  }
  setEta(date: Date) {
    this.eta = date
  }
  setEtd(date: Date) {
    this.etd = date
  }

  /** The popular ports take the place of a list without any. */
  async onRestoreBtClick() {
    await StorageManager.saveSettingPort('')
    await this.load()
  }

  /** What the enquiry begins with. */
  get start() {
    const { port, eta, etd, vessel, firstGrades: grades } = this
    return { port, grades, eta, etd, vessel }
  }

  /** The same for a row of the list; for the price of one grade, with that grade. */
  startAt(row: PortPrices, grade?: string) {
    const port = portOf(row)
    const sold = row.gradeprices.slice(0, FIRST_GRADES).map((price) => price.grade)
    this.setPort(port)
    return { ...this.start, port, grades: grade ? [grade] : sold }
  }
}
