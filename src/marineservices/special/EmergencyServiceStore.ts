import { makeAutoObservable } from 'mobx'
import type { Fault } from '@/components/forms/Check'
import { serverTime } from '@/core/session/serverTime'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Flight } from '../forms/Flight'
import { VesselPosition } from '../forms/VesselPosition'
import { SERVICE_TYPE } from '../orders/kinds'
import { orderedPage } from '../request/orderedPage'
import { forPlatform, RequestBase } from '../request/RequestBase'
import { enquiredPage } from '../request/sentPage'
import { manyFiles } from './manyFiles'
import { ServiceChoice } from './ServiceChoice'

const PAGE = 'EmergencyOrderDetails'
const HELP: readonly string[] = [SERVICE_TYPE.DIVER, SERVICE_TYPE.OIL_SPILL, SERVICE_TYPE.TUG_BOAT]
/** A vessel that needs help may drift: nobody is sent to where she was longer ago. */
const AN_HOUR = 3_600_000

/** Asks for help that cannot wait: as little as possible has to be filled in. With `rfqId` it changes what was sent. */
export class EmergencyServiceStore implements Lasting {
  readonly choice: ServiceChoice
  readonly position = new VesselPosition()
  readonly request: RequestBase

  constructor(serviceCode?: string, rfqId?: string) {
    // Links from outside may name it by its place among them.
    this.choice = new ServiceChoice(HELP, HELP[Number(serviceCode)] ?? serviceCode)
    this.request = new RequestBase(
      {
        required: ['vessel'],
        isForOthers: true,
        files: manyFiles({ maxImages: 3 }),
        services: () => (rfqId ? this.asked : this.choice.wanted),
        more: () => forPlatform(rfqId),
        fault: () => this.fault,
        call: () => ({
          debunkering: this.position.record,
          // Servers read it of every new request, also where nobody flies.
          heliService: rfqId ? undefined : new Flight().record,
        }),
        sent: (id) => (rfqId ? enquiredPage(id, PAGE) : orderedPage(id, PAGE, 'Open', enquiredPage)),
        fill: ({ details }) => this.position.fill(details.orderInfo.debunkering),
      },
      rfqId,
    )
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get read() {
    return this.request.read
  }

  get written() {
    const { choice, position, request } = this
    return { code: choice.code, position: position.written, time: serverTime(), request: request.written }
  }

  takeBack({ code, position, time, request }: EmergencyServiceStore['written']) {
    this.request.takeBack(request, () => {
      if (serverTime() - time < AN_HOUR) Object.assign(this.position, position)
    })
    this.choice.code = code
  }

  /** Whoever is asked for stays. */
  private get asked() {
    const { serviceInfos = [] } = this.request.order.data?.details ?? {}
    return serviceInfos.map(({ serviceId, serviceCode }) => ({ serviceId, serviceCode }))
  }

  /** A vessel at sea has no port, and one alongside needs no position. */
  private get fault(): Fault | undefined {
    const { choice, position, request } = this
    if (!request.rfqId && choice.fault) return choice.fault
    const { latitude, longitude } = position.record
    const isPlaced = request.call.hasPort || Boolean(latitude && longitude)
    return isPlaced ? undefined : { at: 'place', message: translate('MS_Position_at_least') }
  }
}
