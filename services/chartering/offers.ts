import { type Context, Hono } from 'hono'
import * as paths from '@/core/settings/ApiEndpoints'
import { bidsOf, type Deal, findDeal } from '../market/deals'
import { isSide, sideOf } from '../market/parties'
import { offerStep } from '../market/request/steps'
import type { Quotation } from '../market/request/terms'
import { take } from '../market/steps'
import { at, done, doneUnless, refused, status } from '../reply'
import { isGuest, signedIn, userOf } from '../session'

const business = (name: string) => at(paths.HRBMockURL, name)

/** Offers for a cargo are written in the form of requests, and have addresses of their own. */
export const offers = new Hono()

const offered = (c: Context, bid: Deal | undefined, terms: Quotation) =>
  doneUnless(c, take(userOf(c), bid, offerStep(bid), terms), { id: bid?.id, rfqNo: bid?.no })

offers.post(business(paths.sendOffer), async (c) => {
  if (isGuest(c)) return refused(c, 'Please sign in', 401)
  const { rfqId, ...terms } = await c.req.json<Quotation>()
  const cargo = findDeal(rfqId)
  if (!cargo) return refused(c, 'This cargo is no longer on the market')
  return offered(
    c,
    bidsOf(cargo).find((bid) => isSide(bid, 'seller', userOf(c))),
    terms,
  )
})

offers.post(business(paths.editSendOffer), async (c) => {
  const { id, details } = await c.req.json<{ id: string; details: Quotation }>()
  return offered(c, findDeal(id), details)
})

/** For the chat in which it is negotiated. */
offers.get(business(`${paths.offerDetailByOfferId}/:id`), (c) => {
  const bid = findDeal(c.req.param('id'))
  return bid && sideOf(bid, signedIn(c)) ? done(c, bid.details) : status(c, 404, 'There is no such offer')
})
