import { Pages } from '@/components/lists/Pages'
import type { FleetVesselRow } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { CharteringFleetApi } from '@/vessels'

const PAGE = 10

/** The own vessels, or only those on the market: some servers answer all of them, so that one page may have none. */
export function fleetPages(isOnMarket = false) {
  const begin = () => ({ pageNo: 1, seen: new Set<string>() })
  let shown = begin()

  return new Pages<FleetVesselRow>(
    async ({ page }) => {
      const reading = page === 1 ? begin() : shown
      for (;;) {
        const { data, ...answer } = await CharteringFleetApi.getFleetList({
          page: { pageNo: reading.pageNo, pageSize: PAGE },
          availability: isOnMarket ? 1 : undefined,
        })
        if (!isDone(answer)) return undefined
        const news = (data?.content ?? []).filter(({ vesselId }) => !reading.seen.has(vesselId))
        for (const { vesselId } of news) reading.seen.add(vesselId)
        reading.pageNo++
        const rows = isOnMarket ? news.filter(({ availability }) => availability === 1) : news
        if (rows.length === 0 && news.length > 0) continue
        shown = reading
        return { rows }
      }
    },
    { idOf: ({ vesselId }) => vesselId },
  )
}
