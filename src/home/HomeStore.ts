import { makeAutoObservable, observable, runInAction } from 'mobx'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import { type CategoryBanner, MiscServiceApi } from '@/core/api/banners'
import { getLanguage, isChinese } from '@/core/language/language'
import { offeredLanguages, readLanguages } from '@/core/language/languages'
import { isDone } from '@/core/request/ErrorCode'
import { HomeApi } from './HomeApi'

const CENTER = 'HOME_BANNER_CENTER'
const ACTIVITY = 'HOME_ACTIVITY'

interface HomeData {
  bannerCenter: Pick<CategoryBanner, 'bannerUrl' | 'linkedUrl'>[]
  toolsList: CategoryBanner[]
  /** Headlines. */
  listContent: string[]
}

/** In the user's language. */
const readBanner = ({ linkedUrl, ...banner }: CategoryBanner) => ({
  linkedUrl,
  bannerUrl: isChinese() ? banner.bannerUrlZh : banner.bannerUrl,
  title: isChinese() ? banner.bannerNameZh : banner.bannerName,
})

class Home {
  /** The operator can switch the vessel search off. */
  showVesselSearchEntrance = true
  homeData: HomeData = { bannerCenter: [], toolsList: [], listContent: [] }

  constructor() {
    makeAutoObservable(this, { homeData: observable.ref }, { autoBind: true })
  }

  get languageList() {
    return offeredLanguages.get()
  }

  async getLanguageList() {
    const { data } = await BasicDataApi.fetchLanguageList({})
    const offered = readLanguages(data)
    if (offered.length) runInAction(() => offeredLanguages.set(offered))
  }

  /** Without an answer, what was there stays. */
  async getBanners(category: string) {
    const answer = await MiscServiceApi.getBanners({ category, lang: getLanguage() })
    const { data } = answer
    if (!isDone(answer) || !Array.isArray(data)) return
    if (category === CENTER) this.take({ bannerCenter: data.map(readBanner) })
    if (category === ACTIVITY) this.take({ toolsList: data })
  }

  async getNewsData() {
    const { data } = await HomeApi.news(0, 'articles')
    if (Array.isArray(data)) this.take({ listContent: data.map(({ subject }) => subject) })
  }

  private take(data: Partial<HomeData>) {
    this.homeData = { ...this.homeData, ...data }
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
