import { BizType } from '@/chat/ChatConstants'
import type { Acceptance } from '@/marineservices/orders/records'
import { fileAddress } from '../../files'
import { bidsOf, type Deal, requestOf, since, timeOf, wholeOf } from '../../market/deals'
import { defineKind, type Step } from '../../market/kinds'
import { tell } from '../../market/notices'
import { NOT_PAYABLE } from '../../market/payments'
import { byDesk } from '../../market/steps'
import { HOUR } from '../../market/times'
import { wordsFor } from '../../records/portsIn'
import { vessels } from '../../records/vessels'
import { serviceWith } from '../catalogue/services'
import {
  acceptedFor,
  balanceOf,
  costsMore,
  currencyIn,
  inDollars,
  isFirstGeneration,
  kindOfRequest,
  owedFor,
  type Quotation,
  type Request,
  statusOf,
  type Terms,
  usualTerms,
  type Wanted,
  wantedIn,
} from './records'

const TOO_LATE = 'It is too late for this'

/** A cancelled order looks as it did before. */
function noteStatus(request: Request) {
  request.details.cancelledAs = statusOf(request)
}

const requestSteps: Record<string, Step<Wanted>> = {
  /** The whole request, until somebody has answered it. A service that is left out stays. */
  edit: {
    by: 'buyer',
    from: ['O'],
    bids: 'changed',
    change(request, form: Partial<Wanted>) {
      const { type, serviceInfos } = request.details
      // Those of the first generation are only named again.
      const services =
        isFirstGeneration(request.details) || !form.serviceInfos?.length ? serviceInfos : form.serviceInfos
      request.details = { ...request.details, ...form, type, serviceInfos: services }
      // It waits for whoever signs in with the address that it bears now.
      for (const { buyer } of wholeOf(request))
        if (buyer?.deviceId) buyer.email = request.details.contactInfo.email
    },
  },
  /** Before a quotation of the first generation is accepted. Later ones bring that with the acceptance. */
  correct: {
    by: 'buyer',
    from: ['Q'],
    refuse: ({ details }) => (isFirstGeneration(details) ? undefined : 'An offer has already been made'),
    change({ details }, { orderInfo, contactInfo }: Partial<Wanted>) {
      Object.assign(details.orderInfo, orderInfo)
      Object.assign(details.contactInfo, contactInfo)
    },
  },
  cancel: {
    by: 'buyer',
    from: ['O', 'Q'],
    to: 'C',
    bids: 'withdrawn',
    refuse: ({ details }) =>
      isFirstGeneration(details) || kindOfRequest(details) === 'endorsement' ? TOO_LATE : undefined,
    change: noteStatus,
  },
  /** Nobody has paid for it. Only samples have come to that. */
  lapse: { from: ['A'], to: 'C', bids: 'withdrawn', change: noteStatus },
}

/** Whoever names a vessel by her id means that one, with all her numbers. */
function vesselWith(id?: string) {
  const vessel = vessels.find(({ vessel_id }) => id && String(vessel_id) === id)
  return vessel && { imo: String(vessel.imo), mmsi: String(vessel.mmsi) }
}

const REPORTS: Record<string, string | undefined> = {
  cash: 'The master has the cash, and has signed for it.',
  endorsement: 'The endorsements are on their way to you.',
}

function paperOf(bid: Quotation, name: 'Quotation' | 'Report') {
  const fileName = `${name} ${requestOf(bid)?.no}.pdf`
  return { fileName, fileType: 'application/pdf', filePath: fileAddress(`services/${fileName}`) }
}

/** A quotation, and once it is accepted the order: "A" until the work is done, "V" until the buyer has confirmed that. */
const quotationSteps: Record<string, Step<Terms>> = {
  changed: { from: ['O'], tells: { seller: 'RFQ_New_Private' } },
  quote: {
    ...byDesk,
    from: ['O'],
    to: 'Q',
    request: 'Q',
    tells: { buyer: 'MS_Site_ms_enquiry_quoted' },
    change(bid) {
      const files = isFirstGeneration(wantedIn(bid)) ? [paperOf(bid, 'Quotation')] : undefined
      const comments = 'The price holds for the whole call.'
      bid.details = { comments, files, ...usualTerms(bid), ...bid.details }
    },
  },
  accept: {
    by: 'buyer',
    from: ['Q'],
    to: 'A',
    request: 'A',
    bids: 'lose',
    tells: { seller: 'Quotation_Appointed' },
    change(bid, { orderInfo, contactInfo }: Partial<Acceptance>) {
      const wanted = wantedIn(bid)
      Object.assign(wanted.orderInfo, orderInfo, vesselWith(orderInfo?.vesselId))
      Object.assign(wanted.contactInfo, contactInfo)
      if (!isFirstGeneration(wanted)) bid.details.payment = 'due'
    },
  },
  lose: { from: ['O', 'Q'], to: 'X', tells: { seller: 'Quotation_Closed' } },
  withdrawn: { from: ['O', 'Q', 'A'], to: 'C', tells: { seller: 'Quotation_Closed' } },
  /** Prices hold without an end. Only samples have run out. */
  expire: { from: ['Q'], to: 'E', request: 'E' },
  pay: {
    by: 'buyer',
    from: ['A', 'V'],
    tells: { seller: 'Timeline_New_Comment' },
    refuse: (order) => (owedFor(order) > 0 ? undefined : NOT_PAYABLE),
    change(order, { paymentMethod, adminCharge }: Terms) {
      const { details, status } = order
      if (status === 'V') Object.assign(details, { payment: 'settled', paymentMethod, adminCharge })
      else {
        Object.assign(details, {
          payment: 'paid',
          downPaymentMethod: paymentMethod,
          downCharge: adminCharge,
        })
        tell(order, 'buyer', 'MS_Site_ms_enquiry_paid')
      }
    },
  },
  finish: {
    by: 'desk',
    from: ['A'],
    to: 'V',
    request: 'V',
    tells: { buyer: 'MS_Site_ms_enquiry_completed' },
    refuse: ({ details: { payment } }) => (payment === 'due' ? 'The buyer has not paid yet' : undefined),
    due(order) {
      const { payment } = order.details
      return payment === 'paid' ? (timeOf(order, 'pay') ?? since(order)) + 30_000 : Number.POSITIVE_INFINITY
    },
    change(order, { extra }: Terms) {
      const { details } = order
      const wanted = wantedIn(order)
      const inWords = REPORTS[kindOfRequest(wanted) ?? '']
      details.report = inWords
        ? { comments: inWords, files: [] }
        : { comments: 'The job is done. The report is attached.', files: [paperOf(order, 'Report')] }
      if (details.payment !== 'paid' || !(extra ?? costsMore(wanted))) return
      details.extra = extra ?? { serviceName: 'Waiting time, 4 hours', actualCost: 640 }
      details.payment = 'balance'
    },
  },
  /** Whoever pays the balance has acknowledged the work. */
  settle: {
    from: ['V'],
    to: 'Z',
    request: 'Z',
    tells: { buyer: 'MS_Site_ms_enquiry_closed' },
    due: (order) =>
      order.details.payment === 'settled' ? (timeOf(order, 'pay') ?? 0) : Number.POSITIVE_INFINITY,
  },
  /** Orders of the first generation end without a word of their buyer. */
  close: {
    by: 'desk',
    from: ['V'],
    to: 'Z',
    request: 'Z',
    tells: { buyer: 'MS_Site_ms_enquiry_closed' },
    refuse: (order) => (isFirstGeneration(wantedIn(order)) ? undefined : TOO_LATE),
    due: (order) => (isFirstGeneration(wantedIn(order)) ? since(order) + 30_000 : Number.POSITIVE_INFINITY),
  },
  confirm: {
    by: 'buyer',
    from: ['V'],
    to: 'Z',
    request: 'Z',
    tells: { seller: 'Timeline_New_Comment', buyer: 'MS_Site_ms_enquiry_closed' },
    refuse(order) {
      if (isFirstGeneration(wantedIn(order))) return TOO_LATE
      return balanceOf(order) > 0 ? 'Please pay first' : undefined
    },
  },
}

const stageOf = ({ status }: Deal) => (status === 'Q' ? 'O' : status)

/** Some names have commas. */
const namesOf = ({ serviceInfos }: Pick<Wanted, 'serviceInfos'>) =>
  serviceInfos
    .map(({ serviceName, serviceId }) => serviceName ?? serviceWith(serviceId)?.name ?? '')
    .join('; ')

/** While there is a price to accept, or something to pay. */
function taskOf(request: Request) {
  const status = statusOf(request)
  if (!['Quoted', 'Unpaid', 'Pending Payment'].includes(status)) return undefined
  const bid = acceptedFor(request) ?? bidsOf<Terms>(request).find((one) => one.status === 'Q')
  const { orderInfo } = request.details
  return {
    type: 'MS',
    details: {
      id: bid?.id,
      rfqId: request.id,
      rfqNo: request.no,
      type: request.details.type,
      serviceName: namesOf(request.details),
      portName: orderInfo.portName,
      vesselName: orderInfo.vesselName,
      eta: orderInfo.eta,
      orderStatus: status === 'Quoted' ? 'Received_Quotation' : 'Unpaid',
      currency: currencyIn(bid?.details),
      totalAmount: bid && (status === 'Quoted' ? bid.details.totalAmount : owedFor(bid)),
    },
  }
}

export const serviceRequests = defineKind<Wanted>({
  hasOwnClaim: true,
  steps: requestSteps,
  stage: stageOf,
  task: taskOf,
  // Suppliers have no page of it: what they ask for first stands here.
  card({ no, details: { orderInfo, ...wanted } }, say, isChinese) {
    const { portName, vesselName } = orderInfo
    return {
      title: { text: `${say('lang_Marine_Services')} ${no}` },
      subTitle: { text: wordsFor.serviceName?.(namesOf(wanted), isChinese) },
      image: serviceWith(wanted.serviceInfos[0]?.serviceId)?.image,
      content: [
        [say('lang_Port'), portName && say(portName)],
        [say('lang_VesselName'), vesselName],
      ],
    }
  },
})

export const quotations = defineKind<Terms>({
  hasOwnClaim: true,
  steps: quotationSteps,
  stage: stageOf,
  chat: () => ({ bizType: BizType.MARINE_SERVICE, withDesk: true }),
  price: ({ details }) => inDollars(details.totalAmount ?? 0, details),
  owed: (order) => inDollars(owedFor(order), order.details),
  agreed: (order) => ({ amount: owedFor(order), currency: currencyIn(order.details) }),
  payment: ({ details: { payment } }) => ({
    paymentStatus: payment && (['due', 'balance'].includes(payment) ? 'PPM' : 'PCP'),
  }),
  // Only the buyer has pages that these open.
  notice: (bid, kind) => (kind.startsWith('MS_') ? { id: requestOf(bid)?.id } : undefined),
})

/** How long a step of a sample took. */
export const SAMPLE_STEP = 7 * HOUR

export type { Quotation }
