import { base, type Nested, pathOf, silent, unwrapped } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { serverApi } from '@/core/request/serverApi'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import * as paths from './endpoints'
import { readCall } from './readCall'
import { readAccount, readCosts } from './readCosts'
import type {
  AccountForm,
  AccountRecord,
  Agency,
  AgencyContact,
  CallRecord,
  CallRow,
  HusbandryService,
  OfferRecord,
  PortCall,
  PortCallForm,
  UsualCosts,
} from './records'

const business = serverApi(`${BASE_URL}business/`)

export interface CallQuery {
  /** One of the tabs: "O", "A", "V", "Z" or "ALL". */
  status: string
  keyword?: string
  pagination: { pageIndex: number; pageSize: number }
}

export interface CallPage {
  countStatuses?: { status: string; count: number; remind?: number }[]
  list: CallRow[]
  pagination?: { recordCount: number }
}

export interface Acceptance {
  rfqId: string
  quotationId: string
  /** In US dollars, as it was read: another total is refused. */
  quotation: number
  details: Partial<PortCall> & { deviceId?: string }
}

export interface Completion extends AgencyContact {
  quotationId: string
  /** As it was read: another total is refused. */
  finalActualAmount: number
  remarks?: string
}

/** A list that can come page by page has a name on some servers. */
const rowsOf = <Row>(data: Row[] | { list?: Row[] }) => (Array.isArray(data) ? data : (data.list ?? []))

/** Port calls, with what agencies estimate for them and what they have cost. */
export const PortAgencyApi = {
  getAgencies: (portId: string) =>
    business.get<Agency[]>(paths.portAgencies, { ...silent, parameters: { portId } }),
  getHusbandryServices: () =>
    unwrapped(business.post<Nested<HusbandryService[]>>(paths.portAgencyServices, { type: 3 }, silent)),

  sendPDARequest: (form: PortCallForm) => business.post<{ rfqId: string }>(paths.createPortAgencyRFQ, form),
  rfqModify: (form: PortCallForm) => business.post<{ rfqId: string }>(paths.rfqModify, form),

  /** The owner's. A guest has the open ones alone, by the phone. */
  async getBuyOrders(query: CallQuery) {
    return afterClaim(() =>
      currentUser.isLogin
        ? base.post<CallPage>(paths.buyOrdersV2, query, silent)
        : base.post<CallPage>(
            paths.visitorSOList,
            { ...query, status: 'O', deviceId: getUniqueID() },
            silent,
          ),
    )
  },
  getSellOrders: (query: CallQuery) => base.post<CallPage>(paths.paSellOrders, query, silent),
  async paReqDetails(rfqId: string) {
    const answer = await afterClaim(() =>
      business.get<CallRecord>(`${paths.paReqDetails}${encodeURIComponent(rfqId)}`, silent),
    )
    return { ...answer, data: answer.data && readCall(answer.data) }
  },

  async getOfferList(rfqId: string) {
    const answer = await base.get<OfferRecord[] | { list?: OfferRecord[] }>(pathOf(paths.offerList, rfqId), {
      ...silent,
      parameters: { pageIndex: 1, pageSize: 9999 },
    })
    return { ...answer, data: answer.data && rowsOf(answer.data).map(readAccount) }
  },
  async paServiceList(rfqId: string) {
    const path = `${paths.paServiceList}${encodeURIComponent(rfqId)}`
    const answer = await business.get<Partial<UsualCosts>>(path, silent)
    return { ...answer, data: answer.data && readCosts(answer.data) }
  },
  /** How many Singapore dollars a US dollar is today. */
  currenciesSGP: () => unwrapped(business.get<Nested<{ rate: number }>>(paths.currenciesSGP, silent)),
  /** By its own id, or by that of the invitation behind it. */
  async paQuotationDetails(quotationId: string) {
    const query = { quotationId, readAck: true, role: 'buyer' }
    const answer = await business.post<AccountRecord>(paths.paQuotationDetails, query, silent)
    return { ...answer, data: answer.data && readAccount(answer.data) }
  },
  /** With whom the agency's user signs. */
  userInfo: () => business.get<AgencyContact>(paths.userInfo, silent),

  paQuotationCreate: (form: AccountForm) => business.post<{ id: string }>(paths.paQuotationCreate, form),
  paQuotationUpdate: (form: AccountForm) => business.post<{ id: string }>(paths.paQuotationUpdate, form),
  padAccept: ({ details, ...accepted }: Acceptance) =>
    business.post(paths.padAccept, { ...accepted, details: { ...details, deviceId: getUniqueID() } }),
  fdaQuotationCreate: (form: AccountForm) => business.post<{ id: string }>(paths.fdaQuotationCreate, form),
  fdaQuotationUpdate: (form: AccountForm) => business.post<{ id: string }>(paths.fdaQuotationUpdate, form),
  askRevise: (quotationId: string) => business.put(`${paths.askRevise}${encodeURIComponent(quotationId)}`),
  /** The owner takes the final account. */
  rfqComplete: (form: Completion) => business.put(paths.rfqComplete, form),

  /** What is to be paid now, in US dollars. */
  paPaytmentDetails: (quotationId: string) =>
    business.get<{ usdTotal: number }>(`${paths.paPaytmentDetails}${encodeURIComponent(quotationId)}`),
  requestPayment: (quotationId: string) =>
    business.put(`${paths.requestPayment}?quotationId=${encodeURIComponent(quotationId)}`),

  /** Where the document is. */
  downloadQuotation: (quotationId: string) =>
    business.get<string>(`${paths.downloadPdaQuotation}${encodeURIComponent(quotationId)}`),
  downloadFdaQuotation: (quotationId: string) =>
    business.get<string>(`${paths.downloadFdaQuotation}${encodeURIComponent(quotationId)}`),

  searchPdaOrFdaByWords: (query: CallQuery) =>
    business.post<CallPage>(paths.searchPdaOrFdaByWords, query, silent),
}
