import { makeAutoObservable, observable, runInAction } from 'mobx'
import { priceDay } from '@/components/charts/days'
import { daysOf, MarketIndexChartStore } from '@/components/charts/MarketIndexChartStore'
import { MarketDataApi } from '@/core/api/MarketDataApi'
import type { Port } from '@/core/api/ports'
import { ToolsStorage } from './ToolsStorage'

/** What the bunker grades cost at one port, now and over a period. */
export class PortGradePricesStore {
  selectedPort?: Partial<Port> = undefined
  readonly chart: MarketIndexChartStore

  constructor() {
    this.chart = new MarketIndexChartStore(
      async (span, portId) =>
        daysOf(await MarketDataApi.selectPortGradesPrices({ portId, ...span }), ({ date, gradePrices }) =>
          priceDay(date, gradePrices, ({ grade }) => grade),
        ),
      { subject: () => this.selectedPort?.portId },
    )
    makeAutoObservable(this, { selectedPort: observable.ref }, { autoBind: true })
  }

  /** Begins with the port of the last enquiry, and without one with `first`, unless a port is chosen already. */
  async open(first?: Partial<Port>) {
    const last = this.selectedPort ?? (await ToolsStorage.loadPortPricesSelectedPort()) ?? first
    runInAction(() => {
      this.selectedPort ??= last
    })
    await this.chart.getData()
  }

  onPortSelect(port: Partial<Port>) {
    this.selectedPort = port
    return this.chart.getData()
  }
}
