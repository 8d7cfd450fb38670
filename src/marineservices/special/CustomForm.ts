import { missing } from '@/components/forms/Check'
import { SERVICE_TYPE } from '../orders/kinds'
import { anyFiles, RequestBase } from '../request/RequestBase'
import { ServiceChoice } from './ServiceChoice'

/** Asks in the user's own words for what no list has. With `rfqId` it changes what was sent. */
export class CustomForm {
  /** There is one. */
  readonly choice = new ServiceChoice([SERVICE_TYPE.CUSTOMISED_SERVICES])
  readonly request: RequestBase
