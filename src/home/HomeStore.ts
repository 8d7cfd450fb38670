import { makeAutoObservable, runInAction } from 'mobx'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import { languages } from '@/core/language/languages'

class Home {
  languageList = languages

  /** The operator can switch the vessel search off. */
  showVesselSearchEntrance = true

  /** The card with the tools lies over the tabs. */
  isToolsOpen = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setToolsOpen(isOpen: boolean) {
    this.isToolsOpen = isOpen
  }

  async loadSettings() {
    const { data } = await BasicDataApi.queryConfigByName('VESSEL_SEARCH_VISIBLED')
    runInAction(() => {
      if (data) this.showVesselSearchEntrance = Number(data.configContent) === 1
    })
  }
}

/** The home screen's data; screens reach it as `homeScreenStoreNew`. */
export const HomeStore = new Home()
