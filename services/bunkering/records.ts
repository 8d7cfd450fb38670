import { BizType } from '@/chat/ChatConstants'
import { deskIds, hasNewChat, partnerId } from '../market/chats'
import { bidsOf, type Deal, idAs, isNew, type Side, since, timeOf } from '../market/deals'
import { sellerOf } from '../market/parties'
import { quotationIdOf } from '../market/quotationIds'
import { isReviewable } from '../market/reviews'
import type { User } from '../records/users'
import {
  type Enquiry,
  type EnquiryForm,
  enquiryOf,
  isQuoted,
  listedAs,
  type Offer,
  totalOf,
  updatedAt,
  validityOf,
} from './terms'

/** The statuses of a deal in which its terms are agreed. */
export const ORDERED = ['U', 'A', 'V', 'Z']
const isOrdered = ({ status }: Deal) => ORDERED.includes(status)

const offersFor = (enquiry: Deal) => bidsOf(enquiry).filter(isQuoted)

/** The accepted offer; before that, the latest. */
const offerFor = (enquiry: Deal) => {
  const offers = offersFor(enquiry)
  return offers.find(isOrdered) ?? offers.sort((a, b) => since(b) - since(a))[0]
}

/** The client takes the side from which of the two partners a record names. */
function chatFields(bid: Deal | undefined, reader: Side) {
  if (!bid) return {}
  const partner =
    reader === 'buyer'
      ? { sellerChatId: partnerId(bid, 'seller') }
      : { buyerChatId: partnerId(bid, 'buyer'), isVisiterBuyer: Boolean(bid.buyer?.deviceId) }
  return {
    ...partner,
    chatBizId: idAs('chatBizId', bid),
    platFormServicerChatIds: deskIds(BizType.BUNKERING),
    isAnonymousBuyer: Boolean(enquiryOf(bid).details.anonymous),
  }
}

/** Each of them is for other calls. */
const idsOf = (enquiry: Deal) => ({
  id: listedAs(enquiry),
  rfqId: enquiry.id,
  realRfqId: idAs('realRfqId', enquiry),
  visitorRfqId: enquiry.buyer?.deviceId && idAs('visitorRfqId', enquiry),
})

function paymentOf(bid?: Offer) {
  if (!bid || !isOrdered(bid)) return {}
  return { paymentStatus: bid.status === 'U' ? 'PPM' : 'PCP', paymentType: bid.details.paymentMethod }
}

/** Of the buyer. */
export function enquiryRecord(enquiry: Enquiry) {
  const bid = offerFor(enquiry)
  const order = bid && isOrdered(bid) ? bid : undefined
  const company = order && sellerOf(order)
  const { details } = enquiry
  return {
    ...idsOf(enquiry),
    rfqNo: enquiry.no,
    status: enquiry.status,
    rfqValidityDttm: validityOf(order && enquiry.status === 'U' ? order : enquiry),
    quotationCount: offersFor(enquiry).length,
    hasNewOffer: isNew(enquiry, 'buyer'),
    hasNewChat: (order ? [order] : bidsOf(enquiry)).some((each) => hasNewChat(each)),
    quotationId: bid && quotationIdOf(bid),
    quotation: bid && totalOf(bid),
    acceptedDttm: order && timeOf(order, 'accept'),
    allowableReview: Boolean(order && isReviewable(order)),
    quotationCompanyId: company?.id,
    quotationCompanyName: company?.name,
    quotationCompanyLogoUrl: company?.logoUrl,
    ...paymentOf(order),
    ...chatFields(order, 'buyer'),
    details: {
      ...details,
      matchedSuppliers: bidsOf(enquiry).map((each) => {
        const { id, name, logoUrl, rating } = sellerOf(each) ?? {}
        return { id, name, logoUrl, rating, ...chatFields(each, 'buyer') }
      }),
    },
    ...(enquiry.buyer?.deviceId && visitorContact(enquiry)),
  }
}

const visitorContact = ({ details }: Enquiry) => ({
  visitorContactCompanyName: details.companyName,
  visitorContactName: details.contactName,
  visitorContactEmail: details.contactEmail,
  visitorContactNo: details.contactNo,
  visitorContactNoCountry: details.contactNoCountry,
  visitorContactCountryCode2d: details.contactNoCode2d,
})

/** Who asks stays unknown until there is an order, if the buyer wants that. */
export function formFor(bid: Deal) {
  const { matchedSuppliers, ...form } = enquiryOf(bid).details
  if (!form.anonymous || isOrdered(bid)) return form
  const { companyName, contactName, contactEmail, contactNo, contactNoCountry, ...rest } = form
  return rest
}

/** Of a supplier: the enquiry with the own offer, in one. */
export function invitationRecord(bid: Deal) {
  const enquiry = enquiryOf(bid)
  const { optPortName, ...form } = formFor(bid)
  return {
    ...form,
    ...(isQuoted(bid) && { ...bid.details, ...paymentOf(bid), quotationId: quotationIdOf(bid) }),
    id: idAs('orderId', bid),
    rfqId: enquiry.id,
    supplyId: idAs('supplyId', bid),
    rfqNo: bid.no,
    status: bid.status,
    companyName: 'companyName' in form ? form.companyName : '',
    portName: optPortName,
    optPortName,
    rfqValidityDttm: validityOf(bid.status === 'Q' ? bid : enquiry),
    quotationValidityDttm: validityOf(bid),
    acceptedDttm: isOrdered(bid) ? timeOf(bid, 'accept') : undefined,
    quotation: totalOf(bid),
    totalQuotationAmount: totalOf(bid),
    ...chatFields(bid, 'seller'),
  }
}

/** A row of the offers for an enquiry. */
export function offerEntry(bid: Deal) {
  const { id: companyId, name, logoUrl, rating } = sellerOf(bid) ?? {}
  const status = 'XE'.includes(bid.status) ? 'E' : isOrdered(bid) ? 'U' : bid.status
  return {
    companyId,
    companyName: name,
    companyLogoUrl: logoUrl,
    reviewRating: rating,
    quotationId: isQuoted(bid) ? quotationIdOf(bid) : '',
    quotationStatus: status,
    quotationValidityDttm: validityOf(bid),
    quotation: totalOf(bid),
    isNewOffer: bid.unseen.buyer,
    hasNewChat: hasNewChat(bid),
    isPending: !isQuoted(bid),
    chatable: true,
    ...chatFields(bid, 'buyer'),
  }
}

export const offerEntries = (enquiry: Deal) =>
  bidsOf(enquiry)
    .sort((a, b) => Number(isQuoted(b)) - Number(isQuoted(a)))
    .map(offerEntry)

/** An offer repeats where and when its bunkers go. Contact and remarks in it are its supplier's. */
function deliveryIn({ optPort, optPortName, eta, etd, ...form }: Partial<EnquiryForm>) {
  const { vesselId, vesselName, imo, mmsi } = form
  return { optPort, optPortName, eta, etd, vesselId, vesselName, imo, mmsi }
}

/** One offer with the enquiry that it answers. Before the first offer, it is the form for it. */
export function offerRecord(bid: Deal, reader: Side, user?: User) {
  const enquiry = enquiryOf(bid)
  const { id, name, logoUrl, rating } = sellerOf(bid) ?? {}
  const form = reader === 'buyer' ? enquiry.details : formFor(bid)
  const terms = isQuoted(bid) ? bid.details : undefined
  return {
    rfqId: enquiry.id,
    id: quotationIdOf(bid),
    quotationId: terms && quotationIdOf(bid),
    supplyId: idAs('supplyId', bid),
    rfqNo: bid.no,
    rfqCreatedBy: form.anonymous && reader === 'seller' ? undefined : enquiry.buyer?.userId,
    status: bid.status,
    // One account answers for the platform, too.
    companyId: reader === 'seller' ? user?.companyId : id,
    companyName: name,
    companyLogoUrl: logoUrl,
    reviewRating: rating,
    rfqValidityDttm: validityOf(enquiry),
    quotationValidityDttm: validityOf(bid),
    quotationLastUpdateDttm: terms && updatedAt(bid),
    quotedDttm: timeOf(bid, 'offer'),
    paymentMethod: terms?.paymentMethod,
    paidAmount: terms?.paidAmount,
    adminCharge: terms?.adminCharge,
    allowableReview: reader === 'buyer' && isReviewable(bid),
    userContact: terms && form,
    rfqDetails: form,
    details: {
      ...(terms ? deliveryIn(form) : form),
      ...terms,
      currency: 'USD',
      totalQuotationAmount: totalOf(bid),
    },
    ...chatFields(bid, reader),
  }
}

/** When a deal came how far. */
export const orderInfo = (enquiry: Deal, bid: Deal | undefined = offerFor(enquiry)) => ({
  rfqNo: enquiry.no,
  createdDttm: enquiry.history[0]?.time,
  quotedDttm: bid && timeOf(bid, 'offer'),
  acceptedDttm: bid && timeOf(bid, 'accept'),
  paidDttm: bid && timeOf(bid, 'pay'),
  deliveredDttm: bid && timeOf(bid, 'deliver'),
  closedDttm: bid && timeOf(bid, 'confirm'),
})
