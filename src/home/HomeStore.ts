import { makeAutoObservable } from 'mobx'
import { EventBus } from '@/core/events/Emitter'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import { languages } from '@/core/language/languages'

class Home {
  languageList = languages

  /** The operator can switch the vessel search off. */
  showVesselSearchEntrance = true

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    EventBus.subscribe(LANGUAGE_CHANGE, () => void this.getHomeData())
  }

  async getHomeData() {}
}

/** The home screen's data; screens reach it as `homeScreenStoreNew`. */
export const HomeStore = new Home()
