import { send, silent, unasked, unseen, withIds } from '@/core/api/calls'
import type { GradePrice } from '@/core/api/MarketDataApi'
import type { Call } from '@/core/request/serverApi'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { paths } from './endpoints'
import type {
  EnquiryRecord,
  GuestEnquiryRecord,
  InvitationRecord,
  OfferAtWork,
  OfferTerms,
  PortPrices,
} from './records'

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
  pagination?: { recordCount: number }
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
  selectAllGrade: (call: Call = silent) => send<string[]>(paths.selectAllGrade, undefined, call),
  selectAllPricesByPage: (query: object) => send<unknown>(paths.selectAllPricesByPage, query, unseen),
  selectAllPricesByPort: (query: {
    page: { pageNo: number; pageSize: number }
    /** Their ids; without any, the popular ones. */
    ports: string[]
    /** With it, the ports come too that the user has sent an enquiry for. */
    deviceId?: string
    isApp?: true
  }) =>
    send<{ records?: PortPrices[]; recentPortsRecords?: PortPrices[] }>(
      paths.selectAllPricesByPort,
      query,
      silent,
    ),
  /** All grades at one port. */
  selectPortGradesLatestPrices: (query: { portId: string }) =>
    send<GradePrice[]>(paths.selectPortGradesLatestPrices, query, silent),

  getBuyOrders: (query: OrderQuery) => send<OrderPage<EnquiryRecord>>(paths.buyOrders, query, unseen),
  getSellOrders: (query: OrderQuery) => send<OrderPage<InvitationRecord>>(shared.sellOrders, query, unseen),
  getVisitorQueryPage: (query: OrderQuery) =>
    send<{ rfqVisitors: GuestEnquiryRow[]; pagination: { recordCount: number } }>(
      paths.visitorQueryPage,
      query,
      unseen,
    ),
  /** By the id that answers its sending. */
  getOrderDetail: (rfqId: string) =>
    send<Omit<EnquiryRecord, 'id'>>(paths.marineServiceOrderDetails, {
      parameters: { rfqId },
      loading: false,
    }),

  /** `readAck` takes the mark of a new offer away. Without it, nobody has asked for the offer. */
  getOfferDetail: (quotationId: string, readAck = true) =>
    send<OfferAtWork>(paths.bunkerSupplierOfferDetail, { quotationId, readAck }, readAck ? unseen : unasked),
  /** The form for a supplier's first offer. */
  getrfqDetails: (rfqId: string) => send<OfferAtWork>(withIds(paths.bunkerRfqDetails, rfqId), unseen),
  /** Answers the id of the quotation. */
  makeOffer: (form: SupplierForm) => send<{ id: string }>(paths.makeOfferSend, form),
  requoteOffer: (form: SupplierForm) => send<{ id?: string }>(paths.requoteOffer, form),
  updateOfferDetail: (form: SupplierForm) => send(paths.updateOfferDetail, form),
  /** The buyer confirms the delivery of this quotation. */
  closeOrder: (quotationId: string) => send(withIds(paths.closeOrder, quotationId)),
  /** How long the buyer may take for that, as a text. */
  getAcknowledgedTime: () => send<string>(paths.getAcknowledgedTime, unseen),
}
