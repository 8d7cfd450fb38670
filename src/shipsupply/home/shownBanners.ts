import type { ShownBanner } from '@/components/banners/BannerStore'
import { isChinese } from '@/core/language/language'
import type { Banner } from '../records'

/** As the banner view takes them, in the language of the user. */
export function shownBanners(banners: readonly Banner[] = []): ShownBanner[] {
  const language = isChinese()
  return banners.map((banner, index) => ({
    id: `shop ${index}`,
    bannerName: (language && banner.bannerNameZh) || banner.bannerName,
    bannerImageUrl: (language && banner.bannerUrlZh) || banner.bannerUrl,
    bannerUrl: banner.linkedUrl,
  }))
}
