import type { EnquiryRecord } from '../records'

/** By which an enquiry is read and changed. The row of a guest has an id of its own besides. */
export const enquiryIdOf = ({ realRfqId, rfqId, id }: Partial<EnquiryRecord>) =>
  realRfqId ?? rfqId ?? id ?? ''
