import { business, type Nested, pathOf } from '@/core/api/calls'
import * as paths from './endpoints'

/** A sale posting; the vessel's particulars among its fields are texts. */
export interface SaleRecord {
  id: string
  name: string
  vesselStatus: string
  vesselType: string
  vesselSubType: string
  dwt: string
  builtYear: string
  /** Three-letter codes. */
  builtCountry: string
  sellerCountry: string
  minPrice: string
  maxPrice: string
  platformMinPrice?: string
  platformMaxPrice?: string
  demolition: boolean
  vesselImages?: { imagePath: string }[]
  vesselAttachment?: { name: string; url: string }[]
  orderStatus: string
  sellStatus?: string
  soldPrice?: string
  soldTo?: string
  timeline?: Record<string, unknown>[]
  [particular: string]: unknown
}

/** Who may be reached about a purchase request. */
export interface ContactPersonRecord {
  cpName: string
  cpEmail: string
  cpCompanyName: string
  /** Three letters. */
  cpCountry: string
  cpCity: string
  cpState: string
  /** Two-letter country code, "_" and dialling code. */
  cpPhoneCode: string
  cpMobileNumber: string
}

export interface PurchaseRecord extends ContactPersonRecord {
  id: string
  cpSalutation?: string
  vesselTypes: string
  vesselSubTypes: string
  dwtFrom: string
  dwtTo: string
  ageId: string
  builtCountry: string
  flag: string
  minPrice: string
  maxPrice: string
  demolition: boolean
  remarks: string
  [field: string]: unknown
}

export interface SaleVesselType {
  code: string
  data: { label: string; [field: string]: unknown }[]
}

interface OwnPage {
  pageSize: number
  startPage: number
  q: string
}

const detail = <Data>(path: string, id: string) => business.get<Nested<Data>>(pathOf(path, id))
/** The store shows a refusal itself. */
const deciding = { errors: false }

export const ShipSalesApi = {
  getSNPDataForType: <Data = unknown>(type: string) =>
    business.get<Data>(pathOf(paths.getSNPDataForType, type), { loading: false }),
  getSNPDetail: (id: string) => detail<SaleRecord>(paths.getSNPDetail, id),
  getSNPSellDetail: (id: string) => detail<SaleRecord>(paths.getSNPSellDetail, id),
  getSNPPurchaseDetail: (id: string) => detail<PurchaseRecord>(paths.getSNPPurchaseDetail, id),

  getSellList: (page: OwnPage) =>
    business.post<Nested<SaleRecord[]>>(paths.getSellList, page, { loading: false }),
  getPurchaseList: (page: OwnPage) =>
    business.post<Nested<PurchaseRecord[]>>(paths.getPurchaseList, page, { loading: false }),
  /** With an `id` these change the record. */
  addSale: (sale: object) => business.post(paths.addSale, sale),
  addPurchase: (purchase: object) => business.post(paths.addPurchase, purchase),
  snpWithDraw: (record: { id: string }) => business.post(paths.snpWithDraw, record, deciding),
  snpWithDrawPurchase: (record: { id: string }) => business.post(paths.snpWithDrawPurchase, record, deciding),

  snpContactPerson: (query: object = {}) =>
    business.post<Nested<ContactPersonRecord>>(paths.snpContactPerson, query),
  vesselTypeList: (query: object = {}) => business.post<SaleVesselType[]>(paths.vesselTypeList, query),
}
