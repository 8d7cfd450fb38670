import { type DateValue, DISPLAY_DATE, format } from '@/common/dates'
import { send } from '@/core/api/calls'
import { Role, SubCategory } from '@/core/roles/roles'
import { paths } from '@/core/settings/ApiEndpoints'
import type { RFQEditType } from '@/core/settings/codes'
import type { Operation } from '@/core/settings/operations'
import { currentUser } from '@/core/user/currentUser'
import { type Nested, unseen } from './calls'

/** How a quotation is shown; any but `normal` travels to the server. */
export const QuotationDisplayStatus = { normal: 'normal', create: 'create', edit: 'edit' } as const
export type QuotationDisplayStatus = keyof typeof QuotationDisplayStatus

/** A file, as details and timelines carry it. */
export interface AttachedFile {
  name: string
  type: string
  desc?: string
  path: string
}

/**
 * A titled group of an RFQ's or a quotation's details. Where its parts lie, and whether they are records or texts, differs:
 * `readDetails` of `rfq/` makes one shape of it.
 */
export interface GroupReply {
  group: string
  children?: unknown
  [field: string]: unknown
}

export interface DetailHeader {
  companyName: string
  companyImage: string
  rfqNo: string
  closeTime: string
  reviewRating: number
}

/**
 * How far a deal has come for whoever asks. These fields are an addition of ours, which servers may lack: what a page was
 * opened with holds then.
 */
export interface Standing {
  orderStatus?: string
  /** The accepted one; before that, a seller's own. */
  quotationId?: string
  quotationStatus?: string
}

export interface RFQDetail extends Standing {
  info?: Partial<DetailHeader>
  details?: GroupReply[]
  rfqEditType?: RFQEditType
}

export interface QuotationDetail extends Standing {
  info?: Partial<DetailHeader>
  details?: GroupReply[]
  acceptable?: boolean
  /** The edit form's parameters. */
  paramsObj?: Record<string, unknown>
}

/** Additions of ours to a row, which servers may lack. */
interface OrderAdditions {
  subCategory?: string
  /** It is finished, and its buyer has not said yet how it went. */
  allowableReview?: boolean
}

export interface OrderRow extends OrderAdditions {
  rfqNo: string
  rfqId?: string
  /** By which the chat with the other side opens. */
  supplyId?: string
  platform: string
  quotationId: string
  orderStatus: string
  deliveryStatus: string
  paymentType?: string
  paymentStatus?: string
  userName: string
  userAvatar: string
  postDate: string
  expiresDate: string
  quotationCount: number
  chatable?: boolean
  info?: Record<string, unknown>[]
  vesselInfo?: { name: string; type: string; IMO: string; MMSI: string; flag: string }
  service?: Record<string, unknown>
}

/** A seller's answer in the buyer's list. */
export interface QuotationRow {
  quotationId: string
  role: string
  /** By which the chat with the seller opens. */
  supplyId: string
  name: string
  image: string
  quotationPrice?: number
  paymentTerm?: string
  quotationValidity?: string
  /** One of `quotationTags`, once it has been taken. */
  quotationTag?: string
  quotationStatus: string
}

export interface OrderBasics {
  /** The line of business. */
  category: string
  [field: string]: unknown
}

export interface Logistics {
  id: string
  status: string
  /** The delivery company. */
  type?: string
  desc?: string
  /** 1 when the company is appointed. */
  appointed?: number
  hasPayment?: number
  airwayBillNumber?: string
  confirmationNumber?: string
  logisticsFreight?: string
  estDeliveryDate?: string
}

/** Terms of a charter offer, or how a supply order is delivered. */
export interface QuotationRecord {
  status: string
  details: { logisticsMethod?: string; logisticsId?: string; [term: string]: unknown }
}

export interface DeliveryDetails {
  action: 'upload' | 'view' | 'none'
  details: { quantity?: string; document?: { fileName?: string; fileType?: string; filePath?: string }[] }
}

export interface TimelineEntry {
  id?: string
  avatar?: string
  userName?: string
  /** Written by the platform. */
  admin?: boolean
  content?: string
  attachments?: Partial<AttachedFile>[]
  postTime?: string
  /** Written by the signed-in user. */
  isPoster?: boolean
}

export interface SupplierChoice {
  id: string
  name: string
  logoUrl: string
  rating?: number
  status?: string
}

type RequestDetails = Record<string, unknown>

/** Rows of the order list in one answer. */
export const ORDER_PAGE = 10

/** Vessels for sale or wanted and charter offers have a road of their own. */
function rfqCall(details: RequestDetails, subCategory?: string, rfqId?: string): [Operation<'POST'>, object] {
  const withRemarks = { details, remarks: details.remarks }
  if (subCategory === SubCategory.SP.SNP) return [paths.vessel4Sale, details]
  if (subCategory === SubCategory.SP.SNPP) return [paths.vesselPurchase, withRemarks]
  if (subCategory === SubCategory.CH.OFFER) return [paths.sendOffer, details]
  return rfqId ? [paths.modifyRFQ, { details, id: rfqId }] : [paths.createRFQ, withRemarks]
}

const quotationRecord = (quotationId: string) =>
  send<QuotationRecord>(paths.getLogisticsByQuotationId, { parameters: { quotationId } })

/** Which open cargoes are wanted. */
export interface OpenCargoFilter {
  sector?: string
  shipTypeSector?: string
  quantity?: string
  laycanFrom?: DateValue
  loadingPortName?: string
}

export const rfqApi = {
  getOpenCargoList: <Data = unknown>(
    offset: number,
    {
      sector = '',
      shipTypeSector = '',
      quantity = '',
      laycanFrom,
      loadingPortName = '',
    }: OpenCargoFilter = {},
  ) => {
    const day = laycanFrom ? format(laycanFrom, DISPLAY_DATE) : ''
    const parameters = { offset, sector, shipTypeSector, quantity, laycanFrom: day, loadingPortName }
    return send<Data>(paths.cargoOpenList, { parameters, ...unseen })
  },
  createRFQ: (details: RequestDetails, subCategory?: string, rfqId?: string) =>
    send<{ id?: string; rfqNo?: string; seqNum?: string }>(...rfqCall(details, subCategory, rfqId), {
      errors: false,
    }),
  getRFQ: (rfqId: string) => send<RFQDetail>(paths.RFQ, { parameters: { rfqId }, ...unseen }),
  getOrderList: (
    role: string,
    subCategory: string | undefined,
    roleType: string,
    status: string,
    offset: number,
    withQuotations?: boolean,
  ) => {
    const hasQtn = withQuotations || undefined
    const parameters = { role, subCategory, roleType, status, offset, limit: ORDER_PAGE, hasQtn }
    return send<OrderRow[]>(paths.orderList, { parameters, ...unseen })
  },
  getSupplyInfo: (supplyId: string) =>
    send<{ quotationCompanyName: string }>(paths.supplyInfo, { parameters: { supplyId } }),
  /** By the quotation's id for a seller, by the RFQ's for a buyer. */
  requestBasicInfo: (roleType: string, id: string) =>
    send<OrderBasics>(paths.orderBasicInfo, { parameters: { roleType, id } }),
  requestBasicInfoByRFQ: (roleType: string, rfqId: string) =>
    send<OrderBasics>(paths.orderBasicInfoByRfq, { parameters: { rfqId, roleType } }),
  putInterest: (id: string) => send(paths.showInterest, undefined, { parameters: { id } }),
  /** Suppliers that match a request. Shipowners go by who charters, too. */
  getSupRFQ: (query: { category: string; subCategory?: string; [criterion: string]: unknown }) => {
    const { companyId } = currentUser.userInformation
    const criteria = query.category === Role.Chartering ? { companyId, ...query } : query
    return send<SupplierChoice[]>(paths.getSupRFQ, criteria, unseen)
  },
  getPreSupRFQ: (query: { category: string; subCategory?: string; keyword: string }) =>
    send<SupplierChoice[]>(paths.getPreSupRFQ, query, { loading: false, errors: false }),

  getQuotation: (
    quotationId: string,
    role: string,
    subCategory: string,
    display: QuotationDisplayStatus = QuotationDisplayStatus.normal,
    rfqId = '',
  ) => {
    const isShown = display === QuotationDisplayStatus.normal
    const quotation = { quotationId, role, subCategory }
    const parameters = isShown ? quotation : { ...quotation, edit: display, rfqId }
    return send<QuotationDetail>(isShown ? paths.quotation : paths.quotationEditInfo, {
      parameters,
      ...unseen,
    })
  },
  getRFQQuotations: <Row = QuotationRow>(rfqId: string) =>
    send<Row[]>(paths.rfqQuotations, { parameters: { rfqId }, ...unseen }),
  createQuotation: (rfqId: string, role: string, quotationId: string, details: object) =>
    send<{ id: string }>(paths.createQuotation, details, {
      parameters: { role, rfqId, quotationId },
    }),
  editSendOffer: (rfqId: string, id: string, details: object) =>
    send(paths.editSendOffer, { channel: 'HRB', platform: 'MOBILE', rfqId, id, details }),
  getQuotationToEditOfferByQuotationId: quotationRecord,
  putAcceptOffer: (quotationId: string) =>
    send(paths.acceptOffer, undefined, { parameters: { quotationId } }),

  requestLogisticsId: quotationRecord,
  requestByLogisticsId: (logisticsId: string) =>
    send<Logistics>(paths.getLogisticsByLogisticsId, { parameters: { logisticsId } }),
  /** The first is the current one. */
  getLogisticsByRfqQtn: (ids: { rfqId: string; quotationId: string }) =>
    send<Logistics[]>(paths.getLogisticsByRfqIdQtnId, ids),
  putLogisticsBylogisticsId: (logistics: { logisticsId: string; [field: string]: unknown }) =>
    send(paths.putLogisticsBylogisticsId, logistics),
  pickupRequest: (request: object) => send(paths.pickupRequest, request),
  postDeliveryDetailsByQuotationIdAndFileInfo: (delivery: object) =>
    send(paths.postDeliveryDetails, delivery),
  getDeliveryDetailsByQuotationId: (quotationId: string) =>
    send<Nested<DeliveryDetails>>(paths.getDeliveryDetailsByQuotationId, {
      parameters: { quotationId },
    }),
  requestDeliveryStatus: <Data = unknown>(id: string) =>
    send<Data>(paths.orderDeliveryStatus, { parameters: { id } }),
  putConfirmDelivery: (rfqId: string) => send(paths.confirmDelivery, undefined, { parameters: { rfqId } }),

  getTimelineList: (roleType: string, id: string, errors = true, showType?: string) => {
    const parameters = { id, roleType, showType }
    return send<TimelineEntry[]>(paths.timeline, { parameters, loading: false, errors })
  },
  sendTimeline: (roleType: string, id: string, entry: { content?: string; attachments?: AttachedFile[] }) => {
    const { content = '', attachments = [] } = entry
    return send(paths.sendTimeline, { content, attachments }, { parameters: { id, roleType } })
  },
  deleteTimeline: (timelineId: string) => send(paths.deleteTimeline, { parameters: { timelineId } }),
}
