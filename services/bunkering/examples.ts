import type { Kind } from '../market/kinds'
import { DAY, writeTime } from '../market/times'
import type { Terms } from './terms'

/** What the samples ask for, and what it costs. */
export const GRADES = [
  { grade: 'VLSFO', minQty: 400, maxQty: 650, unitPrice: 548 },
  { grade: 'LSMGO', minQty: 20, maxQty: 40, unitPrice: 702 },
]

const [deliveryDocument, invoiceDocument] = ['Bunker delivery note.pdf', 'Invoice.pdf'].map((fileName) => ({
  fileType: 'application/pdf',
  fileName,
  filePath: `/files/hrb/${fileName}`,
  fileSize: 84_000,
}))

/** `more` for each tonne. */
export const offerUntil = (end: number, more = 0) => ({
  productList: GRADES.map(({ grade, unitPrice }) => ({ grade, unitPrice: unitPrice + more })),
  extraCost: 350,
  ovDateWithTz: writeTime(end),
})

const offer = () => offerUntil(Date.now() + DAY)

export const examples = {
  offer,
  requote: offer,
  pay: () => ({ paymentMethod: 'T_T' }),
  deliver: ({ details }) => ({
    productList: details.productList.map(({ grade, maxQty }) => ({
      grade,
      actualQty: Number(maxQty) - 2,
    })),
    deliveryDocument,
    invoiceDocument,
    invoiceDate: writeTime(Date.now()),
  }),
} satisfies Kind<Terms>['examples']
