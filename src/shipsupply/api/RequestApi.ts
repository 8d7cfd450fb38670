import { type Page, send, silent } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forCompanies } from '../common/askForCompany'
import { paths } from '../endpoints'
import type { PlacedOrder } from '../order/records'
import { readEnquiry } from '../requests/readEnquiry'
import type { EnquiryAnswer, EnquiryTab, RequestForm } from '../requests/records'

interface EnquiryQuery {
  keyword: string
  status: EnquiryTab
  page: { pageNo: number; pageSize: number }
}

/** Requests for the prices of supplies, of users and of guests, and the offers for them. */
export const RequestApi = {
  /** Answers the requests, where the server names them. */
  send: (form: RequestForm) =>
    forCompanies(
      send<PlacedOrder[] | undefined>(
        currentUser.isLogin ? paths.loginStartOrder : paths.guestStartOrder,
        form,
      ),
    ),

  async matchEnquiryList(query: EnquiryQuery) {
    const asked = { ...query, deviceId: getUniqueID() }
    const { data, ...answer } = await afterClaim(() =>
      send<Partial<Page<EnquiryAnswer>>>(paths.matchEnquiryList, asked, silent),
    )
    return { ...answer, data: data && { ...data, content: (data.content ?? []).map(readEnquiry) } }
  },
  /** With the best offer, or the one that is named. */
  async matchEnquiryDetail(enquiryId: string, quotationId?: string) {
    const { data, ...answer } = await afterClaim(() =>
      send<EnquiryAnswer>(paths.matchEnquiryDetail, { enquiryId, quotationId }, silent),
    )
    return { ...answer, data: data && readEnquiry(data) }
  },

  /** Answers the id of the order that it becomes. */
  acceptQuotation: (enquiryId: string, quotationId?: string) =>
    send<string>(paths.acceptQuotation, { enquiryId, quotationId, deviceId: getUniqueID() }),
  withdrawEnquiry: (enquiryId: string) => send(paths.withdrawEnquiry, { enquiryId }),
  /** Goes to the user's own address. */
  sendEmailRFQ: (enquiryId: string) => send(paths.matchQuotationSend, { enquiryId }),
}
