import { makeAutoObservable, runInAction } from 'mobx'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import { languages } from '@/core/language/languages'

class Home {
  languageList = languages

  /** The operator can switch the vessel search off. */
  showVesselSearchEntrance = true

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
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
