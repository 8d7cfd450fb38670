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

export const MiscServiceApi = {
  getBanners: (query: { category: string }) =>
    send<Banner[]>(paths.banners, { parameters: query, ...unasked }),
  /** This service numbers the languages. */
  getBannersCarousel: (type: string) =>
    send<Banner[]>(paths.bannersCarousel, {
      parameters: { language: isChinese() ? 1 : 2, type },
      ...unasked,
    }),
}
