import { isDone, type Result } from '@/core/request/ErrorCode'
import { sendingNow, withSending } from '@/core/request/sendKey'
import { currentUser } from '@/core/user/currentUser'
import { MarineServiceApi } from '../../MarineServiceApi'
import type { OrderCalls } from '../page/CategoryOrderStore'
import type { Acceptance, ServiceOrder } from '../records'
import { asServiceOrder } from './asServiceOrder'
import type { FirstDetails, FirstOrder } from './records'

/** The whole request once more, with what the buyer has corrected. */
function corrected(details: FirstDetails, { orderInfo, contactInfo }: Acceptance): FirstDetails {
  const { debunkering, heliService, ...call } = orderInfo
  const { contactNo = '', contactNoCountry, contactNoCode2d: _, ...contact } = contactInfo
  const { serviceInfo } = details
  return {
    ...{ ...details, ...call, ...contact },
    // Of whoever accepts: a guest has sent it without one.
    companyId: currentUser.userInformation.companyId || details.companyId,
    contactNo: `${contactNoCountry} ${contactNo.trim()}`,
    attachments: details.attachments ?? [],
    serviceInfo: Array.isArray(serviceInfo)
      ? serviceInfo
      : { ...serviceInfo, ...debunkering, ...heliService },
  }
}

/** How orders of the first generation are read and accepted. */
export function firstCalls(): OrderCalls {
  let known: FirstOrder | undefined
  return {
    async read(rfqId): Promise<Result<ServiceOrder>> {
      const { data: order, ...answer } = await MarineServiceApi.getOrderDetail(rfqId)
      if (!order) return answer
      known = order
      return { ...answer, data: asServiceOrder(order) }
    },
    /** What is asked for after a lost answer is the acceptance, and not the correction before it. */
    async accept(acceptance) {
      const sending = sendingNow()
      const { rfqId = '', details = {} } = known ?? {}
      const plain = sending && { ...sending, admit: async () => ({}) }
      const correction = await withSending(plain, () =>
        MarineServiceApi.correctRfq(rfqId, corrected(details, acceptance)),
      )
      if (!isDone(correction)) return correction
      return withSending(sending, () => MarineServiceApi.accept(acceptance.quotationId))
    },
  }
}
