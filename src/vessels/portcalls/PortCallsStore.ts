import { makeAutoObservable, observable, runInAction } from 'mobx'
import { DateUnit } from '@/components/charts/period'
import { Pages } from '@/components/lists/Pages'
import { Loaded } from '@/components/page/Loaded'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import { isDone } from '@/core/request/ErrorCode'
import { FIRST_PORT } from '../fleet/FleetVessel'
import { MapDataApi } from '../MapDataApi'
import type { ExpectedCall } from '../records'
import { type CallsFilter, PAGE_SIZE, spanAhead, toSend } from './callsFilter'

/** Which ships are looked for. What is empty leaves none out. */
export interface ExpectedFilter extends CallsFilter {
  /** One at most, as of the flags. */
  vesselType: readonly string[]
  flag: readonly string[]
  dwt: readonly string[]
  /** The next to arrive comes first. */
  etaUP: boolean
}

const firstPort = {
  portId: FIRST_PORT.openPortId,
  name: 'Singapore',
  nameZh: '新加坡',
  countryCode: 'SG',
}

/** Which ships a port expects. */
export class PortCallsStore {
  /** The operator decides whether ports are offered. */
  readonly portCallSwitch = new Loaded(() => BasicDataApi.getDefaultData('APP_PORTCALL_ENABLED'))
  filter: ExpectedFilter = {
    ...spanAhead(DateUnit.MONTH),
    port: firstPort,
    vesselType: [],
    flag: [],
    dwt: [],
    etaUP: true,
  }
  /** Nothing while that is not known. */
  futurePortCallsOnPortNumb?: number = undefined
  readonly calls = new Pages<ExpectedCall>(({ page }) => this.load(page), {
    idOf: ({ vesselId }) => vesselId,
  })

  constructor() {
    makeAutoObservable(this, { filter: observable.ref }, { autoBind: true })
  }

  get showByPort() {
    const { configContent } = this.portCallSwitch.data ?? {}
    return Boolean(configContent) && configContent !== 'false'
  }

  loadPortCallSwitch() {
    return this.portCallSwitch.load()
  }

  change(part: Partial<ExpectedFilter>) {
    this.filter = { ...this.filter, ...part }
    void this.calls.restart()
  }

  private async load(page: number) {
    const { filter } = this
    const answer = await MapDataApi.getFuturePortCallsOnPortList({
      page: { pageNo: page, pageSize: PAGE_SIZE },
      portId: filter.port?.portId ?? '',
      startEta: toSend(filter.startDate),
      endEta: toSend(filter.endDate),
      etaAscending: filter.etaUP,
      vesselType: filter.vesselType[0] ?? '',
      flagCode2d: filter.flag[0] ?? '',
      dwts: [...filter.dwt],
    })
    const found = isDone(answer) ? (answer.data ?? {}) : undefined
    runInAction(() => {
      // Something else may have been asked for since.
      if (filter === this.filter) this.futurePortCallsOnPortNumb = found?.total
    })
    return found && { rows: found.content ?? [], total: found.total }
  }
}
