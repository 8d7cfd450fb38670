import { type Page, send, silent, unasked, unseen } from '@/core/api/calls'
import type { Result } from '@/core/request/ErrorCode'
import { getUniqueID } from '@/core/settings/deviceId'
import type { Operation } from '@/core/settings/operations'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { paths } from './endpoints'
import { listedRows } from './listedRows'
import { hearts } from './market/hearts'
import type { Listing } from './records'
import type { VesselDetail } from './vessel/records'

// How servers answer with vessels for sale.

export const thisPhone = () => ({ deviceId: getUniqueID() })
/** What guests mark and send belongs to their phone. */
export const guest = () => (currentUser.isLogin ? {} : thisPhone())

const listed = listedRows<Listing>()

export const heedListings = <Data>(
  call: Promise<Result<Data>>,
  listingsIn: (data: Data) => readonly Listing[] | undefined,
) => hearts.heed(call, (data) => listed.note(listingsIn(data)))

export const listings = (from: Operation<'POST'>, body: object, options: typeof unseen) =>
  heedListings(send<Page<Listing>>(from, body, options), ({ content }) => content)

async function readKept(from: Operation<'POST'>, body: object) {
  const answer = await send<Page<Listing & { vesselFormId?: string }>>(from, body, unseen)
  const content = (answer.data?.content ?? []).map(({ vesselFormId, ...listing }) => ({
    ...listing,
    id: vesselFormId ?? listing.id,
  }))
  return { ...answer, data: answer.data && { ...answer.data, content } }
}

/** What a user keeps: there the row has an id of its own, and names its vessel besides. */
export const keptListings = (from: Operation<'POST'>, body: object) =>
  heedListings(readKept(from, body), ({ content }) => content)

/** Some servers say it in English alone. */
const GONE = 'This vessel is not available'

async function readDetail(id: string) {
  const about = { vesselFormId: id, ...guest() }
  const [answer, mark] = await Promise.all([
    send<VesselDetail>(paths.getVesselDetail, { id, ...guest() }, silent),
    send<{ isFavourite?: boolean }>(paths.isFavourite, about, unasked),
  ])
  const { data } = answer
  // Some servers say these only in lists.
  const missing = { sellStatus: listed.of(id)?.sellStatus, imagePath: data?.vesselImages?.[0]?.imagePath }
  const isFavourite = mark.data && { isFavourite: Boolean(mark.data.isFavourite) }
  return { ...answer, data: data && { ...missing, ...data, ...isFavourite } }
}

export async function readVessel(id: string) {
  const answer = await hearts.heed(readDetail(id), (vessel) => [vessel])
  if (answer.errorMessage !== GONE) return answer
  return { ...answer, errorMessage: translate('SP_vessel_is_not_available') }
}
