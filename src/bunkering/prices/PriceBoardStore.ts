import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { SelectPortStore } from '@/components/named/SelectPortStore'
import { type LatestGrade, latestGrades } from '@/components/prices/LatestGradeStrip'
import { PortGradePricesStore } from '@/components/prices/PortGradePricesStore'
import { ToolsStorage } from '@/components/prices/ToolsStorage'
import type { Port } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { after } from '@/core/request/quietly'
import { BunkerApi } from '../BunkerApi'
import { unsent } from '../enquiry/unsent'
import type { PortPrices } from '../records'
import { bunkeringPricesStore } from './PortPricesStore'

/** A new enquiry begins with so many of the grades that its port sells. */
const FIRST_GRADES = 4

const portOf = ({ portId, portName, portCode }: PortPrices): Partial<Port> => ({
  id: portId,
  portId,
  portCode,
  name: portName,
  portName,
  display: portName,
})

/** Today's prices at the user's ports, how they moved at one of them, and the start of an enquiry there. */
export class PriceBoardStore {
  /** The user has taken away every port. Unknown until the phone has told. */
  portsIsNull?: boolean = undefined

  /** The port whose prices are drawn. */
  readonly portStore = new PortGradePricesStore()
  /** The latest ones there. */
  portGradesLatestPrices: LatestGrade[] = []
  private pricedPort?: string = undefined
  private askLatest = latest(BunkerApi.selectPortGradesLatestPrices)

  constructor() {
    makeAutoObservable<this, 'askLatest' | 'pricedPort'>(
      this,
      { askLatest: false, pricedPort: false },
      { autoBind: true },
    )
  }

  /** Without an answer those that show stay. */
  async getPortGradesLatestPrices() {
    const { portId } = this.portStore.selectedPort ?? {}
    if (!portId) return
    // Those of another port are wrong here, whatever comes.
    if (portId !== this.pricedPort) this.portGradesLatestPrices = latestGrades([])
    this.pricedPort = portId
    const prices = (await this.askLatest({ portId }))?.data
    if (prices?.length) runInAction(() => (this.portGradesLatestPrices = latestGrades(prices)))
  }

  private get firstGrades() {
    return Object.keys(this.portStore.chart.data.at(-1)?.values ?? {}).slice(0, FIRST_GRADES)
  }

  async open() {
    void this.portStore.open()
    const kept = await ToolsStorage.loadBoardPorts()
    runInAction(() => SelectPortStore.setSelectedItems(kept ?? []))
    await this.load()
    const first = bunkeringPricesStore.prices.data?.records?.[0]
    if (first && !this.portStore.selectedPort) await this.portStore.open(portOf(first))
  }

  async load() {
    unsent.store.keepStayAhead()
    void bunkeringPricesStore.getAllGrade()
    const hasNone = SelectPortStore.selectedItems.length === 0
    await after(
      () => hasNone && ToolsStorage.loadSettingPort(),
      async (setting) => {
        runInAction(() => {
          this.portsIsNull = setting === 'true'
        })
        if (!this.portsIsNull) await bunkeringPricesStore.getBunkerAllPrices()
      },
    )
  }

  async renew() {
    await Promise.all([this.load(), this.portStore.chart.getData(), this.getPortGradesLatestPrices()])
  }

  /** The user has asked for it, and hears when the prices stay those of before. */
  async refresh() {
    await this.renew()
    const { status, errorMessage } = bunkeringPricesStore.prices
    if (status === 'failed') Toast.fail(errorMessage)
  }

  /** The popular ports take the place of a list without any. */
  async onRestoreBtClick() {
    await ToolsStorage.saveSettingPort('')
    await this.load()
  }

  /** What the enquiry begins with. */
  get start() {
    const { firstGrades: grades, portStore } = this
    // The chart follows the port that is picked in the form.
    return { port: portStore.selectedPort, portStore, grades }
  }

  /** The same for a row of the list; for the price of one grade, with that grade. */
  startAt(row: PortPrices, grade?: string) {
    const port = portOf(row)
    const sold = (row.gradeprices ?? []).slice(0, FIRST_GRADES).map((price) => price.grade)
    void this.portStore.onPortSelect(port)
    return { ...this.start, port, grades: grade ? [grade] : sold }
  }
}
