import { Pages } from '@/components/lists/Pages'
import { type FleetVesselRow, vesselsApi } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { VesselApi } from '../api/VesselApi'

const PAGE = 10

/** The own vessels, or only those on the market. */
export const fleetPages = (isOnMarket = false) =>
  new Pages<FleetVesselRow>(
    async ({ page }) => {
      const load = isOnMarket ? VesselApi.getFleetList : vesselsApi.getFleetNew
      const answer = await load({ pageNo: page, pageSize: PAGE })
      return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
    },
    { idOf: ({ vesselId }) => vesselId },
  )
