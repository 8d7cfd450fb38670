import { type Said, valuesOf } from '@/common/said'
import { whichFiles } from '@/kit/files/files'
import { contactFields } from '@/kit/form/Contact'
import type { EnquiryForm, OfferRecord } from '../records'

/** What suppliers put a price on. How long an enquiry is open binds nobody. */
export const askedIn = (enquiry?: Partial<EnquiryForm>): Said =>
  enquiry && [
    valuesOf(enquiry.productList, ['grade', 'minQty', 'maxQty']),
    valuesOf(enquiry, ['optPort', 'vesselId', 'vesselName', 'eta', 'etd', 'remarks']),
    valuesOf(enquiry, ['paymentMethod', 'paymentMethodDesc', 'creditLineDays']),
    whichFiles(enquiry.attachment),
  ]

/** What a supplier asks for the bunkers, and what has come of them. */
export const offeredIn = ({ status, details }: OfferRecord): Said => [
  status,
  valuesOf(details.productList, ['grade', 'minQty', 'maxQty', 'unitPrice', 'actualQty']),
  valuesOf(details, ['extraCost', 'totalQuotationAmount', 'currency', 'remarks', 'ovDateWithTz']),
  valuesOf(details, ['bdnDate', 'invoiceDate', ...contactFields]),
  whichFiles([details.deliveryDocument, details.invoiceDocument].filter((file) => file !== undefined)),
]
