import { computed, makeAutoObservable, observable, reaction, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { hasChina } from '@/common/texts'
import type { Section } from '@/components/lists/SectionIndexList'
import { fillPort, type Port, PortApi, type PortSearch } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { getLanguage } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import { StorageManager } from '@/core/storage/StorageManager'
import { ownKey } from '@/core/user/ownKey'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { FilterSanctionCountries } from './countries'
import { loadPortList } from './portLists'
import { portSections } from './portSections'
import {
  type PopularPortType,
  PopularPortTypeBunker,
  PopularPortTypeMS,
  PopularPortTypeNone,
  PopularPortTypeShipSupply,
} from './ports'

export const STORAGE_KEY_TOOLS_HISTORICAL_PORTS = 'ToolsHistoricalPorts'

const popularPorts: { [type in PopularPortType]?: PortSearch } = {
  [PopularPortTypeBunker]: { hot: 'popular', forum: 'bunker', needHot: true },
  [PopularPortTypeShipSupply]: { hot: 'shipSupply', forum: 'shipSupply', needHot: true },
  [PopularPortTypeMS]: { hot: 'marineService', forum: 'bunker', needHot: true },
}

const HISTORY = 5
/** Ports chosen at once. */
const MOST = 60
/** Fewer ports need no letters beside them. */
const INDEXED = 20

/** What a picker of its own does with the ports on their way into the lists. */
export interface PortHooks {
  /** Answers those that are shown. */
  handleDataNew?(ports: Port[]): Port[]
  handleData?(ports: Port[]): Port[]
  /** Before a list that has come is laid out. */
  handleSelectedData?(port: Partial<Port>, sections: Section<Port>[]): void
  /** After the popular ports have come. */
  handleSelectedHotData?(port: Partial<Port>): void
}

export const dataToSections = (ports: readonly Port[]): Section<Port>[] => portSections(ports)

/** Behind the port picker. Its lists load once; searches go to the server. */
export class CommonSelectPortStore {
  isShowDialog = false
  popularPortType: PopularPortType = PopularPortTypeNone
  /** Ship supply does not deliver everywhere. */
  hidesSanctioned = false
  /** The search whose results are shown; empty while all ports are. */
  searchKey = ''
  hotData: Port[] = []
  historicalPorts: Port[] = []
  selectItem: Partial<Port> = {}
  selectedItems: Port[] = []
  isSearching = false
  /** The ports, or those searched for, did not come: that is no empty result. */
  hasFailed = false

  private allPorts: Port[] = []
  private found: Port[] = []
  private isLoading = false
  /** Whose popular ports are on their way. The list waits for them, or it would move under the finger. */
  private awaited?: PopularPortType
  private popular = new Map<PopularPortType, Port[]>()
  private historyKey?: string
  private search = latest(PortApi.getCommonSearchPorts)

  constructor(private readonly hooks: PortHooks = {}) {
    makeAutoObservable<this, 'hooks' | 'allPorts' | 'found' | 'popular' | 'historyKey' | 'search'>(
      this,
      {
        hooks: false,
        hotData: observable.ref,
        historicalPorts: observable.ref,
        selectItem: observable.ref,
        selectedItems: observable.ref,
        allPorts: observable.ref,
        found: observable.ref,
        popular: false,
        historyKey: false,
        search: false,
        // Grouping some thousand names takes a moment, and the picker opens often.
        sections: computed({ keepAlive: true }),
      },
      { autoBind: true },
    )
    reaction(getLanguage, this.forgetPorts)
    forgetAtSignOut(this.forgetUser)
  }

  /** Nothing above the letters. */
  get hideListHeaderComponent() {
    return !(this.popularPortType in popularPorts)
  }

  /** An empty list is still loading. */
  get hiddenEmptyView() {
    return this.searchKey === '' && (this.isLoading || this.awaited !== undefined)
  }

  get sections() {
    return dataToSections(this.allowed(this.allPorts))
  }

  /** What the picker shows: all ports by letter, or the results with the best match first. */
  get filteredSections(): Section<Port>[] {
    if (this.searchKey === '') return this.awaited === undefined ? this.sections : []
    const data = this.allowed(this.found)
    return data.length > 0 ? [{ key: '', data }] : []
  }

  /** "#" stands for what is above the letters. */
  get indexArray() {
    const sections = this.filteredSections
    const count = sections.reduce((sum, { data }) => sum + data.length, 0)
    if (count < INDEXED || sections.length < 2) return []
    const letters = sections.map(({ key }) => ({ key }))
    return this.hideListHeaderComponent ? letters : [{ key: '#' }, ...letters]
  }

  private allowed(ports: Port[]) {
    const shown = this.handleDataNew(ports)
    return this.hidesSanctioned ? FilterSanctionCountries({ src: shown, key: 'countryCode3d' }) : shown
  }

  handleDataNew(ports: Port[]) {
    return this.hooks.handleDataNew?.(ports) ?? ports
  }

  handleData(ports: Port[]) {
    return this.hooks.handleData?.(ports) ?? ports
  }

  handleSelectedData(port: Partial<Port>, sections: Section<Port>[]) {
    if (this.hooks.handleSelectedData) this.hooks.handleSelectedData(port, sections)
    else this.setSelectItem(port)
  }

  handleSelectedHotData(port: Partial<Port>) {
    this.hooks.handleSelectedHotData?.(port)
  }

  showOrCloseDialog(show = false, type: PopularPortType | '' = PopularPortTypeNone) {
    this.isShowDialog = show
    this.stopSearch()
    if (!show) return
    this.popularPortType = type || PopularPortTypeNone
    this.showAll()
  }

  onValueChange(text: string) {
    const name = text.trim()
    if (name === '') this.showAll()
    else if (name.length > 1 || hasChina(name)) void this.getSearchNamePorts(name, this.popularPortType)
  }

  /** Asks again for what failed. */
  retry() {
    this.onValueChange(this.searchKey)
  }

  private stopSearch() {
    this.search.cancel()
    this.isSearching = false
  }

  private showAll() {
    this.stopSearch()
    this.hasFailed = false
    this.searchKey = ''
    this.found = []
    void this.loadPorts()
    void this.loadPopular(this.popularPortType)
  }

  private async loadPorts() {
    if (this.allPorts.length > 0 || this.isLoading) return
    this.isLoading = true
    const ports = await loadPortList({ forum: 'bunker' })
    runInAction(() => {
      this.allPorts = ports?.list ?? []
      this.isLoading = false
      if (this.searchKey === '') this.hasFailed = !ports
      if (ports) this.handleSelectedData(this.selectItem, this.sections)
    })
  }

  private async loadPopular(type: PopularPortType) {
    const search = popularPorts[type]
    this.showPopular(type)
    this.awaited = search && !this.popular.has(type) ? type : undefined
    if (!search || this.awaited === undefined) return
    const ports = await loadPortList(search)
    if (ports) this.popular.set(type, ports.hot)
    // The picker may serve another business by now, or show results.
    if (type !== this.awaited) return
    runInAction(() => {
      this.awaited = undefined
      if (this.searchKey === '') this.showPopular(type)
    })
  }

  private showPopular(type: PopularPortType) {
    const ports = this.popular.get(type)
    this.hotData = ports ? this.handleDataNew(ports) : []
    if (ports) this.handleSelectedHotData(this.selectItem)
  }

  async getSearchNamePorts(name: string, type: PopularPortType = PopularPortTypeNone) {
    const forum = type === PopularPortTypeMS ? 'marineService' : undefined
    this.isSearching = true
    const answer = await this.search({ name, page: { size: 20, current: 1 }, forum })
    if (!answer) return
    runInAction(() => {
      this.isSearching = false
      this.hasFailed = !isDone(answer)
      this.searchKey = name
      this.found = answer.data?.list ?? []
      this.hotData = []
      if (isDone(answer)) this.handleSelectedData(this.selectItem, this.filteredSections)
    })
  }

  /** The latest ports chosen are kept for each caller under its key; without one there are none. */
  async initHistoricalPorts(name?: string) {
    const key = name && ownKey(name)
    this.historyKey = key
    this.historicalPorts = []
    if (!key) return
    const stored = await StorageManager.awaitLoad<Port[]>(key)
    if (key !== this.historyKey || !Array.isArray(stored)) return
    // They were stored in the language of their day.
    const ports = stored.map((port) => fillPort({ ...port, display: undefined }))
    runInAction(() => (this.historicalPorts = ports))
  }

  saveToStorageIfNeed(port?: Port) {
    const { historyKey, historicalPorts } = this
    if (!port || !historyKey || historicalPorts.some(({ portId }) => portId === port.portId)) return
    this.historicalPorts = [port, ...historicalPorts].slice(0, HISTORY)
    void StorageManager.save(historyKey, this.historicalPorts)
  }

  setSelectItem(port?: Partial<Port> | null) {
    if (port) this.selectItem = port
  }

  setSelectedItems(ports: Port[]) {
    this.selectedItems = ports
  }

  toggleItem(port: Port, wasSelected: boolean) {
    if (wasSelected) this.selectedItems = this.selectedItems.filter(({ id }) => id !== port.id)
    else if (this.selectedItems.length < MOST) this.selectedItems = [...this.selectedItems, port]
    else Toast.info(`${translate('SS_maximum_of')} ${MOST}`)
  }

  setHidesSanctioned(hides: boolean) {
    this.hidesSanctioned = hides
  }

  clearData() {
    this.searchKey = ''
    this.selectItem = {}
    this.selectedItems = []
  }

  /** Names and letters are those of a language. */
  private forgetPorts() {
    this.allPorts = []
    this.popular.clear()
  }

  private forgetUser() {
    this.clearData()
    this.historyKey = undefined
    this.historicalPorts = []
  }
}

export default new CommonSelectPortStore()
