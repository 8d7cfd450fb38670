import { makeAutoObservable, observable } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'
import { type ListTab, listTypeConfig } from './listTypes'

/** What is chosen in a filter, one entry for each of its fields. */
export type FilterSelection = unknown[]

const { id } = listTypeConfig

const none = () => ({
  charteringCargoSelection: [] as FilterSelection,
  charteringVesselSelection: [] as FilterSelection,
  shipSupplySellingSelection: [] as FilterSelection,
  shipSupplyProviderSelection: [] as FilterSelection,
  bunkeringProviderSelection: [] as FilterSelection,
  bunkeringSellingSelection: [] as FilterSelection,
  portAgencySellingSelection: [] as FilterSelection,
  portAgencyProviderSelection: [] as FilterSelection,
  crewCVSelection: [] as FilterSelection,
  crewCourseSelection: [] as FilterSelection,
  crewManningSelection: [] as FilterSelection,
  crewCenterSelection: [] as FilterSelection,
  shipForSaleSelection: [] as FilterSelection,
  serviceSellingSelection: [] as FilterSelection,
  serviceProviderSelection: [] as FilterSelection,
})

type Slot = keyof ReturnType<typeof none>

const slots: Record<number, Slot | undefined> = {
  [id.SHIP_SUPPLY_PRODUCT]: 'shipSupplySellingSelection',
  [id.SHIP_SUPPLY_SUPPLIER]: 'shipSupplyProviderSelection',
  [id.SERVICE_MORE]: 'serviceSellingSelection',
  [id.MARINE_IN_SERVICE]: 'serviceSellingSelection',
  [id.BUNKERING_SELLING]: 'bunkeringSellingSelection',
  [id.BUNKERING_SUPPLIER]: 'bunkeringProviderSelection',
  [id.CHARTERING_CARGO]: 'charteringCargoSelection',
  [id.CHARTERING_VESSEL]: 'charteringVesselSelection',
  [id.SUPPLIER_LOCAL]: 'portAgencyProviderSelection',
  [id.SUPPLIER_SELLING]: 'portAgencySellingSelection',
  [id.CREW_CV]: 'crewCVSelection',
  [id.CREW_COURSE]: 'crewCourseSelection',
  [id.CREW_MANNING]: 'crewManningSelection',
  [id.CREW_CENTER]: 'crewCenterSelection',
  [id.SHIP]: 'shipForSaleSelection',
}

/** Lists without a filter of their own share that of the service providers. */
const slotOf = (list: number) => slots[list] ?? 'serviceProviderSelection'

/** The filters of the list that is open. */
class Selections {
  selections = none()
  /** A filter has changed, and the list below it has not loaded anew yet. */
  needReloadListData = false
  /** Set by whoever opens the crewing lists. */
  crewingTabInfos: ListTab[] = []

  constructor() {
    makeAutoObservable(
      this,
      { selections: observable.shallow, needReloadListData: false, crewingTabInfos: false },
      { autoBind: true },
    )
    forgetAtSignOut(this.clearAllSelection)
  }

  getSelectionById(list: number) {
    return this.selections[slotOf(list)]
  }

  setSelectionById(list: number, selection: FilterSelection) {
    this.needReloadListData = true
    this.selections[slotOf(list)] = selection
  }

  clearAllSelection() {
    this.selections = none()
  }
}

export const HomeListSelectionStore = new Selections()
