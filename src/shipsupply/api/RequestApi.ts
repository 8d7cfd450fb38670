import { mall, type Page, silent } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forCompanies } from '../common/askForCompany'
import * as paths from '../endpoints'
import type { PlacedOrder } from '../order/records'
import type { EnquiryTab, RequestForm, SupplyEnquiry } from '../requests/records'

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
      mall.post<PlacedOrder[] | undefined>(
        currentUser.isLogin ? paths.loginStartOrder : paths.guestStartOrder,
        form,
      ),
    ),

  async matchEnquiryList(query: EnquiryQuery) {
    return afterClaim(() =>
      mall.post<Page<SupplyEnquiry>>(paths.matchEnquiryList, { ...query, deviceId: getUniqueID() }, silent),
    )
  },
  /** With the best offer, or the one that is named. */
  async matchEnquiryDetail(enquiryId: string, quotationId?: string) {
    return afterClaim(() =>
      mall.post<SupplyEnquiry>(paths.matchEnquiryDetail, { enquiryId, quotationId }, silent),
    )
  },

  /** Answers the id of the order that it becomes. */
  acceptQuotation: (enquiryId: string, quotationId?: string) =>
    mall.post<string>(paths.acceptQuotation, { enquiryId, quotationId, deviceId: getUniqueID() }),
  withdrawEnquiry: (enquiryId: string) => mall.post(paths.withdrawEnquiry, { enquiryId }),
  /** Goes to the user's own address. */
  sendEmailRFQ: (enquiryId: string) => mall.post(paths.matchQuotationSend, { enquiryId }),
}
