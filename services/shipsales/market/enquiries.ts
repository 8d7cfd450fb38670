/*
 * Takes in what buyers ask for, lists the requests of one buyer and shows a single request in
 * full. Each request is stored as a deal that either names a posting or describes the vessel
 * wanted. Adding one runs the objections first, then stores the deal, then puts its card. Both
 * reading routes build on rowOf, which finds the vessel through postingFor and fills the chat
 * fields by whether there is one.
 */
import { type Context, Hono } from 'hono'
import { BizType } from '@/chat/ChatConstants'
import { paths } from '@/shipsales/endpoints'
import type { EnquiryDetail, EnquiryRow } from '@/shipsales/enquiries/records'
import type { SentEnquiry } from '@/shipsales/records'
import { deskIds } from '../../market/chats'
import { addDeal, dealsOf, findDeal } from '../../market/deals'
import { done, pageOf, refused, route } from '../../reply'
import { signedIn } from '../../session'
import { chatWith } from './detail'
import { listingOf } from './listing'
import { ownerOf } from './marks'
import { type Enquiry, findPosting, isParty, orderStatusOf, postingFor, type Wanted } from './records'
import { budgetOf, putCard, unreadAbout } from './talk'

/** Why a buyer cannot ask for this. */
function objectionTo({ vesselFormId, vesselType }: SentEnquiry, buyer: string) {
  // ownerOf gives an empty text for a guest without a device id, and such a caller stops here. The
  // result undefined means that nothing stands against the request.
  if (!buyer) return 'Please sign in'
  // A request that names no vessel needs only a type, and leaves before the checks on a posting.
  if (!vesselFormId) return vesselType ? undefined : 'Please say which vessel you are looking for'
  const posting = findPosting(vesselFormId)
  // An unknown id fails here together with a posting in any state but 'O', so the next line can
  // rely on having one.
  if (posting?.status !== 'O') return 'This vessel is not available'
  return isParty(posting.seller, buyer) ? 'You are selling this vessel yourself' : undefined
}

function rowOf(c: Context, enquiry: Enquiry, reader: string): EnquiryRow {
  const { vesselType, dwt, age, builtCountry, newBuildingNum } = enquiry.details
  const posting = postingFor(enquiry)
  const listing = posting && listingOf(c, posting, reader)
  // Whoever is not the buyer is taken for the seller, so callers must first make sure that the
  // reader is one of the two. Both routes below do.
  const other = isParty(enquiry.buyer, reader) ? 'seller' : 'buyer'
  return {
    id: enquiry.id,
    seqNum: enquiry.no,
    orderStatus: orderStatusOf(enquiry),
    title: listing?.title,
    vesselLine: listing?.seqNum,
    imagePath: listing?.imagePath,
    createdDate: enquiry.history[0]?.time ?? 0,
    budgetPriceDisplay: budgetOf(enquiry),
    vesselType,
    dwt,
    age,
    builtCountry,
    newBuildingNum,
    // Nobody but the desk knows of it until there is a vessel.
    ...(posting ? chatWith(enquiry, other, posting.id) : { platFormServicerChatIds: deskIds(BizType.SNP) }),
    chatUnread: unreadAbout(posting, reader),
  }
}

/** What buyers ask for. */
export const enquiries = new Hono()

enquiries.on(...route(paths.addEnquiry), async (c) => {
  // The device id is taken off the form and so stays out of the stored details. It is kept as the
  // buyer, and only for guests.
  const { deviceId, ...form } = await c.req.json<SentEnquiry>()
  const user = signedIn(c)
  const objection = objectionTo(form, ownerOf(c, deviceId))
  if (objection) return refused(c, objection)
  // The seller is the one of the named posting, and stays undefined while the request names none.
  const enquiry = addDeal<Wanted>('SP', {
    kind: 'shipsales.enquiry',
    status: 'O',
    details: form,
    buyer: user ? { userId: user.id } : { deviceId },
    seller: findPosting(form.vesselFormId)?.seller,
  })
  putCard(enquiry)
  return done(c, { id: enquiry.id, seqNum: enquiry.no })
})

enquiries.on(...route(paths.getMyEnquiryList), async (c) => {
  const { type, page, deviceId } = await c.req.json<{
    type: number
    page?: { current: number; size: number }
    deviceId?: string
  }>()
  const buyer = ownerOf(c, deviceId)
  // The comparison is strict, so Number() is needed for a type that arrives as text: '2' then
  // matches status 2.
  const mine = dealsOf<Wanted>('shipsales.enquiry').filter(
    (enquiry) => isParty(enquiry.buyer, buyer) && orderStatusOf(enquiry) === Number(type),
  )
  // A missing page or a page 0 becomes page 1. Rows are built only for the requests on the page
  // that is shown.
  const { content, ...counts } = pageOf(mine, { pageNo: page?.current || 1, pageSize: page?.size })
  return done(c, { ...counts, content: content.map((enquiry) => rowOf(c, enquiry, buyer)) })
})

/** For its buyer, and for the seller whom its card has reached. */
enquiries.on(...route(paths.getEnquiryDetail), async (c) => {
  const { id, deviceId } = await c.req.json<{ id: string; deviceId?: string }>()
  const reader = ownerOf(c, deviceId)
  const enquiry = findDeal<Wanted>(id)
  const isBuyer = isParty(enquiry?.buyer, reader)
  // The buyer's side is settled first, so the two flags are never both true.
  const isSeller = !isBuyer && isParty(enquiry?.seller, reader)
  // An unknown id, a deal of another kind and a reader who is no party get the same answer, which
  // does not tell them apart.
  if (enquiry?.kind !== 'shipsales.enquiry' || (!isBuyer && !isSeller))
    return refused(c, 'There is no such request')
  const { deliveryArea, deliveryStartTime, deliveryEndTime, remarks, ...form } = enquiry.details
  // These contact fields go back to the buyer alone. For the seller the spread of false below adds
  // nothing.
  const { cpName, cpPhoneCode, cpMobileNumber, cpEmail, cpCompanyName } = form
  const posting = postingFor(enquiry)
  const detail: EnquiryDetail = {
    ...rowOf(c, enquiry, reader),
    isSeller,
    deliveryArea,
    deliveryStartTime,
    deliveryEndTime,
    remarks,
    ...(isBuyer && { cpName, cpPhoneCode, cpMobileNumber, cpEmail, cpCompanyName }),
    vesselFormId: posting?.id,
  }
  return done(c, detail)
})
