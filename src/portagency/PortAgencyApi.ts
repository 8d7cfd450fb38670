import { type Nested, type Page, readAs, send, silent, unseen, unwrapped, withIds } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { isDone } from '@/core/request/ErrorCode'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { paths } from './endpoints'
import { readCall, readRow } from './readCall'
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

/** Which account an owner takes. */
interface Taken {
  rfqId: string
  supplyId: string
  quotationId: string
}

export interface Acceptance extends Taken {
  /** In US dollars, as it was read: another total is refused. */
  quotation: number
  details: Partial<PortCall> & { companyName?: string; contactCountry?: string; deviceId?: string }
}

export interface Completion extends AgencyContact, Taken {
  /** As it was read: another total is refused. */
  finalActualAmount: number
  remarks?: string
}

const readRows = (page: CallPage): CallPage => ({ ...page, list: page.list?.map(readRow) })

/** A list that can come page by page has a name on some servers. */
const rowsOf = <Row>(data: Row[] | { list?: Row[] }) => (Array.isArray(data) ? data : (data.list ?? []))

/** Port calls, with what agencies estimate for them and what they have cost. */
export const PortAgencyApi = {
  getAgencies: (portId: string) => send<Agency[]>(paths.portAgencies, { ...silent, parameters: { portId } }),
  getHusbandryServices: () =>
    unwrapped(send<Nested<HusbandryService[]>>(paths.portAgencyServices, { type: 3 }, silent)),

  sendPDARequest: (form: PortCallForm) => send(paths.createPortAgencyRFQ, form),
  rfqModify: (form: PortCallForm) => send(paths.rfqModify, form),

  /** The owner's. A guest has the open ones alone, by the phone. */
  async getBuyOrders(query: CallQuery) {
    const load = () =>
      currentUser.isLogin
        ? send<CallPage>(paths.buyOrdersV2, query, silent)
        : send<CallPage>(paths.visitorSOList, { ...query, status: 'O', deviceId: getUniqueID() }, silent)
    return readAs(afterClaim(load), readRows)
  },
  getSellOrders: (query: CallQuery) => readAs(send<CallPage>(shared.sellOrders, query, silent), readRows),
  async paReqDetails(rfqId: string) {
    const answer = await afterClaim(() => send<CallRecord>(withIds(paths.paReqDetails, rfqId), silent))
    return { ...answer, data: answer.data && readCall(answer.data) }
  },

  async getOfferList(rfqId: string) {
    const answer = await send<OfferRecord[] | { list?: OfferRecord[] }>(withIds(paths.offerList, rfqId), {
      ...silent,
      parameters: { pageIndex: 1, pageSize: 9999 },
    })
    return { ...answer, data: answer.data && rowsOf(answer.data).map(readAccount) }
  },
  async paServiceList(rfqId: string) {
    const answer = await send<Partial<UsualCosts>>(withIds(paths.paServiceList, rfqId), silent)
    return { ...answer, data: answer.data && readCosts(answer.data) }
  },
  async paQuotationDetails(quotationId: string) {
    const query = { quotationId, readAck: true, role: 'buyer' }
    const answer = await send<AccountRecord>(paths.paQuotationDetails, query, silent)
    return { ...answer, data: answer.data && readAccount(answer.data) }
  },
  /** With whom the agency's user signs. */
  userInfo: () => send<AgencyContact>(paths.userInfo, silent),

  paQuotationCreate: (form: AccountForm) => send(paths.paQuotationCreate, form),
  paQuotationUpdate: (form: AccountForm) => send(paths.paQuotationUpdate, form),
  padAccept: ({ details, ...accepted }: Acceptance) =>
    send(paths.padAccept, { ...accepted, details: { ...details, deviceId: getUniqueID() } }),
  fdaQuotationCreate: (form: AccountForm) => send(paths.fdaQuotationCreate, form),
  fdaQuotationUpdate: (form: AccountForm) => send(paths.fdaQuotationUpdate, form),
  askRevise: (quotationId: string) => send(withIds(paths.askRevise, quotationId)),
  /** The owner takes the final account. */
  rfqComplete: (form: Completion) => send(paths.rfqComplete, form),

  /** What is to be paid now, in US dollars. */
  paPaytmentDetails: (quotationId: string) =>
    send<{ usdTotal: number }>(withIds(paths.paPaytmentDetails, quotationId)),
  requestPayment: (quotationId: string) => send(withIds(paths.requestPayment, quotationId)),

  /** Where the document is. */
  downloadQuotation: (quotationId: string) => send<string>(withIds(paths.downloadPdaQuotation, quotationId)),
  downloadFdaQuotation: (quotationId: string) =>
    send<string>(withIds(paths.downloadFdaQuotation, quotationId)),

  /** The offers that a ship owner has made, as chartering lists them. Answers nothing when it failed. */
  async queryOfferedList(tab: string, query: object) {
    const answer = await send<Partial<Page<{ offerId: string }>>>(
      paths.offeredList,
      { tab, ...query },
      unseen,
    )
    return isDone(answer) ? (answer.data?.content ?? []) : undefined
  },

  searchPdaOrFdaByWords: (query: CallQuery) =>
    readAs(send<CallPage>(paths.searchPdaOrFdaByWords, query, silent), readRows),
}
