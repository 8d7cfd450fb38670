/*
 * Describes the enquiry for a yacht and posts it, with what `withDevice` adds, to its endpoint.
 */
import { send, unseen } from '@/core/api/calls'
import { withDevice } from '../../api/calls'
import { paths } from '../../endpoints'
import type { CharterTime } from './yachts'

export interface YachtEnquiryForm {
  /**
   * In milliseconds, as the store passes `getTime()` of the chosen date.
   */
  charterDate: number
  charterTime: CharterTime
  /** Days. */
  duration: string
  destination: string
  /**
   * Text, not a number, since the store keeps each wheel's choice as a string.
   */
  numberOfPax: string
  numberOfCabins: string
  remarks: string
  contactEmail: string
  contactNo: string
  contactNoCountry: string
  contactNoCode2d: string
  contactName: string
}

export const YachtApi = {
  /** The yacht team gets in touch by e-mail or phone. */
  sendEnquiry: (enquiry: YachtEnquiryForm) =>
    send<{ id: string }>(paths.yachtEnquiry, withDevice(enquiry), unseen),
}
