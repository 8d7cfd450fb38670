import { BizType } from '@/chat/ChatConstants'
import { bidsOf, type Deal, requestOf, since } from '../market/deals'
import { kinds, type Step } from '../market/kinds'
import { NOT_PAYABLE } from '../market/payments'
import { HOUR, readTime } from '../market/times'
import { cardOf, rowOf, taskOf } from './shared'
import { type Enquiry, type Offer, type Terms, totalOf, updatedAt, validityOf } from './terms'

/** How long the buyer may check a delivery before it counts as confirmed. */
export const ACKNOWLEDGED_AFTER = 72

/** The shared form for quotations sends the prices alone. */
function priceAt({ productList }: { productList?: (number | { unitPrice?: number })[] }, index: number) {
  const line = productList?.[index]
  return Number(typeof line === 'object' ? line.unitPrice : line)
}

/** Of all that the offer page sends back, only what a supplier may set counts. */
function setTerms(bid: Deal, form: Terms) {
  const lines = (requestOf(bid) as Enquiry).details.productList
  const { extraCost, remarks, ovDateWithTz, attachment, contactName, contactEmail } = form
  const { contactNo, contactNoCountry, contactNoCode2d } = form
  Object.assign(bid.details, {
    productList: lines.map((line, index) => ({
      ...line,
      unitPrice: priceAt(form, index),
    })),
    ...{ extraCost: Number(extraCost ?? 0), remarks, ovDateWithTz, attachment, contactName, contactEmail },
    ...{ contactNo, contactNoCountry, contactNoCode2d },
  })
}

function refuseTerms(bid: Deal, { productList, ovDateWithTz }: Terms) {
  const lines = (requestOf(bid) as Enquiry).details.productList
  if (lines.some((_, index) => !(priceAt({ productList }, index) > 0))) return 'Every grade needs a price'
  return readTime(ovDateWithTz) > Date.now() ? undefined : 'The offer has to hold for some time'
}

const offer: Pick<Step, 'by' | 'refuse' | 'change'> = { by: 'seller', refuse: refuseTerms, change: setTerms }

const enquirySteps: Record<string, Step> = {
  edit: {
    by: 'buyer',
    from: ['O', 'E'],
    to: 'O',
    bids: 'renew',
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
    due: (enquiry) => Math.max(...[enquiry, ...bidsOf(enquiry)].map(validityOf)),
  },
}

const offerSteps: Record<string, Step> = {
  offer: { ...offer, from: ['O'], to: 'Q', request: 'Q', tells: { buyer: 'Quotation_Sent' } },
  requote: { ...offer, from: ['Q'], tells: { buyer: 'Quotation_Updated' } },
  accept: {
    by: 'buyer',
    from: ['Q'],
    to: 'U',
    request: 'U',
    bids: 'lose',
    tells: { seller: 'Quotation_Appointed' },
    refuse(bid, { lastUpdateDttm }: { lastUpdateDttm?: number | string }) {
      if (validityOf(bid) < Date.now()) return 'This offer has run out'
      const isSeen = lastUpdateDttm === undefined || Number(lastUpdateDttm) === updatedAt(bid)
      return isSeen ? undefined : 'The supplier has changed this offer. Please look at it again'
    },
  },
  lose: { from: ['O', 'Q'], to: 'X', tells: { seller: 'Quotation_Closed' } },
  renew: {
    from: ['O', 'E'],
    to: 'O',
    tells: { seller: 'RFQ_New_Private' },
    // An offer for what was asked before holds no more.
    change(bid) {
      bid.details = {}
    },
  },
  expire: { from: ['O', 'Q'], to: 'E' },
  pay: {
    by: 'buyer',
    from: ['U'],
    to: 'A',
    request: 'A',
    once: NOT_PAYABLE,
    tells: { seller: 'Timeline_New_Comment' },
    change: (bid, form) => void Object.assign(bid.details, form),
  },
  deliver: {
    by: 'seller',
    from: ['A', 'V'],
    to: 'V',
    request: 'V',
    tells: { buyer: 'Timeline_New_Attachment' },
    refuse: (_, { productList }: Terms) =>
      productList.every(({ actualQty }) => Number(actualQty) > 0)
        ? undefined
        : 'Every grade needs the quantity delivered',
    change(bid, { productList, ...form }: Terms) {
      const { details } = bid as Offer
      const { extraCost, remarks, bdnDate, invoiceDate, deliveryDocument, invoiceDocument } = form
      const delivery = { remarks, bdnDate, invoiceDate, deliveryDocument, invoiceDocument }
      Object.assign(details, delivery, { extraCost: Number(extraCost ?? 0) })
      for (const [index, line] of details.productList.entries())
        line.actualQty = Number(productList[index]?.actualQty)
    },
  },
  confirm: {
    by: 'buyer',
    from: ['V'],
    to: 'Z',
    request: 'Z',
    tells: { seller: 'Timeline_New_Comment' },
    due: (bid) => since(bid) + ACKNOWLEDGED_AFTER * HOUR,
  },
}

kinds['bunkering.enquiry'] = { steps: enquirySteps, task: taskOf, card: cardOf, row: rowOf }
kinds['bunkering.offer'] = {
  steps: offerSteps,
  row: rowOf,
  chat: (bid) => ({
    bizType: BizType.BUNKERING,
    withDesk: true,
    isAnonymous: Boolean((requestOf(bid) as Enquiry).details.anonymous),
  }),
  price: totalOf,
  owed: (bid) => (bid.status === 'U' ? totalOf(bid) : 0),
}
