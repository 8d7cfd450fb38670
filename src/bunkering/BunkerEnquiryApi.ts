import { send, silent, unseen, withIds } from '@/core/api/calls'
import type { Call } from '@/core/request/serverApi'
import type { ContactRecord } from '@/kit/form/Contact'
import type { Supplier } from '@/kit/form/Suppliers'
import { paths } from './endpoints'
import type {
  EnquiryForm,
  EnquiryRecord,
  GuestEnquiryRecord,
  OfferEntry,
  OfferToAccept,
  OrderInfo,
} from './records'

/** An enquiry as it is sent; with an `id`, in place of the one that has it. */
export interface SentEnquiry {
  id?: string
  details: EnquiryForm & Record<string, unknown>
  platform: 'MOBILE'
  channel: 'HRB'
}

export interface GuestEnquiry extends ContactRecord {
  id?: string
  category: 'BU'
  rfqContent: SentEnquiry
  deviceId: string
  platform: 'MOBILE'
  channel: 'HRB'
}

export interface SentReply {
  /** A user's enquiry is read by it once, for the id of its page. Guests get none. */
  id?: string
  rfqNo: string
}

export interface ContactUpdate extends ContactRecord {
  rfqId: string
  /** Who sent the enquiry. */
  userId?: string
  vesselId?: string
  vesselName?: string
  imo?: string
  mmsi?: string
}

/** The buyer's side: the enquiry, its offers, and the acceptance of one. */
export const BunkerEnquiryApi = {
  sendOrUpdateBunkeringEnquiry: (enquiry: SentEnquiry) =>
    send<SentReply>(paths.sendOrUpdateBunkeringEnquiry, enquiry),
  createVisitorRFQ: (enquiry: GuestEnquiry) => send<SentReply>(paths.createVisitorRFQ, enquiry),
  visitorModifyRFQ: (enquiry: GuestEnquiry) => send<SentReply>(paths.visitorModifyRFQ, enquiry),
  getOrderDetails: (enquiryId: string) =>
    send<EnquiryRecord>(withIds(paths.getOrderDetails, enquiryId), unseen),
  /** Names neither number nor status: these stand in the guest's row. */
  getGuestOrderDetails: (enquiryId: string) =>
    send<Partial<GuestEnquiryRecord>>(withIds(paths.getGuestOrderDetails, enquiryId), unseen),
  /** Who sells bunkers at a port. */
  getSupRFQV2: (portId: string) =>
    send<Supplier[]>(paths.getSupRFQV2, { category: 'BU', subCategory: 'BUBUS', portId }, silent),

  /** The offers with the invited who have not answered yet. Takes the mark of new ones away. */
  getOfferList: (enquiryId: string) =>
    send<{ list?: OfferEntry[] }>(withIds(paths.getOfferList, enquiryId), unseen),
  /** The offers alone. */
  getSupplierOffers: (enquiryId: string) =>
    send<OfferEntry[]>(withIds(paths.getSupplierOffers, enquiryId), unseen),
  getVistorSupplierOffers: (enquiryId: string) =>
    send<OfferEntry[]>(withIds(paths.getVistorSupplierOffers, enquiryId), unseen),
  getSupplierOfferDetails: (quotationId: string, call: Call = unseen) =>
    send<OfferToAccept>(paths.getSupplierOfferDetails, { quotationId, readAck: true }, call),
  /** The buyer completes vessel and contact before accepting. */
  updateContact: (contact: ContactUpdate) => send(paths.updateContact, contact),
  /** `lastUpdateDttm` is the `quotationLastUpdateDttm` of the terms that the buyer has read. */
  acceptSupplierOfferDetails: (acceptance: { quotationId: string; lastUpdateDttm?: number }) =>
    send(paths.acceptSupplierOfferDetails, acceptance),
  getOrderInfo: (enquiryId: string, companyId = '') =>
    send<OrderInfo>(paths.getBunkerOrderInfo, {
      parameters: { rfqId: enquiryId, companyId },
      loading: false,
    }),
}
