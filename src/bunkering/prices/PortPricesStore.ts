import { makeAutoObservable } from 'mobx'
import { DISPLAY_DATE_V3, format } from '@/common/dates'
import { SelectPortStore } from '@/components/named/SelectPortStore'
import { Loaded } from '@/components/page/Loaded'
import type { Call } from '@/core/request/serverApi'
import { getUniqueID } from '@/core/settings/deviceId'
import { forgetAtSignOut } from '@/core/user/userData'
import { BunkerApi } from '../BunkerApi'
import type { PortPrices } from '../records'
import { GradeSelectionStore } from './GradeSelectionStore'

/** As many as a user can keep. */
const PAGE = { pageNo: 1, pageSize: 60 }

const idsOf = (ports: readonly { portId: string }[]) => ports.map(({ portId }) => portId)

/** The grades that there are, and their latest prices at the user's ports. */
class PortPricesStore {
  /** Those that the price board shows. */
  readonly gradeSelection = new GradeSelectionStore()
  gradeModalVisible = false
  readonly grades = new Loaded(BunkerApi.selectAllGrade, this.gradeSelection.fill)
  readonly prices = new Loaded((ports: string[]) =>
    BunkerApi.selectAllPricesByPort({ page: PAGE, deviceId: getUniqueID(), isApp: true, ports }),
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    forgetAtSignOut(this.prices.clear)
  }

  get allGrade() {
    return this.grades.data ?? []
  }

  openModal() {
    this.gradeModalVisible = true
  }

  closeModal() {
    this.gradeModalVisible = false
  }

  /** Asks until the server has answered once. */
  async getAllGrade(call?: Call) {
    if (this.allGrade.length === 0) await this.grades.load(call)
  }

  /** Without ports of the user's own, those of the popular ones. */
  getBunkerAllPrices() {
    return this.prices.load(idsOf(SelectPortStore.selectedItems))
  }

  /** The next page of the popular ports that are ticked, after `offset` rows; none where nothing has come. */
  async getAllPrices(offset: number, callback: (rows: PortPrices[]) => void, pageSize = 20) {
    if (!(await SelectPortStore.getAllPopularPorts())) return callback([])
    const page = { pageNo: Math.ceil(offset / pageSize) + 1, pageSize }
    const ports = idsOf(SelectPortStore.checkedList)
    callback((await BunkerApi.selectAllPricesByPort({ page, ports })).data?.records ?? [])
  }

  /** The day of the first price that names one. */
  getLatestUpdatedDate(prices?: readonly { obtainDate?: number }[]) {
    const date = prices?.find(({ obtainDate }) => obtainDate)?.obtainDate
    return date ? format(date, DISPLAY_DATE_V3) : 'NA'
  }
}

export const bunkeringPricesStore = new PortPricesStore()
