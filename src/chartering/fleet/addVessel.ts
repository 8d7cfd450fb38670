import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { CharteringFleetApi, openPositionForm } from '@/vessels'
import { openVesselPicker } from './openVesselPicker'

/** A vessel joins the fleet with its open position: off the market, and its owner unnamed, unless the user says otherwise. */
export async function addVessel() {
  // Guests have no fleet, but can post a vessel.
  if (!currentUser.isLogin) return NavigationService.navigate('PostVesselScreen')
  const vessel = await openVesselPicker()
  if (!vessel) return
  // It may have joined since it was last chosen.
  const { companyId } = currentUser.userInformation
  const known = await CharteringFleetApi.getFleetDetails(vessel.vesselId, companyId)
  if (!isDone(known)) return
  openPositionForm(known.data ?? { ...vessel, id: undefined, availability: 0, anonymous: 1 })
}
