/*
 * Serves orders of the first generation, whose records are flat, on top of the requests and deals
 * used by current ones. firstRecord flattens a request on its way out, and partsOf splits a flat
 * change into the nested parts that the step 'correct' is given. Changing a request and reading a
 * review share their paths with other handlers: what is not of the old shape goes on through
 * next().
 */
import { type Context, Hono } from 'hono'
import { paths } from '@/marineservices/endpoints'
import type { FirstDetails, FirstOrder, FirstReview } from '@/marineservices/orders/first/records'
import type { ServiceRequest } from '@/marineservices/orders/records'
import { findDeal, open } from '../../market/deals'
import { reviewOf, reviewOrder } from '../../market/reviews'
import { take } from '../../market/steps'
import { done, doneUnless, refused, route } from '../../reply'
import { signedIn, userOf } from '../../session'
import { notShown, requestFor, UNKNOWN } from './index'
import { acceptedFor, isFirstGeneration, kindOfRequest, type Request, takesRemark } from './records'
import { orderRecord } from './told'

/** The request and its price side by side, as these orders were told. */
function firstRecord(c: Context, request: Request): FirstOrder {
  // Builds on orderRecord and only rearranges its result, so a change there shows up here as well.
  const { type, status, allowableReview, invoiceInfo, details } = orderRecord(c, request)
  const { orderInfo, contactInfo, paymentInfo, finalSupplierInfo: supplier, timelines } = details
  // What is named here is either placed elsewhere in the record or, like reviewId, left out. The
  // rest lands in details through call, so a new field of orderInfo appears there by itself.
  const { rfqId, rfqNo, visitorCreatedBy, debunkering, heliService, reviewId: _, ...call } = orderInfo
  const { contactNo = '', contactNoCountry = '65', contactNoCode2d: __, ...contact } = contactInfo
  const [service] = details.serviceInfos
  // The files of the first Quoted event move to quotationFiles. The event is replaced by a copy
  // without them, and the other events stay as they are.
  const quoted = timelines?.find(({ rfqStatus }) => rfqStatus === 'Quoted')
  // For these two kinds serviceInfo is one object with the places; for others it is a list of
  // service types with prices. partsOf tells the two apart by Array.isArray.
  const hasPlace = ['helicopter', 'tanks'].includes(kindOfRequest(request.details) ?? '')
  return {
    type,
    status,
    allowableReview,
    rfqId,
    rfqNo,
    visitorCreatedBy,
    timelines: timelines?.map((event) => (event === quoted ? { ...event, files: undefined } : event)),
    quotationFiles: quoted?.files,
    quotationId: supplier?.quotationId,
    quotationCompanyId: supplier?.supplierId,
    quotationCompanyName: supplier?.supplierName,
    quotationCompanyLogoUrl: supplier?.supplierLogoUrl,
    rfqRequestedDttm: request.history[0]?.time,
    details: {
      ...call,
      ...contact,
      contactNo: `${contactNoCountry} ${contactNo}`,
      serviceId: service?.serviceId,
      serviceCode: service?.serviceCode,
      serviceName: service?.serviceName,
      serviceInfo: hasPlace
        ? { ...debunkering, ...heliService }
        : service?.specArr?.map(({ specName, price }) => ({ serviceType: specName, price })),
      attachments: details.attachments,
      currency: paymentInfo?.currency,
      subTotal: paymentInfo?.subTotal,
      promotion: paymentInfo?.discount,
      promotionType: Number(details.promotionType ?? 0),
      totalAmount: paymentInfo?.totalAmount,
      invoiceUrl: invoiceInfo?.proformaInvoiceUrl,
    },
  }
}

const partsOf = ({ contactNo = '', ...sent }: FirstDetails) => {
  // Undoes the joining in firstRecord: '65 1234 5678' gives the country 65 and the number '1234
  // 5678'. The first space has to follow the country code, and later spaces are kept.
  const [contactNoCountry, ...number] = contactNo.split(' ')
  const { vesselId, vesselName, imo, mmsi, eta, portStayDays, remarks } = sent
  const { companyId, companyName, contactPerson, email } = sent
  // A list of prices holds no place, so the coordinates and destinations are then undefined, as
  // they are when serviceInfo is null or absent.
  const place = Array.isArray(sent.serviceInfo) ? {} : sent.serviceInfo
  const { latitude, longitude, departFrom, departFromType, destinationTo, destinationToType } = place ?? {}
  return {
    orderInfo: {
      vesselId,
      vesselName,
      imo,
      mmsi,
      eta,
      portStayDays,
      remarks,
      debunkering: { latitude, longitude },
      heliService: { departFrom, departFromType, destinationTo, destinationToType },
    },
    contactInfo: {
      companyId,
      companyName,
      contactPerson,
      email,
      contactNoCountry,
      contactNo: number.join(' '),
    },
  }
}

/** Orders of the first generation. */
export const firstOrders = new Hono()

firstOrders.on(...route(paths.getOrderDetail), async (c) => {
  const { rfqId } = await c.req.json<{ rfqId: string }>()
  const request = requestFor(c, rfqId)
  if (!request) return notShown(c, rfqId)
  // This comes before open, so a request of another generation is refused without being opened.
  if (!isFirstGeneration(request.details)) return refused(c, UNKNOWN)
  open(request, 'buyer')
  return done(c, firstRecord(c, request))
})

/** Flat, before a quotation is accepted. The form that changes a request sends it as those of current orders. */
firstOrders.on(...route(paths.updateRfq), async (c, next) => {
  const { rfqId, details } = await c.req.json<ServiceRequest | { rfqId: string; details: FirstDetails }>()
  // A nested orderInfo marks the current shape. The next handler can read the body again, because
  // Hono keeps what it has parsed.
  if ('orderInfo' in details) return next()
  return doneUnless(c, take(signedIn(c), requestFor(c, rfqId), 'correct', partsOf(details)))
})

firstOrders.on(...route(paths.accept), async (c) => {
  // The body names the quotation and not the request, so the step is taken on the deal found by
  // that id.
  const { quotationId } = await c.req.json<{ quotationId: string }>()
  return doneUnless(c, take(userOf(c), findDeal(quotationId), 'accept'))
})

firstOrders.on(...route(paths.submitRemark), async (c) => {
  const { orderId, ...said } = await c.req.json<FirstReview>()
  const request = requestFor(c, orderId)
  // The orderId sent is that of the request, while the review belongs to the order accepted for
  // it. Without such an order there is nothing to rate.
  const order = request && acceptedFor(request)
  if (!order || !takesRemark(request.details)) return refused(c, UNKNOWN)
  // Companies are rated by all three.
  const review = { ...said, orderId, qualityRating: said.serviceRating, category: 'MS' }
  return doneUnless(c, reviewOrder(userOf(c), review))
})

/** These have two ratings, and none for the whole. */
firstOrders.on(...route(paths.getOrderReview), async (c, next) => {
  // Despite its name, reviewId is looked up as the id of a request.
  const { reviewId } = await c.req.json<{ reviewId: string }>()
  const request = requestFor(c, reviewId)
  const order = request && acceptedFor(request)
  if (!order || !takesRemark(request.details)) return next()
  const review = reviewOf(order)
  // The qualityRating that submitRemark copied from serviceRating is taken out again. Fields set
  // to undefined vanish from JSON, and an order not yet reviewed answers null.
  return done(c, review ? { ...review, rating: undefined, qualityRating: undefined } : null)
})
