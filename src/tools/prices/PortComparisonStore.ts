/*
 * Keeps the grade and the ports being compared, and feeds a chart store with their daily prices.
 * Choosing a grade or adding a port ends in `chart.getData()`, whose loader reads the ports back
 * from this store at the moment of asking. When data have come, `onData` calls `join`, which moves
 * the waiting ports into the selection and saves it. Removing a port needs no request, since
 * `series` then no longer names it. `open` comes first: it sets the grade and ports from storage
 * or the defaults.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { priceDay, type Series } from '@/components/charts/days'
import { daysOf, MarketIndexChartStore } from '@/components/charts/MarketIndexChartStore'
import { AppColors } from '@/components/look/AppColors'
import { BunkerGrade } from '@/components/prices/grades'
import { ToolsStorage } from '@/components/prices/ToolsStorage'
import { MarketDataApi } from '@/core/api/MarketDataApi'
import { fillPort, type Port } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { defaultPorts } from './defaultPorts'

const PORT_COLORS = [
  AppColors.red,
  AppColors.legendGreen,
  AppColors.legendYellow,
  AppColors.legendLightBlue,
  AppColors.legendBlue,
] as const

/** One grade at several ports. The phone remembers both. */
export class PortComparisonStore {
  selectedGrade?: string = undefined
  selectedPorts: Port[] = []
  /** They show once their prices have come. */
  private joining: Port[] = []
  readonly chart: MarketIndexChartStore

  constructor() {
    this.chart = new MarketIndexChartStore(
      async (span, grade) => {
        // Waiting ports are asked for as well, so the answer that lets them in already holds their
        // prices.
        const portIds = [...this.selectedPorts, ...this.joining].map(({ portId }) => portId)
        const query = { grade, portIds, ...span, fillType: 1 } as const
        return daysOf(await MarketDataApi.selectGradePortsPrices(query), ({ date, portPrices }) =>
          priceDay(date, portPrices, ({ portId }) => portId),
        )
      },
      { subject: () => this.selectedGrade, onData: () => this.join() },
    )
    // `selectedPorts` is observed by reference, so a change must replace the array and not push
    // into it. `joining` is not observed: a waiting port redraws nothing.
    makeAutoObservable<this, 'joining'>(
      this,
      { selectedPorts: observable.ref, joining: false },
      { autoBind: true },
    )
  }

  /**
   * Colours go by position and repeat after five: a sixth port has index 5, and 5 % 5 = 0 gives
   * red again. Removing a port shifts the colours of those after it.
   */
  get series(): Series[] {
    return this.selectedPorts.map((port, index) => ({
      key: port.portId,
      // In the language of now, and not of when it was chosen.
      name: fillPort({ ...port, display: '' }).display || port.display,
      color: PORT_COLORS[index % PORT_COLORS.length] as string,
    }))
  }

  async open() {
    const [grade, ports] = await Promise.all([
      ToolsStorage.loadPortComparisonSelectedGrade(),
      ToolsStorage.loadPortComparisonSelectedPorts(),
    ])
    runInAction(() => {
      // A grade that is already set wins over the saved one, so a choice made while storage was
      // being read is kept.
      this.selectedGrade ??= grade ?? BunkerGrade.VLSFO
      this.selectedPorts = ports?.length ? ports.map(fillPort) : defaultPorts()
    })
    await this.chart.getData()
  }

  async onGradeSelect(grade?: string) {
    if (!grade || grade === this.selectedGrade) return
    this.selectedGrade = grade
    void ToolsStorage.savePortComparisonSelectedGrade(grade)
    await this.chart.getData()
  }

  async onAddPort(port: Port) {
    const isThere = ({ portId }: Port) => portId === port.portId
    if (this.selectedPorts.some(isThere)) return
    // A second press while the port is waiting does not queue it twice.
    if (!this.joining.some(isThere)) this.joining.push(port)
    await this.chart.getData()
    // A failed load does not throw here, so the outcome is read from the status. The port stays in
    // `joining`, and the next load that succeeds brings it in.
    const { status, errorMessage } = this.chart.history
    // The chart tells it too, but the list of the ports covers it.
    if (status === 'failed') Toast.fail(errorMessage)
  }

  onDeletePort(portId: string) {
    this.keep(this.selectedPorts.filter((port) => port.portId !== portId))
  }

  /** Every answer has the prices of all that were asked for before it, whatever else was changed meanwhile. */
  private join() {
    // Without waiting ports there is nothing new to save, so a mere change of grade or period does
    // not write the ports again.
    if (this.joining.length === 0) return
    this.keep([...this.selectedPorts, ...this.joining])
    this.joining = []
  }

  private keep(ports: Port[]) {
    this.selectedPorts = ports
    void ToolsStorage.savePortComparisonSelectedPorts(ports)
  }
}
