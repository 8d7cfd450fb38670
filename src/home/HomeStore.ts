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

/** What the operator has set for the first screens. */
export const HomeStore = new Home()
