import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { sendForm } from '@/kit/sending/sent'
import { CargoApi } from '../api/CargoApi'
import { POST_CARGO_SUCCESS } from '../common/events'
import type { Invited, MatchedCompany, MatchedVessel, Matches } from '../records'
import { keepCargo } from './cargoHistory'
import type { PostCargoFormStore } from './PostCargoFormStore'
import { sentPage } from './sentPage'

/** A vessel, or an owner who may choose one. */
export type MatchedRow = ({ type: 'vessel' } & MatchedVessel) | ({ type: 'company' } & MatchedCompany)

/** A vessel may be in the fleets of several companies. */
export const rowKey = (row: MatchedRow) =>
  row.type === 'vessel' ? `${row.vesselId} ${row.shipOwnerId}` : row.shipOwnerId

export const rowsOf = ({ vesselList = [], shipCompanyList = [] }: Matches = {}): MatchedRow[] => [
  ...vesselList.map((vessel) => ({ ...vessel, type: 'vessel' as const })),
  ...shipCompanyList.map((company) => ({ ...company, type: 'company' as const })),
]

/** Answers whether there are matches. A failure is told. */
export function hasMatched({ data, ...answer }: Result<Matches>) {
  if (isDone(answer) && data?.status !== 'F') return true
  Toast.fail(data?.errMsg ?? answer.errorMessage ?? translate('CH_NETWORK_UNKNOWN_ERROR'))
  return false
}

function invitedIn({ shipOwnerId, shipOwnerName, source, ...row }: MatchedRow): Invited {
  const owner = { shipOwnerId, shipOwnerName, source }
  return row.type === 'vessel' ? { vesselId: row.vesselId, vesselName: row.vesselName, ...owner } : owner
}

/** An answer that does not say so has not posted it. */
function whole<Data extends { succeed: boolean }>(answer: Result<Data>): Result<Data> {
  if (!isDone(answer) || answer.data?.succeed === true) return answer
  const errorMessage = translate('lang_DATA_ERROR')
  Toast.fail(errorMessage)
  return { ...answer, errorCode: 1, errorMessage }
}

/** Posts the cargo, for one type of ship or for any, also when nobody is asked. The page that says so leads back to the own cargoes. */
export async function invite(cargo: PostCargoFormStore, chosen: readonly MatchedRow[], shipType?: string) {
  const matched = chosen.map(invitedIn)
  const enquiry = { ...cargo.getQuery(shipType), matched, ...cargo.getForm(shipType) }
  const answer = await sendForm(async () => whole(await CargoApi.inviteOffer(enquiry)), sentPage, {
    adds: true,
    look: ['MyCargoScreen'],
  })
  if (!answer) return
  DeviceEvents.publish(POST_CARGO_SUCCESS)
  if (cargo.charteringType === 'VC') void keepCargo(cargo.vcPostForm)
}
