/*
 * Takes orders of cash and requests for endorsements, and keeps them as the same kind of deal as
 * other marine services, so listing, reading and accepting are shared with them. Cash becomes an
 * order at once through placeOrder. An endorsement is sent to the platform as a request, or
 * changes one that is there.
 */
import { Hono } from 'hono'
import { marineOrderTypes } from '@/core/settings/codes'
import type { EndorsementRequest } from '@/marineservices/endorsement/records'
import { paths } from '@/marineservices/endpoints'
import type { ServiceRequest } from '@/marineservices/orders/records'
import { idAs } from '../../market/deals'
import { sendRequest } from '../../market/enquiries'
import { platform } from '../../market/parties'
import { take } from '../../market/steps'
import { done, doneUnless, refused, route } from '../../reply'
import { userOf } from '../../session'
import { KIND, kept, placeOrder, requestFor } from '.'
import { amounts, cashService, cashTerms } from './cash'
import { endorsementFault, endorsementService } from './endorsements'
import type { Wanted } from './records'

/** Cash for masters and endorsements for seafarers: the platform has them done, at prices that are known. */
export const papers = new Hono()

papers.on(...route(paths.cashAmount), (c) => done(c, amounts))

papers.on(...route(paths.creacteRfq), async (c, next) => {
  const { details } = await c.req.json<ServiceRequest>()
  // The path is shared with the other services. Whatever is not cash, judged by its first service
  // alone, is passed on to the next handler.
  if (details.serviceInfos[0]?.serviceCategory !== cashService.serviceCategory) return next()
  const { id: userId } = userOf(c)
  const { subTotal, serviceFee } = details.paymentInfo ?? {}
  // Both figures must belong to the same entry and be numbers, since nothing is converted. The
  // terms then come from that entry and not from the call.
  const chosen = amounts.find(({ cashAmount, flatFee }) => cashAmount === subTotal && flatFee === serviceFee)
  if (!chosen) return refused(c, 'Prices have changed. Please check the new total')
  // The service sent by the caller is replaced by the one kept here, and the arrival becomes a
  // number.
  const wanted: Wanted = {
    ...details,
    type: marineOrderTypes.cash,
    serviceInfos: [cashService],
    orderInfo: kept(details.orderInfo),
  }
  return done(c, { realRfqId: placeOrder({ userId }, wanted, cashTerms(chosen)).id })
})

papers.on(...route(paths.createPanamaOrder), async (c) => {
  const { details } = await c.req.json<EndorsementRequest>()
  const { contactInfo, endorsementRequirements } = details
  // The rfqId comes inside orderInfo. It is taken out here so that it is not stored with the
  // order.
  const { rfqId, ...orderInfo } = details.orderInfo
  const user = userOf(c)
  // Checked before the two ways part, so a change has to be as complete as a new request.
  const fault = endorsementFault({ orderInfo }, endorsementRequirements)
  if (fault) return refused(c, fault)
  const said = { orderInfo, contactInfo, endorsementRequirements }
  const known = requestFor(c, rfqId)
  // An rfqId always means a change. If it leads to no request the caller may read, take gets
  // undefined, and no new request is made in its place.
  if (rfqId)
    return doneUnless(c, take(user, known, 'edit', said), { realRfqId: known && idAs('realRfqId', known) })
  const { id } = sendRequest<Wanted>({
    ...KIND,
    buyer: { userId: user.id },
    companyIds: [platform()?.id ?? ''],
    details: {
      ...said,
      type: marineOrderTypes.endorsement,
      serviceInfos: [endorsementService],
      supplierInfos: [],
      attachments: [],
      paymentInfo: {},
    },
  })
  return done(c, { realRfqId: id, id })
})
