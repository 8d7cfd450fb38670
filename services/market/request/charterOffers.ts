import { type Context, Hono } from 'hono'
import { Role } from '@/core/roles/roles'
import * as paths from '@/core/settings/ApiEndpoints'
import { companies } from '../../records/companies'
import { at, done, doneUnless } from '../../reply'
import { signedIn, userOf } from '../../session'
import { bidsOf, findDeal } from '../deals'
import { isSide } from '../parties'
import { take } from '../steps'
import { offerStep, type Quotation, type Request } from './steps'

const business = (name: string) => at(paths.HRBMockURL, name)

/** A cargo that is open to all goes to every ship owner. */
export const ownersFor = ({ category, sentToPublic }: Request, ownCompany?: string) =>
  category === Role.Chartering && sentToPublic
    ? companies.filter(({ id, bizType }) => bizType === 'shipowner' && id !== ownCompany).map(({ id }) => id)
    : []

/** Offers for a cargo are written in the form of requests, and have addresses of their own. */
export const charterOffers = new Hono()

const offered = (c: Context, bid: ReturnType<typeof findDeal>, terms: Quotation) =>
  doneUnless(c, take(userOf(c), bid, offerStep(bid), terms), { id: bid?.id, rfqNo: bid?.no })

charterOffers.post(business(paths.sendOffer), async (c, next) => {
  const { rfqId, ...terms } = await c.req.json<Quotation>()
  const cargo = findDeal(rfqId)
  if (!cargo || !signedIn(c)) return next()
  const own = bidsOf(cargo).find((bid) => isSide(bid, 'seller', userOf(c)))
  return offered(c, own, terms)
})

charterOffers.post(business(paths.editSendOffer), async (c, next) => {
  const { id, details } = await c.req.json<{ id: string; details: Quotation }>()
  const bid = findDeal(id)
  return bid ? offered(c, bid, details) : next()
})

/** For the chat in which it is negotiated. */
charterOffers.get(business(`${paths.offerDetailByOfferId}/:id`), (c, next) => {
  const bid = findDeal(c.req.param('id'))
  return bid && ['buyer', 'seller'].some((side) => isSide(bid, side as 'buyer', signedIn(c)))
    ? done(c, bid.details)
    : next()
})
