/*
 * Turns a request and its bids into the records that pages show: a full one for a single order,
 * and a short one for lists that is drawn from the full one. One bid is chosen to be shown, and
 * prices, payment, supplier and timeline are read from it, while the status comes from the request
 * and its accepted quotation. Names follow the "language" header of the call. Loading the module
 * also sets wordsFor.serviceName, which the cards of requests use for their subtitle and do
 * without until then.
 */
import { Big } from 'big.js'
import type { Context } from 'hono'
import type {
  MSOrderRecord,
  OrderedService,
  ServiceEvent,
  ServiceOrder,
  ServicePayment,
  ServiceSupplier,
} from '@/marineservices/orders/records'
import { fileAddress } from '../../files'
import { partnerId } from '../../market/chats'
import { bidsOf } from '../../market/deals'
import { platform, sellerOf, usersOf } from '../../market/parties'
import { isReviewable } from '../../market/reviews'
import { textsIn } from '../../market/texts'
import { wordsFor } from '../../records/portsIn'
import { nameIn } from '../../reply'
import { itemsFor } from '../catalogue/items'
import { wordsOf } from '../catalogue/prices'
import { detailsOf, serviceNamed, serviceWith } from '../catalogue/services'
import { cashService, remittanceInfo } from './cash'
import { endorsementIn, endorsementService } from './endorsements'
import { rankName } from './endorsementTable'
import {
  acceptedFor,
  balanceOf,
  currencyIn,
  isFirstGeneration,
  isPriced,
  kindOfRequest,
  type Quotation,
  type Request,
  statusOf,
  type Terms,
  takesRemark,
  type Wanted,
} from './records'

const isChinese = (c: Context) => c.req.header('language') === 'zh'

const isPlatform = (bid?: Quotation) => bid?.seller?.companyId === platform()?.id

/** What the platform does itself is in no catalogue. */
const OWN_SERVICES = [
  { ...cashService, key: 'MS_ruda_zi_dariri' },
  { ...endorsementService, key: 'MS_Crew_Endorsement' },
]

/**
 * Finds by id, where nameFor finds by the name itself. Gives undefined for anything but the
 * platform's own services, so that servicesOf can go on to the name that was sent.
 */
function ownName(c: Context, id: string) {
  const own = OWN_SERVICES.find(({ serviceId }) => serviceId === id)
  return own && textsIn(c.req.header('language'))(own.key)
}

/**
 * Gets one name at a time, already split at "; ", which is what namesOf in steps.ts joins them
 * with; the two separators have to stay the same. A name that is found nowhere comes back
 * unchanged. The flag hides the function of the same name above, as there is no context to read a
 * header from.
 */
function nameFor(text: string, isChinese: boolean) {
  const service = serviceNamed(text)
  if (service) return isChinese ? service.nameZh : service.name
  const own = OWN_SERVICES.find(({ serviceName }) => serviceName === text)
  return own ? textsIn(isChinese ? 'zh' : 'en')(own.key) : text
}

/** As tasks have them: one or several. */
wordsFor.serviceName = (text, isChinese) =>
  text
    .split('; ')
    .map((name) => nameFor(name, isChinese))
    .join(isChinese ? '；' : '; ')

/** With all that a reader wants to see besides the ids that were sent. */
const servicesOf = (c: Context, wanted: Wanted, terms: Terms = {}): OrderedService[] =>
  wanted.serviceInfos.map((sent, index) => {
    // Undefined for what is not in the catalogue. The name then comes from the platform's own
    // services, or else from what was sent, and the pictures are those that were sent.
    const service = serviceWith(sent.serviceId)
    const details = service && detailsOf(service, wanted.orderInfo.portId ?? '', isChinese(c))
    // Matched by position, as are the prices of items, so the services must keep the order they
    // had when the quotation was made. Without a quotation there is no price, and actualCost stays
    // undefined.
    const price = terms.prices?.[index]
    return {
      ...sent,
      items: itemsFor(c, sent.serviceCode, sent.items).map((item, place) => ({
        ...item,
        price: terms.itemPrices?.[index]?.[place],
      })),
      serviceName: (service && nameIn(c, service)) || ownName(c, sent.serviceId) || sent.serviceName || '',
      servicePicUrls: service ? [service.image] : sent.servicePicUrls,
      actualCost: price,
      specArr: details && wordsOf(details, sent.specs),
    }
  })

/**
 * Works for bids without a price too, since orderRecord lists all bids through it. isMarine is
 * true for the platform and for a company without users of its own; listRecord turns it round.
 */
function supplierOf(bid: Quotation): ServiceSupplier {
  const company = sellerOf(bid)
  const { totalAmount } = bid.details
  return {
    supplierId: company?.id ?? '',
    supplierName: company?.name ?? '',
    supplierLogoUrl: company?.logoUrl,
    // Who has not answered yet has nothing to accept.
    ...(isPriced(bid) && { quotationId: bid.id, currency: currencyIn(bid.details), totalAmount }),
    rating: company?.rating,
    contactPerson: company?.contactName,
    email: company?.email,
    contactNo: company && `${company.phoneDialingCode} ${company.phoneNumber}`,
    userId: partnerId(bid, 'seller'),
    isMarine: isPlatform(bid) || !usersOf(bid, 'seller').length,
  }
}

/**
 * Also decides what a timeline shows: steps without an entry, such as "lose", "withdrawn",
 * "settle", "close" and "confirm", are dropped from it.
 */
const EVENTS: Record<string, string | undefined> = {
  send: 'New Enquiry',
  quote: 'Quoted',
  accept: 'Confirmed',
  pay: 'Paid',
  finish: 'Job Completed',
  cancel: 'Cancelled',
  lapse: 'Cancelled',
  expire: 'Expired',
}

function timelineOf(request: Request, bid?: Quotation): ServiceEvent[] {
  // Sending, cancelling and lapsing are read from the request and the rest from the bid. The bid's
  // own "send" is left out below, or "New Enquiry" could stand there twice.
  const own = request.history.filter(({ step }) => ['send', 'cancel', 'lapse'].includes(step))
  const offered = (bid?.history ?? []).filter(({ step }) => step !== 'send')
  const { comments, files, report } = bid?.details ?? {}
  // Taken from the terms as they are now, not from the history: the remarks of the quotation go
  // with "quote", the report with "finish".
  const said: Record<string, Pick<ServiceEvent, 'comments' | 'files'> | undefined> = {
    quote: { comments, files },
    finish: report,
  }
  // Sorts a new array, so neither history is reordered. At equal times the request's own events
  // come first.
  return [...own, ...offered]
    .sort((one, other) => one.time - other.time)
    .flatMap(({ step, status, time }) => {
      // The second payment is the balance.
      const rfqStatus = step === 'pay' && status === 'V' ? 'Final Paid' : EVENTS[step]
      // Paying leaves the status as it is, so the one noted with the event tells the payments
      // apart: "A" gives "Paid", "V" gives "Final Paid".
      return rfqStatus ? { rfqStatus, createdDttm: time, ...said[step] } : []
    })
}

function paymentOf(bid?: Quotation): ServicePayment {
  const terms = bid?.details
  // A total of 0 counts as no price as well. The empty record also keeps the proforma invoice out
  // of orderRecord.
  if (!terms?.totalAmount) return {}
  const { subTotal, serviceFee, onlineProcessingFee, discount, totalAmount, extra } = terms
  const isDone = ['V', 'Z'].includes(bid?.status ?? '')
  // Until it is paid, there is none.
  const { downCharge = 0, adminCharge: finalCharge = 0 } = terms
  // A price of 1000 with 640 added makes a cost of 1640. With a downCharge of 20, totalAmount is
  // 1660, estimatedCost stays 1000, and actualCost is 1640 from "V" on. The remaining balance is
  // 640 until it is settled, and then left out. The charges count in the total but not in the
  // actual cost.
  const cost = new Big(totalAmount).plus(extra?.actualCost ?? 0)
  return {
    currency: currencyIn(terms),
    subTotal,
    serviceFee,
    onlineProcessingFee,
    discount,
    totalAmount: cost.plus(downCharge).plus(finalCharge).toNumber(),
    estimatedCost: totalAmount,
    actualCost: isDone ? cost.toNumber() : undefined,
    payRemainingBalance: (bid && balanceOf(bid)) || undefined,
    downPaymentMethod: terms.downPaymentMethod,
    finalPaymentMethod: terms.paymentMethod,
    downCharge,
    finalCharge,
  }
}

/**
 * False does not mean reviewed: it is also false before the request is closed. Whoever needs the
 * opposite has to test for "Z" as well, as reviewId does.
 */
const isUnreviewed = (request: Request, order?: Quotation) =>
  request.status === 'Z' && order !== undefined && isReviewable(order)

/** The quotation of the supplier that is named, whatever became of it. Otherwise the accepted one, or the first there is. */
function shownBid(request: Request, supplierId?: string) {
  // All bids are searched, lost and withdrawn ones included. A supplier who has no bid here falls
  // through to the accepted one, and the result is undefined when there are no bids.
  const bids = bidsOf<Terms>(request)
  const named = bids.find(({ seller }) => seller?.companyId === supplierId)
  return named ?? acceptedFor(request) ?? bids.find(isPriced) ?? bids[0]
}

/** What the supplier has added stands among the services, and among the prices. */
interface ToldOrder extends ServiceOrder {
  details: ServiceOrder['details'] & {
    serviceInfos: (OrderedService & { manualAdd?: boolean })[]
    priceInfo: { serviceName: string; actualCost?: number; manualAdd: boolean }[]
    subTotal?: number
  }
}

export function orderRecord(c: Context, request: Request, supplierId?: string): ToldOrder {
  const { id: rfqId, no: rfqNo, details: wanted } = request
  // These two go to the top of the record. The rest is spread into details first, so that the keys
  // written after it, such as serviceInfos, orderInfo and paymentInfo, replace what was sent.
  const { type, cancelledAs: cancelStatus, ...more } = wanted
  const bid = shownBid(request, supplierId)
  const { extra, promotionType } = bid?.details ?? {}
  const serviceInfos = servicesOf(c, wanted, bid?.details)
  const added = extra && { ...extra, manualAdd: true }
  const payment = paymentOf(bid)
  // "balance" counts as paid, because the first payment has been made by then and only the added
  // cost is open.
  const isPaid = ['paid', 'balance', 'settled'].includes(bid?.details.payment ?? '')
  const invoiceInfo = {
    proformaInvoiceUrl: payment.totalAmount ? fileAddress(`services/Proforma ${rfqNo}.pdf`) : undefined,
    taxInvoiceUrl: isPaid ? fileAddress(`services/Invoice ${rfqNo}.pdf`) : undefined,
  }
  // endorsementTypes is taken out because it belongs in orderInfo, while the other fields go
  // straight into details. For other kinds the object is empty and adds nothing.
  const kind = kindOfRequest(wanted)
  const { endorsementTypes, ...endorsement } = kind === 'endorsement' ? endorsementIn(c, wanted) : {}
  return {
    type,
    status: statusOf(request),
    cancelStatus,
    invoiceInfo,
    allowableEdit: kind === 'endorsement' && request.status === 'O',
    selfSupport: Number(isPlatform(bid)),
    allowableReview: !takesRemark(wanted) && isUnreviewed(request, acceptedFor(request)),
    details: {
      ...more,
      ...endorsement,
      remittanceInfo: kind === 'cash' ? remittanceInfo : undefined,
      serviceInfos: added ? [...serviceInfos, { ...added, serviceId: '' }] : serviceInfos,
      orderInfo: {
        ...wanted.orderInfo,
        endorsementTypes,
        rfqId,
        rfqNo,
        visitorCreatedBy: partnerId(request, 'buyer'),
        reviewId: request.status === 'Z' && !isUnreviewed(request, acceptedFor(request)) ? rfqId : undefined,
      },
      paymentInfo: payment,
      currency: payment.currency,
      subTotal: payment.subTotal,
      promotionType,
      invoiceInfo,
      finalSupplierInfo: bid && isPriced(bid) ? supplierOf(bid) : undefined,
      supplierInfos: bidsOf<Terms>(request).map(supplierOf),
      timelines: timelineOf(request, bid),
      priceInfo: [...serviceInfos, ...(added ? [added] : [])].map(({ serviceName, actualCost }) => ({
        serviceName,
        actualCost,
        manualAdd: serviceName === added?.serviceName,
      })),
    },
  }
}

export function listRecord(c: Context, request: Request): MSOrderRecord {
  // Without a supplier the accepted bid is shown, or else the first with a price, so a row bears
  // the same amounts as the order's page when that names no supplier.
  const { status, cancelStatus, allowableReview, details, type } = orderRecord(c, request)
  const { orderInfo, paymentInfo, finalSupplierInfo: supplier, serviceInfos } = details
  const [first] = serviceInfos
  const { portName, vesselName, eta, rfqId, rfqNo, remarks, crewName, crewRankId } = orderInfo
  const rank = rankName(crewRankId)
  // Counted from the request, since the services in the record may include one that the supplier
  // has added. Three services asked for give the first name and " +2"; one with an added cost
  // gives the name alone.
  const others = request.details.serviceInfos.length - 1
  // No supplier is named until the shown bid has a price. quotationCount takes in priced bids that
  // were lost or withdrawn. The rank goes out in both languages whatever the header says, and the
  // last spread has to stay last to blank the serviceCategory set above it.
  return {
    rfqId,
    rfqNo,
    type,
    status,
    cancelStatus,
    allowableReview,
    serviceId: first?.serviceId,
    serviceCode: first?.serviceCode,
    serviceName: `${first?.serviceName ?? ''}${others > 0 ? ` +${others}` : ''}`,
    serviceCategory: first?.serviceCategory,
    remarks,
    portName,
    vesselName,
    eta,
    ...(rank && { crewName, crewRank: textsIn()(rank), crewRankZh: textsIn('zh')(rank) }),
    currency: paymentInfo?.currency,
    totalAmount: paymentInfo?.totalAmount,
    estimatedCost: paymentInfo?.estimatedCost,
    actualCost: paymentInfo?.actualCost,
    payRemainingBalance: paymentInfo?.payRemainingBalance,
    quotationCount: bidsOf<Terms>(request).filter(isPriced).length,
    quotationCompanyId: supplier?.supplierId,
    quotationCompanyName: supplier?.supplierName,
    quotationCompanyLogoUrl: supplier?.supplierLogoUrl,
    // The chat with somebody in person, which the details say the other way round.
    isMarine: supplier ? !supplier.isMarine : false,
    userId: supplier?.userId,
    ...(isFirstGeneration(request.details) && { serviceCategory: undefined }),
  }
}
