import { makeAutoObservable } from 'mobx'
import { EventBus } from '@/core/events/Emitter'
import { LANGUAGE_CHANGE } from '@/core/events/names'

export interface LanguageEntry {
  dicType: 'HRB_LANGUAGE_LIST'
  /** Language code. */
  dicKey: string
  /** The language's own name, shown unchanged. */
  display: string
  /** The country whose flag stands beside it. */
  countryCode: string
}

const language = (dicKey: string, display: string, countryCode: string): LanguageEntry => ({
  dicType: 'HRB_LANGUAGE_LIST',
  dicKey,
  display,
  countryCode,
})

class Home {
  languageList = [
    language('en', 'English', 'GB'),
    language('zh', '简体中文', 'CN'),
    language('fil', 'Pilipino', 'PH'),
    language('ru', 'Pусск', 'RU'),
    language('id', 'Indonesia', 'ID'),
    language('hi', 'हिंदी', 'IN'),
    language('uk', 'Українська', 'UA'),
    language('vi', 'Việt nam', 'VN'),
  ]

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
