import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { DeliveryDetails, Logistics } from '@/core/api/rfq'
import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { Role, RoleType } from '@/core/roles/roles'

/** How far an order has come on its way to the buyer. */
export interface OrderState {
  /** The line of business. */
  category?: string
  isShipowner?: boolean
  isSupplier?: boolean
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
  /** Of bunkers. */
  deliveryDetails?: DeliveryDetails
}

export interface OrderIds {
  roleType: string
  rfqId: string
  quotationId: string
}

function deliveryPage(roleType: string, { isHRBService, hasWayBill, hasPickup }: OrderState): OrderState {
  if (roleType === RoleType.Buyer)
    return isHRBService ? { hrbPage: 'DeliveryHrbStatus' } : { supplierPage: 'DeliverySelfStatus' }
  if (roleType !== RoleType.Seller) return {}
  if (hasWayBill) return { hrbPage: isHRBService && !hasPickup ? 'DeliveryPickup' : 'DeliveryHrbStatus' }
  return { supplierPage: isHRBService || hasPickup ? 'DeliverySelfStatus' : 'DeliverySelfEstimated' }
}

async function findLogistics({ rfqId, quotationId }: OrderIds, logisticsId?: string): Promise<OrderState> {
  if (logisticsId) {
    const { data } = await REVIZERodirad.requestByLogisticsId(logisticsId)
    if (!data) return {}
    const hasFreight = Boolean(data.logisticsFreight) && data.logisticsFreight !== '0'
    return { logistics: data, hasPickup: Boolean(data.confirmationNumber), hasFreight }
  }
  const logistics = (await REVIZERodirad.getLogisticsByRfqQtn({ rfqId, quotationId })).data?.[0]
  if (!logistics) return {}
  const { estDeliveryDate, airwayBillNumber, desc } = logistics
  return { logistics, hasPickup: Boolean(estDeliveryDate && airwayBillNumber && desc) }
}

async function supplyDelivery(ids: OrderIds): Promise<OrderState> {
  const { data } = await REVIZERodirad.requestLogisticsId(ids.quotationId)
  const isHRBService = data?.details?.logisticsMethod === ShipSupplyDeliveryMethod.hrb
  const found = await findLogistics(ids, data?.details?.logisticsId)
  const { logistics } = found
  if (!logistics) return { isHRBService }
  const state: OrderState = {
    ...found,
    isHRBService,
    status: logistics.status,
    hasLogistics: Boolean(logistics.id),
    isAppointed: logistics.appointed === 1,
    hasWayBill: Boolean(logistics.airwayBillNumber),
  }
  return state.isAppointed ? { ...state, ...deliveryPage(ids.roleType, state) } : state
}

/** What a delivery cannot tell is left out: the request layer has said why, and the rest is still worth showing. */
export async function loadOrderState(ids: OrderIds): Promise<Result<OrderState>> {
  const { roleType, rfqId, quotationId } = ids
  const isSupplier = roleType === RoleType.Seller
  const { data, ...answer } = await REVIZERodirad.requestBasicInfo(roleType, isSupplier ? quotationId : rfqId)
  if (answer.errorCode !== ErrorCode.SUCCESS || !data) return answer
  const { category } = data
  if (category === Role.ShipSupply) {
    const isShipowner = roleType === RoleType.Buyer
    return { ...answer, data: { category, isShipowner, isSupplier, ...(await supplyDelivery(ids)) } }
  }
  if (category !== Role.Bunkering) return { ...answer, data: { category } }
  const delivery = await REVIZERodirad.getDeliveryDetailsByQuotationId(quotationId)
  return { ...answer, data: { category, deliveryDetails: delivery.data?.data } }
}
