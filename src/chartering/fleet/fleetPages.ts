import { Pages } from '@/components/lists/Pages'
import type { FleetVesselRow } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { CharteringFleetApi } from '@/vessels'

/** The own vessels, or only those on the market: some servers answer all of them, so that one page may have none. */
export function fleetPages(isOnMarket = false) {
  const pageSize = isOnMarket ? 100 : 10
  const begin = () => ({ pageNo: 1, seen: new Set<string>() })
  let shown = begin()

  return new Pages<FleetVesselRow>(
    async ({ page: wanted }) => {
      const carryOn = carryingOn()
      const reading = wanted === 1 ? begin() : shown
      for (;;) {
        const page = { pageNo: reading.pageNo, pageSize }
        const { data, ...answer } = await carryOn(() =>
          CharteringFleetApi.getFleetList({ page, availability: isOnMarket ? 1 : undefined }),
        )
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
