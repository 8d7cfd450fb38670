import { missing } from '@/components/forms/Check'
import type { Lasting } from '@/core/user/useWritten'
import { SERVICE_TYPE } from '../orders/kinds'
import { orderedPage } from '../request/orderedPage'
import { RequestBase } from '../request/RequestBase'
import { enquiredPage } from '../request/sentPage'
import { manyFiles } from './manyFiles'
import { ServiceChoice } from './ServiceChoice'

const PAGE = 'MsCustomServiceDetailsInScreen'

/** Asks in the user's own words for what no list has. With `rfqId` it changes what was sent. */
export class CustomServiceStore implements Lasting {
  /** There is one. */
  readonly choice = new ServiceChoice([SERVICE_TYPE.CUSTOMISED_SERVICES])
  readonly request: RequestBase

  constructor(rfqId?: string) {
    this.request = new RequestBase(
      {
        required: ['port'],
        mayHaveCome: true,
        files: manyFiles({ maxImages: 9 }),
        services: () => (rfqId ? this.asked : this.wanted),
        complete: this.loadName,
        // The platform finds who does it, also after a change.
        more: () => ({ supplierInfos: [] }),
        call: () => this.stay,
        sent: (id) => (rfqId ? enquiredPage(id, PAGE) : orderedPage(id, PAGE, 'Open', enquiredPage)),
        fault: () => {
          if (!rfqId && this.choice.fault) return this.choice.fault
          return this.request.remarks.trim() ? undefined : missing('needs', 'MS_Service_required_and_details')
        },
      },
      rfqId,
    )
  }

  get read() {
    return this.request.read
  }

  get written() {
    return this.request.written
  }

  takeBack(written: CustomServiceStore['written']) {
    this.request.takeBack(written)
  }

  /** What is taken out of a request goes out empty, or it might stay there. */
  private get stay() {
    const { eta, portStay: portStayDays } = this.request.call
    return { eta: eta?.toISOString() ?? '', portStayDays }
  }

  /** Its name in the order is in the language of whoever reads that, and in a request it is always the same. */
  private loadName = async () => {
    const { offered } = this.choice
    if (!offered.data) await offered.load()
  }

  /** Not every order says which service it is for. */
  private get asked() {
    const { serviceInfos = [] } = this.request.order.data?.details ?? {}
    if (!serviceInfos[0]?.serviceCode && this.choice.chosen) return this.wanted
    return serviceInfos.map(({ serviceId, serviceCode, serviceCategory, serviceName }) => ({
      serviceId,
      serviceCode,
      serviceCategory: this.category ?? serviceCategory ?? serviceName,
    }))
  }

  private get wanted() {
    return this.choice.wanted.map((service) => ({ ...service, serviceCategory: this.category }))
  }

  /** Its name counts as one: all else is in the user's words. */
  private get category() {
    return this.choice.chosen?.serviceName
  }
}
