import { AppStorage } from '@/common/AppStorage'
import { ownKey } from '@/core/user/ownKey'
import { isNameless } from '../common/terms'
import type { MatchedVessel } from '../records'

const MOST = 200
const key = () => ownKey('AskedOwners')

/** An owner without a name goes by the vessel, or the others would show whose it is. */
const markOf = (enquiryId: string, vessel: MatchedVessel) =>
  `${enquiryId} ${isNameless(vessel) ? vessel.vesselId : vessel.shipOwnerId}`

/** Servers do not tell which owners this user has asked to carry a cargo: the phone keeps it. */
export async function withAsked(enquiryId: string, vessels: readonly MatchedVessel[] = []) {
  const asked = await AppStorage.loadHistoryData<string>(key())
  return vessels.map((vessel) => ({
    ...vessel,
    invited: vessel.invited || asked.includes(markOf(enquiryId, vessel)),
  }))
}

export async function noteAsked(enquiryId: string, vessel: MatchedVessel) {
  const asked = await AppStorage.loadHistoryData<string>(key())
  const mark = markOf(enquiryId, vessel)
  const others = asked.filter((other) => other !== mark)
  await AppStorage.saveToStorage([mark, ...others].slice(0, MOST), key())
}
