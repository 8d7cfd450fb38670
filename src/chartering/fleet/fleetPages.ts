import { Pages } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { VesselApi } from '../api/VesselApi'
import type { FleetVesselRow } from '../records'

const PAGE = 10

/** The own vessels, or only those on the market. */
export const fleetPages = (isOnMarket = false) =>
  new Pages<FleetVesselRow>(
    async ({ page }) => {
      const answer = await VesselApi.getFleetList({
        page: { pageNo: page, pageSize: PAGE },
        ...(isOnMarket && { availability: 1 }),
      })
      return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
    },
    { idOf: ({ vesselId }) => vesselId },
  )
