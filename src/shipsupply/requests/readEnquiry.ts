import { downloadName } from '@/common/files/names'
import { MyParseFloat } from '@/common/numbers'
import { inCents, product, sum } from '@/kit/prices/money'
import { readLine } from '../common/readLine'
import type { EnquiryAnswer, RequestDocument, SupplyEnquiry } from './records'

/** A rate goes before the amount that is told with it, unless that is part of a total that is told, too. */
function taxOf({ taxType, taxTypeValue, taxAmount, subTotalAmount, grandTotalAmount }: EnquiryAnswer) {
  if (taxType === 'Amount') return taxAmount ?? taxTypeValue
  if (!taxTypeValue || (grandTotalAmount && taxAmount)) return taxAmount
  return inCents(product(subTotalAmount, taxTypeValue, 0.01))
}

const readDocument = ({ name, ossUrl = '', type = '' }: Partial<RequestDocument>): RequestDocument => ({
  name: name || downloadName({ documentUrl: ossUrl, skipInsertTimestamp: true }),
  ossUrl,
  type,
})

function documentsOf({ documents = [], attachment }: EnquiryAnswer) {
  const { documentName: name, documentUrl: ossUrl } = attachment ?? {}
  const sent = documents.length || !ossUrl ? documents : [{ name, ossUrl, type: 'XLS' }]
  return sent.map(readDocument)
}

/** 0 where the shop has no prices for it. */
function averageDiscountOf({ productList = [] }: EnquiryAnswer) {
  const inShop = sum(productList.map(({ storePrice, quantity }) => product(storePrice, quantity)))
  const offered = sum(
    productList.map(({ storePrice, price = storePrice, quantity }) => product(price, quantity)),
  )
  return inShop ? inCents((1 - offered / inShop) * 100) : 0
}

/** Some leave it to the reader to add up. */
function totalOf(answer: EnquiryAnswer, taxAmount?: number) {
  const { subTotalAmount, otherFeeAmount, totalDiscountAmount = 0 } = answer
  const { deliveryFee, deliveryFeeTotalAmount = deliveryFee } = answer
  const parts = [subTotalAmount, deliveryFeeTotalAmount, taxAmount, otherFeeAmount]
  return subTotalAmount ? Math.max(0, sum([...parts, -MyParseFloat(totalDiscountAmount)])) : undefined
}

/** A request or a match as all pages know it, whichever names its server has for it. */
export function readEnquiry(answer: EnquiryAnswer): SupplyEnquiry {
  const { matchId, enquiryRemarks, attachment, ossQuotationUrl, deliveryFee, updateTime, ...enquiry } = answer
  const taxAmount = taxOf(answer)
  return {
    rfqNo: matchId,
    remarks: enquiryRemarks,
    pdfUrl: ossQuotationUrl,
    deliveryFeeTotalAmount: deliveryFee,
    grandTotalAmount: totalOf(answer, taxAmount),
    ...enquiry,
    taxAmount,
    lastUpdated: updateTime ?? enquiry.lastUpdated,
    documents: documentsOf(answer),
    sellerDocuments: answer.sellerDocuments?.map(readDocument),
    averageDiscount: averageDiscountOf(answer),
    productList: enquiry.productList?.map(({ storePrice, ...line }) => ({
      price: storePrice,
      ...readLine(line),
    })),
  }
}
