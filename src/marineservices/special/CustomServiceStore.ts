import { missing } from '@/components/forms/Check'
import { SERVICE_TYPE } from '../orders/kinds'
import { orderedPage } from '../request/orderedPage'
import { RequestBase } from '../request/RequestBase'
import { enquiredPage } from '../request/sentPage'
import { manyFiles } from './manyFiles'
import { ServiceChoice } from './ServiceChoice'

/** Asks in the user's own words for what no list has. With `rfqId` it changes what was sent. */
export class CustomServiceStore {
  /** There is one. */
  readonly choice = new ServiceChoice([SERVICE_TYPE.CUSTOMISED_SERVICES])
  readonly request: RequestBase

  constructor(rfqId?: string) {
    this.request = new RequestBase(
      {
        required: ['port'],
        files: manyFiles({ maxImages: 9 }),
        services: () => (rfqId ? this.asked : this.wanted),
        // The platform finds who does it, also after a change.
        more: () => ({ supplierInfos: [] }),
        call: () => ({ eta: this.request.call.eta?.toISOString() ?? '' }),
        sent: (id) =>
          rfqId ? enquiredPage(id) : orderedPage(id, 'MsCustomServiceDetailsInScreen', 'Open', enquiredPage),
        fault: () => {
          if (!this.request.remarks.trim()) return missing('needs', 'MS_Service_required_and_details')
          return rfqId ? undefined : this.choice.fault
        },
      },
      rfqId,
    )
  }

  private get asked() {
    const { serviceInfos = [] } = this.request.order.data?.details ?? {}
    return serviceInfos.map(({ serviceId, serviceCode, serviceName: serviceCategory }) => ({
      ...{ serviceId, serviceCode, serviceCategory },
    }))
  }

  /** Its name counts as a category: all else is in the user's words. */
  private get wanted() {
    const { wanted, chosen } = this.choice
    return wanted.map((service) => ({ ...service, serviceCategory: chosen?.serviceName }))
  }
}
