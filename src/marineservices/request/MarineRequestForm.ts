import { totalsOf } from '../prices'
import type { ServicesParams } from '../records'
import { asRequested, RequestBase } from './RequestBase'
import type { CallField } from './ServiceCall'

/** An order has to be complete: nobody asks for the rest. */
const ALL: CallField[] = [
  ...(['port', 'vessel', 'eta', 'portStay'] as const),
  ...(['contactNo', 'contactEmail', 'companyName', 'contactName'] as const),
]

/** Asks for the prices of services, or orders them at those of the catalogue. */
export function newRequest({ isRfq, port, services }: ServicesParams) {
  const { subTotal, totalAmount } = totalsOf(services.map(({ totalPrice = 0 }) => totalPrice))
  const request = new RequestBase({
    required: isRfq ? ['port'] : ALL,
    services: () => services.map(asRequested),
    payment: isRfq ? undefined : () => ({ subTotal, totalAmount, currency: services[0]?.currency ?? 'USD' }),
  })
  request.call.setPort({ ...port, id: port.portId, display: port.portName })
  return request
}

/** The same request once more. Its services and whom it went to stay. */
export const changedRequest = (rfqId: string) => new RequestBase({ required: ['port'] }, rfqId)
