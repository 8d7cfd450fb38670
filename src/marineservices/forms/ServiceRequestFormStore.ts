import { makeAutoObservable } from 'mobx'
import type { Fault } from '@/components/forms/Check'
import type { Lasting } from '@/core/user/useWritten'
import { follower } from '@/kit/form/follower'
import { BY_CODE } from '../orders/kinds'
import type { ServiceOrder } from '../orders/records'
import { forPlatform, RequestBase } from '../request/RequestBase'
import type { CallField } from '../request/ServiceCall'
import { enquiredPage } from '../request/sentPage'
import { hasSurveyCategory } from './choices'
import { drawing, drawingFault } from './drawing'
import { Flight } from './Flight'
import type { NamedService } from './findService'
import { RequestFormServicesStore } from './RequestFormServicesStore'
import { VesselPosition } from './VesselPosition'

type FormKind = 'helicopter' | 'tanks' | 'technical'

const REQUIRED: Record<FormKind, CallField[]> = {
  helicopter: [],
  tanks: ['port'],
  technical: ['port', 'eta'],
}

/** Asks for a service that has a form of its own: a flight, clean tanks, or the items of a technical service. */
export class ServiceRequestFormStore implements Lasting {
  readonly kind: FormKind
  readonly flight = new Flight()
  readonly position = new VesselPosition()
  readonly items = new RequestFormServicesStore()
  surveyCategory = 'Annual'
  private follow = follower<ServiceRequestFormStore>(this)
  readonly request: RequestBase

  constructor(
    readonly service: NamedService,
    rfqId?: string,
  ) {
    this.kind = BY_CODE[service.serviceCode] ?? 'technical'
    this.items.take(service.chosen ?? [])
    this.request = new RequestBase(
      {
        required: REQUIRED[this.kind],
        files: this.kind === 'tanks' ? drawing() : undefined,
        services: () => [this.wanted],
        more: () => forPlatform(rfqId),
        fault: () => this.fault,
        // Servers read both of every such request.
        call: () => ({ heliService: this.flight.record, debunkering: this.position.record }),
        sent: enquiredPage,
        fill: (order) => this.fill(order),
      },
      rfqId,
    )
    makeAutoObservable(this, { kind: false, service: false }, { autoBind: true })
  }

  get hasSurveyCategory() {
    return hasSurveyCategory(this.service.serviceCode)
  }

  setSurveyCategory(category: string) {
    this.surveyCategory = category
  }

  private fill({ details: { serviceInfos, orderInfo } }: ServiceOrder) {
    const [{ items = [], surveyCategory = this.surveyCategory } = {}] = serviceInfos
    this.flight.fill(orderInfo.heliService)
    this.position.fill(orderInfo.debunkering)
    // Only what is newly chosen begins with all that belongs to it.
    const sent = items.map(({ fields = [], multiSelects = [], ...item }) => ({
      ...item,
      multiSelects,
      fields: fields.map((field) => ({ fieldInputValue: '', ...field })),
    }))
    this.items.fill(sent)
    this.follow({ surveyCategory })
  }

  get read() {
    return this.request.read
  }

  get written() {
    const { flight, position, items, surveyCategory, request } = this
    return {
      flight: flight.record,
      position: position.written,
      request: request.written,
      items: items.written,
      surveyCategory,
    }
  }

  takeBack({ flight, position, request, items, surveyCategory }: ServiceRequestFormStore['written']) {
    this.request.takeBack(request, () => {
      Object.assign(this.flight, flight)
      Object.assign(this.position, position)
      this.items.takeBack(items)
      this.surveyCategory = surveyCategory
    })
  }

  private get fault(): Fault | undefined {
    if (this.kind === 'helicopter') return this.flight.fault
    if (this.kind === 'technical') return this.items.fault
    return drawingFault(this.request.files)
  }

  private get wanted() {
    const { serviceId, serviceCode } = this.service
    return {
      serviceId,
      serviceCode,
      items: this.kind === 'technical' ? this.items.record : undefined,
      surveyCategory: this.hasSurveyCategory ? this.surveyCategory : undefined,
    }
  }
}
