/*
 * Keeps the port lists of several screens in one shared MobX store, together with the state of
 * choosing and editing ports. The loaders return early when their list already has rows, and
 * otherwise fetch, group and store them. A change of language empties the lists that depend on it,
 * and signing out drops the user's choices; both are registered at the end, when the module loads.
 */
import { makeAutoObservable, observable, reaction, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { fillPort, type Port, PortApi } from '@/core/api/ports'
import { getLanguage } from '@/core/language/language'
import { forgetAtSignOut } from '@/core/user/userData'
import { loadPortList } from '../select/portLists'
import { portSections } from '../select/portSections'

/** Under it the price board keeps its ports. */
export const BunrkerPricePortSelectedKey = 'BunrkerPricePortSelectedKey'

export interface PortSection {
  title: string
  portList: Port[]
}

/** A port that the user keeps, with its mark while the list is edited. */
export type KeptPort = Port & { checked?: boolean }

/**
 * Stands for ports without a letter; loadPortInfos drops the section under this key.
 */
const NO_LETTER = '*'

/** The port lists of the bunker screens. Each loads once; a failed one is tried again by the next call. */
class BunkerPorts {
  isEdit = false
  keyWord = ''
  checkedList: Port[] = []
  selectedItems: KeptPort[] = []
  selectLength = 0
  popularPortList: Port[] = []
  allSearchPorts: PortSection[] = []
  havaPorts = false

  allPorts: PortSection[] = []
  allPopularPorts: Port[] = []
  /** Set by a screen before it goes back, for the one below. */
  shouldChangeCheckedList = false
  refresh?: () => void

  private search = latest(PortApi.getCommonSearchPorts)

  /**
   * The four lists marked as ref are observed by reference, so replace them instead of changing
   * them in place. autoBind lets methods be passed bare, as the registrations below do.
   */
  constructor() {
    makeAutoObservable<this, 'search'>(
      this,
      {
        popularPortList: observable.ref,
        allSearchPorts: observable.ref,
        allPorts: observable.ref,
        allPopularPorts: observable.ref,
        search: false,
      },
      { autoBind: true },
    )
  }

  setKeyword(text: string) {
    this.keyWord = text
  }
  setSelectedItems(ports: KeptPort[]) {
    this.selectedItems = ports
    // Anything but an array is stored as it comes, and the count keeps its last value.
    if (Array.isArray(ports)) this.selectLength = ports.length
  }
  setCheckedList(ports: Port[]) {
    this.checkedList = ports
  }
  setPopularPortList(ports: Port[]) {
    this.popularPortList = ports
  }
  /**
   * Replaces the entry in place; selectLength is not touched.
   */
  setItemChecked(port: KeptPort, index: number) {
    this.selectedItems[index] = port
  }
  setEdit(isEdit: boolean) {
    this.isEdit = isEdit
  }
  setRefresh(refresh?: () => void) {
    this.refresh = refresh
  }

  /** Names and letters are those of a language. */
  initData() {
    // A search still under way belongs to the old language, so it is cancelled before the results
    // are emptied.
    this.search.cancel()
    this.keyWord = ''
    this.allSearchPorts = []
    this.allPorts = []
    this.allPopularPorts = []
    this.havaPorts = false
  }

  forget() {
    this.isEdit = false
    // The checked ports fall back to the popular ones, which stay loaded.
    this.checkedList = this.allPopularPorts
    this.setSelectedItems([])
  }

  loadPortInfos(ports: readonly Partial<Port>[]): PortSection[] {
    // Ports without a name are dropped after fillPort has run on them.
    const named = ports.map(fillPort).filter(({ name }) => name)
    return portSections(named, NO_LETTER)
      .filter(({ key }) => key !== NO_LETTER)
      .map(({ key, data }) => ({ title: key, portList: data }))
  }

  /**
   * Answers true when the ports are there, loaded now or earlier, and false when loading failed.
   * An empty answer counts as success, yet the next call loads again.
   */
  async getAllPopularPorts() {
    if (this.allPopularPorts.length > 0) return true
    const ports = await loadPortList({ hot: 'popular', forum: 'charter', needHot: true })
    if (!ports) return false
    // Code after an await is outside the action, so the changes are wrapped; both then reach
    // observers together.
    runInAction(() => {
      this.allPopularPorts = ports.hot
      this.checkedList = this.allPopularPorts
    })
    return true
  }

  async getShipSupplyPopularPorts() {
    if (this.popularPortList.length > 0) return
    const ports = await loadPortList({ hot: 'marineService', forum: 'bunker', needHot: true })
    if (ports) this.setPopularPortList(ports.hot)
  }

  /**
   * Shares allPorts with getNewAllPorts, so whichever fills it first decides the rows until
   * initData empties it.
   */
  async getAllPorts() {
    if (this.allPorts.length > 0) return
    this.setAllPorts((await PortApi.getAllPorts()).data)
  }

  async getNewAllPorts() {
    if (this.allPorts.length > 0) return
    this.setAllPorts((await loadPortList({ forum: 'bunker' }))?.list)
  }

  private setAllPorts(ports?: Port[]) {
    // A failed load leaves both fields as they were; an empty list still sets havaPorts.
    if (!ports) return
    this.allPorts = this.loadPortInfos(ports)
    this.havaPorts = true
  }

  async getSearchNamePorts() {
    const answer = await this.search({ name: this.keyWord, page: { size: 10, current: 1 } })
    // Without an answer the earlier results stay; an answer without a list empties them.
    if (answer) runInAction(() => (this.allSearchPorts = this.loadPortInfos(answer.data?.list ?? [])))
  }
}

export const SelectPortStore = new BunkerPorts()

// Runs when the language changes, not at once on loading the module.
reaction(getLanguage, SelectPortStore.initData)

forgetAtSignOut(SelectPortStore.forget)
