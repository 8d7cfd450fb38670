import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'
import { sumOf } from '@/core/request/sendKey'
import type { Lasting } from '@/core/user/useWritten'
import { isWhole, totalsOf } from '../prices'
import type { ServiceLine, ServicesParams } from '../records'
import { detailsOfNow, pricedNow } from '../service/ofNow'
import { nameOfPort } from '../service/servicePort'
import type { Asked } from './askFor'
import { idsOf, RequestBase } from './RequestBase'
import type { CallField } from './ServiceCall'

/** An order has to be complete: nobody asks for the rest. */
const ALL: CallField[] = [
  ...(['port', 'vessel', 'eta', 'portStay'] as const),
  ...(['contactNo', 'contactEmail', 'companyName', 'contactName'] as const),
]

/** The same services at the prices of now. What has none keeps its own: the server says so. */
async function atPricesOfNow({ port, services }: ServicesParams): Promise<Result<ServiceLine[]>> {
  const { data, ...answer } = await detailsOfNow(services, port.portId)
  const lines = services.map((line, place) => {
    const details = data?.[place]
    return details?.isRfq === 0 && isWhole(details, line.specs) ? pricedNow(line, details) : line
  })
  return { ...answer, data: data && lines }
}

/** Asks for the prices of services, or orders them at those of the catalogue. */
export class MarineRequestFormStore implements Lasting {
  readonly request: RequestBase
  /** Read once the server has refused those of before. */
  private readonly changed = new Loaded(atPricesOfNow)

  constructor(public asked: Asked) {
    const { isRfq, port } = asked
    this.request = new RequestBase({
      required: isRfq ? ['port'] : ALL,
      services: () => this.services.map(idsOf),
      payment: isRfq ? undefined : () => this.payment,
      onRefused: () => this.changed.load(this.asked),
      thing: 'services',
    })
    this.request.call.setPort({ ...port, id: port.portId, display: nameOfPort(port) })
    makeAutoObservable(this, { asked: observable.ref }, { autoBind: true })
  }

  /** The same services, chosen in another way. */
  ask(asked = this.asked) {
    if (asked === this.asked) return
    this.asked = asked
    this.changed.clear()
  }

  /** What it was written for. Whoever asks for the same services again may have chosen others of them, or find another price. */
  get read() {
    const all = sumOf([this.services.map(idsOf), this.totals.totalAmount])
    return { says: () => ({ all }) }
  }

  /** The services come with whoever asks for them again, at the prices of then. */
  get written() {
    return this.request.written
  }

  takeBack(written: MarineRequestFormStore['written']) {
    this.request.takeBack(written)
  }

  get services() {
    return this.changed.data ?? this.asked.services
  }

  get currency() {
    return this.services[0]?.currency ?? 'USD'
  }

  get totals() {
    return totalsOf(this.services.map(({ totalPrice = 0 }) => totalPrice))
  }

  private get payment() {
    const { subTotal, totalAmount } = this.totals
    return { subTotal, totalAmount, currency: this.currency }
  }
}

/** The same request once more. Its services and whom it went to stay. */
export const changedRequest = (rfqId: string) => new RequestBase({ required: ['port'] }, rfqId)
