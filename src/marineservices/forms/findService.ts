import type { Result } from '@/core/request/ErrorCode'
import { MarineServiceApi } from '../MarineServiceApi'
import { SERVICE_TYPE } from '../orders/kinds'

/** A service that is asked for by a form of its own. */
export interface NamedService {
  serviceId: string
  serviceCode: string
  serviceName: string
}

export interface FormParams {
  serviceCode?: string
  /** Of a request that is changed. */
  rfqId?: string
}

const WITH_OWN_FORM: readonly string[] = [SERVICE_TYPE.HELICOPTER, SERVICE_TYPE.TANK_CLEANING]

/** What a form is about: the service of a request that was sent, or one of the catalogue. */
export async function findService({
  serviceCode = '',
  rfqId,
}: FormParams): Promise<Result<NamedService | undefined>> {
  if (rfqId) {
    const { data: order, ...answer } = await MarineServiceApi.getOrderDetailNew(rfqId)
    const [service] = order?.details.serviceInfos ?? []
    return { ...answer, data: service && { ...service, serviceCode: service.serviceCode ?? '' } }
  }
  const { data: found, ...answer } = await MarineServiceApi.getServicesInfo(
    WITH_OWN_FORM.includes(serviceCode) ? 2 : 3,
  )
  const service = found?.data.find((one) => one.serviceCode === serviceCode)
  return { ...answer, data: service && { ...service, serviceId: service.id } }
}
