import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { MarineServiceApi } from '../MarineServiceApi'
import { itemsOf, priceOf } from '../prices'
import type { ChosenService, ServiceDetails, ServiceLine } from '../records'

/** What a line says of its service. */
export const serviceOf = (details: ServiceDetails) => {
  const { id: serviceId, serviceCode, serviceSign, priceMode } = details
  const { serviceName, servicePicUrls, currency, uom } = details
  return { serviceId, serviceCode, serviceSign, priceMode, serviceName, servicePicUrls, currency, uom }
}

/** Of each service as it is offered now, and nothing where it is not. */
export async function detailsOfNow(
  services: readonly ChosenService[],
  portId: string,
): Promise<Result<(ServiceDetails | undefined)[]>> {
  const answers = await Promise.all(
    services.map(({ serviceId }) => MarineServiceApi.getMaineServicesDetails(serviceId, portId)),
  )
  const failed = answers.find((answer) => !isDone(answer))
  return failed
    ? { ...failed, data: undefined }
    : { errorCode: ErrorCode.SUCCESS, data: answers.map(({ data }) => data) }
}

/** The same choice at the price of now. */
export const pricedNow = <Line extends ServiceLine>(line: Line, details: ServiceDetails): Line => ({
  ...line,
  specArr: itemsOf(details, line.specs),
  totalPrice: priceOf(details, line.specs, line.quantity),
})
