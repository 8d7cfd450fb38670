import { send, unasked } from '@/core/api/calls'
import { isChinese } from '@/core/language/language'
import { paths } from '@/core/settings/ApiEndpoints'

export interface Banner {
  id?: string
  bannerName?: string
  bannerImageUrl?: string
  /** Where a tap leads. */
  bannerUrl?: string
}

/** One of the list of a category: its target and its name in both languages. */
export interface CategoryBanner extends Banner {
  bannerUrlZh?: string
  bannerNameZh?: string
  linkedUrl?: string
}

export const MiscServiceApi = {
  getBanners: (query: { category: string; lang?: string }) =>
    send<CategoryBanner[]>(paths.banners, { parameters: query, ...unasked }),
  /** This service numbers the languages. */
  getBannersCarousel: (type: string) =>
    send<Banner[]>(paths.bannersCarousel, {
      parameters: { language: isChinese() ? 1 : 2, type },
      ...unasked,
    }),
}
