import { base, pathOf, silent, unseen } from '@/core/api/calls'
import type { ContactRecord } from '@/kit/form/Contact'
import type { Supplier } from '@/kit/form/Suppliers'
import * as paths from './endpoints'
import { readOffer, type WrittenOffer } from './readOffer'
import type { EnquiryForm, EnquiryRecord, GuestEnquiryRecord, OfferEntry, OrderInfo } from './records'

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
  id: string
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
    base.post<SentReply>(paths.sendOrUpdateBunkeringEnquiry, enquiry),
  createVisitorRFQ: (enquiry: GuestEnquiry) => base.post<SentReply>(paths.createVisitorRFQ, enquiry),
  visitorModifyRFQ: (enquiry: GuestEnquiry) => base.post<SentReply>(paths.visitorModifyRFQ, enquiry),
  getOrderDetails: (enquiryId: string) =>
    base.get<EnquiryRecord>(pathOf(paths.getOrderDetails, enquiryId), unseen),
  getGuestOrderDetails: (enquiryId: string) =>
    base.get<GuestEnquiryRecord>(pathOf(paths.getGuestOrderDetails, enquiryId), unseen),
  /** Who sells bunkers at a port. */
  getSupRFQV2: (portId: string) =>
    base.post<Supplier[]>(paths.getSupRFQV2, { category: 'BU', subCategory: 'BUBUS', portId }, silent),

  getSupplierOffers: (enquiryId: string) =>
    base.get<OfferEntry[]>(pathOf(paths.getSupplierOffers, enquiryId, 'simple'), unseen),
  getVistorSupplierOffers: (enquiryId: string) =>
    base.get<OfferEntry[]>(pathOf(paths.getVistorSupplierOffers, enquiryId, 'simple'), unseen),
  /** The offers with the invited who have not answered yet. Takes the mark of new ones away. */
  getOfferList: (enquiryId: string) =>
    base.get<{ list?: OfferEntry[] }>(pathOf(paths.getOfferList, enquiryId), unseen),
  getSupplierOfferDetails: (quotationId: string) =>
    readOffer(
      quotationId,
      base.post<WrittenOffer>(paths.getSupplierOfferDetails, { quotationId, readAck: true }, unseen),
    ),
  /** The buyer completes vessel and contact before accepting. */
  updateContact: (contact: ContactUpdate) => base.post(paths.updateContact, contact),
  /** `lastUpdateDttm` is the `quotationLastUpdateDttm` of the terms that the buyer has read. */
  acceptSupplierOfferDetails: (acceptance: { quotationId: string; lastUpdateDttm?: number }) =>
    base.post(paths.acceptSupplierOfferDetails, acceptance),
  getOrderInfo: (enquiryId: string, companyId = '') =>
    base.get<OrderInfo>(paths.getBunkerOrderInfo, {
      parameters: { rfqId: enquiryId, companyId },
      loading: false,
    }),
}
