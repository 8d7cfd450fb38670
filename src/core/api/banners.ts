import { isChinese } from '@/core/language/language'
import * as paths from '@/core/settings/ApiEndpoints'
import { base, silent } from './calls'

const unasked = { ...silent, background: true }

export interface Banner {
  id?: string
  bannerName?: string
  bannerImageUrl?: string
  /** Where a tap leads. */
  bannerUrl?: string
}

export const MiscServiceApi = {
  getBanners: (query: { category: string }) =>
    base.get<Banner[]>(paths.banners, { parameters: query, ...unasked }),
  /** This service numbers the languages. */
  getBannersCarousel: (type: string) =>
    base.get<Banner[]>(paths.bannersCarousel, {
      parameters: { language: isChinese() ? 1 : 2, type },
      ...unasked,
    }),
}
