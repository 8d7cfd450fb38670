import { inNumbers } from '@/common/numbers'
import { type Page, send, silent, unasked, unseen, withIds } from '@/core/api/calls'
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

/** What lists say of vessels holds for their hearts, and for their pages. */
export async function heedListings<Data>(
  call: Promise<Result<Data>>,
  listingsIn: (data: Data) => readonly Listing[] | undefined,
) {
  const answer = await hearts.heed(call, listingsIn)
  if (answer.data) listed.note(listingsIn(answer.data))
  return answer
}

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

/** Where a field comes twice, the one with the dash counts. */
interface WrittenDetail extends Omit<VesselDetail, 'isFavourite'> {
  vesselImage?: string
  _platformPriceDisplay?: string
  _vesselType?: string
  _dwt?: number
}

async function readDetail(id: string) {
  const about = { vesselFormId: id, ...guest() }
  const [{ data, ...answer }, { data: mark }] = await Promise.all([
    send<WrittenDetail>(withIds(paths.getVesselDetail, id), { ...silent, parameters: guest() }),
    send<{ isFavourite?: boolean }>(paths.isFavourite, about, unasked),
  ])
  if (!data) return { ...answer, data: undefined }
  const { vesselImage, _platformPriceDisplay, _vesselType, _dwt, ...known } = data
  const vessel: VesselDetail = {
    imagePath: vesselImage ?? known.vesselImages?.[0]?.imagePath,
    // Some servers say it only in lists.
    sellStatus: listed.of(id)?.sellStatus,
    ...known,
    platformPriceDisplay: _platformPriceDisplay ?? known.platformPriceDisplay,
    vesselType: _vesselType ?? known.vesselType,
    dwt: _dwt ?? known.dwt,
    vesselLabels: known.vesselLabels?.map(({ isFixed, ...label }) => ({
      ...label,
      ...inNumbers({ isFixed }),
    })),
    isFavourite: mark && Boolean(mark.isFavourite),
  }
  return { ...answer, data: vessel }
}

export async function readVessel(id: string) {
  const answer = await hearts.heed(readDetail(id), (vessel) => [vessel])
  if (answer.errorMessage !== GONE) return answer
  return { ...answer, errorMessage: translate('SP_vessel_is_not_available') }
}
