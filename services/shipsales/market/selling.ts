/*
 * Serves the seller's side of the ship market: adding and editing a posting, listing one's own by
 * state, reading one, withdrawing and reposting it, and telling what has been sold. Requests about
 * a single posting find it through ownPosting, which matches the seller with the signed-in user or
 * the guest's device. Changes then go through take under a step's name, so the rules on status
 * stay with the steps and not with the routes. rowOf shapes a line of the list, and recordOf
 * builds the full record on top of it.
 */
import { type Context, Hono } from 'hono'
import { paths } from '@/shipsales/endpoints'
import type { PostingForm, PostingState } from '@/shipsales/records'
import type { PhotoLabel, PostingRecord, PostingRow } from '@/shipsales/sell/records'
import { addDeal, dealsOf } from '../../market/deals'
import { take } from '../../market/steps'
import { countryOf } from '../../records/countries'
import { done, doneUnless, pageOf, refused, route } from '../../reply'
import { signedIn } from '../../session'
import { isChinese, listingOf, onSale, priceText, sellStatusOf } from './listing'
import { ownerOf } from './marks'
import { findPosting, isParty, type Posted, type Posting, photosFor, stateOf } from './records'
import { photoLabels } from './ships'
import { allSales, soldLines } from './sold'

/** Of the caller's own. What stands in a sale record is changed there. */
function ownPosting(c: Context, id: string | undefined, deviceId?: string) {
  const posting = findPosting(id)
  // An unknown id, a posting of somebody else and one tied to a sale record all come out as
  // undefined, so the caller cannot tell them apart.
  const isOwn = posting && !posting.details.saleId && isParty(posting.seller, ownerOf(c, deviceId))
  return isOwn ? posting : undefined
}

/**
 * Shared by the list and the full record. Empty text and a time of 0 become undefined here, so a
 * delivery that was left open is absent and does not show as 1970. Sold and withdrawn postings
 * count as published too, since publish is 0 for pending ones alone; withdrawn has a flag of its
 * own.
 */
function rowOf(c: Context, posting: Posting): PostingRow {
  const { title, imagePath, seqNum, view } = listingOf(c, posting, '')
  const { details, history } = posting
  const { exepectedCurrency, minPrice, maxPrice } = details
  const state = stateOf(posting)
  return {
    id: posting.id,
    title,
    imagePath,
    seqNum,
    view,
    createdDate: history[0]?.time ?? 0,
    deliveryStartTime: details.deliveryStartTime || undefined,
    deliveryEndTime: details.deliveryEndTime || undefined,
    deliveryArea: details.deliveryArea || undefined,
    exepectedPriceDisplay: priceText(exepectedCurrency, Number(minPrice), Number(maxPrice)),
    newBuildingNum: details.newBuildingNum ?? 0,
    publish: state === 'pending' ? 0 : 1,
    withdrawn: state === 'withdrawn',
  }
}

const labelsIn = (c: Context): PhotoLabel[] =>
  photoLabels.map(({ labelKey, display, displayZh }) => ({
    labelKey,
    display: isChinese(c) ? displayZh : display,
  }))

function recordOf(c: Context, posting: Posting): PostingRecord {
  // Views and the price reached are taken out here, so the rest can be spread into the reply
  // without them.
  const { views, soldPrice, ...form } = posting.details
  // A vessel may name several builders: "KR,CN" gives two countries, whose names are joined by a
  // comma, or by the Chinese enumeration mark. A code that countryOf does not know drops out of
  // the names.
  const builders = (form.builtCountry ?? '').split(',').map(countryOf)
  const names = (key: 'name' | 'nameZh') =>
    builders.flatMap((country) => country?.[key] ?? []).join(key === 'nameZh' ? '、' : ', ')
  // The order of the spreads matters: the raw form comes first, so that the worked-out values of
  // rowOf, and then the photos, replace fields of the same name.
  return {
    // What its seller has left empty is not there.
    ...Object.fromEntries(
      Object.entries(form).map(([name, value]) => [name, value === '' ? undefined : value]),
    ),
    ...rowOf(c, posting),
    vesselImages: photosFor(posting),
    shipBuilderI18n: { labelEn: names('name'), labelZh: names('nameZh') },
    sellStatus: sellStatusOf(posting),
  }
}

/** Who sells a vessel: users, and guests by their phones. */
export const selling = new Hono()

selling.on(...route(paths.getSNPLabels), (c) => done(c, labelsIn(c)))

selling.on(...route(paths.addVessel), async (c) => {
  // The id and the device are taken off the form, so neither is stored among the details of the
  // vessel.
  const { id, deviceId, ...form } = await c.req.json<PostingForm>()
  const user = signedIn(c)
  // With an id this is an edit of a posting that exists, and it ends here; what follows is for new
  // ones.
  if (id) return doneUnless(c, take(user, ownPosting(c, id, deviceId), 'edit', form), { id })
  // A signed-in user owns the posting by user id even when a device is sent along; the device
  // counts for guests. With neither there would be no owner to find it by later, hence the 401.
  const seller = user ? { userId: user.id } : { deviceId }
  if (!user && !deviceId) return refused(c, 'Please sign in', 401)
  // Views come after the form, so a count sent by the caller is overwritten. The posting starts as
  // P and is not on sale until it is published.
  const details: Posted = { ...form, views: 0 }
  return done(c, { id: addDeal('SP', { kind: 'shipsales.posting', status: 'P', seller, details }).id })
})

selling.on(...route(paths.getVesselList), async (c) => {
  const { type, page, deviceId } = await c.req.json<{
    type: PostingState
    page: { current: number; size: number }
    deviceId?: string
  }>()
  const owner = ownerOf(c, deviceId)
  // Postings with a saleId are left out as in ownPosting, so the list does not offer what the
  // other routes would refuse.
  const own = dealsOf<Posted>('shipsales.posting').filter(
    ({ seller, details }) => isParty(seller, owner) && !details.saleId,
  )
  const inState = (state: PostingState) => own.filter((posting) => stateOf(posting) === state)
  // Its first page is 0 to some callers.
  const rows = pageOf(inState(type), { pageNo: page.current || 1, pageSize: page.size })
  // The four totals count all of the caller's own postings, whatever state and page were asked
  // for.
  return done(c, {
    ...rows,
    content: rows.content.map((posting) => rowOf(c, posting)),
    totalPending: inState('pending').length,
    totalOnSale: inState('onsale').length,
    totalSold: inState('sold').length,
    totalWithdrawn: inState('withdrawn').length,
  })
})

selling.on(...route(paths.vesselDetailNew), (c) => {
  const posting = ownPosting(c, c.req.param('id'), c.req.query('deviceId'))
  return posting ? done(c, recordOf(c, posting)) : refused(c, 'There is no such record')
})

// The two routes differ in the step alone. Withdrawing starts from O and reposting from C, as the
// posting steps lay down.
for (const [name, step] of [
  [paths.withdrawSellForm, 'withdraw'],
  [paths.repostSellForm, 'repost'],
] as const)
  selling.on(...route(name), async (c) => {
    const { sellFormId, deviceId } = await c.req.json<{ sellFormId: string; deviceId: string }>()
    return doneUnless(c, take(signedIn(c), ownPosting(c, sellFormId, deviceId), step), { id: sellFormId })
  })

selling.on(...route(paths.transactionList), (c) => done(c, soldLines(isChinese(c))))

// The sold figure includes the past sales that come with the ship data, the same ones that the
// list and the search show.
selling.on(...route(paths.platformVesselCount), (c) =>
  done(c, { onSale: onSale().length, sold: allSales().length }),
)
