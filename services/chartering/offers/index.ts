import { type Context, Hono } from 'hono'
import { paths } from '@/chartering/endpoints'
import type { DealDocument, DeliveryForm, LiftForm, OfferForm, RecapForm } from '@/chartering/records'
import { findDeal, type Side } from '../../market/deals'
import { sideOf } from '../../market/parties'
import { take } from '../../market/steps'
import { newId } from '../../records/lists'
import { portsIn } from '../../records/portsIn'
import { done, doneUnless, refused, route } from '../../reply'
import { signedIn, userOf } from '../../session'
import { offersFor } from '../deals/enquiries'
import { offerRecord } from '../deals/offerRecord'
import type { Cargo, Offer, OfferDetails } from '../records'
import { makeOffer } from './makeOffer'

/** Offers for cargoes, and the deals that come of them. */
export const offers = new Hono()

const UNKNOWN = 'There is no such offer'

interface Call {
  offerId?: string
  deviceId?: string
}

/** A guest's cargo is known to all who look at the market: the phone's id shows whose it is. */
function sideFor(c: Context, deal: Cargo | Offer, deviceId?: string): Side | undefined {
  const user = signedIn(c)
  if (user) return sideOf(deal, user)
  return deviceId && deal.buyer?.deviceId === deviceId ? 'buyer' : undefined
}

function offerOf(c: Context, { offerId, deviceId }: Call) {
  const offer = findDeal<OfferDetails>(offerId)
  const side = offer?.kind === 'chartering.offer' ? sideFor(c, offer, deviceId) : undefined
  return offer && side ? { offer, side } : undefined
}

/** Whom its reader talks to, an offer does not tell its owner: it goes by the own side in chats. */
function recordOf(c: Context, offer: Offer, side: Side) {
  const record = offerRecord(offer, side, signedIn(c))
  return portsIn(c, {
    ...record,
    anonymous: 0,
    ...(side === 'seller' && { businessType: 'No-Comm', ownUserId: record.offerUserId, bizId: offer.id }),
    loadRateType: record.loadRateType === 'loadLayTime' ? 'loadLayTime' : 'RATE',
  })
}

/** To a charterer, it is new until the phone says that it was read. */
function note(offer: Offer, side: Side) {
  offer.read[side] = offer.history.length
  if (side === 'seller') offer.unseen.seller = false
}

const pages = [
  ...[paths.getOfferById, paths.getMyCargoOfferDetails, paths.getOfferInfo],
  ...[paths.charteringOfferDetail, paths.offerDetailByOfferId],
]

for (const name of pages)
  offers.on(...route(name), (c) => {
    const found = offerOf(c, { offerId: c.req.param('offerId'), deviceId: c.req.query('deviceId') })
    if (!found) return refused(c, UNKNOWN)
    const record = recordOf(c, found.offer, found.side)
    note(found.offer, found.side)
    return done(c, record)
  })

for (const name of [paths.getMyCargoOffers, paths.charteringOfferList, paths.offerListByEnquiryId])
  offers.on(...route(name), (c) => {
    const cargo = findDeal<Cargo['details']>(c.req.param('enquiryId'))
    if (cargo?.kind !== 'chartering.cargo' || sideFor(c, cargo, c.req.query('deviceId')) !== 'buyer')
      return refused(c, 'There is no such enquiry')
    return done(c, { offerList: offersFor(cargo).map((offer) => recordOf(c, offer, 'buyer')) })
  })

offers.on(...route(paths.readNewOffer), async (c) => {
  const { offerIds, deviceId } = await c.req.json<Call & { offerIds: string[] }>()
  for (const offerId of offerIds) {
    const found = offerOf(c, { offerId, deviceId })
    if (found) found.offer.unseen[found.side] = false
  }
  return done(c)
})

/** Files get their ids when they are kept. Those that were taken away stay, and say so. */
const kept = (documents: readonly DealDocument[] = []): DealDocument[] =>
  documents.map(({ id, createdDttm, deleted = 0, ...document }) => ({
    ...document,
    id: id ?? newId(),
    createdDttm: createdDttm ?? Date.now(),
    deleted,
  }))

offers.on(...route(paths.makeOrUpdateOffer), async (c) => {
  const { documents, ...form } = await c.req.json<OfferForm>()
  const { refusal } = makeOffer(userOf(c), { ...form, documents: kept(documents) })
  return doneUnless(c, refusal)
})

/** Steps that need nothing but the offer. */
for (const [name, step] of [
  [paths.charteringAcceptOffer, 'accept'],
  [paths.soWithdrawOffer, 'withdraw'],
] as const)
  offers.on(...route(name), async (c) => {
    const found = offerOf(c, await c.req.json<Call>())
    return doneUnless(c, found ? take(signedIn(c), found.offer, step) : UNKNOWN)
  })

offers.on(...route(paths.offerRecapSendAction), async (c) => {
  const recap = await c.req.json<RecapForm>()
  const [recapDocuments, q88Documents, otherDocuments] = [
    recap.recapDocuments,
    recap.q88Documents,
    recap.otherDocuments,
  ].map(kept)
  const form = { expireTime: Number(recap.expireTime), recapDocuments, q88Documents, otherDocuments }
  return doneUnless(c, take(userOf(c), findDeal(recap.offerId), 'recap', form))
})

offers.on(...route(paths.liftSubAction), async (c) => {
  const { remarks, documents, ...call } = await c.req.json<LiftForm & Call>()
  const found = offerOf(c, call)
  const form = { remarks, documents: kept(documents) }
  return doneUnless(c, found ? take(signedIn(c), found.offer, 'lift', form) : UNKNOWN)
})

offers.on(...route(paths.soDelivery), async (c) => {
  const { offerId, documents, ...delivery } = await c.req.json<DeliveryForm>()
  const { finalAmount, paymentStatus, deliveryDate, remarks } = delivery
  const form = { finalAmount, paymentStatus, deliveryDate, remarks, documents: kept(documents) }
  return doneUnless(c, take(userOf(c), findDeal(offerId), 'deliver', form))
})
