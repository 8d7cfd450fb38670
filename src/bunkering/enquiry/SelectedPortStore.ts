import { makeAutoObservable, observable, runInAction } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { type GradePrice, MarketDataApi } from '@/core/api/MarketDataApi'
import type { Port } from '@/core/api/ports'

/** The prices at one port, of which the user ticks those to ask for. */
export class SelectedPortStore {
  port?: Partial<Port> = undefined
  readonly prices = new Loaded(MarketDataApi.portDistanceRangePrice)

  constructor(private checkedList: string[] = []) {
    makeAutoObservable(this, { port: observable.ref }, { autoBind: true })
  }

  /** A grade that the new port does not sell is not asked for there. */
  get grades() {
    const sold = this.prices.data?.prices ?? []
    return sold.map(({ grade }) => grade).filter((grade) => this.checkedList.includes(grade))
  }

  async setPort(port?: Partial<Port>) {
    this.port = port
    const sold = port?.portId ? await this.prices.load(port.portId) : undefined
    // A link knows no more than its id.
    if (sold && !port?.display && this.port === port)
      runInAction(() => (this.port = { ...port, display: sold.portName }))
  }

  toggle({ grade }: GradePrice) {
    const others = this.checkedList.filter((one) => one !== grade)
    this.checkedList = others.length < this.checkedList.length ? others : [...others, grade]
  }
}
