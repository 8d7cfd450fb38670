import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { entryOf, openPositionForm } from '@/vessels'
import { staying } from '../common/staying'
import { openVesselPicker } from './openVesselPicker'

/** A vessel joins the fleet with its open position. */
export async function addVessel() {
  // Guests have no fleet, but can post a vessel.
  if (!currentUser.isLogin) return NavigationService.navigate('PostVesselScreen')
  const isHere = staying()
  const vessel = await openVesselPicker()
  const entry = vessel && (await entryOf(vessel))
  if (entry && isHere()) openPositionForm(entry)
}
