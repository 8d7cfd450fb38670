import { newDate } from '@/common/dates'
import { readAs } from '@/core/api/calls'
import type { Result } from '@/core/request/ErrorCode'
import type {
  ChatFields,
  EnquiryRecord,
  InvitationRecord,
  OfferAtWork,
  OfferRecord,
  OfferToAccept,
} from '../records'
import { statusIn } from './statusIn'

/** What there is of a deal. Each reading leaves out something that another one tells. */
export interface Known {
  /** The row that has opened the page, of either side. */
  row?: Partial<InvitationRecord>
  enquiry?: Partial<EnquiryRecord>
  offer?: OfferToAccept | OfferAtWork
  /** By which the offer was asked for: no reply has to repeat it. It alone says that there is one. */
  quotationId?: string
}

const hasPartner = (record?: ChatFields) => Boolean(record?.sellerChatId || record?.buyerChatId)

function chatIn(records: (ChatFields | undefined)[]): ChatFields {
  const { sellerChatId, buyerChatId, ...chat } = records.find(hasPartner) ?? {}
  const { isVisiterBuyer, isAnonymousBuyer, platFormServicerChatIds, chatBizId } = chat
  return {
    sellerChatId,
    buyerChatId,
    isVisiterBuyer,
    isAnonymousBuyer,
    platFormServicerChatIds,
    chatBizId,
  }
}

/** An enquiry without an own offer has its prices in the row. */
function termsIn({ row = {}, enquiry, offer }: Known) {
  const { productList, extraCost, totalQuotationAmount } = row
  const details = offer?.details ?? { ...enquiry?.details, extraCost, totalQuotationAmount }
  const lines = offer ? details.productList : (productList ?? details.productList)
  return { ...details, productList: lines ?? [] }
}

/** One record of row, enquiry and offer, as the pages of both sides draw it. */
export function joinDeal({ quotationId = '', ...known }: Known): OfferRecord {
  const { row = {}, enquiry, offer } = known
  const told: Partial<OfferToAccept & OfferAtWork> = offer ?? {}
  const details = termsIn(known)
  const { ovDateWithTz: end } = details
  return {
    adminCharge: row.adminCharge,
    acceptedDttm: row.acceptedDttm,
    rfqValidityDttm: row.rfqValidityDttm ?? enquiry?.rfqValidityDttm,
    ...told,
    ...chatIn([row, told, enquiry]),
    id: quotationId,
    quotationId: quotationId || undefined,
    rfqId: told.rfqId ?? row.rfqId ?? enquiry?.rfqId ?? '',
    rfqNo: told.rfqNo ?? row.rfqNo ?? enquiry?.rfqNo ?? '',
    status: statusIn(told.status ?? row.status ?? enquiry?.status),
    details,
    rfqDetails: enquiry?.details ?? (quotationId ? told.rfqDetails : details),
    quotationValidityDttm: told.quotationValidityDttm ?? (end ? newDate(end, true).getTime() : undefined),
  }
}

/** The same of an offer that is asked for. */
export const readDeal = (call: Promise<Result<OfferToAccept | OfferAtWork>>, known: Omit<Known, 'offer'>) =>
  readAs(call, (offer) => joinDeal({ ...known, offer }))
