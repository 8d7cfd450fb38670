import { BizType } from '@/chat/ChatConstants'
import { pairUp } from '@/common/pairUp'
import { bidsOf, type Deal, idAs, since, timeOf } from '../market/deals'
import { defineKind, type Step } from '../market/kinds'
import { isPaidHere, NOT_PAYABLE } from '../market/payments'
import { HOUR, readTime } from '../market/times'
import { examples } from './examples'
import { cardOf, rowOf, stageOf, taskOf } from './shared'
import {
  type Enquiry,
  type EnquiryForm,
  enquiryOf,
  type Grade,
  type Offer,
  offersEnd,
  type Terms,
  totalOf,
  updatedAt,
  validityOf,
} from './terms'

/** How long the buyer may check a delivery before it counts as confirmed. */
export const ACKNOWLEDGED_AFTER = 72

/** By the terms of payment that some enquiries name. */
const isPaidOutside = ({ details: { paymentMethod } }: Enquiry) =>
  paymentMethod !== undefined && !isPaidHere(paymentMethod)

interface Figures {
  /** The shared form for quotations sends the prices alone, in the order of the grades. */
  productList?: readonly (number | Partial<Grade>)[]
}

/** What a form says of each grade, wherever that stands in it. */
const figuresFor = (
  lines: readonly Grade[],
  { productList = [] }: Figures,
  field: 'unitPrice' | 'actualQty',
) =>
  pairUp(
    lines,
    productList,
    (said, { grade }) => typeof said === 'number' || [undefined, grade].includes(said.grade),
  ).map((said) => Number(typeof said === 'object' ? said[field] : said))

/** Of all that the offer page sends back, only what a supplier may set counts. */
function setTerms(bid: Offer, form: Terms) {
  const lines = enquiryOf(bid).details.productList
  const prices = figuresFor(lines, form, 'unitPrice')
  const { remarks, ovDateWithTz, attachment, extraCost = bid.details.extraCost } = form
  // The shared form asks for neither extra cost nor contact: both stay.
  const { contactName, contactEmail, contactNo, contactNoCountry, contactNoCode2d } = form.contactName
    ? form
    : bid.details
  Object.assign(bid.details, {
    productList: lines.map((line, index) => ({ ...line, unitPrice: prices[index] })),
    extraCost: Number(extraCost ?? 0),
    remarks,
    ovDateWithTz,
    attachment,
    contactName,
    contactEmail,
    contactNo,
    contactNoCountry,
    contactNoCode2d,
  })
}

function refuseTerms(bid: Deal, form: Terms) {
  const lines = enquiryOf(bid).details.productList
  if (figuresFor(lines, form, 'unitPrice').some((price) => !(price > 0)))
    return 'Please enter a price for every grade'
  return readTime(form.ovDateWithTz) > Date.now() ? undefined : 'The offer must be valid until a later time'
}

const offer: Pick<Step<Terms>, 'by' | 'refuse' | 'change'> = {
  by: 'seller',
  refuse: refuseTerms,
  change: setTerms,
}

const enquirySteps: Record<string, Step<EnquiryForm>> = {
  edit: {
    by: 'buyer',
    from: ['O', 'Q', 'E'],
    to: 'O',
    bids: 'renew',
    refuse: (enquiry) => (offersEnd(enquiry) >= Date.now() ? 'An offer has already been made' : undefined),
    change: (enquiry, form) => void Object.assign(enquiry.details, form),
  },
  /** The buyer completes vessel and contact before accepting. */
  contact: {
    by: 'buyer',
    from: ['Q'],
    change: (enquiry, form) => void Object.assign(enquiry.details, form),
  },
  /** Not before the last offer has run out too. */
  expire: {
    from: ['O', 'Q'],
    to: 'E',
    bids: 'expire',
    tells: { buyer: 'RFQ_Expired' },
    due: (enquiry) => Math.max(...[enquiry, ...bidsOf(enquiry)].map(validityOf)),
  },
}

const offerSteps: Record<string, Step<Terms>> = {
  offer: {
    ...offer,
    from: ['O'],
    to: 'Q',
    request: 'Q',
    answers: ['renew'],
    tells: { buyer: 'Quotation_Sent' },
  },
  requote: { ...offer, from: ['Q'], tells: { buyer: 'Quotation_Updated' } },
  accept: {
    by: 'buyer',
    from: ['Q'],
    to: 'U',
    request: 'U',
    bids: 'lose',
    answers: ['requote'],
    tells: { seller: 'Quotation_Appointed' },
    refuse(bid, { lastUpdateDttm }: { lastUpdateDttm?: number | string }) {
      if (validityOf(bid) < Date.now()) return 'This has already expired'
      const isSeen = lastUpdateDttm === undefined || Number(lastUpdateDttm) === updatedAt(bid)
      return isSeen ? undefined : 'The supplier has changed this offer. Please check it again'
    },
  },
  lose: { from: ['O', 'Q'], to: 'X', tells: { seller: 'Quotation_Closed' } },
  renew: {
    from: ['O', 'Q', 'E'],
    to: 'O',
    tells: { seller: 'RFQ_New_Private' },
    // An offer for what was asked before holds no more.
    change(bid: Deal) {
      bid.details = {}
    },
  },
  expire: { from: ['O', 'Q'], to: 'E' },
  /** Nothing is left to pay here. */
  settle: {
    from: ['U'],
    to: 'A',
    request: 'A',
    due: (bid) => (isPaidOutside(enquiryOf(bid)) ? since(bid) : Number.POSITIVE_INFINITY),
  },
  pay: {
    by: 'buyer',
    from: ['U'],
    to: 'A',
    request: 'A',
    once: NOT_PAYABLE,
    tells: { seller: 'Timeline_New_Comment' },
    change: (bid, form) => void Object.assign(bid.details, form, { paidAmount: totalOf(bid) }),
  },
  deliver: {
    by: 'seller',
    from: ['A', 'V'],
    to: 'V',
    request: 'V',
    tells: { buyer: 'Timeline_New_Attachment' },
    refuse: (bid, form: Terms) =>
      figuresFor(bid.details.productList, form, 'actualQty').every((quantity) => quantity > 0)
        ? undefined
        : 'Please enter the delivered quantity of every grade',
    change({ details }, form: Terms) {
      const { extraCost, remarks, bdnDate, invoiceDate, deliveryDocument, invoiceDocument } = form
      const delivery = { remarks, bdnDate, invoiceDate, deliveryDocument, invoiceDocument }
      Object.assign(details, delivery, { extraCost: Number(extraCost ?? 0) })
      const quantities = figuresFor(details.productList, form, 'actualQty')
      for (const [index, line] of details.productList.entries()) line.actualQty = quantities[index]
    },
  },
  confirm: {
    by: 'buyer',
    from: ['V'],
    to: 'Z',
    request: 'Z',
    answers: ['deliver'],
    tells: { seller: 'Timeline_New_Comment' },
    // A correction is to be checked as long as the first record.
    due: (bid) => (timeOf(bid, 'deliver') ?? since(bid)) + ACKNOWLEDGED_AFTER * HOUR,
  },
}

export const enquiries = defineKind<EnquiryForm>({
  steps: enquirySteps,
  task: taskOf,
  card: cardOf,
  stage: stageOf,
  row: rowOf,
})

export const offers = defineKind<Terms>({
  steps: offerSteps,
  hasQuotationId: true,
  examples,
  stage: stageOf,
  row: rowOf,
  chat: (bid) => ({
    bizType: BizType.BUNKERING,
    withDesk: true,
    isAnonymous: Boolean(enquiryOf(bid).details.anonymous),
    ids: { supplyId: idAs('supplyId', bid), chatBizId: idAs('chatBizId', bid) },
  }),
  price: totalOf,
  owed: (bid) => (bid.status === 'U' ? totalOf(bid) : 0),
})
