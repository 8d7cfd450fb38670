import type { Result } from '@/core/request/ErrorCode'
import { MarineServiceApi } from '../MarineServiceApi'
import { BY_CODE } from '../orders/kinds'
import type { ServiceItem } from '../orders/records'

/** A service that is asked for by a form of its own. */
export interface NamedService {
  serviceId: string
  serviceCode: string
  serviceName: string
  /** What is wanted of it already. */
  chosen?: readonly ServiceItem[]
}

export interface FormParams {
  serviceCode?: string
  itemId?: string
  selectedList?: readonly ServiceItem[]
  /** Of a request that is changed. */
  rfqId?: string
}

/** What a form is about: the service of a request that was sent, or one of the catalogue. */
export async function findService({
  serviceCode = '',
  itemId,
  selectedList,
  rfqId,
}: FormParams): Promise<Result<NamedService | undefined>> {
  if (rfqId) {
    const { data: order, ...answer } = await MarineServiceApi.getOrderDetailNew(rfqId)
    const [service] = order?.details.serviceInfos ?? []
    return { ...answer, data: service && { ...service, serviceCode: service.serviceCode ?? '' } }
  }
  const [{ data: found, ...answer }, items] = await Promise.all([
    MarineServiceApi.getServicesInfo(BY_CODE[serviceCode] ? 2 : 3),
    itemId ? MarineServiceApi.getServices(serviceCode) : undefined,
  ])
  const service = found?.find((one) => one.serviceCode === serviceCode)
  // Without them, the user chooses by hand.
  const chosen = selectedList ?? items?.data?.filter(({ id }) => id === itemId)
  return { ...answer, data: service && { ...service, serviceId: service.id, chosen } }
}
