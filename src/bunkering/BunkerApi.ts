import { base, pathOf, silent, unseen } from '@/core/api/calls'
import { serverApi } from '@/core/request/serverApi'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import * as paths from './endpoints'
import { readOffer, type WrittenOffer } from './readOffer'
import type {
  EnquiryRecord,
  GuestEnquiryRecord,
  InvitationRecord,
  OfferRecord,
  OfferTerms,
  PortPrices,
} from './records'

const bunker = serverApi(`${BASE_URL}bunker`)
const business = serverApi(`${BASE_URL}business`)

export interface OrderQuery {
  category: 'BU'
  /** The tab; without it the rows of all tabs. */
  bunkerCountStatus?: string
  keyword?: string
  /** Of a guest. */
  deviceId?: string
  pagination: { pageIndex: number; pageSize: number }
  [filter: string]: unknown
}

export interface OrderPage<Row> {
  list: Row[]
  countStatuses: { status: string; count: number; remind: number }[]
  pagination: { recordCount: number }
}

/** The enquiry's form is in `rfqContent`, as JSON. */
export type GuestEnquiryRow = Omit<GuestEnquiryRecord, 'status'> & { status?: string; rfqContent?: string }

/** An offer or a delivery of a supplier, who names only the enquiry. */
export interface SupplierForm {
  channel: 'HRB'
  platform: 'MOBILE'
  rfqId: string
  details: OfferTerms
}

/** Prices, orders, offers and deliveries. Enquiries and their acceptance are in `BunkerEnquiryApi`. */
export const BunkerApi = {
  /** Their names. */
  selectAllGrade: () => bunker.post<string[]>(paths.selectAllGrade, undefined, silent),
  selectAllPricesByPort: (query: {
    page: { pageNo: number; pageSize: number }
    /** Their ids; without any, the popular ones. */
    ports: string[]
    deviceId: string
    isApp: true
  }) =>
    bunker.post<{ records: PortPrices[]; recentPortsRecords?: PortPrices[] }>(
      paths.selectAllPricesByPort,
      query,
      silent,
    ),

  getBuyOrders: (query: OrderQuery) => base.post<OrderPage<EnquiryRecord>>(paths.buyOrders, query, unseen),
  getSellOrders: (query: OrderQuery) =>
    base.post<OrderPage<InvitationRecord>>(paths.sellOrders, query, unseen),
  getVisitorQueryPage: (query: OrderQuery) =>
    base.post<{ rfqVisitors: GuestEnquiryRow[]; pagination: { recordCount: number } }>(
      paths.visitorQueryPage,
      query,
      unseen,
    ),
  /** How much is new on each side. */
  getNewNumber: (deviceId: string) =>
    base.get<{ rfqNum: number; qtnNum: number }>(
      `${paths.newNumber}?deviceId=${encodeURIComponent(deviceId)}`,
      {
        loading: false,
      },
    ),
  getOrderDetail: (rfqId: string) =>
    base.get<EnquiryRecord>(paths.marineServiceOrderDetails, { parameters: { rfqId }, loading: false }),

  /** `readAck` takes the mark of a new offer away. Without it, nobody has asked for the offer. */
  getOfferDetail: (quotationId: string, readAck = true) =>
    readOffer(
      quotationId,
      business.post<WrittenOffer>(
        paths.bunkerSupplierOfferDetail,
        { quotationId, readAck },
        readAck ? unseen : { ...silent, background: true },
      ),
    ),
  /** The form for a supplier's first offer. */
  getrfqDetails: (rfqId: string) => base.get<OfferRecord>(pathOf(paths.bunkerRfqDetails, rfqId), unseen),
  /** Answers the id of the quotation. */
  makeOffer: (form: SupplierForm) => base.post<{ id: string }>(paths.makeOfferSend, form),
  requoteOffer: (form: SupplierForm) => base.post<{ id: string }>(paths.requoteOffer, form),
  updateOfferDetail: (form: SupplierForm) => base.post(paths.updateOfferDetail, form),
  /** The buyer confirms the delivery of this quotation. */
  closeOrder: (quotationId: string) => base.put(pathOf(paths.closeOrder, quotationId)),
  /** How long the buyer may take for that, as a text. */
  getAcknowledgedTime: () => base.get<string>(paths.getAcknowledgedTime, unseen),
}
