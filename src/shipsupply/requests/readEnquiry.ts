import { inCents, product } from '@/kit/prices/money'
import { readLine } from '../common/readLine'
import type { EnquiryAnswer, SupplyEnquiry } from './records'

/** Where only the rate is told, it is that of the products. */
const taxOf = ({ taxType, taxTypeValue, subTotalAmount }: EnquiryAnswer) =>
  taxType === 'Amount' ? taxTypeValue : inCents(product(subTotalAmount, taxTypeValue, 0.01))

function documentsOf({ documents = [], attachment }: EnquiryAnswer) {
  const { documentName: name, documentUrl: ossUrl } = attachment ?? {}
  const sent = documents.length || !ossUrl ? documents : [{ name, ossUrl, type: 'XLS' }]
  return sent.map((document) => ({ name: '', ossUrl: '', type: '', ...document }))
}

/** A request or a match as all pages know it, whichever names its server has for it. */
export function readEnquiry(answer: EnquiryAnswer): SupplyEnquiry {
  const { matchId, enquiryRemarks, attachment, ossQuotationUrl, deliveryFee, ...enquiry } = answer
  return {
    ...{ rfqNo: matchId ?? enquiry.id, remarks: enquiryRemarks, pdfUrl: ossQuotationUrl },
    ...{ deliveryFeeTotalAmount: deliveryFee, taxAmount: taxOf(answer) },
    ...enquiry,
    documents: documentsOf(answer),
    productList: enquiry.productList?.map(({ storePrice, ...line }) => ({
      price: storePrice,
      ...readLine(line),
    })),
  }
}
