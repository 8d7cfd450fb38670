import { missing } from '@/components/forms/Check'
import { SERVICE_TYPE } from '../orders/kinds'
import { anyFiles, RequestBase } from '../request/RequestBase'
import { ServiceChoice } from './ServiceChoice'

/** Asks in the user's own words for what no list has. With `rfqId` it changes what was sent. */
export class CustomForm {
  /** There is one. */
  readonly choice = new ServiceChoice([SERVICE_TYPE.CUSTOMISED_SERVICES])
  readonly request: RequestBase

  constructor(rfqId?: string) {
    this.request = new RequestBase(
      {
        required: ['port'],
        files: anyFiles({ maxImages: 9, maxAllImages: 9, maxSize: 50 }),
        services: rfqId ? undefined : () => this.choice.wanted,
        fault: () =>
          this.request.remarks.trim() ? undefined : missing('needs', 'MS_Service_required_and_details'),
      },
      rfqId,
    )
  }
}
