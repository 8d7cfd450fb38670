import { signedIn } from '@/account'
import { functionAccess } from '@/common/access'
import { openSelection } from '@/components/select/openSelection'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { FunctionName } from '@/core/roles/permissions'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/rfq'
import { CargoApi } from './api/CargoApi'
import { VesselApi } from './api/VesselApi'
import type { CargoEnquiry } from './records'

const may = async (action: FunctionName) => (await signedIn()) && functionAccess(action, true)

/** Offers a vessel for an open cargo. */
export async function offerFor({ id }: { id: string }) {
  if (await may(FunctionName.CharteringAddOffer))
    NavigationService.navigate('MakeOfferScreen', { enquiryId: id })
}

const titleOf = ({ enquiryNo, cargoName, loadingPort, deliveryPort }: CargoEnquiry) =>
  [enquiryNo, cargoName, (loadingPort ?? deliveryPort)?.portName].filter(Boolean).join(', ')

const ALL = { pageNo: 1, pageSize: 100 }

/** Asks the owner of an open vessel for an offer: for which of the own cargoes, the charterer chooses. */
export async function invite({ id }: { id: string }, onSent: () => void) {
  if (!(await may(FunctionName.CharteringInviteOffer))) return
  const [cargoes, vessel] = await Promise.all([CargoApi.findMyOpenCargo(ALL), VesselApi.getVesselDetails(id)])
  if (!isDone(cargoes) || !isDone(vessel)) return
  const vesselType = vessel.data?.vesselType
  const rows = (cargoes.data?.openCargos ?? [])
    .filter((cargo) => cargo.vesselType === vesselType)
    .map((cargo) => ({ ...cargo, title: titleOf(cargo) }))
  // Without a cargo for such a vessel, one has to be posted first.
  if (rows.length === 0) return NavigationService.navigate('MatchedVesselsScreen', { vesselType })
  const chosen = await openSelection({ title: translate('lang_My_Cargoes'), rows, textTag: 'title' })
  if (!chosen) return
  const { enquiryId } = chosen
  // The listing stands for its vessel, and for an owner without a name.
  const invitation = { enquiryId, vesselId: id, shiponwerId: id, source: 'Open' }
  const sent = await sendStep(() => CargoApi.addToEnquiry(invitation), { thing: `invite ${enquiryId} ${id}` })
  if (!sent) return
  Toast.success(translate('CH_invited_successfully'))
  onSent()
}
