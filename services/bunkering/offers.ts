import { type Context, Hono } from 'hono'
import { paths } from '@/bunkering/endpoints'
import { bidsOf, open } from '../market/deals'
import { isSide, sideOf } from '../market/parties'
import { quotationIdOf } from '../market/quotationIds'
import { offerStep } from '../market/request/steps'
import { take } from '../market/steps'
import { portsIn } from '../records/portsIn'
import { done, doneUnless, refused, route } from '../reply'
import { signedIn, userOf } from '../session'
import { offerEntries, offerRecord } from './records'
import { ACKNOWLEDGED_AFTER } from './steps'
import { findEnquiry, findListed, findOffer, type Terms } from './terms'

const UNKNOWN = 'There is no such enquiry'

export const offers = new Hono()

offers.on(...route(paths.getOfferList), (c) => {
  const enquiry = findListed(c.req.param('enquiryId'))
  if (!enquiry || !isSide(enquiry, 'buyer', signedIn(c))) return refused(c, UNKNOWN)
  const list = offerEntries(enquiry)
  open(enquiry, 'buyer')
  return done(c, { list })
})

for (const name of [paths.getSupplierOffers, paths.getVistorSupplierOffers])
  offers.on(...route(name), (c) => {
    const enquiry = findListed(c.req.param('enquiryId'))
    if (!enquiry || !isSide(enquiry, 'buyer', signedIn(c))) return refused(c, UNKNOWN)
    return done(
      c,
      offerEntries(enquiry).filter(({ isPending }) => !isPending),
    )
  })

const offer = async (c: Context) => {
  const { quotationId, readAck } = await c.req.json<{ quotationId: string; readAck?: boolean }>()
  const bid = findOffer(quotationId)
  const side = bid && sideOf(bid, signedIn(c))
  if (!bid || !side) return refused(c, 'There is no such offer')
  if (readAck) open(bid, side)
  return done(c, portsIn(c, offerRecord(bid, side, signedIn(c))))
}
offers.on(...route(paths.getSupplierOfferDetails), offer)
offers.on(...route(paths.bunkerSupplierOfferDetail), offer)

/** Suppliers name the enquiry alone. */
const ownBid = (c: Context, rfqId?: string) => {
  const enquiry = findEnquiry(rfqId)
  return enquiry && bidsOf(enquiry).find((bid) => isSide(bid, 'seller', userOf(c)))
}

offers.on(...route(paths.bunkerRfqDetails), (c) => {
  const bid = ownBid(c, c.req.param('rfqId'))
  if (!bid) return refused(c, UNKNOWN)
  open(bid, 'seller')
  return done(c, portsIn(c, offerRecord(bid, 'seller', userOf(c))))
})

for (const name of [paths.makeOfferSend, paths.requoteOffer])
  offers.on(...route(name), async (c) => {
    const { rfqId, details: terms } = await c.req.json<{ rfqId: string; details: Terms }>()
    const bid = ownBid(c, rfqId)
    return doneUnless(c, take(userOf(c), bid, offerStep(bid), terms), { id: bid && quotationIdOf(bid) })
  })

offers.on(...route(paths.acceptSupplierOfferDetails), async (c) => {
  const { quotationId, lastUpdateDttm } = await c.req.json<{ quotationId: string; lastUpdateDttm?: number }>()
  return doneUnless(c, take(userOf(c), findOffer(quotationId), 'accept', { lastUpdateDttm }))
})

offers.on(...route(paths.updateOfferDetail), async (c) => {
  const { rfqId, details: delivery } = await c.req.json<{ rfqId: string; details: Terms }>()
  return doneUnless(c, take(userOf(c), ownBid(c, rfqId), 'deliver', delivery))
})

offers.on(...route(paths.closeOrder), (c) =>
  doneUnless(c, take(userOf(c), findOffer(c.req.param('quotationId')), 'confirm')),
)

offers.on(...route(paths.getAcknowledgedTime), (c) => done(c, `${ACKNOWLEDGED_AFTER} h`))
