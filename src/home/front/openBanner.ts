/*
 * Notes a press on a banner that has a bannerUrl, then lets the finance module open it.
 */
import type { Banner } from '@/core/api/banners'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { openBanner as open } from '@/finance'

export function openBanner(banner: Banner) {
  if (banner.bannerUrl) UsageReporter.homeData.isClickBanner = true
  return open(banner)
}
