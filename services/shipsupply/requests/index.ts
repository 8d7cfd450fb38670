import { type Context, Hono } from 'hono'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import type { EnquiryStatus } from '@/shipsupply/common/supplyStatus'
import { paths } from '@/shipsupply/endpoints'
import type { EnquiryTab, GuestInfo, RequestForm } from '@/shipsupply/requests/records'
import { misunderstood } from '../../contract'
import { sellersIn } from '../../home/offered'
import { bidsOf, dealsOf, findDeal, open, type Party } from '../../market/deals'
import { sendRequest } from '../../market/enquiries'
import { tell } from '../../market/notices'
import { belongTo, readsAsBuyer } from '../../market/parties'
import { take } from '../../market/steps'
import { outbox } from '../../outbox'
import { hasEmail, type User } from '../../records/users'
import { done, doneUnless, pageOf, refused, route } from '../../reply'
import { signedIn, userOf } from '../../session'
import { type Enquiry, enquiryStatusOf, orderBehind, type Terms, type Wanted } from '../orders/records'
import { enquiryRecord, listedRecord, offerFor, quotationPdf } from './told'

const UNKNOWN = 'There is no such request'

/** Requests for the prices of supplies, of users and of guests. */
export const asking = new Hono()

const contactOf = (user: User) => ({
  contactPerson: user.name,
  contactEmail: user.email,
  contactNo: user.phoneNumber,
  contactNoCountry: user.phoneDialingCode,
})

function wantedIn(form: RequestForm, user?: User): Omit<Wanted, 'lines'> {
  const { deviceId, ...guest }: Partial<GuestInfo> = form.guestInfo ?? {}
  const { channel, deliverTo, boardShip, shoreAddress, tba, remarks } = form
  const delivery = boardShip ?? shoreAddress ?? tba
  const contact = user
    ? contactOf(user)
    : {
        contactPerson: guest.guestName,
        contactEmail: guest.guestEmail,
        contactNo: guest.guestPhone,
        contactNoCountry: guest.guestContactNoCountry,
      }
  return {
    channel,
    deliverTo,
    remarks,
    portId: form.deliveryPortId,
    portName: form.deliveryPort,
    // A form may name nobody.
    delivery: delivery?.contactPerson ? delivery : { ...contact, ...delivery },
    attachment: form.documents.map(({ name, ossUrl: url, type }) => ({ name, url, type })),
    guest: user ? undefined : guest,
  }
}

/** Each store is asked for what it sells. A list without products goes to everybody. */
function send(c: Context, form: RequestForm, buyer: Party, user?: User) {
  const { productList, documents } = form
  // A line comes whole, as the cart has told it.
  const cut = productList.find((line) => !line.id || !line.qty || !line.name || !line.storeId)
  if (cut) return misunderstood(c, `a line without ${JSON.stringify(cut)}`)
  if (!productList.length && !documents.length) return refused(c, 'Please upload your list first')
  const common = { line: 'SS', kind: 'shipsupply.enquiry', bidKind: 'shipsupply.order', buyer }
  const wanted = wantedIn(form, user)
  const everybody = sellersIn('SS').flatMap(({ id }) => (id === user?.companyId ? [] : id))
  const stores = [...new Set(productList.map(({ companyId }) => companyId))]
  if (stores.some((store) => store === user?.companyId)) return refused(c, 'This is your own product.')
  const sent = (stores.length ? stores : [undefined]).map((store) => {
    const lines = productList
      .filter(({ companyId }) => companyId === store)
      .map(({ priceId, quantity }) => ({ priceId, quantity }))
    const asked = store
      ? { companyIds: [store], notice: 'RFQ_New_Private' as const }
      : { companyIds: everybody, notice: 'RFQ_New_Public' as const }
    return sendRequest<Wanted>({ ...common, ...asked, details: { ...wanted, lines } })
  })
  for (const request of sent) tell(request, 'buyer', 'Ship_Supply_Enquiry_Verified')
  return done(
    c,
    sent.map(({ id, no }) => ({ id, orderNo: no, can2Pay: false })),
  )
}

asking.on(...route(paths.loginStartOrder), async (c) => {
  const user = userOf(c)
  if (!user.companyId) return refused(c, 'need.verify.company.first')
  return send(c, await c.req.json<RequestForm>(), { userId: user.id }, user)
})

asking.on(...route(paths.guestStartOrder), async (c) => {
  const form = await c.req.json<RequestForm>()
  const { deviceId, guestEmail: email }: Partial<GuestInfo> = form.guestInfo ?? {}
  return deviceId ? send(c, form, { deviceId, email }) : refused(c, 'Please sign in')
})

/** The lists of what the platform matches leave out what was asked of one store. */
const TABS: Record<EnquiryTab, readonly EnquiryStatus[] | undefined> = {
  RFQ: undefined,
  ALL: undefined,
  OPEN: ['Pending_Quotation', 'Received_Quotation'],
  IN_PROGRESS: ['Quotation_Accepted', 'Pending_Payment', 'Paid'],
  COMPLETED: ['Completed'],
}

/** What somebody has asked for, newest first, and what waits on this phone for the guest who has sent it. */
export function enquiriesOf(c: Context, deviceId?: string) {
  const user = signedIn(c)
  const isOwn = ({ buyer }: Enquiry) =>
    (user && buyer?.userId === user.id) || (Boolean(deviceId) && buyer?.deviceId === deviceId)
  return dealsOf<Wanted>('shipsupply.enquiry').filter(
    (request) => request.details.channel !== 'Purchase' && isOwn(request),
  )
}

const isMatch = ({ details }: Enquiry) => details.channel === 'MATCH' && !details.isOrdered

export const isUnder = (tab: EnquiryTab, request: Enquiry) =>
  (tab === 'RFQ' || isMatch(request)) && (TABS[tab]?.includes(enquiryStatusOf(request)) ?? true)

interface ListCall {
  deviceId?: string
  keyword?: string
  status?: EnquiryTab
  page?: { pageNo: number; pageSize: number }
}

asking.on(...route(paths.matchEnquiryList), async (c) => {
  const { deviceId, keyword = '', status = 'RFQ', page } = await c.req.json<ListCall>()
  const wanted = keyword.toLowerCase()
  const found = enquiriesOf(c, status === 'RFQ' ? deviceId : undefined)
    .filter((request) => isUnder(status, request))
    .filter(({ no, details: { delivery, portName } }) =>
      [no, delivery.vesselName, portName].some((text) => text?.toLowerCase().includes(wanted)),
    )
  const { content, ...of } = pageOf(found, page)
  return done(c, {
    ...of,
    content: content.map((request) => listedRecord(c, request)),
  })
})

/** For its buyer alone: suppliers would read there what the others ask. */
export function enquiryFor(c: Context, id: unknown) {
  const request = findDeal<Wanted>(id)
  return request?.kind === 'shipsupply.enquiry' && readsAsBuyer(request, signedIn(c)) ? request : undefined
}

interface OfferCall {
  enquiryId: string
  deviceId?: string
}

function tellEnquiry(c: Context, id?: string) {
  const request = enquiryFor(c, id)
  if (!request) return refused(c, UNKNOWN)
  open(request, 'buyer')
  return done(c, enquiryRecord(c, request))
}

asking.on(...route(paths.matchEnquiryDetail), async (c) =>
  tellEnquiry(c, (await c.req.json<OfferCall>()).enquiryId),
)
asking.on(...route(paths.rfqEnquiryDetail), (c) => tellEnquiry(c, c.req.param('enquiryId')))
asking.on(...route(paths.getCompanyId), (c) => done(c, userOf(c).companyId))

/** Answers the id of the order that it becomes. */
export function accept(c: Context, request?: Enquiry, isOrder = false) {
  const user = userOf(c)
  if (!request) return refused(c, UNKNOWN)
  const { guestEmail } = request.details.guest ?? {}
  if (guestEmail && !hasEmail(user, guestEmail)) return refused(c, 'Please sign in as the user who sent it')
  const offer = orderBehind(request) ?? offerFor(request) ?? bidsOf<Terms>(request)[0]
  const refusal = take(user, offer, 'accept')
  if (!refusal) request.details.isOrdered ??= isOrder
  return doneUnless(c, refusal, offer?.id)
}

asking.on(...route(paths.acceptQuotation), async (c) => {
  const { enquiryId } = await c.req.json<OfferCall>()
  return accept(c, enquiryFor(c, enquiryId), true)
})

const KINDS = ['shipsupply.enquiry', 'shipsupply.order']

/** What somebody has asked for as a guest is the user's from the sign-in on. */
asking.on(...route(shared.generalizeOrder), async (c) => {
  const { deviceId } = await c.req.json<{ deviceId: string }>()
  belongTo(userOf(c), deviceId, ({ kind }) => KINDS.includes(kind))
  return done(c)
})

asking.on(...route(paths.withdrawEnquiry), async (c) => {
  const request = enquiryFor(c, (await c.req.json<OfferCall>()).enquiryId)
  return doneUnless(c, take(signedIn(c), request, 'withdraw'))
})

asking.on(...route(paths.matchQuotationSend), async (c) => {
  const { email } = userOf(c)
  const request = enquiryFor(c, (await c.req.json<OfferCall>()).enquiryId)
  const offer = request && (orderBehind(request) ?? offerFor(request))
  if (!offer) return refused(c, 'The supplier has not made an offer yet')
  outbox.print(`To ${email}: ${quotationPdf(request)}`)
  return done(c)
})
