import { makeAutoObservable, runInAction } from 'mobx'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import { offeredLanguages, readLanguages } from '@/core/language/languages'

class Home {
  /** The operator can switch the vessel search off. */
  showVesselSearchEntrance = true

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get languageList() {
    return offeredLanguages.get()
  }

  async getLanguageList() {
    const { data } = await BasicDataApi.fetchLanguageList({})
    const offered = readLanguages(data)
    if (offered.length) runInAction(() => offeredLanguages.set(offered))
  }

  async loadSettings() {
    const { data } = await BasicDataApi.getDefaultData('VESSEL_SEARCH_VISIBLED')
    runInAction(() => {
      if (data) this.showVesselSearchEntrance = Number(data.configContent) === 1
    })
  }
}

/** What the operator has set for the first screens. */
export const HomeStore = new Home()
