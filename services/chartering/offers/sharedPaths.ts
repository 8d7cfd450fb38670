/*
 * Takes cargoes and offers written in the shared form, stores them as this service's own deals,
 * and turns an offer back into that form. The cargo handlers and the one that fills the form call
 * next() when a request is not theirs, so that another handler of the same path can answer. A new
 * or changed cargo also leads to invitations for the companies that the form names. New and
 * changed offers both run through offered, which hands them to makeOffer.
 */
import { type Context, Hono } from 'hono'
import { paths } from '@/core/settings/ApiEndpoints'
import { addDeal, type Deal, findDeal } from '../../market/deals'
import { companiesIn } from '../../market/enquiries'
import { sideOf } from '../../market/parties'
import { saysMore } from '../../market/request/steps'
import type { Quotation, Request } from '../../market/request/terms'
import { take } from '../../market/steps'
import { companyOf, type User } from '../../records/users'
import { done, doneUnless, refused, route } from '../../reply'
import { signedIn, userOf } from '../../session'
import { offersFor } from '../deals/enquiries'
import { invite } from '../invitations'
import type { Cargo, CargoDetails, Offer, OfferDetails } from '../records'
import { cargoOf } from '../steps'
import { makeOffer } from './makeOffer'
import { asQuotation, asRequest, cargoIn, offerIn } from './shared'

/** Cargoes and offers that were written in the form which all lines share. */
export const sharedForm = new Hono()

const isCargo = (deal?: Deal): deal is Cargo => deal?.kind === 'chartering.cargo'
const isOffer = (deal?: Deal): deal is Offer => deal?.kind === 'chartering.offer'

const contactOf = (user: User): Partial<CargoDetails> => ({
  companyName: companyOf(user)?.name,
  contactPerson: user.name,
  email: user.email,
  contactNumber: user.phoneNumber,
  contactNoCountry: user.phoneDialingCode,
})

sharedForm.on(...route(paths.createRFQ), async (c, next) => {
  const { details: form } = await c.req.json<{ details: Request }>()
  const user = signedIn(c)
  if (form.category !== 'CH' || !user) return next()
  // The account's contact data is spread last, so it replaces what cargoIn took from the form,
  // even where the account holds undefined.
  const details = { ...cargoIn(form), ...contactOf(user) }
  const cargo = addDeal('CH', { kind: 'chartering.cargo', status: 'O', buyer: { userId: user.id }, details })
  for (const shipOwnerId of companiesIn(form)) invite(cargo, { shipOwnerId })
  return done(c, { id: cargo.id, rfqNo: cargo.no })
})

sharedForm.on(...route(paths.modifyRFQ), async (c, next) => {
  const { details: form, id } = await c.req.json<{ details: Request; id: string }>()
  const cargo = findDeal(id)
  if (!isCargo(cargo)) return next()
  // One offer with status Q is enough to narrow the change. With offers in O and Q the step is
  // prolong, which reads only validUntil from the changed details and lets the offers stand. With
  // offers in O alone it is edit, which overwrites the details and renews the bids.
  const isAnswered = offersFor(cargo).some(({ status }) => status === 'Q')
  if (isAnswered && saysMore(cargo, form))
    return refused(c, 'Offers have come in: only the validity can still be changed')
  // What the form leaves out stays.
  const changed = cargoIn({ ...asRequest(cargo), ...form }, cargo.details)
  const refusal = take(userOf(c), cargo, isAnswered ? 'prolong' : 'edit', changed)
  // Invitations follow only a step that was taken: a refusal leaves both the cargo and its circle
  // of owners as they were.
  if (!refusal) for (const shipOwnerId of companiesIn(form)) invite(cargo, { shipOwnerId })
  return doneUnless(c, refusal, { id, rfqNo: cargo.no })
})

function offered(c: Context, cargo: Cargo | undefined, form: Quotation, before?: Offer) {
  if (!cargo) return refused(c, 'This cargo is no longer on the market')
  const { vesselId = '', vesselName = '', ...terms } = offerIn(form, cargo.details, before?.details)
  // The fallbacks stand before the form's terms and give way to them. The two ids stand after, so
  // nothing in the form can point the offer at another cargo.
  const { refusal, offer } = makeOffer(userOf(c), {
    vesselId,
    vesselName,
    remarks: null,
    expiredTime: '',
    documents: [],
    ...terms,
    enquiryId: cargo.id,
    offerId: before?.id ?? null,
  })
  return doneUnless(c, refusal, { id: offer?.id, rfqNo: cargo.no })
}

sharedForm.on(...route(paths.sendOffer), async (c) => {
  const { rfqId, ...form } = await c.req.json<Quotation>()
  const cargo = findDeal(rfqId)
  return offered(c, isCargo(cargo) ? cargo : undefined, form)
})

sharedForm.on(...route(paths.editSendOffer), async (c) => {
  const { id, details } = await c.req.json<{ id: string; details: Quotation }>()
  const offer = findDeal(id)
  // The cargo comes from the stored offer, not from the form. An id that leads to no offer gets
  // the same refusal as a missing cargo.
  return isOffer(offer) ? offered(c, cargoOf(offer), details, offer) : offered(c, undefined, details)
})

/** Fills the form in which an offer is changed. */
sharedForm.on(...route(paths.getLogisticsByQuotationId), (c, next) => {
  const offer = findDeal<OfferDetails>(c.req.query('quotationId'))
  if (!isOffer(offer)) return next()
  if (!sideOf(offer, userOf(c))) return refused(c, 'There is no such offer')
  return done(c, { status: offer.status, details: asQuotation(offer) })
})
