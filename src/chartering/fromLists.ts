import { companyMay, signedIn } from '@/account'
import { openSelection } from '@/components/select/openSelection'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { FunctionName } from '@/core/roles/permissions'
import { translate } from '@/i18n/translate'
import { CargoApi } from './api/CargoApi'
import { VesselApi } from './api/VesselApi'
import { staying } from './common/staying'
import { inviteOwner } from './found/inviteOwner'
import { type ListedRow, listingOf } from './listedRow'
import type { CargoEnquiry, MatchedVessel, OpenVessel } from './records'

const may = async (action: FunctionName) => (await signedIn()) && companyMay(action)

/** Offers a vessel for an open cargo. */
export async function offerFor(row: ListedRow) {
  if (await may(FunctionName.CharteringAddOffer))
    NavigationService.navigate('MakeOfferScreen', { enquiryId: listingOf(row) })
}

const titleOf = ({ enquiryNo, cargoName, loadingPort, deliveryPort }: CargoEnquiry) =>
  [enquiryNo, cargoName, (loadingPort ?? deliveryPort)?.portName].filter(Boolean).join(', ')

const ALL = { pageNo: 1, pageSize: 100 }

/** A vessel may be in the fleets of several owners, of whom only the one who has put up this listing is asked. */
function matchOf(
  { vesselId }: ListedRow,
  { companyName, openPortName, openDate }: Partial<OpenVessel> = {},
  matches: readonly MatchedVessel[] = [],
) {
  const isOwners = ({ shipOwnerName }: MatchedVessel) => shipOwnerName === companyName
  const isThere = (match: MatchedVessel) => match.openPortName === openPortName && match.openDate === openDate
  /** Some servers say neither whose it is nor where. */
  const isAnothers = ({ shipOwnerName, openPortName, source }: MatchedVessel) =>
    Boolean(shipOwnerName && companyName && (openPortName || source === 'AIS'))
  const found = matches.filter((match) => match.vesselId === vesselId)
  return (
    found.find((match) => isOwners(match) && isThere(match)) ??
    found.find(isOwners) ??
    // The same company may be written in two ways.
    found.find(isThere) ??
    found.find((match) => !isAnothers(match))
  )
}

/** Asks the owner of an open vessel for an offer: for which of the own cargoes, the charterer chooses. */
export async function invite(row: ListedRow, onSent: () => void) {
  const isHere = staying()
  if (!(await may(FunctionName.CharteringInviteOffer))) return
  const [cargoes, vessel] = await Promise.all([
    CargoApi.findMyOpenCargoNew(ALL),
    VesselApi.getVesselDetails(listingOf(row)),
  ])
  if (!isHere()) return
  const failed = [cargoes, vessel].find((answer) => !isDone(answer))
  if (failed) return Toast.fail(failed.errorMessage, Toast.LONG)
  const vesselType = vessel.data?.vesselType
  const isOther = (sector?: string) => sector && vesselType && sector !== vesselType
  const rows = (cargoes.data?.openCargos ?? [])
    .filter((cargo) => !isOther(cargo.vesselType))
    .map((cargo) => ({ ...cargo, title: titleOf(cargo) }))
  // Without a cargo for such a vessel, one has to be posted first.
  if (rows.length === 0) return NavigationService.navigate('MatchedVesselsScreen', { vesselType })
  const chosen = await openSelection({ title: translate('lang_My_Cargoes'), rows, textTag: 'title' })
  if (!chosen) return
  // Only there its owner stands.
  const matches = await CargoApi.matchByEnquiryId(chosen.enquiryId)
  if (!isDone(matches)) return
  const match = matchOf(row, vessel.data, matches.data?.vesselList)
  if (!match) return Toast.info(translate('CH_vessel_does_not_match'), Toast.LONG)
  if (await inviteOwner(chosen.enquiryId, match)) onSent()
}
