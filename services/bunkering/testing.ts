import { bidsOf, type Deal } from '../market/deals'
import { sendRequest } from '../market/enquiries'
import { companyNamed } from '../market/parties'
import { HOUR, writeTime } from '../market/times'
import type { EnquiryForm, Offer } from './terms'

/** What a guest's phone has sent to one supplier. Answers it with that supplier's bid. */
export function sentByGuest(deviceId: string, more: Partial<EnquiryForm> = {}) {
  const enquiry = sendRequest<EnquiryForm>({
    line: 'BU',
    kind: 'bunkering.enquiry',
    bidKind: 'bunkering.offer',
    buyer: { deviceId },
    companyIds: [companyNamed('Tide')],
    details: {
      productList: [{ grade: 'VLSFO', minQty: '100', maxQty: '200' }],
      ovDateWithTz: writeTime(Date.now() + HOUR),
      ...more,
    },
  })
  const [bid] = bidsOf(enquiry as Deal) as [Offer]
  return { enquiry, bid }
}
