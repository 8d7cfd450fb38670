import { silent } from '@/core/api/calls'
import type { FleetVesselRow } from '@/core/api/vessels'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { CharteringFleetApi, type FleetShip } from './CharteringFleetApi'

const PAGE = 100

/** What was posted from this phone: the server knows a guest by nothing else. */
async function guestFleet(): Promise<Result<FleetVesselRow[]>> {
  const carryOn = carryingOn()
  const ships = new Map<string, FleetVesselRow>()
  for (let pageNo = 1; ; pageNo++) {
    const { data, ...answer } = await carryOn(() =>
      CharteringFleetApi.getFleetList({ page: { pageNo, pageSize: PAGE } }, silent),
    )
    if (!isDone(answer)) return answer
    const known = ships.size
    for (const ship of data?.content ?? []) ships.set(ship.vesselId, ship)
    // Some servers answer fewer rows than they are asked for, others the same ones again.
    if (ships.size === known || ships.size === data?.total) return { ...answer, data: [...ships.values()] }
  }
}

/** All ships of the user's company, or those of a guest. */
export async function getOwnFleet(): Promise<Result<FleetVesselRow[]>> {
  if (!currentUser.isLogin) return guestFleet()
  const { data, ...answer } = await CharteringFleetApi.getMyFleet()
  return { ...answer, data: data?.content ?? [] }
}

/** The entry of a ship in the fleet of the user's company, or of a guest; nothing, when she is not in it. */
export async function getFleetEntry(vesselId: string): Promise<Result<FleetVesselRow | null>> {
  const { companyId } = currentUser.userInformation
  if (currentUser.isLogin) return CharteringFleetApi.getFleetDetails(vesselId, companyId)
  const { data, ...answer } = await guestFleet()
  return { ...answer, data: data?.find((ship) => ship.vesselId === vesselId) }
}

/** The same ships for the map. */
export async function getFleetShips(): Promise<Result<FleetShip[]>> {
  if (!currentUser.isLogin) return guestFleet()
  const { data, ...answer } = await CharteringFleetApi.getFleetListForAISInfo()
  return { ...answer, data: data?.fleetItems ?? [] }
}
