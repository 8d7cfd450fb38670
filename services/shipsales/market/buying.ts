/*
 * Answers the calls of someone looking for a vessel. Most handlers begin with `read`, which takes
 * the body, settles whose marks count and returns helpers that write vessels for that owner. Marks
 * belong to an owner found from the session and the `deviceId`, and the last route hands those of
 * a phone to the user who signs in.
 */
import { type Context, Hono } from 'hono'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { paths } from '@/shipsales/endpoints'
import type { ListingQuery } from '@/shipsales/SNPApi'
import { findDeal } from '../../market/deals'
import { done, pageOf, refused, route } from '../../reply'
import { signedIn } from '../../session'
import { fits, holds, listingOf, onSale, postingsNamed } from './listing'
import {
  claimMarks,
  favouriteOf,
  favouritesOf,
  hasOffer,
  markFavourite,
  offerTo,
  ownerOf,
  viewedBy,
} from './marks'
import { isParty, type Posted, type Posting, shipOf } from './records'
import { soldLines } from './sold'

interface Asked {
  deviceId?: string
  page?: { pageNo: number; pageSize: number }
}

/** Reads the call, and writes the listings as its caller sees them. */
async function read<Body extends object>(c: Context) {
  const body = await c.req.json<Body & Asked>()
  const owner = ownerOf(c, body.deviceId)
  const show = (postings: readonly Posting[]) => postings.map((posting) => listingOf(c, posting, owner))
  const page = (postings: Posting[], at = body.page) => {
    // Only the rows of the asked page are turned into listings; the counts still cover all
    // postings.
    const { content, ...counts } = pageOf(postings, at)
    return done(c, { ...counts, content: show(content) })
  }
  return { body, owner, show, page }
}

/** What a user keeps: each row is the mark, and names its vessel. */
const keptBy = (marksOf: typeof favouritesOf) => async (c: Context) => {
  const { body, owner, show } = await read(c)
  // The mark's `id` is set after the spread and so replaces that of the listing. A mark whose
  // vessel `postingsNamed` does not return gives no row, and as paging comes later, it is not
  // counted either.
  const rows = marksOf(owner).flatMap(({ id, postingId }) =>
    show(postingsNamed([postingId])).map((listing) => ({ ...listing, id, vesselFormId: postingId })),
  )
  return done(c, pageOf(rows, body.page))
}

/** Near enough to put prices in order. */
const PER_DOLLAR: Record<string, number | undefined> = { EUR: 0.9, CNY: 7.2, JPY: 150, SGD: 1.35 }

const FIELDS: Record<string, (posting: Posting) => number> = {
  // Turns a price into dollars, for sorting only: 7200000 CNY / 7.2 = 1000000. A currency without
  // a rate is divided by 1.
  price: (posting) =>
    shipOf(posting).minPrice / (PER_DOLLAR[posting.details.exepectedCurrency ?? 'USD'] ?? 1),
  dwt: (posting) => shipOf(posting).dwt ?? 0,
  year: (posting) => shipOf(posting).builtYear,
}

/** Who looks for a vessel: lists, marks and what the platform offers besides. */
export const buying = new Hono()

buying.on(...route(paths.getBanner), (c) => {
  // Each name is a JSON text holding a list of `{ value }` objects, one for each line sold.
  const [bannerName, bannerNameZh] = [false, true].map((zh) =>
    JSON.stringify(soldLines(zh).map((value) => ({ value }))),
  )
  return done(c, [{ bannerUrl: '', bannerName, bannerNameZh }])
})

buying.on(...route(paths.queryDiscountList), async (c) => {
  const { show } = await read(c)
  // A `linePrice` that is absent, empty or zero keeps the vessel out.
  return done(c, { records: show(onSale().filter((posting) => shipOf(posting).linePrice)) })
})

buying.on(...route(paths.getLatestVesselList), async (c) => {
  const { page } = await read(c)
  return page(onSale())
})

buying.on(...route(paths.recommendVesselList), async (c) => {
  const { body, owner, page } = await read<{ current?: number; size?: number }>(c)
  // Users are not recommended their own vessels. `filter` also makes a new array, so the sort
  // below leaves the one from `onSale` as it was.
  const others = onSale().filter(({ seller }) => !isParty(seller, owner))
  const wanted = others.sort((a, b) => b.details.views - a.details.views)
  // This call sends its page as `current` and `size`, so they are renamed here; without them it is
  // page 1 with 10 rows.
  return page(wanted, { pageNo: body.current || 1, pageSize: body.size ?? 10 })
})

buying.on(...route(paths.findConditionsVessel), async (c) => {
  const { body, page } = await read<ListingQuery>(c)
  const found = onSale().filter((posting) => fits(shipOf(posting), body) && holds(posting, body.keywords))
  const field = FIELDS[body.orderByField]
  const sign = body.orderByAsc === 'false' ? -1 : 1
  // An unknown or empty `orderByField` finds no entry, and the vessels stay in the order of
  // `onSale`. With `dwt`, a ship without that value counts as 0 and comes first when ascending.
  if (field) found.sort((a, b) => sign * (field(a) - field(b)))
  return page(found)
})

buying.on(...route(paths.myEnquirylistFavorites), keptBy(favouritesOf))
buying.on(...route(paths.viewHistoryList), keptBy(viewedBy))

buying.on(...route(paths.isFavourite), async (c) => {
  const { body, owner } = await read<{ vesselFormId: string }>(c)
  const mark = favouriteOf(owner, body.vesselFormId)
  return done(c, { isFavourite: Boolean(mark), favouriteFormId: mark?.id })
})

buying.on(...route(paths.addOrCancelFavouriteEnquiryForm), async (c) => {
  const { body, owner } = await read<{ vesselFormId: string; favourite: number }>(c)
  const isWanted = body.favourite === 1
  const posting = findDeal<Posted>(body.vesselFormId)
  // An id of another kind of deal is refused just like an unknown one.
  if (posting?.kind !== 'shipsales.posting') return refused(c, 'This vessel is not available')
  // Whoever follows a vessel that has been taken back can still let her go.
  if (isWanted && !favouriteOf(owner, posting.id) && posting.status !== 'O')
    return refused(c, 'This vessel is not available')
  return done(c, { id: markFavourite(owner, posting.id, isWanted).id })
})

buying.on(...route(paths.recommendService), async (c) => {
  const { owner } = await read(c)
  return done(c, offerTo(owner) ?? '')
})

buying.on(...route(paths.acceptRecommendedService), async (c) => {
  const { body, owner } = await read<{ id: string }>(c)
  return hasOffer(owner, String(body.id)) ? done(c) : refused(c, 'This offer is not available')
})

/** What the phone has marked before. All businesses hand this call on. */
buying.on(...route(shared.belongTo), async (c, next) => {
  const user = signedIn(c)
  // User and phone are read before the call goes on to the other businesses, and the marks are
  // claimed once they have answered. Hono keeps the body, so the later handlers can read it again.
  const { deviceId } = await c.req.json<Asked>()
  await next()
  // Without a signed-in user or a `deviceId` nothing changes hands.
  if (user && deviceId) claimMarks(user.id, deviceId)
})
