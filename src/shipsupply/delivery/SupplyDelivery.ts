import { momentOfDay, newDate } from '@/common/dates'
import { Loaded } from '@/components/page/Loaded'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { Logistics } from '@/core/api/rfq'
import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { isDone, isSaid, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { RoleType } from '@/core/roles/roles'
import type { Lasting } from '@/core/user/useWritten'
import { asRead } from '@/kit/sending/asRead'
import { type OrderIds, sendReport } from '@/rfq/trade'
import { PickupWindow, Waybill } from './reports'

/** How far the goods have come on their way to the buyer. */
export interface DeliveryState {
  /** The platform's own logistics bring it. */
  isHRBService?: boolean
  logistics?: Logistics
  status?: string
  hasLogistics?: boolean
  isAppointed?: boolean
  hasWayBill?: boolean
  hasPickup?: boolean
  hasFreight?: boolean
  /** What the timeline shows above its entries: one of the two, once the delivery is appointed. */
  hrbPage?: 'DeliveryPickup' | 'DeliveryHrbStatus'
  supplierPage?: 'DeliverySelfStatus' | 'DeliverySelfEstimated'
}

function deliveryPage(side: string, { isHRBService, hasWayBill, hasPickup }: DeliveryState): DeliveryState {
  if (side === RoleType.Buyer)
    return isHRBService ? { hrbPage: 'DeliveryHrbStatus' } : { supplierPage: 'DeliverySelfStatus' }
  if (side !== RoleType.Seller) return {}
  if (hasWayBill) return { hrbPage: isHRBService && !hasPickup ? 'DeliveryPickup' : 'DeliveryHrbStatus' }
  return { supplierPage: isHRBService || hasPickup ? 'DeliverySelfStatus' : 'DeliverySelfEstimated' }
}

async function findLogistics(
  { rfqId, quotationId }: OrderIds,
  logisticsId?: string,
): Promise<Result<DeliveryState>> {
  if (logisticsId) {
    const { data, ...answer } = await REVIZERodirad.requestByLogisticsId(logisticsId)
    if (!data) return answer
    const hasFreight = Boolean(data.logisticsFreight) && data.logisticsFreight !== '0'
    return { ...answer, data: { logistics: data, hasPickup: Boolean(data.confirmationNumber), hasFreight } }
  }
  const { data, ...answer } = await REVIZERodirad.getLogisticsByRfqQtn({ rfqId, quotationId })
  const logistics = data?.[0]
  if (!logistics) return answer
  const { estDeliveryDate, airwayBillNumber, desc } = logistics
  return { ...answer, data: { logistics, hasPickup: Boolean(estDeliveryDate && airwayBillNumber && desc) } }
}

/** What the logistics do not know is left out: the rest is still worth showing. */
async function loadDelivery(ids: OrderIds): Promise<Result<DeliveryState>> {
  const carryOn = carryingOn()
  const { data, ...answer } = await REVIZERodirad.requestLogisticsId(ids.quotationId)
  if (!isDone(answer)) return answer
  const isHRBService = data?.details?.logisticsMethod === ShipSupplyDeliveryMethod.hrb
  const found = await carryOn(() => findLogistics(ids, data?.details?.logisticsId))
  // Where nobody has said how it stands, what is known stays, and so does the form for it.
  if (!isSaid(found)) return found
  const { logistics } = found.data ?? {}
  if (!logistics) return { ...answer, data: { isHRBService } }
  const state: DeliveryState = {
    ...found.data,
    isHRBService,
    status: logistics.status,
    hasLogistics: Boolean(logistics.id),
    isAppointed: logistics.appointed === 1,
    hasWayBill: Boolean(logistics.airwayBillNumber),
  }
  return { ...answer, data: state.isAppointed ? { ...state, ...deliveryPage(ids.side, state) } : state }
}

/** On its way from now on. */
const SHIPPED = { request: 'BookPURequest', hasPayment: 1, hasEvent: 0, status: 'On-going Delivery' }

const waybillSaid = ({ estDeliveryDate, airwayBillNumber, desc }: Partial<Logistics>) => [
  estDeliveryDate && momentOfDay(newDate(estDeliveryDate)).toISOString(),
  ...[airwayBillNumber, desc],
]
const waybillIn = ({ logistics = {} }: { logistics?: Partial<Logistics> }) => waybillSaid(logistics)

/** The operator may refuse the payment meanwhile: then there is nothing to ship yet. A colleague may have reported it. */
const reported = (state: DeliveryState) => [state.isAppointed, state.hasPickup, waybillIn(state)]

/** How supplies get to their buyer, and what their seller reports of it. */
export class SupplyDelivery implements Lasting {
  readonly waybill = new Waybill()
  readonly pickup = new PickupWindow()
  readonly state = new Loaded(() => loadDelivery(this.order))
  readonly read = asRead(this.state, reported, { own: waybillIn })

  constructor(private order: OrderIds) {
    if (order.side === RoleType.Seller) void this.waybill.suggestCompany()
  }

  /** Nothing as long as only a comment is written beside it. */
  get written() {
    const [waybill, pickup] = [this.waybill.written, this.pickup.written]
    return waybill || pickup ? { waybill, pickup } : undefined
  }

  takeBack({ waybill, pickup }: NonNullable<SupplyDelivery['written']>) {
    if (waybill) this.waybill.set(waybill)
    this.pickup.takeBack(pickup)
  }

  private get logisticsId() {
    return this.state.data?.logistics?.id ?? ''
  }

  /** Answers whether it was taken. */
  reportWaybill = sendReport(
    (record) => {
      this.waybill.keepCompany()
      return REVIZERodirad.putLogisticsBylogisticsId({
        ...record,
        ...SHIPPED,
        logisticsId: this.logisticsId,
      })
    },
    // There may be one already, which this corrects.
    asRead(this.state, reported, { sent: () => waybillSaid(this.waybill.record), tells: waybillIn }),
  )

  /** When the platform's own logistics may fetch the goods. */
  requestPickup = sendReport(
    (record) => REVIZERodirad.pickupRequest({ ...record, ...SHIPPED, logisticsId: this.logisticsId }),
    asRead(this.state, reported, { isSent: ({ hasPickup }) => hasPickup }),
  )
}
