import type { Lasting } from '@/core/user/useWritten'
import { drawingFault } from '../../forms/drawing'
import { Flight } from '../../forms/Flight'
import { VesselPosition } from '../../forms/VesselPosition'
import { forPlatform, RequestBase } from '../../request/RequestBase'
import { enquiredPage } from '../../request/sentPage'
import { kindOfOrder } from '../kinds'
import { readFirst } from './calls'

/** Changes a request of the first generation. What it asks for stays. */
export class FirstRequest implements Lasting {
  readonly flight = new Flight()
  readonly position = new VesselPosition()
  readonly request: RequestBase

  constructor(rfqId: string) {
    this.request = new RequestBase(
      {
        read: readFirst,
        services: () => this.services,
        more: () => forPlatform(rfqId),
        fault: () => this.fault,
        call: () => ({ heliService: this.flight.record, debunkering: this.position.record }),
        sent: (id) => enquiredPage(id, 'OrderDetails'),
        fill: ({ details: { orderInfo } }) => {
          this.flight.fill(orderInfo.heliService)
          this.position.fill(orderInfo.debunkering)
        },
      },
      rfqId,
    )
  }

  get read() {
    return this.request.read
  }

  get written() {
    const { flight, position, request } = this
    return { flight: flight.record, position: position.written, request: request.written }
  }

  takeBack({ flight, position, request }: FirstRequest['written']) {
    this.request.takeBack(request, () => {
      Object.assign(this.flight, flight)
      Object.assign(this.position, position)
    })
  }

  private get kind() {
    const { data } = this.request.order
    return data && kindOfOrder(data)
  }

  private get fault() {
    if (this.kind === 'helicopter') return this.flight.fault
    return this.kind === 'tanks' ? drawingFault(this.request.files) : undefined
  }

  private get services() {
    const { serviceInfos = [] } = this.request.order.data?.details ?? {}
    return serviceInfos.map(({ serviceId, serviceCode }) => ({ serviceId, serviceCode }))
  }
}
