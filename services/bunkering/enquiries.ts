import { type Context, Hono } from 'hono'
import { paths } from '@/bunkering/endpoints'
import { dayOf } from '@/common/dayOf'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { bidsOf } from '../market/deals'
import { companiesIn, invite, sendRequest } from '../market/enquiries'
import { isSide } from '../market/parties'
import { take } from '../market/steps'
import { companies } from '../records/companies'
import { portsIn } from '../records/portsIn'
import { companyOf, type User } from '../records/users'
import { done, doneUnless, refused, route } from '../reply'
import { signedIn } from '../session'
import { enquiryRecord, invitationRecord, orderInfo } from './records'
import { type EnquiryForm, findEnquiry } from './terms'

const UNKNOWN = 'There is no such enquiry'

export const enquiries = new Hono()

/** The companies that sell bunkers. The platform's own is always asked, so that somebody answers. */
enquiries.on(...route(paths.getSupRFQV2), (c) => {
  const sellers = companies.filter(
    ({ id, bizType, categories }) =>
      bizType.endsWith('supplier') && categories.includes('BUBUS') && id !== signedIn(c)?.companyId,
  )
  return done(
    c,
    sellers.map(({ id, name, logoUrl, bizType }) => ({
      id,
      name,
      logoUrl,
      tag: bizType === 'hrb_supplier' ? 'D' : 'A',
    })),
  )
})

interface EnquiryCall {
  id?: string
  details: EnquiryForm
}

/** Sends an enquiry, or changes the one that the call names. */
function send(c: Context, { id, details: form }: EnquiryCall, deviceId?: string) {
  // Ships come on a day, whatever the time is where that is read.
  const details = { ...form, eta: dayOf(form.eta), etd: dayOf(form.etd) }
  const user = signedIn(c)
  if (id) {
    const { matchedSuppliers, invitedSuppliers, ...changes } = details
    const request = findEnquiry(id)
    const refusal = take(user, request, 'edit', changes)
    if (request && !refusal) invite(request, 'bunkering.offer', companiesIn(details))
    return doneUnless(c, refusal, { id, rfqNo: request?.no })
  }
  if (!user && !deviceId) return refused(c, 'Please sign in', 401)
  const enquiry = sendRequest({
    line: 'BU',
    kind: 'bunkering.enquiry',
    bidKind: 'bunkering.offer',
    buyer: user ? { userId: user.id } : { deviceId },
    companyIds: companiesIn(details),
    details,
  })
  return done(c, { id: enquiry.id, rfqNo: enquiry.no })
}

enquiries.on(...route(paths.sendOrUpdateBunkeringEnquiry), async (c) =>
  send(c, await c.req.json<EnquiryCall>()),
)

for (const name of [paths.createVisitorRFQ, paths.visitorModifyRFQ])
  enquiries.on(...route(name), async (c) => {
    const { id, rfqContent, deviceId } = await c.req.json<{
      id?: string
      rfqContent: EnquiryCall
      deviceId: string
    }>()
    return send(c, { ...rfqContent, id }, deviceId)
  })

const contactOf = (user: User) => ({
  companyName: companyOf(user)?.name,
  contactName: user.name,
  contactEmail: user.email,
  contactNo: user.phoneNumber,
  contactNoCountry: user.phoneDialingCode,
})

/** The shared form for requests makes the same enquiries. It does not ask whom the supplier may call. */
enquiries.on(...route(shared.createRFQ), async (c, next) => {
  const { details } = await c.req.json<{ details: EnquiryForm & { category?: string } }>()
  const user = signedIn(c)
  return details.category === 'BU' && user ? send(c, { details: { ...contactOf(user), ...details } }) : next()
})

/** The enquiry as its buyer or an invited supplier may see it. */
function recordFor(user: User | undefined, id?: string) {
  const enquiry = findEnquiry(id)
  if (!enquiry) return
  if (isSide(enquiry, 'buyer', user)) return enquiryRecord(enquiry)
  const bid = bidsOf(enquiry).find((each) => isSide(each, 'seller', user))
  if (!bid) return
  const record = invitationRecord(bid)
  return { ...record, details: record }
}

const details = (c: Context) => {
  const record = recordFor(signedIn(c), c.req.param('enquiryId') ?? c.req.query('rfqId'))
  return record ? done(c, portsIn(c, record)) : refused(c, UNKNOWN)
}
for (const name of [paths.getOrderDetails, paths.getGuestOrderDetails]) enquiries.on(...route(name), details)
enquiries.on(...route(paths.marineServiceOrderDetails), details)

enquiries.on(...route(paths.updateContact), async (c) => {
  const { rfqId, userId, ...contact } = await c.req.json<{ rfqId: string; userId?: string }>()
  return doneUnless(c, take(signedIn(c), findEnquiry(rfqId), 'contact', contact))
})

enquiries.on(...route(paths.getBunkerOrderInfo), (c) => {
  const { rfqId, companyId } = c.req.query()
  const enquiry = findEnquiry(rfqId)
  if (!enquiry || !recordFor(signedIn(c), rfqId)) return refused(c, UNKNOWN)
  const bid = bidsOf(enquiry).find(({ seller }) => seller?.companyId === companyId)
  return done(c, orderInfo(enquiry, bid))
})
