import { type Context, Hono } from 'hono'
import { paths } from '@/bunkering/endpoints'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { bidsOf, type Deal, idAs } from '../market/deals'
import { companiesIn, invite, sendRequest } from '../market/enquiries'
import { isSide } from '../market/parties'
import { take } from '../market/steps'
import { companies } from '../records/companies'
import { portsIn } from '../records/portsIn'
import { companyOf, type User } from '../records/users'
import { done, doneUnless, refused, route } from '../reply'
import { signedIn } from '../session'
import { enquiryRecord, formFor, invitationRecord, orderInfo } from './records'
import { type Enquiry, type EnquiryForm, findEnquiry, findListed, findNamed } from './terms'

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

/** Moments are kept in UTC, whatever time zone they were sent in. */
const inUtc = (text = '') => (/\dT\d/.test(text) ? new Date(text).toISOString() : text)

/** What answers a sending: its id is for one call alone, which then tells the other ones. */
const sentReply = (enquiry?: Deal) => enquiry && { id: idAs('orderId', enquiry), rfqNo: enquiry.no }

/** Changes an enquiry. What is not sent again is gone. */
function change(c: Context, enquiry: Enquiry | undefined, { details }: EnquiryCall) {
  const { matchedSuppliers, invitedSuppliers, ...changes } = details
  const times = { eta: inUtc(details.eta), etd: inUtc(details.etd) }
  const before = Object.keys(enquiry?.details ?? {}).map((name) => [name, undefined])
  const form = { ...Object.fromEntries(before), ...changes, ...times }
  const refusal = take(signedIn(c), enquiry, 'edit', form)
  if (enquiry && !refusal) invite(enquiry, 'bunkering.offer', companiesIn(details))
  return doneUnless(c, refusal, sentReply(enquiry))
}

function send(
  c: Context,
  { details: form }: EnquiryCall,
  deviceId?: string,
  replyOf: typeof sentReply = sentReply,
) {
  const details = { ...form, eta: inUtc(form.eta), etd: inUtc(form.etd) }
  const user = signedIn(c)
  if (!user && !deviceId) return refused(c, 'Please sign in', 401)
  const enquiry = sendRequest({
    line: 'BU',
    kind: 'bunkering.enquiry',
    bidKind: 'bunkering.offer',
    buyer: user ? { userId: user.id } : { deviceId },
    companyIds: companiesIn(details),
    details,
  })
  return done(c, replyOf(enquiry))
}

enquiries.on(...route(paths.sendOrUpdateBunkeringEnquiry), async (c) => {
  const call = await c.req.json<EnquiryCall>()
  return call.id ? change(c, findEnquiry(call.id), call) : send(c, call)
})

interface GuestCall {
  id?: string
  rfqContent: EnquiryCall
  deviceId: string
}

enquiries.on(...route(paths.createVisitorRFQ), async (c) => {
  const { rfqContent, deviceId } = await c.req.json<GuestCall>()
  return send(c, rfqContent, deviceId)
})

enquiries.on(...route(paths.visitorModifyRFQ), async (c) => {
  const { id, rfqContent } = await c.req.json<GuestCall>()
  return change(c, findNamed('visitorRfqId', id), rfqContent)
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
  if (details.category !== 'BU' || !user) return next()
  const call = { details: { ...contactOf(user), ...details } }
  return send(c, call, undefined, (enquiry) => enquiry && { id: enquiry.id, rfqNo: enquiry.no })
})

/** An invited supplier's bid for an enquiry. */
const bidOf = (user: User | undefined, enquiry?: Enquiry) =>
  enquiry && bidsOf(enquiry).find((each) => isSide(each, 'seller', user))

const isBuyers = (enquiry: Enquiry | undefined, user?: User): enquiry is Enquiry =>
  enquiry !== undefined && isSide(enquiry, 'buyer', user)

const answer = (c: Context, record?: object) => (record ? done(c, portsIn(c, record)) : refused(c, UNKNOWN))

/** For its buyer, or for an invited supplier, who does not learn whom else the buyer has asked. */
enquiries.on(...route(paths.getOrderDetails), (c) => {
  const id = c.req.param('enquiryId')
  const user = signedIn(c)
  const enquiry = findListed(id)
  if (user && isBuyers(enquiry, user)) return answer(c, enquiryRecord(enquiry))
  const bid = user && bidOf(user, findEnquiry(id))
  const matchedSuppliers = [{ id: user?.companyId }]
  return answer(c, bid && { ...invitationRecord(bid), details: { ...formFor(bid), matchedSuppliers } })
})

enquiries.on(...route(paths.getGuestOrderDetails), (c) => {
  const enquiry = findNamed('realRfqId', c.req.param('enquiryId'))
  return answer(c, isBuyers(enquiry) ? enquiryRecord(enquiry) : undefined)
})

enquiries.on(...route(paths.marineServiceOrderDetails), (c) => {
  const enquiry = findNamed('orderId', c.req.query('rfqId'))
  return answer(c, isBuyers(enquiry, signedIn(c)) ? enquiryRecord(enquiry) : undefined)
})

enquiries.on(...route(paths.updateContact), async (c) => {
  const { rfqId, userId, ...contact } = await c.req.json<{ rfqId: string; userId?: string }>()
  return doneUnless(c, take(signedIn(c), findNamed('realRfqId', rfqId), 'contact', contact))
})

enquiries.on(...route(paths.getBunkerOrderInfo), (c) => {
  const { rfqId, companyId } = c.req.query()
  const user = signedIn(c)
  const listed = findListed(rfqId)
  const enquiry = isBuyers(listed, user) ? listed : findEnquiry(rfqId)
  if (!enquiry || !(isBuyers(listed, user) || bidOf(user, enquiry))) return refused(c, UNKNOWN)
  const bid = bidsOf(enquiry).find(({ seller }) => seller?.companyId === companyId)
  return done(c, orderInfo(enquiry, bid))
})
