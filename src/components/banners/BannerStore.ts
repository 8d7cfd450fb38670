import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { banner } from '@/components/look/images/firstScreen'
import type { PictureSource } from '@/components/look/Picture'
import { type Banner, MiscServiceApi } from '@/core/api/banners'
import { isChinese } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { StorageManager } from '@/core/storage/StorageManager'
import { translate } from '@/i18n/translate'

const HomeBannersCarouselKey = 'HomeBannersCarouselKey'

/** Where a carousel stands, as the server names it. */
export const BannerStoreType = {
  Home: 'Home',
  CH: 'Chartering',
  PA: 'PortAgency',
  BU: 'Bunkering',
  CW: 'Crewing',
  MS: 'MarineServices',
  SNP: 'ShipSales',
  SS: 'Supply',
} as const

export interface ShownBanner extends Banner {
  /** Stands over the picture. */
  title?: string
  /** A picture that comes with the application. */
  localImage?: PictureSource
}

/** Before the first answer there is one about the platform. */
function builtIn(): ShownBanner[] {
  const [localImage, language] = isChinese() ? [banner.chinese, 'zh'] : [banner.english, 'en']
  const bannerUrl = `${SOURCE_URL}/hrbh5/aboutus?lang=${language}`
  return [{ id: language, localImage, bannerName: translate('lang_AboutUs'), bannerUrl }]
}

let kept: Banner[] | undefined

/** Reads what the last visit has shown, so that the first screen opens with it. */
export async function loadKeptBanners() {
  const stored: unknown = await StorageManager.awaitLoad(HomeBannersCarouselKey)
  if (Array.isArray(stored)) kept = stored
}

/** Some banners carry a record in place of their name. */
function withInfo(banner: Banner) {
  try {
    return { ...banner, parsedBannerInfo: JSON.parse(banner.bannerName || '') as unknown }
  } catch {
    return banner
  }
}

/** The banners of one screen. All carousels open with the newest that any of them got. */
export class BannerStore {
  banners: (Banner & { parsedBannerInfo?: unknown })[] = []
  private loaded: Banner[] | undefined = kept
  private isAnswered = false

  constructor(
    readonly category: string,
    readonly categoryCarousel: string,
  ) {
    makeAutoObservable<this, 'loaded' | 'call'>(
      this,
      { banners: observable.ref, loaded: observable.ref, call: false },
      { autoBind: true },
    )
  }

  get firstBanner() {
    return this.banners[0]
  }

  async getBanners() {
    const answer = await MiscServiceApi.getBanners({ category: this.category })
    const { data } = answer
    runInAction(() => {
      if (isDone(answer) && Array.isArray(data)) this.banners = data.map(withInfo)
    })
  }

  get bannersCarousel(): ShownBanner[] {
    return this.loaded ?? builtIn()
  }

  /** No answer yet, and nothing that could stand in for it. */
  get isAwaited() {
    return !this.isAnswered && this.bannersCarousel.length === 0
  }

  private call = latest(() => MiscServiceApi.getBannersCarousel(this.categoryCarousel))

  /** Without an answer those that show stay. */
  async getBannersCarousel() {
    const answer = await this.call()
    if (!answer) return
    runInAction(() => (this.isAnswered = true))
    const banners = answer.data
    if (!isDone(answer) || !Array.isArray(banners)) return
    kept = banners
    void StorageManager.save(HomeBannersCarouselKey, banners)
    runInAction(() => {
      this.loaded = banners
    })
  }
}
